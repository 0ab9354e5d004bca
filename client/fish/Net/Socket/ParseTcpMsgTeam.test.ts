/*
 * Calls the handlers for team messages with handmade answers and checks the prompts, the shop page
 * and the stored team details.
 */
import { beforeEach, expect, test } from 'vitest';
import { bootMain, hear } from '#main/testing';
import { ENUM_SHOP_TYPE } from '../../Core/AppDef.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { TeamRefusal } from '../Web/team/types.ts';
import * as Team from './ParseTcpMsgTeam.ts';

// `void` hides the result of `bootMain`, because vitest runs a function returned here as a
// cleanup.
beforeEach(() => void bootMain());

// Code 26 has different words for creating and joining. Code 25 has its own text just in
// responses, so the notification falls back to the text of the server.
test.each([
  [Team.onAckCreateTeamRoom, 11, '当前小队已满'],
  [Team.onAckCreateTeamRoom, 26, '您的资产太高'],
  [Team.onAckCreateTeamRoom, 14, '服务器的话'],
  [Team.onAckJoinTeamRoom, 26, '您的游戏豆携带过多'],
  [Team.onAckJoinTeamRoom, 25, '游戏豆不足'],
  [Team.onNtfJoinTeamRoom, 19, '小队即将解散'],
  [Team.onNtfJoinTeamRoom, 25, '服务器的话'],
  [Team.onNtfCreateTeamRoom, 8, '您的游戏版本较低'],
])('a refused request shows the right message (%#)', (handler, result_id, text) => {
  const said = hear('NTF_SHOW_PROMPT', 'VIEW_OPEN_COMMONERROR');
  handler({ result_id, message: '服务器的话' });
  expect(said.map(([, data]) => data.text)).toEqual([expect.stringContaining(text)]);
});

test('a player with too few beans for a team is offered beans', () => {
  // Starts on another page, so that the change to beans is visible.
  HallModel.shopContentType = ENUM_SHOP_TYPE.coin;
  Team.onAckCreateTeamRoom({ result_id: TeamRefusal.poor });
  expect(HallModel.shopContentType).toBe(ENUM_SHOP_TYPE.bean);
});

test('team details without a time are ignored, but members can be missing', () => {
  Team.onNtfTeamDetail({ team_id: 42, time: 9 });
  // Time 0 must not replace team 42.
  Team.onNtfTeamDetail({ team_id: 7, time: 0 });
  expect(GameModel.teamRoomDetail).toMatchObject({ teamId: 42, members: [] });
});
