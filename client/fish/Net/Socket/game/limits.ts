/*
 * Applies limits on play to the board of the player concerned. Messages about play time and those
 * about limits the player has set take separate paths, chosen by `t`. Both update the board of any
 * player, but open dialogs only for the user, and both end with the same event.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_ANDI_TYPE, KKANTILIMITINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { isMe } from '../writing.ts';
import type { LimitNews } from './types.ts';

const REST_AHEAD = 4;
const NO_LIMIT = -1;

/** Handles limits of the play time: the player has to rest now or soon. */
function limitTime({ u, aa, o, d, a, n }: LimitNews): void {
  const board = GameModel.getPlayerBoardInfoById(u);
  // Has to be worked out before `rest` is overwritten. While the player is already resting, a
  // repeated message then opens no second dialog.
  const news = aa ? !board.rest : o === REST_AHEAD;
  board.rest = !!aa;
  if (!isMe(u)) return;
  GameModel.antiTimeLimitInfo = Object.assign(new KKANTILIMITINFO(), { type: o, time: d, gameTime: a, nextTime: n });
  if (news) dispatchEvent(AppEvent.VIEW_OPEN_ADDIT_TIME_LIMIT);
}

/** Handles the limits that players have set for their wins, losses and multiples. */
function limitPlay({ u, t, aa, wm }: LimitNews): void {
  const board = GameModel.getPlayerBoardInfoById(u);
  // A missing `aa` keeps the old state, while false clears it.
  board.antia = aa ?? board.antia;
  board.antiatype = t;
  // A missing or zero limit keeps the old one. `NO_LIMIT` is -1 and therefore counts as a value,
  // so it does replace an earlier limit.
  board.wm = wm || board.wm;
  if (!isMe(u)) return;
  if (aa) dispatchEvent(AppEvent.NTF_OPEN_APPOINT_DIALOG, t);
  else if (wm && wm !== NO_LIMIT) {
    if (t === ENUM_ANDI_TYPE.default) dispatchEvent(AppEvent.NTF_OPEN_APPOINT_DIALOG, -1);
    // With a multiple of 100 and a new limit of 50, the turret is switched to 50; a multiple of 50
    // or less stays.
    if (board.canon_mul > wm) dispatchEvent(AppEvent.REQ_SWITCH_BARREL, wm);
  }
}

export function onNtfAntiAddiction(body: LimitNews): void {
  if (body.t === ENUM_ANDI_TYPE.time_limit) limitTime(body);
  else limitPlay(body);
  dispatchEvent(AppEvent.NTF_CHANGE_ANTI_ADDICT_STATE, body.u);
}
