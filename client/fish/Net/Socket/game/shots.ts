/*
 * Takes the server's reports of shots, special hits and catches and turns them into model updates
 * and app events. For shots and catches the shooter is looked up in `GameModel.userList` first,
 * then the new totals are written, and only then are the events dispatched, so listeners that read
 * the totals from the models find the new numbers. A special hit changes no model and is only
 * passed on.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Pushed, Reply } from '#main/Net/wire';
import { KKCATCHFISHINFO, KKHITFISHINFO, KKRECEICEBULLETINFO, KKSHOTBULLETINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isMe, write } from '../writing.ts';
import type { Catch, SpecialHit, Volley } from './types.ts';

/**
 * A shot by a user who isn't in `userList` is dropped whole, with no event. A message without `u`
 * is looked up as −1.
 */
export function onNtfShotBullet({ u = -1, c, bean, bullets = [], yuan100 }: Pushed<Volley>): void {
  const shooter = GameModel.userList.get(u);
  if (!shooter) return;
  const totals = { chip: c, bean };
  write(shooter.userInfo, totals);
  // My own totals are kept in two places, the seat's entry and the account, so both have to be
  // written.
  if (isMe(u)) write(AccountModel.myUserInfo, totals);

  const shot = Object.assign(new KKRECEICEBULLETINFO(), {
    playerId: u,
    coin: c,
    bean,
    bullets: bullets.map(bullet => Object.assign(new KKSHOTBULLETINFO(), bullet)),
  });
  dispatchEvent(AppEvent.NTF_PLAYER_SHOT_BULLET, shot);

  // The red packet info belongs to me alone. A shot without `yuan100` leaves the previous info as
  // it is.
  if (!isMe(u) || !yuan100) return;
  const { s: state, t: total, l: residue, ol: done } = yuan100;
  Object.assign(GameModel.redPacketInfo, { state, total, residue, done });
}

/** Handles a confirmed hit on a fish that catches other fish, too. */
export function onHitFish({ result_id, i, t, u }: Reply<SpecialHit>): void {
  if (result_id !== 0) return;
  const hit = Object.assign(new KKHITFISHINFO(), { fishId: i, updateTime: t, userId: u });
  dispatchEvent(AppEvent.NTF_HIT_SPECIAL_FISH, hit);
}

export function onCatchFish({ u = -1, i, m, tag, wh, w = {}, f = {}, bt, r = [] }: Pushed<Catch>): void {
  const catcher = GameModel.userList.get(u);
  if (!catcher) return;
  HallModel.setPlayerProp(u, f);
  write(catcher.userInfo, { chip: f.c, conch: f.o, score: f.s, gold: f.g, exp: f.e });
  // Score and gold go only to the seat's entry above, not to the account.
  if (isMe(u)) write(AccountModel.myUserInfo, { chip: f.c, conch: f.o, exp: f.e });
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, u);

  // For example, `r` with fish 7 (no `gp`) and fish 9 (`gp` 3) gives the `fishList` [7, 9] and
  // `goldPool` values of 0 and 3.
  const caught = Object.assign(new KKCATCHFISHINFO(), {
    userId: u,
    fishId: i,
    mul: m,
    tag,
    // views check whether this is set
    wh,
    bt,
    changeHitAward: w,
    finalHitAward: f,
    fishList: r.map(fish => fish.i),
    hitFall: r.map(fish => ({ fishId: fish.i, hitAward: fish.w, goldPool: fish.gp || 0 })),
  });
  dispatchEvent(AppEvent.NTF_PLAYER_CATCH_FISH, caught);
}
