/*
 * Takes the server's messages about tasks, awards and wishes, stores their content in the models
 * and tells the views by events. Daily tasks go to `HallModel.dailyTaskInfo`, the task at the top
 * of the room to `GameModel.topTaskInfo`. A complete list rebuilds the daily lists in display
 * order, while a message with changes replaces single tasks where they are. Awards are shown
 * first, then hints are chosen from the counts before the award, and the new totals are written
 * last.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Pushed, Reply } from '#main/Net/wire';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import { prompt } from '../../Common/prompt.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import {
  type AwardMap,
  ENUM_NEW_PLAYER_GUIDE_ID,
  ENUM_RED_DOT_TYPE,
  ENUM_TASK_ARER,
  ENUM_TASK_EVENT_TYPE,
  KKLINKINFO,
  KKTASKINFO,
  ROOM_NAME,
  SKILL_ID,
} from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GlobalTimer } from '../../GlobalTimer.ts';
import { FishStorageModel } from '../../Models/FishStorageModel.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { isIn } from '../../Models/whereabouts.ts';
import { GoalStatus } from '../Web/activities/types.ts';
import type { DailyTask, WishWinner } from '../Web/fortune/types.ts';
import type { TaskAward, TaskList, TaskNews, WireTask } from './game/types.ts';
import { isMe, writeMine } from './writing.ts';

/** Only daily tasks have a category. */
const isDaily = (task: WireTask): task is WireTask & DailyTask => !!task.category;

/** The list for each category of tasks, and how many tasks it shows. */
const LISTS = [
  { category: 1, name: 'normal', most: Number.POSITIVE_INFINITY },
  { category: 2, name: 'dayActive', most: 4 },
  { category: 3, name: 'weekActive', most: 3 },
] as const;

/** Moves tasks with a claimable award to the front. */
const doneFirst = (tasks: DailyTask[]): DailyTask[] => [
  ...tasks.filter(task => task.status === GoalStatus.claimable).reverse(),
  ...tasks.filter(task => task.status !== GoalStatus.claimable),
];

/**
 * Rebuilds all three lists from one message. Returns false and keeps the old lists if either
 * activity list would be empty, and callers must then stop without telling the views. An empty
 * normal list is accepted.
 */
function setDailyTasks(tasks: WireTask[]): boolean {
  // The lists are cut in the order of the server, before sorting. With five tasks of category 2,
  // the fifth is dropped even if its target is the lowest.
  const [normal, dayActive, weekActive] = LISTS.map(({ category, most }) =>
    tasks
      .filter(isDaily)
      .filter(task => task.category === category)
      .slice(0, most),
  );
  if (!dayActive.length || !weekActive.length) {
    prompt('拉取任务配置失败，请重试！');
    return false;
  }
  const byTarget = (a: WireTask, b: WireTask): number => a.target - b.target;
  HallModel.dailyTaskInfo = {
    normal: doneFirst(normal),
    dayActive: dayActive.sort(byTarget),
    weekActive: weekActive.sort(byTarget),
  };
  return true;
}

/** Updates tasks without moving them. Updates arrive every few seconds, and the player may just be tapping one of the tasks. */
function replaceDailyTasks(tasks: WireTask[]): void {
  // The same object under a looser type, so writing to a list below changes the model itself.
  const lists: Record<string, DailyTask[]> = HallModel.dailyTaskInfo;
  for (const task of tasks.filter(isDaily)) {
    const list = lists[LISTS.find(({ category }) => category === task.category)?.name ?? ''];
    // -1 also stands for a category without a list. A task that was cut off when the lists were
    // built isn't found either, so updates can't make a list longer.
    const at = list?.findIndex(old => old.id === task.id) ?? -1;
    if (at >= 0) list[at] = task;
  }
}

/**
 * Builds a new top task instead of merging, so nothing of the former one remains.
 */
