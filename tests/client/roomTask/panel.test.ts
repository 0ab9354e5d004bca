import { beforeAll, beforeEach, expect, it } from 'vitest';
import { resources } from '#engine';
import { advance, find, tap, texts } from '#engine/testing';
import { KKROOMINFO, KKTASKINFO, ROOM_NAME } from '#fish/Core/AppDef';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { HallModel } from '#fish/Models/HallModel';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { onAckGetTaskAward, onAckTaskSchedule, onTaskSchedule } from '#fish/Net/Socket/ParseTcpMsgTask';
import { RoomTopTask } from '#fish/View/Game/Task/RoomTopTask';
import { LESSONS } from '#server/room/tasks';
import { getReady, openRoom, type Room } from '../support/scriptedRoom.ts';

/** Tests the task bar in the real room. The test simulates the server's messages. */

const RUNNING = 2;
const DONE = 3;
let room: Room;

const task = (more: Partial<KKTASKINFO>): KKTASKINFO => {
  const running = { id: 7, area: 1, desc: '捕获20条小丑鱼', icon: 'fish121', schedule: 12, target: 20, status: RUNNING };
  return Object.assign(new KKTASKINFO(), running, { award: { o: 4, unheard: 2 } }, more);
};
const answer = (more: Partial<KKTASKINFO>): void => onAckTaskSchedule({ area: 1, tasks: [task(more)] });
const push = (more: Partial<KKTASKINFO>): void => onTaskSchedule({ type: 1, tasks: [task(more)] });
const claimed = (): void => onAckGetTaskAward({ result_id: 0, detail: [{ type: 0, area: 1 }], final: { o: 9 } });

const bar = (): RoomTopTask => find('prefab_room_top_task')!.get(RoomTopTask)!;
const shown = (name: string): boolean => find(name, bar().node)!.live;
function press(): void {
  tap(bar().node);
  advance(600);
}

beforeAll(getReady);
beforeEach(() => {
  room = openRoom();
  HallModel.roomList = [Object.assign(new KKROOMINFO(), { room_id: 1100, room_name: ROOM_NAME.pier })];
});
async function show(more: Partial<KKTASKINFO> = {}): Promise<void> {
  answer(more);
  for (let i = 0; i < 3; i++) {
    await new Promise(done => setImmediate(done));
    advance(50);
  }
}

it.each([
  ['fish121', 'fish121'],
  ['fish0', 'func2'],
  ['money0', 'money3'],
])('shows a task about %s with its picture and progress', async (icon, picture) => {
  await show({ icon });
  expect(bar().taskIcon.frame).toBe(resources.frame(`common/taskVORN/iconVORN/task_icon_${picture}_vorn`));
  expect(texts(bar().node)).toEqual(expect.arrayContaining(['捕获20条小丑鱼', '12', '20']));
  expect(bar().process.progress).toBe(0.6);
  push({ schedule: 15 });
  expect(bar().process.progress).toBe(0.75);
});

it('shows the award of the task until the player taps outside', async () => {
  await show();
  tap(bar().node);
  tap(bar().node);
  expect(texts(find('awardBg')!)).toEqual(['x4', 'x2']);
  expect(shown('awardBg')).toBe(true);
  const { x, y, width, height } = find('awardBg')!.worldBox();
  tap({ x: x + width / 2, y: y + 10 });
  expect(shown('awardBg')).toBe(true);
  tap({ x: x + width / 2, y: y - height });
  expect(shown('awardBg')).toBe(false);
});

it('claims once until the server has answered, and can claim again after an error', async () => {
  await show({ status: DONE });
  const claims = room.hear('REQ_GET_TASK_AWARD');
  const asked = room.hear('REQ_TASK_SCHEDULE');
  press();
  press();
  expect([claims, shown('dragBox')]).toEqual([[7], true]);
  onAckGetTaskAward({ result_id: 1 });
  expect(asked).toEqual([{ area: 1, room_id: 1100 }]);
  answer({ status: DONE });
  press();
  expect(claims).toEqual([7, 7]);
  claimed();
  press();
  expect([claims.length, shown('overContainer'), shown('dragBox')]).toEqual([2, true, false]);
  push({ id: 8 });
  expect([shown('overContainer'), shown('taskDes')]).toEqual([false, true]);
});

it('shows a completed task in front of the ship, and the ship again after the claim if there is no other task', async () => {
  const turns = room.hear('NTF_CHANGE_ROOM_TOP_VIEW');
  await show({ status: DONE });
  // the room requests the task again when another player joins
  answer({ status: DONE });
  expect(turns).toEqual([0]);
  claimed();
  advance(2000);
  push({ id: 8 });
  advance(3000);
  expect(turns).toEqual([0]);
  claimed();
  advance(3100);
  expect(turns).toEqual([0, 1]);
  HallModel.roomList[0]!.room_name = ROOM_NAME.harbour;
  push({ status: DONE });
  claimed();
  advance(3100);
  expect(turns).toEqual([0, 1]);
});

const lesson = (deed: string) => LESSONS.find(each => each.deed === deed)!.desc!;
it.each([
  [lesson('throw'), [105, 106], 105],
  [lesson('make'), [105, 106], 106],
  ['合成任意弹头', [106], 106],
  ['合成任意弹头', [], 0],
  ['捕获任意鱼', [105, 106], 0],
])('the task "%s", with the unfinished guides %j, starts guide %i', async (desc, guides, asked) => {
  NewPlayerGuideModel.reset();
  FishStorageModel.needWarheadGuide = FishStorageModel.needWarheadSynGuide = false;
  NewPlayerGuideModel.guideList = guides.map(id => ({ id, name: '', force: 0, stage: 1, dostage: 0 }) as never);
  const hands = room.hear('NTF_UNFORCE_GUIDE');
  await show({ desc });
  expect(hands).toEqual(asked ? [asked] : []);
  expect([FishStorageModel.needWarheadGuide, FishStorageModel.needWarheadSynGuide]).toEqual([asked === 105, asked === 106]);
});
