/*
 * Tests the panels that RoleLayer shows at the top of a room and around the seats: the carousel,
 * countdowns, task ranks and guide hands. Before each test a new room is opened and its layer
 * looked up. Tests then fill the models, dispatch an event, wait with arrive if a panel has to be
 * loaded, and move the engine's time until animations are over. Data has to be in the model before
 * its event is dispatched, since the events for the task and the pirate panel carry none.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { type Node, resources } from '#engine';
import { advance, find, texts } from '#engine/testing';
import { UIScrollSelect } from '#fish/Common/Lists/UIScrollSelect';
import { ENUM_ROOM_TOP_FUNC_TYPE, KKFISHPLAYERINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { RoleLayer } from '#fish/View/Game/RoleLayer';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { getReady, openRoom, type Room } from '../support/scriptedRoom.ts';
import { idOf } from '../support/seating.ts';

const TASK = 'prefab_room_top_task';
const BOSS = 'prefab_world_boss_panel';
const BOSS_TIME = 'prefab_hsjl_time';
const PIRATE = 'prefab_room_top_pirate_treasure';
/** A simple panel instead of one from another feature. */
const plain =
  (name: string, width = 300) =>
  () => <node name={name} width={width} height={60} />;
/**
 * Prefabs replaced by a plain node in these tests: the key becomes the node's name, the value is
 * the file registered with resources.
 */
const ENTRIES = {
  hand: 'prefab_NoviceGuide',
};

let room: Room;
let layer: RoleLayer;

beforeAll(getReady);
beforeEach(() => {
  room = openRoom();
  layer = find('roleLayer')!.get(RoleLayer)!;
  for (const [name, path] of Object.entries(ENTRIES))
    resources.add({ modules: { [`./game/prefabVORN/${path}.tsx`]: () => Promise.resolve({ default: plain(name) }) } });
  // The carousel uses this stored type to choose its front panel, so each test starts with the
  // same choice.
  FishStorageModel.roomTopLastShowType = ENUM_ROOM_TOP_FUNC_TYPE.task;
});
/** Waits until the panels have loaded, which takes real time. */
async function arrive(): Promise<void> {
  // Each round settles real promises first and then runs 50 ms of engine time, so a load started
  // by the previous round can finish in the next one.
  for (let i = 0; i < 3; i++) {
    await new Promise(done => setImmediate(done));
    advance(50);
  }
}

