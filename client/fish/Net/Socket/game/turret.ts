/*
 * Handles changes of a turret's multiple and power and the targets of its lock. The answers to my
 * own requests only report refusals; the new values arrive in separate notices, which update the
 * player's board entry before the matching event is dispatched.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Reply } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import type { KKPLAYERBOARDINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { write } from '../writing.ts';
import type { MultipleChange, PowerChange, Targets } from './types.ts';

const LIMITED = 1;

/**
 * Gives undefined for a user without a board entry, and both callers then drop the notice without
 * an event.
 */
const boardOf = (userId: number): KKPLAYERBOARDINFO | undefined =>
  GameModel.allPlayerBoardInfo.find(board => board.player_id === userId);

export function onAckSwitchBarrel({ result_id }: Reply): void {
  // Other results, refusals included, have no effect here.
  if (result_id === LIMITED) dispatchEvent(AppEvent.NTF_OPEN_APPOINT_DIALOG, -1);
}
export function onSwitchBarrel({ u, m }: MultipleChange): void {
  const board = boardOf(u);
  if (!board) return;
  write(board, { canon_mul: m });
  dispatchEvent(AppEvent.NTF_UPDATE_PALYER_MUL, u);
}

export function onAckSwitchPower({ result_id }: Reply): void {
  if (result_id !== 0) prompt('切换威力失败，请重试！');
}
export function onSwitchPower({ u, p }: PowerChange): void {
  const board = boardOf(u);
  if (!board) return;
  write(board, { canon_pow: p });
  dispatchEvent(AppEvent.NTF_UPDATE_PLAYER_POWER, u);
}

export function onLockFish({ u, t, i, ty }: Targets): void {
  const player = GameModel.seatOf(u);
  if (player === null) return;
  // Without `i` the event carries an empty list. Null entries inside the list are kept, so the
  // positions still match the barrels.
  dispatchEvent(AppEvent.NTF_LOCK_FISH, { player, time: t, fishIds: i ?? [], locktype: ty, userId: u });
}
