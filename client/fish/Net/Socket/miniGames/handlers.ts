import { now, timers } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Pushed, Reply } from '#main/Net/wire';
import {
  ENUM_FORTUNE_CAT_STATE as Cat,
  ENUM_THIEF_ELVES_STATE as Elves,
  ENUM_MINI_TYPE,
  KKFORTUNECATINFO,
  KKTHIEFELVESINFO,
  SKILL_ID,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { isMe, setChips, write } from '../writing.ts';
import type { CatGuess, CatNews, ElvesNews, ElvesTally, Riddle, RiddleVerdict } from './types.ts';

/** Milliseconds until the badge of the mini-game has reached the seat. */
const INTRO = 3000;
const LONGEST_RIDDLE = 15;

// ---- used by all games

function enterGame(u: number, seat: number, fresh: boolean): void {
  if (fresh) dispatchEvent(AppEvent.NTF_SHOW_FREE_GAME, { seatId: seat, info: GameModel.getMiniBingoInfo(seat) });
  GameModel.setCommonMiniGameIn(seat, true);
  RobotModel.setRobotInMiniGame(u);
  if (!isMe(u)) return;
  if (GameModel.isAutoFire) dispatchEvent(AppEvent.NTF_AUTO_FIRE_STOP);
  dispatchEvent(AppEvent.NTF_PAUSE_ACTION, seat);
  dispatchEvent(AppEvent.NFT_STOP_INITIATIVE_FIRE);
}

function markSeat(u: number, seat: number, fresh: boolean): void {
  const mark = () => GameModel.seatOf(u) === seat && dispatchEvent(AppEvent.NTF_PLAY_IN_GAME_ICON, seat);
  if (fresh) timers.after(INTRO, mark);
  else mark();
}

function leaveGame(u: number, seat: number): void {
  RobotModel.setRobotExitMiniGame(u);
  GameModel.setCommonMiniGameIn(seat, false);
  dispatchEvent(AppEvent.NTF_DELETE_MIN_GAME_BIGO, seat);
  if (!isMe(u)) return;
  dispatchEvent(AppEvent.NTF_CLEAR_SKILL, [SKILL_ID.ac, SKILL_ID.sc]);
  if (GameModel.isAutoFire) dispatchEvent(AppEvent.NTF_AUTO_FIRE);
}

function showChips(u: number, chips = 0): void {
  if (!(chips > 0)) return;
  setChips(u, chips);
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, u);
}

// ---- fortune cat

export function onAckLuckCat({ result_id, b, a, w, r, t }: Reply<CatGuess>): void {
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  const info = GameModel.getFortuneCatInfo(GameModel.myRealSeat);
  if (!info || info.status === Cat.kEnd) return;
  if (result_id) return dispatchEvent(AppEvent.NTF_CAT_SELECT_RESULT, null);
  info.status = Cat.kChoose;
  write(info, { nowMoney: a || null, nextMoney: w || null, curCount: r || null, totalCount: t || null });
  dispatchEvent(AppEvent.NTF_CAT_SELECT_RESULT, !!b);
}

export function onNtfLuckyCat({ u = -1, s, f, a, w, r, t, ew, ef }: Pushed<CatNews>): void {
  if (isMe(u)) dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  const seat = GameModel.seatOf(u);
  if (seat === null) return;
  const info = new KKFORTUNECATINFO();
  write(info, { status: s, baseMoeny: f, nowMoney: a, nextMoney: w, curCount: r, totalCount: t, endMoney: ew, totalMoney: ef });
  GameModel.setFortuneCatInfo(seat, info);
  if (s === Cat.kEnd || s === Cat.kClose) leaveGame(u, seat);
  else enterGame(u, seat, s === Cat.kStart);
  if (isMe(u)) dispatchEvent(s === Cat.kClose ? AppEvent.NTF_CLOSE_FORTUNE_CAT_LAYER : AppEvent.NTF_OPEN_FORTUNE_CAT_LAYER);
  if (!isMe(u) || s === Cat.kEnd)
    dispatchEvent(AppEvent.NTF_SHOW_CAT_BINGO, { seatId: seat, info: GameModel.getMiniBingoInfo(seat) });
  showChips(u, ef);
}

