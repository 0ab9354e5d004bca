/*
 * Applies a batch of table events to the shared user list and table data in GameModel.
 * `onTableEvent` goes through the batch in order, finds or creates the user's record, and then
 * looks up the event type in `ofUsers` and `ofTable`. Some effects just change the record, while
 * others also pass the news on through `tell`. A table info event additionally decides which
 * robots this client controls, and keeps RobotModel in line with the owners in its rows.
 */
import { KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { type ENUM_KICK_RESON, ENUM_TABLE_EVENT, KKFISHPLAYERINFO, KKUSERTABLESTATUS } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { isMe, write } from '../writing.ts';
import type { TableEvent, TableEvents, TableRow } from './types.ts';

/**
 * `onTableEvent` fills in the id, with 0 for an event that names no user, so handlers don't have
 * to deal with undefined.
 */
type UserEvent = TableEvent & { user_id: number };

const ROBOT = 3;
const TURRET = 2;
/** Robots and other players can use all multiples, because only the server knows their limits. */
const ANY_MULTIPLE = 10000;

function tell(userId: number, eventType: ENUM_TABLE_EVENT, reason: ENUM_KICK_RESON | null = null): void {
  dispatchEvent(AppEvent.NTF_TABLE_EVENT, Object.assign(new KKUSERTABLESTATUS(), { userId, eventType, reason }));
}

/**
 * These are copied as they are, because `write` would drop the texts. The amounts below go through
 * `write`, which accepts finite numbers only.
 */
const LOOKS = ['nick', 'gender', 'avatar', 'avatarurl'] as const;
const MONEY = ['coin', 'bean', 'chip', 'conch', 'score', 'gold'] as const;
/**
 * Leaves out keys that are null or undefined, so that they can't overwrite defaults, but keeps 0
 * and ''. For example, `{ nick: '', gender: null }` becomes `{ nick: '' }`, and a missing `info`
 * becomes `{}`.
 */
const pick = <T>(info: T | undefined, keys: readonly (keyof T)[]) =>
  Object.fromEntries(keys.filter(key => info?.[key] != null).map(key => [key, info?.[key]]));

/**
 * Replaces the user's info with a new record instead of changing the old one. Amounts that the
 * event lacks survive from the old record, but looks don't: without a nick in the event, the
 * default of KKUSERINFO applies.
 */
function onUserInfo(user: KKFISHUSERINFO, { user_id, user_info: info }: UserEvent): void {
  const mine = AccountModel.myUserInfo;
  // A battery or power of 0 counts as missing and becomes 1. The event carries no multiple, so the
  // player's own comes from the account.
  const fresh = Object.assign(new KKUSERINFO(), pick(info, LOOKS), {
    user_id,
    tamsu_id: info?.tamsuid ?? -1,
    battery: info?.battery || 1,
    power: info?.power || 1,
    multiple: isMe(user_id) ? mine.multiple : ANY_MULTIPLE,
  });
  // The old amounts have to be written before the new ones. With 500 chips so far, an event
  // without chips leaves 500, and an event with 0 chips sets 0.
  write(fresh, pick(user.userInfo, [...MONEY, 'exp']));
  write(fresh, pick(info, [...MONEY, 'exp']));
  user.userInfo = fresh;
  // The account gets just the amounts that the event contains, so older ones from the table can't
  // overwrite it. The power is the one with its default applied.
  if (isMe(user_id)) write(mine, { ...pick(info, MONEY), power: fresh.power });
  tell(user_id, ENUM_TABLE_EVENT.table_event_user_info);
}

/** Starts to control a robot that the server has assigned to this client. */
function takeRobot(userId: number): void {
  write(GameModel.userList.get(userId)?.userInfo, { multiple: ANY_MULTIPLE });
  RobotModel.pushRobot(userId);
  dispatchEvent(AppEvent.NTF_OPEN_ROBOT_SCHEDULE);
  // If the robot is still marked as firing a warhead, it is switched back to its turret. The mark
  // is then cleared, so that the next takeover doesn't send the request again.
  if (!RobotModel.getRobotWarheadFire(userId)) return;
  dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t: RobotModel.curWarheadType, state: TURRET, u: userId });
  RobotModel.setRobotWarheadFire(userId, false);
}