function setTopTask({ area, award, desc, icon, id, inlink, schedule, status, target, type }: WireTask): void {
  // Without a link the task gets -1 and 0. A link of 0 sent by the server is kept, because `??`
  // replaces just null and undefined.
  const link = Object.assign(new KKLINKINFO(), { link: inlink?.link ?? -1, value: inlink?.value ?? 0 });
  const task = { area, award, desc, icon, id, inlink: link, schedule, status, target, type };
  GameModel.topTaskInfo = Object.assign(new KKTASKINFO(), task);
}

/**
 * Reads the lists in the model, so call it after they have been updated.
 */
const lightDailyTasks = (): void =>
  dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, {
    nType: ENUM_RED_DOT_TYPE.dailyTask,
    isShow: HallModel.isDailyTaskCanGet(),
  });

/**
 * Answers the request for one area. An empty answer for the top task leaves the former one in
 * place.
 */
export function onAckTaskSchedule({ area, tasks, countdown }: Partial<TaskList>): void {
  if (!tasks) return;
  if (area === ENUM_TASK_ARER.top && tasks.length) {
    setTopTask(tasks[0]);
    dispatchEvent(AppEvent.NTF_SHOW_TOP_TASK);
  }
  if (area !== ENUM_TASK_ARER.daily) return;
  // The flag is read and set again before the lists are checked, so even a refused list uses it
  // up. An answer opens the layer if the flag was cleared beforehand, and otherwise refreshes it
  // quietly.
  const silent = HallModel.slientGetTask;
  HallModel.slientGetTask = true;
  if (!setDailyTasks(tasks)) return;
  dispatchEvent(silent ? AppEvent.NTF_UPDATE_DAILY_TASK : AppEvent.VIEW_OPEN_DAILY_TASK_LAYER);
  // Without a countdown, or with 0, the running timer is left alone.
  if (countdown) {
    GlobalTimer.resetDailyTaskTime();
    GlobalTimer.setDelayDailyTaskTime(countdown);
  }
  lightDailyTasks();
}

const ALL = 0;
const CHANGED = 1;

/**
 * Handles pushed news, which can mix top and daily tasks. Top tasks are stored first, because the
 * lock applies to the daily part alone.
 */
export function onTaskSchedule({ type, tasks }: TaskNews): void {
  for (const task of tasks) {
    // If there are several top tasks, the last one stays, but each dispatches its event.
    if (task.area !== ENUM_TASK_ARER.top) continue;
    setTopTask(task);
    dispatchEvent(AppEvent.NTF_TOP_TASK_SCH_CHAGE);
  }
  const daily = tasks.some(task => task.area === ENUM_TASK_ARER.daily);
  if (!daily || !FishFuncOpen.getFuncOpen('daily_task_multiple')) return;
  if (type === ALL) {
    // Tasks without a category are filtered out inside, so the mixed list can be passed on as it
    // is.
    if (!setDailyTasks(tasks)) return;
    dispatchEvent(AppEvent.NTF_UPDATE_DAILY_TASK);
  }
  if (type === CHANGED) {
    replaceDailyTasks(tasks);
    dispatchEvent(AppEvent.NTF_UPDATE_DAILY_NORMAL_TASK);
  }
  lightDailyTasks();
}

/** Rooms in which the first turret is explained. */
const TURRET_TIPS = { [ROOM_NAME.harbour]: 'vilShowBatTip', [ROOM_NAME.pier]: 'seaShowBatTip' } as const;

/**
 * Shows the tip once for each room in `TURRET_TIPS`. The flag is stored before the event is
 * dispatched, and other rooms have no flag and end here.
 */
function explainTurret(key: string): void {
  const room = HallModel.getRoomInfoById(GameModel.getMyRoomId())?.room_name ?? '';
  const flag = TURRET_TIPS[room as keyof typeof TURRET_TIPS];
  if (!flag || FishStorageModel[flag]) return;
  FishStorageModel[flag] = true;
  dispatchEvent(AppEvent.VIEW_OPEN_TASK_BAT_TIP, key);
}

/** Number of cards from which players learn the long press, by stage of that guide. */
const CARDS_FOR_GUIDE = [10, 30];

/**
 * Asks for the long press guide when the player has just won a kind of card and already held
 * enough of it.
 */
