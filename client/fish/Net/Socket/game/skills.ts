/*
 * Handles the answers to my own use of skills and emojis, and the notices that some player at the
 * table has used one. Answers go through handlers built by `reply`, which either react to a
 * refusal or store the new totals. Notices don't touch any totals: they are given new field names
 * and dispatched as events, and most first need the player's seat.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Reply } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import { KKCALLFISHDATA, KKUSEEMOJINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { writeMine } from '../writing.ts';
import { fishOf, onParsFrozenSkill } from './schedule.ts';
import type { Emoji, LockSkill, SkillPaid, SpeedSkill, Summons } from './types.ts';

/**
 * Reactions to a refused skill, by the `result_id` of the response.
 */
type Refusals = Record<number, () => void>;

const offerShells = (): void => dispatchEvent(AppEvent.VIEW_OPEN_CONCHNOT_DIALOG);

/**
 * Shared reactions. An entry with the same id in a skill's own table takes precedence over the one
 * here.
 */
const refusals: Refusals = {
  2: offerShells,
  4: () => dispatchEvent(AppEvent.NTF_SHOW_AMSL_OR_PAY, true),
  5() {
    prompt('潮水即将来临，请稍后使用该功能');
    dispatchEvent(AppEvent.NTF_WAIT_FOR_FISH_TIDE);
  },
};
/** For skills that can be used automatically. This must stop, or the same error would come again and again. */
const stopping: Refusals = {
  // Replaces the shared entry 2, so it has to open the shell dialog itself after stopping the
  // automatic use.
  2() {
    dispatchEvent(AppEvent.NTF_STOP_AUTO_USE_SKILL);
    offerShells();
  },
};

/** Handles the response after using a skill, which is paid with a card or with shells. */
const reply =
  (card: string | null, more: Refusals = {}) =>
  ({ result_id, message, conch_inc = 0, card_final, conch_final, e = '' }: Reply<SkillPaid & { message: string }>): void => {
    // a mini-game that has just begun also refuses skills, but the player can see it
    if (message && !GameModel.isInMiniGame()) prompt(message);
    // A refusal ends here, before any total is written. With `stopping`, result 2 runs the entry
    // there, while 4 isn't found there and falls back to `refusals`. An id in neither table has no
    // further effect.
    if (result_id !== 0) return (more[result_id] ?? refusals[result_id])?.();
    if (conch_inc < 0) prompt('道具兑换成功');
    // With a `card` of null, the prop's key comes from the response's `e`. The count is the new
    // total, not a difference.
    HallModel.setPlayerProp(AccountModel.myId, card ?? e, card_final);
    writeMine({ conch: conch_final });
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
  };

export const onAckLockSkill = reply('ac', stopping);
export const onAckSpeedSkill = reply('sc', stopping);
export const onAckFrozenSkill = reply('fc', { 8: () => prompt('请勿频繁使用冰冻卡') });
export const onAckCallSkill = reply('cc', {
  6: () => prompt('没有鱼可召唤'),
  7: () => prompt('超过30秒使用最大次数'),
});
/** The response for an emoji contains the key of its prop. */
export const onAckEmoji = reply(null);

export function onNtfLockSkill({ u, t, a, r }: LockSkill): void {
  const player = GameModel.seatOf(u);
  // The test is for null, not for a falsy value, so that a seat number of 0 still gets its event.
  if (player !== null) dispatchEvent(AppEvent.NTF_LOCK_SKILL, { player, time: t, total: a, remain: r, userId: u });
}

export function onNtfSpeedSkill({ u, t, a, r, shot_cd, mult_cost, ghost }: SpeedSkill): void {
  const player = GameModel.seatOf(u);
  if (player === null) return;
  const skill = { playerId: u, userId: u, player, time: t, total: a, remain: r, btime: shot_cd, mc: mult_cost, ghost };
  dispatchEvent(AppEvent.NTF_SPEED_SKILL, skill);
}

export const onNtfFrozenSkill = onParsFrozenSkill;

/**
 * A summons without `fishs` still dispatches its event, with an empty list.
 */
export function onNtfCallSkill({ u, t, a, r, fishs = [] }: Summons): void {
  const realSeat = GameModel.seatOf(u);
  if (realSeat === null) return;
  const called = { time: t, total: a, remain: r, realSeat, fishs: fishs.map(fishOf) };
  dispatchEvent(AppEvent.NTF_SUMMON_SKILL, Object.assign(new KKCALLFISHDATA(), called));
}

export function onNtfEmoji({ u, t, e, n }: Emoji): void {
  dispatchEvent(AppEvent.NTF_USE_EMOJI, Object.assign(new KKUSEEMOJINFO(), { uId: u, tId: t, key: e, num: n }));
}