describe('the carousel', () => {
  // Gives an empty string when the carousel has no panel in the middle, so a failed comparison
  // shows a name and does not throw.
  const front = (): string => layer.top.roomTopPanel.get(UIScrollSelect)!.getCurMidNode()?.name ?? '';
  const add = {
    task: () => {
      Object.assign(GameModel.topTaskInfo, { id: 5, icon: 'fish121' });
      dispatchEvent(AppEvent.NTF_SHOW_TOP_TASK);
    },
    pirate: () => {
      GameModel.curSelPirateInfo.id = 2;
      dispatchEvent(AppEvent.NTF_SHOW_ROOM_CUR_SEL_PIRATE);
    },
    boss: () => dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_PANEL),
  };
  // Waits for each panel before it adds the next, which fixes the order in which they arrive. The
  // 3000 ms at the end let the carousel come to rest.
  async function show(...entries: (keyof typeof add)[]): Promise<void> {
    for (const entry of entries) {
      add[entry]();
      await arrive();
    }
    advance(3000);
  }
  const { task, ship, Boss } = ENUM_ROOM_TOP_FUNC_TYPE;

  // The stored type wins if its panel exists: ship selects the pirate panel even beside the boss.
  // With just a task and a boss there is no panel for ship, and the boss comes to the front.
  it.each([
    [['task', 'pirate'], task, TASK],
    [['task', 'pirate'], ship, PIRATE],
    [['task', 'boss'], ship, BOSS],
    [['task', 'pirate', 'boss'], ship, PIRATE],
    [['task', 'pirate', 'boss'], task, TASK],
  ] as const)('with the panels %j, and panel %i selected last, shows %s', async (entries, last, shown) => {
    FishStorageModel.roomTopLastShowType = last;
    await show(...entries);
    expect(front()).toBe(shown);
  });

  it('remembers the panel that the player has selected', async () => {
    await show('task', 'pirate');
    dispatchEvent(AppEvent.NTF_CHANGE_ROOM_TOP_VIEW, ship);
    advance(3000);
    expect([front(), FishStorageModel.roomTopLastShowType]).toEqual([PIRATE, ship]);
    // Clearing takes the panels away, but this must not overwrite the stored choice.
    layer.onClear();
    expect(FishStorageModel.roomTopLastShowType).toBe(ship);
  });

  it('can’t be turned during the fight with the sea god', async () => {
    await show('task', 'boss');
    const carousel = layer.top.roomTopPanel.get(UIScrollSelect)!;
    expect(carousel.canTouch).toBe(false);
    dispatchEvent(AppEvent.NTF_HIDE_WORLD_BOSS_PANEL);
    advance(3000);
    // Hiding the boss removes its node, brings the task back and unlocks the carousel. The boss
    // panel can be added again afterwards.
    expect([front(), carousel.canTouch, find(BOSS)]).toEqual([TASK, true, null]);
    await show('boss');
    expect(front()).toBe(BOSS);
  });

  it('does not show a boss panel that loads after the fight', async () => {
    add.boss();
    // Sent while the panel is still loading, as arrive has not been called yet. The load finishes
    // later and its result must be dropped; with no other panel the whole carousel stays inactive.
    dispatchEvent(AppEvent.NTF_HIDE_WORLD_BOSS_PANEL);
    await arrive();
    expect([find(BOSS), layer.top.roomTopPanel.active]).toEqual([null, false]);
  });

  it('shows each panel once, and none without data', async () => {
    // The event alone is not enough: add.task fills topTaskInfo first, and without that no panel
    // is created.
    dispatchEvent(AppEvent.NTF_SHOW_TOP_TASK);
    await arrive();
    expect(find(TASK)).toBeNull();
    add.task();
    // The second request comes before the first has loaded, which must not lead to two panels.
    add.task();
    await arrive();
    expect(find(TASK)!.parent!.children).toHaveLength(1);
    // No boss panel has been added, so a request to turn to it leaves the task in front.
    dispatchEvent(AppEvent.NTF_CHANGE_ROOM_TOP_VIEW, Boss);
    expect(front()).toBe(TASK);
  });

  it('ends the guide to the pirate panel when that is in front', async () => {
    await show('task');
    // Without a pirate panel there is nothing to point at, and the guide does not start.
    dispatchEvent(AppEvent.NTF_UNFORCE_GUIDE, 111);
    await arrive();
    expect(find('unForceGuide')).toBeNull();
    // The stored type is still task, so the pirate panel is added behind it and the guide has a
    // reason to appear. Turning the carousel to ship then ends it.
    await show('pirate');
    dispatchEvent(AppEvent.NTF_UNFORCE_GUIDE, 111);
    await arrive();
    const ended = room.hear('WEB_NEW_PLAYER_GUIDE_END');
    dispatchEvent(AppEvent.NTF_CHANGE_ROOM_TOP_VIEW, ship);
    advance(3000);
    expect(ended).toEqual([{ id: 111, stage: 1 }]);
  });
});

