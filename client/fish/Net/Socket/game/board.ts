/*
 * Brings the models in line with the table as the server describes it and tells the views what
 * changed. The complete state passes through `onBoardInfo`, a change of scene through
 * `onNextScene`, and additional fish through `onDeltaScene`. In the first two, the clock has to be
 * set before fish are read, because each fish copies the start time of the scene. Data is mostly
 * stored before the matching event goes out, so that listeners can read it from the models.
 */
import { now } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_TASK_ARER, KKCURSELPIRATEINFO, KKFISHTIDEINFO, KKPLAYERBOARDINFO, KKPRIZEPOOLINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import type { Harbour } from '../pirates/types.ts';
import { isMe, write } from '../writing.ts';
import { _parsePointLottety } from './pointLottery.ts';
import { onParsFrozenSkill, parseFish, parseTide, setClock } from './schedule.ts';
import { type Ban, type Board, type BoardEntry, type MoreFish, type NextScene, SEAT_PROPS, type WireMap } from './types.ts';
import { _parseWorldBossInfo } from './worldBoss.ts';

/** Whether the device's clock has changed or the message was late. Fish would then be in the wrong positions. */
function clockJumped(timestamp: number): boolean {
  // A constant difference between the two clocks does no harm; only its change counts. Distances
  // of 5000 and then 5200 give a change of 200, which is compared with `disTime`.
  const distance = Math.abs(now() - timestamp);
  const last = GameModel.lastDisTime;
  // A last distance of -1 means that there is nothing to compare with yet, so the current one is
  // just stored.
  const jumped = last !== -1 && Math.abs(last - distance) >= GameConfig.disTime;
  if (jumped) GameModel.resetDisTime();
  else GameModel.lastDisTime = distance;
  return jumped;
}

function boardOf(seat: Partial<BoardEntry>): KKPLAYERBOARDINFO {
  const { antia, rest, elf, cat } = seat;
  const board = Object.assign(new KKPLAYERBOARDINFO(), { antia: !!antia, rest: !!rest, elf: !!elf, cat: !!cat });
  // For `wh`, `wm` and `as`, both 0 and a missing value become -1. `setBoards` relies on this to
  // recognise a seat without a limit in `wm`.
  write(board, {
    player_id: seat.u,
    canon_angel: seat.a,
    bullet_num: seat.b,
    canon_mul: seat.m,
    canon_pow: seat.p,
    lock_start_time: seat.k,
    particle_gun_start_time: seat.o,
    antiatype: seat.antiatype,
    wh: seat.wh || -1,
    wm: seat.wm || -1,
    as: seat.as || -1,
  });
  return board;
}

/**
 * Works in two passes: the complete list of boards is stored first, and only then are the seats
 * announced, so a listener never meets a half-filled list.
 */
function setBoards(seats: Board['board']): void {
  GameModel.allPlayerBoardInfo = seats.map(seat => {
    const board = boardOf(seat);
    const id = board.player_id;
    if (board.elf || board.cat) RobotModel.setRobotInMiniGame(id);
    // Properties that the seat lacks are passed on as 0 and not skipped.
    HallModel.setPlayerProp(id, Object.fromEntries(SEAT_PROPS.map(key => [key, seat[key] ?? 0])));
    return board;
  });
  for (const { player_id, wm, canon_mul } of GameModel.allPlayerBoardInfo) {
    dispatchEvent(AppEvent.NTF_UPDATE_PALYER_BOARD_INFO, player_id);
    // Lowers the player's own multiple to the limit: with a multiple of 100 and a limit of 50, 50
    // is requested. Without the check for -1, every positive multiple would seem too high.
    if (isMe(player_id) && wm !== -1 && canon_mul > wm) dispatchEvent(AppEvent.REQ_SWITCH_BARREL, wm);
  }
}

/**
 * A remaining time of 0 or less ends the pause, so the same data can both open and close it.
 */
function setBan(ban: Ban): void {
  GameModel.isMoratorium = ban.remain > 0;
  if (GameModel.isMoratorium) dispatchEvent(AppEvent.NTF_OPEN_FISH_MORATORIUM, ban);
  else dispatchEvent(AppEvent.NTF_CLOSE_FISH_MORATORIUM);
}

function setShip({ id, rudder, sr, cbp }: Harbour): void {
  GameModel.curSelPirateInfo = Object.assign(new KKCURSELPIRATEINFO(), { id, rudder });
  HallModel.setPlayerProp(AccountModel.myId, 'sr', sr);
  HallModel.setPlayerProp(AccountModel.myId, 'cbp', cbp);
}

/**
 * Rooms with a prize pool show only its layer; the early return skips the tasks and the ship. A
 * ship id of -1 means that there is none to show.
 */
function showTop(): void {
  if (GameModel.prizePoolInfo.pp_room) return dispatchEvent(AppEvent.VIEW_OPEN_SYSTEM_PRIZE_POOL_LAYER);
  dispatchEvent(AppEvent.REQ_TASK_SCHEDULE, { area: ENUM_TASK_ARER.top, room_id: GameModel.getMyRoomId() });
  if (GameModel.curSelPirateInfo.id !== -1) dispatchEvent(AppEvent.NTF_SHOW_ROOM_CUR_SEL_PIRATE);
}

function setMap(map: WireMap): void {
  GameModel.mapInfo.id = map.id;
  // The scene is announced before its fish and formation are read.
  dispatchEvent(AppEvent.NTF_CREATE_SCENE);
  parseFish(map.fishs);
  parseTide(map.tide, false);
}

/** Handles the complete state of the table. The server sends it after joining, and whenever another player joins. */
export function onBoardInfo(body: Board): void {
  // After a jump, nothing from the message is applied, since its times could not be placed
  // correctly.
  if (clockJumped(body.timestamp)) return dispatchEvent(AppEvent.VIEW_SHOW_RECONNECT);
  setClock(body);
  // Has to follow `setClock`, which replaces the scene time, because a freeze may move the end of
  // the scene.
  if (body.skill?.freeze) onParsFrozenSkill(body.skill.freeze);
  if (body.skill?.ban) setBan(body.skill.ban);
  setBoards(body.board);
  if (GameModel.isTeamRoom) GameModel.teamGameBegin = !!body.game_begin;
  if (body.ppinfo) GameModel.prizePoolInfo = Object.assign(new KKPRIZEPOOLINFO(), body.ppinfo);
  if (body.psinfo) setShip(body.psinfo);
  // Reads the prize pool and the ship, so both must have been stored by now.
  showTop();
  if (body.map?.id) setMap(body.map);
  if (body.wboss) _parseWorldBossInfo(body.wboss);
  if (body.golds) _parsePointLottety(body.golds);
}

/**
 * The clock is updated even if the message has no map; everything else needs a map id.
 */
export function onNextScene(body: NextScene): void {
  setClock(body);
  const { map } = body;
  if (!map?.id) return;
  GameModel.mapInfo.id = map.id;
  GameModel.isMoratorium = false;
  dispatchEvent(AppEvent.NTF_CLOSE_FISH_MORATORIUM);
  // `parseTide` stores nothing here and returns early if there is no formation, so the old
  // formation and its time have to be cleared beforehand.
  GameModel.mapInfo.tide = new KKFISHTIDEINFO();
  GameModel.tideTime = 0;
  parseFish(map.fishs);
  parseTide(map.tide, false);
  dispatchEvent(AppEvent.NTF_SWITCH_SCENE);
}

export function onDeltaScene({ fishs, tide }: MoreFish): void {
  parseFish(fishs);
  // Here the formation is stored in `mapInfo.tide` and not announced.
  parseTide(tide, true);
}
