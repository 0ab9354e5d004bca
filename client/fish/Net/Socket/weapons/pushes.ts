/*
 * Turns the server's messages about warheads, the harpoon and additional turret awards into model
 * updates and events for the views. The `Ack` handlers deal with answers to the player's own
 * requests, the others with news about a player at the table. Apart from `onRotateArms`, news
 * about somebody who isn't at the table is dropped. New chip totals are stored before
 * NTF_UPDATE_USER_COIN is sent, because that event carries just the user's id.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Pushed, Reply } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ARMS_STATE, SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { isMe, setChips, write } from '../writing.ts';
import type {
  ArmourBreak,
  HarpoonAim,
  HarpoonNews,
  LuckyBet,
  WarheadRefusal,
  WarheadSpent,
  WarheadSwitch,
  WarheadWin,
} from './types.ts';

const HARPOON = 1;

// ---- warheads

export function onAckSwitchWarhead({ result_id, t = -1, limit }: Reply<WarheadRefusal>): void {
  // An answer that arrives after the player has left the game is dropped, and a success needs no
  // action here.
  if (!isIn('game') || result_id === 0) return;
  const player = GameModel.seatOf(AccountModel.myId);
  const name = GameConfig.getWarheadConfigByType(t)?.name;
  if (result_id === 1) prompt('弹头道具不足');
  else if (result_id === 5) prompt('请先尝试开炮再使用弹头功能');
  else if (result_id !== 6) {
    prompt('弹头发射错误，请重新装载');
    // Codes other than 1, 5 and 6 reset the view directly. Code 6 without a configured name shows
    // no text, but still reaches the check below.
    if (player !== null) dispatchEvent(AppEvent.NTF_SWITH_WAR_HEAD_OR_TURRET, { state: 2, player });
  } else if (name) prompt(`${name}需要炮台倍率达到${limit}才能使用`);
  // the launch was refused; return to the turret, because the crosshair that could do this is gone
  if (player !== null && ViewModel.getPlayerIsEquipWarhead(player) && !ViewModel.warheadAim?.valid)
    dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t, state: 2 });
}

/**
 * The presence of `l` tells the two kinds of news apart: without it the player just switches
 * between warhead and turret, with it the warhead is launched at that point.
 */
export function onNtfSwithWarhead(news: WarheadSwitch): void {
  const { u: userId, t: whType, s } = news;
  const player = GameModel.seatOf(userId);
  if (player === null) return;
  if (!news.l) return dispatchEvent(AppEvent.NTF_SWITH_WAR_HEAD_OR_TURRET, { state: news.state, player, s, whType });
  // Tells the view whether this client controls the thrower.
  const robot = RobotModel.isMyRobot(userId);
  dispatchEvent(AppEvent.NTF_WAR_HEAD_LAUNCH, { location: news.l, player, n: news.n, s, whType, robot, userId });
}

/**
 * `final` is the number that remains, so it replaces the old one. A type without a configuration
 * is ignored, because its prop key is unknown.
 */
export function onAckFireWarhead({ result_id, t = -1, final }: Reply<WarheadSpent>): void {
  const warhead = GameConfig.getWarheadConfigByType(t);
  if (result_id === 0 && warhead) HallModel.setPlayerProp(AccountModel.myId, warhead.key, final);
}

/**
 * Here `g` and `a` are amounts to add, whereas other handlers receive totals. With 1000 chips, g =
 * 300 and a = −50 the result is 1300. The event still carries the negative `a` unchanged.
 */
export function onNtfFireWarhead({ u = -1, g = 0, a = 0 }: Pushed<WarheadWin>): void {
  const thrower = GameModel.userList.get(u);
  if (!thrower) return;
  setChips(u, thrower.userInfo.chip + g + Math.max(0, a));
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, u);
  dispatchEvent(AppEvent.NTF_PLAYER_USE_WARHEAD, { u, g, a });
}

// ---- harpoon

