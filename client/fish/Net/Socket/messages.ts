/*
 * Holds one table that ties each message of the protocol to the function that sends it and to the
 * handlers that receive it. An outgoing call passes its argument through the entry's builder,
 * which turns it into the short field names of the wire. Incoming data goes to `reply` or `push`,
 * and those handlers update the models and dispatch events. The builders read `GameModel` and
 * `HallModel` for values that the caller doesn't pass, such as the current table, so these must be
 * filled before the request is sent.
 */
import { delay, normal } from '#main/Net/Web/request';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import * as Game from './ParseTcpMsgGame.ts';
import * as Process from './ParseTcpMsgProcess.ts';
import * as Task from './ParseTcpMsgTask.ts';
import * as Team from './ParseTcpMsgTeam.ts';
import type { ProtocolDef } from './ProtocolDef.ts';
import { ShipStep } from './pirates/types.ts';
import { act, ownOr, type Request, request, user } from './request.ts';
import type { Handler } from './Session.ts';

/** A request, the handler of its response, and the handler of messages that the server sends without a request. */
export interface Message {
  /**
   * Left out for messages that the client only receives, such as `MSGID_FISH_GAME_CATCH_FISH`. The
   * argument's type is `any` because each builder takes its own shape. Some builders send
   * different fields depending on the argument: for a warhead, a truthy `p` is sent as `l` and
   * `state` is left out, while a missing or 0 `p` sends `state` instead. For the pirate ship, `f`
   * and `t` are sent only with a hit, and step 0 goes out without an id.
   */
  request?: Request<string, any>;
  /**
   * Can stand without a `request`, as for `MSGID_LOGIN`. Several requests have no `reply`: a
   * shot's outcome, for example, comes back only through `push`. The reply to a hit doesn't carry
   * the catch, which arrives under `MSGID_FISH_GAME_CATCH_FISH`. The handler of `MSGID_HOLD` is
   * deliberately empty, as its response changes nothing.
   */
  reply?: Handler;
  /**
   * An entry may have both handlers for one id, and they do different work. For the lock skill,
   * `reply` handles my refusal or my new totals, while `push` announces the skill for the seat of
   * whichever player used it. Swapping them would feed a handler fields that it doesn't expect.
   */
  push?: Handler;
}

/**
 * Sent as `group_id` with each request for the room list.
 */
const GROUP = 1000;
/**
 * Sent as `g` when entering or leaving the wish group; the caller's argument goes along as `s`.
 */
const WISHES = 1;
/**
 * The one value of `a` for which the world boss request also carries the stored award.
 */
const SHOWN = 3;

/**
 * What callers pass to report a hit. My own hits and those of robots share these fields; a robot's
 * data also needs an `id`.
 */
interface Hit {
  bul: number;
  fishId: number;
  /**
   * Passed on to the server unchanged, as is `g`.
   */
  pt: object;
  g: number[] | null;
}
/**
 * Shortens the names for the wire: { bul: 12, fishId: 40, pt, g: null } becomes { b: 12, i: 40,
 * pt, g: null }. The robot report spreads this result and adds `u` from the data's `id`, so a new
 * field here reaches both messages.
 */
const hit = ({ bul, fishId, pt, g }: Hit) => ({ b: bul, i: fishId, pt, g });

/**
 * Given to the join request as a function and not called while the table is built, because
 * `startGameInfo` is only meaningful once a game has been assigned. Picking the two fields keeps
 * the rest of that object out of the request.
 */
function seat() {
  const { table_id, seat_no } = GameModel.startGameInfo;
  return { table_id, seat_no };
}

