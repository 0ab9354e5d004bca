/*
 * Turns the server's answers about team rooms into prompts, models and events. Creating and
 * joining share one handler, `answer`, which is given a table of refusals. Responses and
 * notifications use different tables, because some codes have a text of their own just in
 * responses. Room lists and team details are stored first, and the event that opens or refreshes a
 * view comes afterwards.
 */
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Pushed, Reply } from '#main/Net/wire';
import { prompt } from '../../Common/prompt.ts';
import { ENUM_GET_TEAM_CFG_FROM, KKTEAMDETAILINFO, KKTEAMMENBERINFO, KKTEAMROOMINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { type TeamDetail, TeamRefusal, type TeamRoom, type TeamRooms } from '../Web/team/types.ts';
import { roomOf, signUpRefusals } from './process/rooms.ts';

type Answer = Reply<{ message: string }>;
/**
 * The entries are functions, so nothing is shown until the code arrives.
 */
type Refusals = Record<number, () => void>;

const says = (text: string) => () => prompt(text);
const { poor, rich, closed } = TeamRefusal;

/**
 * Refusals shared by creating and joining, in responses and notifications alike.
 */
const ANY: Refusals = { 7: signUpRefusals[7], 8: signUpRefusals[8], [TeamRefusal.error]: signUpRefusals[TeamRefusal.error] };
const CREATE: Refusals = {
  ...ANY,
  [TeamRefusal.noProps]: says('道具不足！'),
  [TeamRefusal.noNumber]: says('当前小队已满，无法创建新的小队'),
};
const JOIN: Refusals = {
  ...ANY,
  [TeamRefusal.badNumber]: says('小队号不存在，请重新输入'),
  [TeamRefusal.unknown]: says('小队不存在，请重新输入'),
  [TeamRefusal.full]: says('小队已满员，挤不进去啦'),
  [TeamRefusal.over]: says('小队已解散，无法进入'),
  [TeamRefusal.multipleLow]: says('您的炮台倍率过低，无法进入'),
  [TeamRefusal.multipleHigh]: says('您的炮台倍率过高，无法进入'),
  [TeamRefusal.version]: says('您当前游戏版本不一致'),
  [TeamRefusal.closing]: says('小队即将解散，无法进入'),
};
/** Error codes that only occur in responses. */
const REPLIED: Refusals = {
  [poor]: signUpRefusals[poor],
  [closed]: signUpRefusals[closed],
};

/** Handles errors. After a success there is nothing to do, because the server starts the game. */
const answer =
  (refusals: Refusals, replied = false) =>
  ({ result_id, message }: Answer): void => {
    dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
    if (replied) dispatchEvent(AppEvent.VIEW_CLOSE_TRY_RESUME_LAYER);
    if (result_id === 0) return;
    // A known code wins over the text of the server. An unknown code shows that text, or nothing
    // if there is none.
    if (refusals[result_id]) refusals[result_id]();
    else if (message)
      dispatchEvent(BaseEvent.VIEW_OPEN_COMMONERROR, { text: `<color=#ffffff>${message}</color>`, btnTxt: '确定' });
  };
/**
 * `rich` is set here and not in `REPLIED`, because creating and joining word it differently.
 */
export const onAckCreateTeamRoom = answer({ ...CREATE, ...REPLIED, [rich]: says('您的资产太高，请到合适的渔场!') }, true);
export const onAckJoinTeamRoom = answer({ ...JOIN, ...REPLIED, [rich]: says('您的游戏豆携带过多，请到合适的渔场!') }, true);
/**
 * Without `REPLIED`, codes such as `poor` show the text of the server.
 */
export const onNtfCreateTeamRoom = answer(CREATE);
export const onNtfJoinTeamRoom = answer(JOIN);

function teamRoomOf(view: TeamRoom): KKTEAMROOMINFO {
  const room = Object.assign(new KKTEAMROOMINFO(), roomOf(view), { duration: view.duration });
  // Merges into the object that the room already has, so fields the server leaves out keep their
  // values.
  Object.assign(room.recommend, view.recommend);
  return room;
}

export function onAckTeamRoomList({ result_id, views }: Reply<TeamRooms>): void {
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  // A failed request keeps the former list and the reason for asking.
  if (result_id !== 0) return;
  HallModel.teamRoomList = (views ?? []).map(teamRoomOf);
  if (ViewModel.getTeamInfoFrom === ENUM_GET_TEAM_CFG_FROM.click) dispatchEvent(AppEvent.VIEW_OPEN_TEAM_LAYER);
  if (ViewModel.getTeamInfoFrom !== ENUM_GET_TEAM_CFG_FROM.location) return;
  // Reset before joining, so that a later list doesn't send the player into the team again.
  ViewModel.getTeamInfoFrom = ENUM_GET_TEAM_CFG_FROM.unkown;
  dispatchEvent(AppEvent.REQ_JOIN_TEAM_ROOM, HallModel.locationInfo.team_id);
}

/**
 * Replaces the whole detail. Without members the list is empty and not undefined, so views can
 * loop over it.
 */
function parseTeamDetail({ game_begin, min_player, team_id, time, members }: Partial<TeamDetail>): void {
  GameModel.teamRoomDetail = Object.assign(new KKTEAMDETAILINFO(), {
    gameBegain: game_begin,
    minPlayer: min_player,
    teamId: team_id,
    time,
    members: (members ?? []).map(({ u, c }) => Object.assign(new KKTEAMMENBERINFO(), { playerId: u, winChip: c })),
  });
}
export function onAckTeamDetail(detail: Reply<TeamDetail>): void {
  if (detail.result_id !== 0) return;
  parseTeamDetail(detail);
  dispatchEvent(AppEvent.VIEW_OPEN_TEAM_DETAIL);
}
export function onNtfTeamDetail(detail: Pushed<TeamDetail>): void {
  // A detail with time 0 or without a time is dropped, and the former one stays.
  if (!detail.time) return;
  parseTeamDetail(detail);
  dispatchEvent(AppEvent.NTF_TEAM_DETAIL);
}