export function onNtfArms({ u, a, p: points, n, c }: HarpoonNews): void {
  // Follows the harpoon from loading through launch and bounces to its end. The pause event takes
  // the seat, but the arms events take the user id.
  const seat = GameModel.seatOf(u);
  if (seat === null) return;
  const p = points ?? [];
  // This is read anew for each message: loading stops auto fire, and the end restarts it only if
  // `isAutoFire` is still set by then.
  const firesOn = isMe(u) && GameModel.isAutoFire;
  if (a === ARMS_STATE.load) {
    if (firesOn) dispatchEvent(AppEvent.NTF_AUTO_FIRE_STOP);
    dispatchEvent(AppEvent.NTF_PAUSE_ACTION, seat);
    dispatchEvent(AppEvent.NTF_LOAD_ARMS, { u, t: HARPOON });
  } else if (a === ARMS_STATE.launch) dispatchEvent(AppEvent.NTF_LAUNCH_ARMS, { u, t: HARPOON, p });
  else if (a === ARMS_STATE.bounce) dispatchEvent(AppEvent.NTF_LAUNCH_ARMS, { u, t: HARPOON, p, c: n });
  else if (a === ARMS_STATE.over) {
    // The player's skills are cleared before auto fire starts again.
    if (isMe(u)) dispatchEvent(AppEvent.NTF_CLEAR_SKILL, [SKILL_ID.ac, SKILL_ID.sc]);
    if (firesOn) dispatchEvent(AppEvent.NTF_AUTO_FIRE);
    dispatchEvent(AppEvent.NTF_REMOVE_ARMS, { u, t: HARPOON, p, m: c ?? 0 });
  }
}

export function onRotateArms(aim: HarpoonAim): void {
  if (aim.p) dispatchEvent(AppEvent.NTF_ROTATE_ARMS, aim);
}

// ---- additional awards of turrets

export function onNtfLuckyBet(bet: LuckyBet): void {
  // In the events below and in NTF_FISH_SUNDER_ARMOR, `player` is the user id, while in the
  // warhead events it is the seat.
  const { u: player } = bet;
  if (GameModel.seatOf(player) === null) return;
  if (bet.e) {
    // A skill that ends without winnings sends no event.
    if (bet.te > 0) dispatchEvent(AppEvent.NTF_FISH_FATAL_OVER, { player, money: bet.te, type: bet.t });
  } else if (bet.w && bet.f) {
    // `f.c` is the new total and is stored, while `w.c` is the amount won and is only shown.
    setChips(player, bet.f.c);
    dispatchEvent(AppEvent.NTF_FISH_FATAL_START, { player, money: bet.w.c, mu: bet.d });
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, player);
  }
}

export function onNtfSunderArmor({ u = -1, i: fishId = -1, w, f }: Pushed<ArmourBreak>): void {
  if (GameModel.seatOf(u) === null || !w || !f) return;
  // Splits the award into chips, stones and the remaining props. For example, `{ c: 100, whb: 1 }`
  // gives 100 chips, undefined stones and `{ whb: 1 }` as props.
  const { c: chips, sjs: stones, ...props } = w;
  if (chips && f.c) {
    setChips(u, f.c);
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, u);
    dispatchEvent(AppEvent.NTF_FISH_SUNDER_ARMOR, { player: u, money: chips, fishId });
  }
  // Stones are handled for the player alone, since `worldBossInfo` holds a single count. `f.sjs`
  // is the new total, and `write` ignores it if it is missing.
  if (stones !== undefined && isMe(u)) {
    write(GameModel.worldBossInfo, { stone: f.sjs });
    dispatchEvent(AppEvent.NTF_FALL_WORLD_BOSS_STONE, stones);
  }
  // Chips and stones are done by now, so the prop event is sent only if something else was
  // dropped.
  if (!Object.keys(props).length) return;
  HallModel.setPlayerProp(u, f);
  dispatchEvent(AppEvent.NTF_HIT_FISH_DROP_PROP_WITHOUT_DIE, { fishId, award: w, userId: u });
}