/** All messages, by the name of their base id. */
export const messages = {
  // Gate
  MSGID_HOLD: { reply() {} },
  MSGID_LOGIN: { reply: Process.onLogin },
  MSGID_REPEAT: { push: Process.onRepeatLogin },
  MSGID_BROADCAST: { push: Game.onNtfHorn },
  MSGID_REGISTER_GROUP: {
    request: request('sendEnterOrExitWish', 'REQ_ENTER_OR_EXIT_WISH', s => ({ g: WISHES, s })),
  },
  MSGID_GROUP_NOTICE: { push: Task.onNtfWishAward },

  // Entering and leaving rooms
  MSGID_SMALL_GAME_QX_ROOM_LIST: {
    request: request('sendRoomList', 'REQ_ROOM_LIST', () => ({ group_id: GROUP })),
    reply: Process.onRoomList,
  },
  MSGID_SMALL_GAME_QX_SIGN_UP: {
    request: request('sendSignUp', 'REQ_QUICK_SIGN_UP', room_id => ({ room_id })),
    reply: Process.onMatchSignUp,
  },
  MSGID_SMALL_GAME_QX_START_GAME: { push: Process.onStartGame },
  MSGID_SMALL_GAME_QX_JOIN_TABLE: {
    request: request('sendJoinTable', 'REQ_JOIN_TABLE', seat, { loading: delay }),
    reply: Process.onJoinTable,
  },
  MSGID_SMALL_GAME_QX_TABLE_EVENT: { push: Process.onTableEvent },
  MSGID_SMALL_GAME_QX_RECONNECT: {
    request: request('sendGameReconnect', 'REQ_GAME_RECONNECT'),
    reply: Process.onReconnect,
  },
  MSGID_SMALL_GAME_QX_EXCHANGE_IN: {
    request: request('sendExchangeChip', 'REQ_EXCHANGE_CHIP', chip => ({ chip })),
    reply: Process.onExchangeChip,
  },
  MSGID_FISH_GAME_FISH_METRIC: {
    request: request('sendGameMetric', 'REQ_GAME_FISH_METRIC'),
    reply: Process.onGameMetric,
  },
  MSGID_SMALL_GAME_QX_QUIT: {
    request: request('sendQuit', 'REQ_QUIT_GAME', () => {
      // Read inside the builder for the same reason as in `seat`, so that leaving refers to the
      // room and table that are current at that moment. The request takes no argument from the
      // caller.
      const { room_id, table_id } = GameModel.startGameInfo;
      return { room_id, table_id };
    }),
    reply: Process.onQuitGame,
  },
  MSGID_KAPRO_GAME_QX_PAY_UPDATE: { push: Process.onNtfPayComplete },

  // Team rooms
  MSGID_SMALL_GAME_QX_PRIVATE_LIST: {
    request: request('sendGetTeamRoomList', 'REQ_TEAM_ROOM_LIST', () => ({}), { loading: kind => kind }),
    reply: Team.onAckTeamRoomList,
  },
  MSGID_SMALL_GAME_QX_CREATE_TEAM: {
    request: request('sendCreateTeamRoom', 'REQ_CREATE_TEAM_ROOM', room_id => ({ room_id }), { loading: normal }),
    reply: Team.onAckCreateTeamRoom,
    push: Team.onNtfCreateTeamRoom,
  },
  MSGID_SMALL_GAME_QX_JOIN_TEAM: {
    request: request('sendJoinTeamRoom', 'REQ_JOIN_TEAM_ROOM', team_id => ({ team_id }), { loading: delay }),
    reply: Team.onAckJoinTeamRoom,
    push: Team.onNtfJoinTeamRoom,
  },
  MSGID_FISH_GAME_TEAM_DETAIL: {
    request: request('sendGetTeamDetail', 'REQ_TEAM_DETAIL', () => ({ team_id: GameModel.startGameInfo.team_id })),
    reply: Team.onAckTeamDetail,
    push: Team.onNtfTeamDetail,
  },

  // Tasks and messages for all players
  MSGID_SMALL_GAME_QX_TASK_SCHEDULE: {
    request: request('sendTaskSchedule', 'REQ_TASK_SCHEDULE', ({ area, room_id }) => ({ area, room_id }), {
      log: '>>> 请求任务:>>>>>>>>>>>>>>>>>>>>>>>',
    }),
    reply: Task.onAckTaskSchedule,
    push: Task.onTaskSchedule,
  },
  MSGID_SMALL_GAME_QX_TASK_AWARD: {
    request: act('sendGetTaskAward', 'REQ_GET_TASK_AWARD', id => ({ ids: [id] })),
    reply: Task.onAckGetTaskAward,
    push: Task.onUpdateTaskAward,
  },
  MSGID_SMALL_GAME_QX_EXP_UPGRADE: { push: Game.onNtfExpUpgrade },
  MSGID_SMALL_GAME_QX_PLAY_INFO: {
    request: request('sendHallPoolInfo', 'REQ_HALL_POOL_INFO'),
    reply: Game.onAckPoolInfo,
  },
  MSGID_SMALL_GAME_QX_ACTIVITY_UPDATE: { push: Game.onNtfActiveRedDot },
  MSGID_FISH_GAME_NOBLE_CHANGE: { push: Game.onNtfNobility },

  // Fish
  MSGID_FISH_GAME_BOARD_INFO: { push: Game.onBoardInfo },
  MSGID_FISH_GAME_NEXT_SCENE: { push: Game.onNextScene },
  MSGID_FISH_GAME_DELTA_SCENE: { push: Game.onDeltaScene },
  MSGID_FISH_GAME_TABLE_PROMPT: { push: Game.onBossComing },

  // Shots and catches
  MSGID_FISH_GAME_SHOT_BULLET: {
    request: request('sendShotBullet', 'REQ_SHOT_BULLET', b => ({ b })),
    push: Game.onNtfShotBullet,
  },
  MSGID_FISH_GAME_HIT_FISH: { request: request('sendHitFish', 'REQ_HIT_FISH', hit), reply: Game.onHitFish },
  MSGID_FISH_GAME_HIT_REPORT: {
    request: request('sendRobotHitFish', 'REQ_ROBOT_HIT_FISH', data => ({ u: data.id, ...hit(data) })),
  },
  MSGID_FISH_GAME_REPORT_FISH: { request: request('sendReportFish', 'REQ_REPORT_FISH', data => data ?? {}) },
  MSGID_FISH_GAME_CATCH_FISH: { push: Game.onCatchFish },
  MSGID_FISH_GAME_LOCK_FISH: {
    request: request('sendLockFish', 'REQ_LOCK_FISH', ({ fishIds, ty, u }) => ({ i: fishIds, ty, u })),
    push: Game.onLockFish,
  },

  // Skills
  MSGID_FISH_GAME_SKILL_LOCK: {
    request: request('sendLockSkill', 'REQ_LOCK_SKILL', robot => ({ u: user(robot) })),
    reply: Game.onAckLockSkill,
    push: Game.onNtfLockSkill,
  },
  MSGID_FISH_GAME_SKILL_SPEED: {
    request: request('sendSpeedSkill', 'REQ_SPEED_SKILL', robot => ({ u: user(robot) })),
    reply: Game.onAckSpeedSkill,
    push: Game.onNtfSpeedSkill,
  },
  MSGID_FISH_GAME_SKILL_FREEZE: {
    request: request('sendFrozenSkill', 'REQ_FROZEN_SKILL'),
    reply: Game.onAckFrozenSkill,
    push: Game.onNtfFrozenSkill,
  },
  MSGID_FISH_GAME_SKILL_CALL: {
    request: request('sendSummonSkill', 'REQ_SUMMON_SKILL'),
    reply: Game.onAckCallSkill,
    push: Game.onNtfCallSkill,
  },
  MSGID_FISH_GAME_SKILL_EMOJI: {
    request: request('sendUseEmoji', 'REQ_USE_EMOJI', ({ t, k }) => ({ t, e: k })),
    reply: Game.onAckEmoji,
    push: Game.onNtfEmoji,
  },

  // Turret, relief and healthy play
  MSGID_FISH_GAME_SWITCH_BARREL: {
    request: request('sendSwitchBarrel', 'REQ_SWITCH_BARREL', data => ownOr('m', data)),
    reply: Game.onAckSwitchBarrel,
    push: Game.onSwitchBarrel,
  },
  MSGID_FISH_GAME_SWITCH_POWER: {
    request: request('sendSwitchPow', 'REQ_SWITCH_POWER', data => ownOr('p', data)),
    reply: Game.onAckSwitchPower,
    push: Game.onSwitchPower,
  },
  MSGID_FISH_GAME_UNLOCK_MULTIPLE: {
    request: act('sendUnlockMultiple', 'REQ_UNLOCK_MULTIPLE', multiple => ({ multiple }), { log: '请求解锁倍率:>>>>>>>>' }),
    reply: Process.onAckUnlockMultiple,
    push: Process.onNtfUnlockMultiple,
  },
  MSGID_FISH_GAME_BANKRUPT: {
    request: request('sendMyIsBankrupt', 'REQ_BANKRUPT_MSG', data => ownOr('b', data)),
    reply: Game.onAckBankrupt,
    push: Game.onNtfUserBankrupt,
  },
  MSGID_FISH_GAME_ALMS_HELP: {
    request: act('sendGetMyAmsl', 'REQ_GET_AMLS', () => ({}), { log: '问问我有没有救济金' }),
    reply: Game.onAckGetAmslFialed,
    push: Game.onNtfUserGetAlms,
  },
  MSGID_FISH_GAME_ANTI_ADDICTION: { push: Game.onNtfAntiAddiction },

  // Warheads and harpoon
  MSGID_FISH_GAME_SWITCH_WARHEAD: {
    request: request('sendSwitchWarhead', 'REQ_SWITCH_WAR_HEAD', ({ t, p, state, u }) =>
      p ? { t, l: p, u: user(u) } : { t, state, u: user(u) },
    ),
    reply: Game.onAckSwitchWarhead,
    push: Game.onNtfSwithWarhead,
  },
  MSGID_FISH_GAME_FRIED_WARHEAD: {
    request: request('sendFireWarhead', 'REQ_FIRE_WAR_HEAD', ({ t, n, f, u }) => ({ t, n, f, u: user(u) })),
    reply: Game.onAckFireWarhead,
    push: Game.onNtfFireWarhead,
  },
  MSGID_FISH_GAME_FIRE_ARMS: { request: request('sendLaunchArms', 'REQ_LAUNCH_ARMS', data => data), push: Game.onNtfArms },
  MSGID_FISH_GAME_MOVE_BARREL: { request: request('sendRotateArms', 'REQ_ROTATE_ARMS', data => data), push: Game.onRotateArms },
  MSGID_FISH_GAME_SUNDER_ARMOR: { push: Game.onNtfSunderArmor },
  MSGID_FISH_GAME_BAT_FATE_EXTRA: { push: Game.onNtfLuckyBet },

  // Features of the room
  MSGID_FISH_GAME_TL_TASK: { push: Game.onNtfTimeLimeitTask },
  MSGID_FISH_GAME_PPCHIP_CHG: { push: Game.onNtfPrizePoolChipChange },
  MSGID_FISH_GAME_PP_PARTIN: {
    request: request('sendJoinPrizePool', 'REQ_JOIN_PRIZE_POOL', v => ({ v })),
    reply: Game.onAckJoinPrizePool,
  },
  MSGID_FISH_GAME_PP_AWARD: { push: Game.onNtfPrizeAward },
  MSGID_FISH_GAME_GOLD_SHOW_INFO: {
    request: request('sendReqPointLottery', 'REQ_POINT_LOTTERY_INFO'),
    reply: Game.onAckPointLottery,
    push: Game.onNtfPointLottery,
  },
  MSGID_FISH_GAME_LUCKY_CAT: {
    request: request('sendReqLuckyCat', 'REQ_LUCKY_CAT', o => ({ o: o ?? 1 }), { loading: delay }),
    reply: Game.onAckLuckCat,
    push: Game.onNtfLuckyCat,
  },
  MSGID_FISH_GAME_THIEF_ELVES: {
    request: request('sendThiefElvesHitFish', 'REQ_THIEF_ELVES_CATCH_FISH', ({ a, id }) => ({ a, id }), {
      log: '向服务器发送 撞击道具信息',
    }),
    reply: Game.onAckThiefElves,
    push: Game.onNtfThiefElves,
  },
  MSGID_FISH_GAME_MA_RIDDLE_BEGIN: { push: Game.onNtfBeginRiddle },
  MSGID_FISH_GAME_MA_RIDDLE_END: {
    request: request('sendMidAutumnResult', 'REQ_MID_AUTUMN_ANSWER_RESULT', data => data, { log: '中秋答题活动上报' }),
    push: Game.onNtfEndRiddle,
  },
  MSGID_FISH_GAME_PIRATE_SHIP: {
    request: act(
      'sendPirateShip',
      'REQ_PIRATE_SHIP',
      ({ a, f, t, id }) => (a === ShipStep.hit ? { a, f, t, id } : { a, id: a ? id : undefined }),
      // the server doesn't answer reports of hits
      { log: 'sendPirateShip', acts: ({ a }) => a !== ShipStep.hit },
    ),
    reply: Game.onAckPirateShip,
    push: Game.onNtfPirateShip,
  },
  MSGID_FISH_GAME_TREASURE_MAP: {
    request: act('sendTreasureMap', 'REQ_TREASURE_MAP', ({ a }) => ({ a })),
    reply: Game.onAckTreasureMap,
    push: Game.onNtfTreasureMap,
  },
  MSGID_FISH_GAME_WORLD_BOSS: {
    request: request('sendWorldBossStoneAward', 'REQ_WORLD_BOSS_STONE_AWARD', a => {
      // Only `SHOWN` attaches the award kept in `HallModel`. With `a` = 3 and a stored award, its
      // `w` and `f` are sent along. With any other `a`, or when no award is stored, the empty
      // object takes its place, so destructuring doesn't fail and both fields are undefined.
      const { w, f } = (a === SHOWN && HallModel.worldBossAward) || {};
      return { a, w, f };
    }),
    push: Game.onNtfWorldBoss,
  },
} satisfies Partial<Record<keyof typeof ProtocolDef, Message>>;