function teachLongPress(won: string[]): void {
  const { longPressSkill } = ENUM_NEW_PLAYER_GUIDE_ID;
  const guide = NewPlayerGuideModel.getGuideById(longPressSkill);
  if (!guide) {
    FishStorageModel.needLongPressSkillGuide = SKILL_ID.unknown;
    return;
  }
  // Stage 0 needs 10 cards and stage 1 needs 30. Later stages have no entry and get infinity, so
  // no card qualifies.
  const needed = CARDS_FOR_GUIDE[guide.dostage] ?? Number.POSITIVE_INFINITY;
  // `sc` is tried before `ac`. The count doesn't include the current award: with 8 cards, winning
  // 5 more isn't enough at stage 0, but the next win of that card is.
  const card = (['sc', 'ac'] as const).find(key => won.includes(key) && HallModel.getMyPropNum(key) >= needed);
  if (!card) return;
  FishStorageModel.needLongPressSkillGuide = SKILL_ID[card];
  NewPlayerGuideModel.addNeedUnForceGuide(longPressSkill, true);
}

function hint(incr: AwardMap): void {
  const won = Object.keys(incr).filter(key => incr[key] > 0);
  const turret = won.findIndex(key => GameConfig.getTaskAwardIconResByKey(key)?.propType === 'battery');
  if (turret >= 0) explainTurret(won[turret]);
  // Just the cards listed before the first turret count. For `sc`, `b5`, `ac` in this order, the
  // turret is at index 1 and `sc` alone is passed on.
  teachLongPress(turret >= 0 ? won.slice(0, turret) : won);
}

/**
 * Shared by pushed awards and successful claims. `incr` holds what was won, `final` the new
 * totals.
 */
export function handleTaskAward({ detail = [], incr, final = {} }: Pushed<TaskAward>): void {
  const top = detail.find(({ area }) => area === ENUM_TASK_ARER.top);
  if (top) dispatchEvent(AppEvent.NTF_GET_AWARD_TOP_TASK);
  // the forge shows its own result first
  if (incr && (top ?? detail.at(-1))?.type === ENUM_TASK_EVENT_TYPE.FORGE_MULTIPLE) GameModel.awardTaskInfoDelay = incr;
  else if (incr) {
    GameModel.awardTaskInfo = incr;
    dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
  }
  // This must run before `setPlayerProp`, since the card counts would otherwise include the award.
  if (top && isIn('game')) hint(incr ?? {});

  HallModel.setPlayerProp(AccountModel.myId, final);
  // in this message, 0 doesn't mean that the total is 0
  const [chip, conch, score, gold, bean] = ['c', 'o', 's', 'g', 'b'].map(key => final[key] || undefined);
  writeMine({ chip, conch, score, gold, bean });
  if (final['ec']) {
    // At this point `myUserInfo` still holds the old number of exchange cards.
    HallModel.checkExchangeCardChange(final['ec']);
    AccountModel.myUserInfo.exchange_card = final['ec'];
  }
  // Dispatched last, so that listeners read the new totals.
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
}
export const onUpdateTaskAward = handleTaskAward;

/**
 * After a refusal the top task is requested again, which replaces what the client has stored with
 * the state of the server.
 */
export function onAckGetTaskAward({ result_id, ...award }: Reply<TaskAward>): void {
  if (result_id === 0) return handleTaskAward(award);
  prompt('领取失败');
  dispatchEvent(AppEvent.REQ_TASK_SCHEDULE, { area: ENUM_TASK_ARER.top, room_id: GameModel.getMyRoomId() });
}

const WISH = 1;

/**
 * Each winner is added to the list and announced. The red dot follows only if the winner is this
 * player, and the model is marked before the event so that both agree.
 */
export function onNtfWishAward({ m, wa }: { m: number; wa?: WishWinner }): void {
  if (m !== WISH || !wa) return;
  HallModel.addWishAward(wa);
  dispatchEvent(AppEvent.NTF_WISH_AWARD, wa);
  if (!isMe(wa.uid)) return;
  HallModel.setMyWishAward();
  dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.wish, isShow: true });
}