// ---- thief elves

export function onAckThiefElves({ w }: Reply<ElvesTally>): void {
  if (w) dispatchEvent(AppEvent.UPDATE_THIEF_ELVES_PROP_NUM, w);
}

function startElves(u: number, seat: number, { isFresh }: KKTHIEFELVESINFO): void {
  enterGame(u, seat, isFresh);
  markSeat(u, seat, isFresh);
  if (!isMe(u)) return;
  if (isFresh) {
    dispatchEvent(AppEvent.NTF_CREATE_THIEF_ELVES_BUBBLE);
    dispatchEvent(AppEvent.NTF_SHOW_OR_HIDE_GAME_PREFAB, false);
  }
  dispatchEvent(AppEvent.NTF_CREATE_THIEF_ELVES);
}

function endElves(u: number, seat: number, { award, final }: KKTHIEFELVESINFO): void {
  leaveGame(u, seat);
  dispatchEvent(AppEvent.NTF_SHOW_THIEF_ELVES_AWARD, { player: seat, awardList: award });
  if (!isMe(u)) return showChips(u, final['c']);
  if (Object.keys(award).length > 0) HallModel.afterGetAwardDealInGame(award, final);
  timers.after(2000, () => {
    dispatchEvent(AppEvent.NTF_SHOW_OR_HIDE_GAME_PREFAB, true);
    dispatchEvent(AppEvent.NTF_CLOSE_THIEF_ELVES);
  });
}

export function onNtfThiefElves({ u = -1, a, b, n, cd, m, box = [], w = {}, f = {} }: Pushed<ElvesNews>): void {
  const seat = GameModel.seatOf(u);
  if (seat === null) return;
  const giftList = box.map(({ hp, ...gift }) => ({ ...gift, blood: hp }));
  const info = Object.assign(new KKTHIEFELVESINFO(), { giftList, award: w, final: f });
  write(info, { userId: u, status: a, beginTime: b, nowTime: n, allTime: cd, mul: m });
  GameModel.setThiefEvlesInfo(seat, info);
  if (a === Elves.kStart) startElves(u, seat, info);
  else if (a === Elves.kEnd) endElves(u, seat, info);
}

// ---- riddle

export function onNtfBeginRiddle({ u = -1, a, c, l, m, o = [], p, q = '', r, t, re }: Pushed<Riddle>): void {
  const seat = GameModel.seatOf(u);
  if (seat === null) return;
  const [chance, leftTime, time] = [c || 1, l || 0, Math.min(t || LONGEST_RIDDLE, LONGEST_RIDDLE)];
  const fresh = chance <= 1 && time === leftTime;
  enterGame(u, seat, fresh);
  markSeat(u, seat, fresh);
  if (!isMe(u)) return;
  dispatchEvent(AppEvent.NTF_VIEW_OPEN_MID_AUTUMN_DIALOG, {
    userId: u,
    chance,
    leftTime,
    time,
    readyTime: r || 3,
    reconnection: !!re,
    begun: now(),
    award: a || -1,
    pool: p || -1,
    mark: m || -1,
    question: q,
    answerList: o,
  });
}

export function onNtfEndRiddle({ u = -1, w = 0, a = [], f = 0, i = 0, p = 0, r, b = 0 }: Pushed<RiddleVerdict>): void {
  const seat = GameModel.seatOf(u);
  if (seat === null) return;
  const type = ENUM_MINI_TYPE.MIDAUTUMN;
  const verdict = { userId: u, award: w, answerList: a, final: f, level: i, pool: p, right: !!r, normolMoney: b, type };
  leaveGame(u, seat);
  dispatchEvent(AppEvent.NTF_SHOW_MIDAUTUMN_RESULT, verdict);
  if (isMe(u)) dispatchEvent(AppEvent.NTF_MID_AUTUMN_ANSWER_END, verdict);
  showChips(u, f);
}