describe('countdowns and tasks', () => {
  const shown = (name: string): Node | null => find(name, layer.node);
  // Runs after the outer beforeEach, so these plain panels are given to the layer of the new room.
  beforeEach(() => {
    layer.countdowns.bossShowTime = plain('small');
    layer.pool.prizePoolNode = plain('pool');
    layer.task.limitTaskPanel = plain('limit', 200);
    layer.task.limitTaskRank = plain('rank');
  });

  it('of a boss moves to the corner, and is replaced by that of the sea god', async () => {
    dispatchEvent(AppEvent.NTF_OPEN_BOSS_COME_TIME);
    // The countdown begins in the middle, at x = 640, and has moved to about 212 after 1100 ms
    // while y stays at 550.
    expect([shown('small')!.x, shown('small')!.y]).toEqual([640, 550]);
    advance(1100);
    expect([shown('small')!.x, shown('small')!.y]).toEqual([expect.closeTo(212), 550]);
    dispatchEvent(AppEvent.NTF_SET_BOSS_TIME_VISIBLE, false);
    expect(shown('small')!.active).toBe(false);
    GameModel.worldBossTime = { countdown: 75 };
    dispatchEvent(AppEvent.NTF_OPEN_WORLD_BOSS_COME_TIME);
    await arrive();
    // While the sea god's countdown is visible, the event for an ordinary boss must not bring the
    // small one back.
    dispatchEvent(AppEvent.NTF_OPEN_BOSS_COME_TIME);
    expect([shown('small'), shown(BOSS_TIME)!.active]).toEqual([null, true]);
    dispatchEvent(AppEvent.NTF_CLOSE_WORLD_BOSS_COME_TIME);
    expect(shown(BOSS_TIME)).toBeNull();
  });

  it('of a task comes from the right, and the prize pool from above', () => {
    dispatchEvent(AppEvent.NTF_SHOW_TL_TASK_VIEW);
    dispatchEvent(AppEvent.VIEW_OPEN_SYSTEM_PRIZE_POOL_LAYER);
    // A repeated request must not disturb the pool that is already on its way.
    dispatchEvent(AppEvent.VIEW_OPEN_SYSTEM_PRIZE_POOL_LAYER);
    // Rounded because positions in the middle of an animation are fractions. The task panel starts
    // its own width of 200 beyond its final x of 1280, and the pool 96 above its final y of 672.
    const places = (): number[][] => ['limit', 'pool'].map(name => [shown(name)!.x, shown(name)!.y].map(Math.round));
    expect(places()).toEqual([
      [1480, 565],
      [640, 768],
    ]);
    advance(1100);
    expect(places()).toEqual([
      [1280, 565],
      [640, 672],
    ]);
  });

  it('of the fishing ban counts down until the ban is ended', () => {
    dispatchEvent(AppEvent.NTF_OPEN_FISH_MORATORIUM, { remain: 20 });
    advance(2500);
    // After 2.5 s two whole seconds have been counted, so 20 has become 18.
    expect(texts(shown('moratorium')!).join()).toContain('18');
    dispatchEvent(AppEvent.NTF_CLOSE_FISH_MORATORIUM);
    expect(shown('moratorium')!.active).toBe(false);
  });

  it('ranks are shown at the seats, up to the first player who has left', () => {
    const seat = (seat_no: number): KKFISHPLAYERINFO => Object.assign(new KKFISHPLAYERINFO(), { seat_no });
    GameModel.setTablePlayerInfo(idOf(1), seat(1));
    GameModel.setTablePlayerInfo(idOf(3), seat(3));
    // The ranking is walked in order. The player of seat 1 gets a mark; the next one is not at the
    // table, so the walk stops there and seat 3 gets none although its player is present.
    GameModel.limitTimeTaskInfo = { time: 60, tasks: [], rank: [idOf(1), idOf(0), idOf(3)] };
    dispatchEvent(AppEvent.NTF_UPDATE_TL_TASK_VIEW);
    expect([0, 1, 2, 3].map(at => !!layer.task._limitTaskRank.get(at))).toEqual([false, true, false, false]);
    dispatchEvent(AppEvent.NTF_CLEAR_TASK_RANK);
    expect(layer.task._limitTaskRank.get(1)).toBeNull();
    dispatchEvent(AppEvent.NTF_UPDATE_TL_TASK_VIEW);
    // A player who leaves takes the mark at the seat along.
    layer.delPlayer(1);
    expect(shown('rank')).toBeNull();
  });

  it('the hand on the player’s turret disappears when the buttons open', async () => {
    // The model outlives a room, so the current guide is reset before guide 101 is requested.
    NewPlayerGuideModel.curRunUnForceGuideId = -1;
    dispatchEvent(AppEvent.NTF_UNFORCE_GUIDE, 101);
    await arrive();
    expect([shown('unForceGuide')!.x, shown('unForceGuide')!.y]).toEqual([350, 60]);
    const ended = room.hear('WEB_NEW_PLAYER_GUIDE_END');
    dispatchEvent(AppEvent.NTF_SHOW_CHANGE_BATTERY_ITEM);
    expect(ended).toEqual([{ id: 101, stage: 1 }]);
  });
});