/**
 * Stores each row before announcing it, and then settles who controls the user. A robot that is
 * already controlled here is skipped, so a repeated table info doesn't add it twice.
 */
function onTableInfo(rows: TableRow[]): void {
  for (const { user_id, identity, state, seat_no, owner } of rows) {
    write(GameModel.userList.get(user_id), { seatId: seat_no });
    GameModel.setTablePlayerInfo(user_id, Object.assign(new KKFISHPLAYERINFO(), { user_id, identity, state, seat_no, owner }));
    tell(user_id, ENUM_TABLE_EVENT.table_event_table_info);
    // the robot may have been assigned to another client
    if (!isMe(owner)) RobotModel.deleteRobot(user_id);
    else if (identity === ROBOT && !RobotModel.isMyRobot(user_id)) takeRobot(user_id);
  }
}

type Effect = (user: KKFISHUSERINFO, event: UserEvent) => void;
const announce: Effect = (_, { user_id, type }) => tell(user_id, type);
/**
 * Creates an effect that sets flags on the record without announcing anything.
 */
const mark =
  (change: Partial<KKFISHUSERINFO>): Effect =>
  user => {
    Object.assign(user, change);
  };

/** Events about a user. */
const ofUsers: { [type in ENUM_TABLE_EVENT]?: Effect } = {
  [ENUM_TABLE_EVENT.table_event_sit_down](user, event) {
    // A missing seat number leaves the old seat in place. The seat is written first, so that it is
    // up to date when the event goes out.
    write(user, { seatId: event.seat_no });
    announce(user, event);
  },
  [ENUM_TABLE_EVENT.table_event_stand_up](user, { seat_no }) {
    // Unlike sitting down, a missing seat number has a meaning here: −1 for no seat.
    user.seatId = seat_no ?? -1;
  },
  [ENUM_TABLE_EVENT.table_event_ready]: mark({ ready: true }),
  [ENUM_TABLE_EVENT.table_event_cancel_ready]: mark({ ready: false }),
  [ENUM_TABLE_EVENT.table_event_leave_table]: announce,
  [ENUM_TABLE_EVENT.table_event_force_quit]: announce,
  [ENUM_TABLE_EVENT.table_event_viewer_join_table]: mark({ viewer: true }),
  [ENUM_TABLE_EVENT.table_event_viewer_leave_table]: mark({ viewer: false }),
  [ENUM_TABLE_EVENT.table_event_offline]: mark({ offline: true }),
  [ENUM_TABLE_EVENT.table_event_reconnect]: mark({ reconnect: true }),
  [ENUM_TABLE_EVENT.table_event_user_info]: onUserInfo,
};

/** Events about the table. */
const ofTable: { [type in ENUM_TABLE_EVENT]?: (event: UserEvent) => void } = {
  // This entry belongs to the table group because it also works without a user. In `ofUsers`, an
  // id of 0 could end the whole batch.
  [ENUM_TABLE_EVENT.table_event_kick_off]: ({ user_id, type, reason }) => tell(user_id, type, reason),
  [ENUM_TABLE_EVENT.table_event_game_start]() {
    GameModel.gameStatus = 0;
  },
  [ENUM_TABLE_EVENT.table_event_game_end]() {
    GameModel.gameStatus = 1;
  },
  [ENUM_TABLE_EVENT.table_event_table_info]: ({ table_info }) => onTableInfo(table_info?.info ?? []),
};

export function onTableEvent({ event: events }: TableEvents): void {
  for (const event of events) {
    const { type, user_id = 0 }: { type: ENUM_TABLE_EVENT; user_id?: number } = event;
    let user = GameModel.userList.get(user_id);
    // An unknown id gets an empty record whatever the event type is, so events may arrive before
    // the user's info. An id of 0 creates none.
    if (user_id && !user) GameModel.userList.set(user_id, (user = new KKFISHUSERINFO()));
    const effect = ofUsers[type];
    // the event has no user, so the following ones may be damaged, too
    if (effect && !user) return;
    // `user` can't be undefined when there is an effect, because of the return above. Events
    // handled before that return stay applied.
    effect?.(user!, { ...event, user_id });
    ofTable[type]?.({ ...event, user_id });
  }
}
