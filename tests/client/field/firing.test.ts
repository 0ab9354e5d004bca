import { beforeEach, expect, test } from 'vitest';
import { Node, now, type Point, scene } from '#engine';
import { advance } from '#engine/testing';
import { touch } from '#engine/touch';
import { Bullet } from '#fish/Bullet';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKRECEICEBULLETINFO, KKSHOTBULLETINFO } from '#fish/Core/AppDef';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { aimAngle } from '#fish/View/Game/positions';
import { ElvesGun } from '#fish/View/Game/ThiefElves/ElvesGun';
import type { EventName } from '#main/Event/EventTable';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';
import { hear } from '#main/testing';
import { bullets, sitDown, step, type Table } from '../support/fieldAlone.ts';
import { idOf } from '../support/seating.ts';

const AIM = { x: 640, y: 500 };
const ELSEWHERE = { x: 900, y: 300 };

/** Time and content of all shots. There are no fish, so that no limit is reached. */
let shots: { at: number; bullets: KKSHOTBULLETINFO[] }[];
const ear = {};
beforeEach(() => {
  shots = [];
  removeAllListeners(ear);
});
function watch(): void {
  const start = now();
  addListener(
    'REQ_SHOT_BULLET',
    event => {
      const [own] = event.getUserData();
      shots.push({ at: now() - start, bullets: own.bullets });
      GameEntityModel.removeAllBullet();
    },
    ear,
  );
}
const gaps = () => shots.slice(1).map(({ at }, i) => at - shots[i].at);
const expectRhythm = (count: number) => {
  expect(shots.length).toBe(count);
  // a shot can be one step early or late, because a step is 22 ms long
  for (const gap of gaps()) expect(Math.abs(gap - 250)).toBeLessThan(23);
};

test('a tap fires immediately, and a second one only after the interval', async () => {
  await sitDown();
  watch();
  touch.start(0, AIM);
  expect(shots.length).toBe(1);
  touch.end(0, AIM);
  step(9);
  touch.start(0, AIM);
  expect(shots.length).toBe(1);
  // a finger that stays down fires again after one interval
  step(12);
  expect(shots.length).toBe(2);
  touch.end(0, AIM);
  step(45);
  expect(shots.length).toBe(2);
  touch.start(0, AIM);
  expect(shots.length).toBe(3);
});

/** What two thumbs do in a step. */
type Thumbs = (step: number) => void;
const holdAndTap: Thumbs = i => {
  if (i === 0) touch.start(0, AIM);
  if (i % 6 === 3) touch.start(1, ELSEWHERE);
  if (i % 6 === 5) touch.end(1, ELSEWHERE);
};
const pressInTurns: Thumbs = i => {
  if (i % 15 === 0) touch.start((i / 15) % 2, AIM);
  if (i % 15 === 13) touch.end(((i - 13) / 15) % 2, AIM);
};

const play = (thumbs: Thumbs) => {
  for (let i = 0; i < 900; i++) {
    thumbs(i);
    step();
  }
};

test.each([
  ['one holds and the other taps', holdAndTap, 81],
  // every press waits for a whole step, so that its shot is a little late
  ['they press in turns', pressInTurns, 75],
])('two thumbs don’t fire faster than one, nor much slower: %s', async (_, thumbs, count) => {
  await sitDown();
  watch();
  play(thumbs);
  expectRhythm(count);
});

/** Opens the turret of the mini-game with the thief elves. Returns the layer with its bullets. */
function openCave(): Node {
  const [turret, bulletLayer, cave] = [1, 2, 3].map(() => scene.root.add(new Node()));
  cave.setSize(3000, 3000);
  new ElvesGun(turret, bulletLayer, cave);
  return bulletLayer;
}

test('at the thief elves, two thumbs don’t fire faster than one either', async () => {
  await sitDown();
  const bulletLayer = openCave();
  play(holdAndTap);
  expect(bulletLayer.children.length).toBe(101);
});

test.each([
  ['on the sea', () => () => shots.map(shot => shot.bullets[0].a)],
  [
    'at the thief elves',
    () =>
      (
        layer => () =>
          layer.children.map(({ angle }) => -angle)
      )(openCave()),
  ],
])('while one thumb holds, each short tap of the other one gets a shot: %s', async (_, open) => {
  await sitDown();
  watch();
  const angles = open();
  play(i => {
    if (i === 0) touch.start(0, AIM);
    if (i % 32 === 20) touch.start(1, ELSEWHERE);
    if (i % 32 === 23) touch.end(1, ELSEWHERE);
  });
  const [first] = angles();
  expect(angles().filter(angle => angle !== first)).toHaveLength(28);
});

test('a finger that stays down fires regularly at its current position', async () => {
  const { turns } = await sitDown();
  watch();
  touch.start(0, AIM);
  step(90);
  const [{ a: before }] = shots.at(-1)!.bullets;
  touch.move(0, { x: 1200, y: 60 });
  expect(turns.at(-1)).toMatchObject({ fire: true });
  step(90);
  const [{ a: after }] = shots.at(-1)!.bullets;
  expectRhythm(17);
  expect([Math.round(before), Math.round(after)]).toEqual([33, 90]);
  touch.end(0, { x: 1200, y: 60 });
  step(45);
  expect(shots.length).toBe(17);
});

type Hands = (finger: number, at?: Point | null) => void;
const hands: Hands = (finger, at) => (at ? touch.start(finger, at) : touch.end(finger, AIM));

test.each<[what: string, story: (table: Table) => void, at: Point]>([
  ['another finger has touched the sea', () => [hands(0, AIM), step(20), hands(1, ELSEWHERE), step(20), hands(1)], AIM],
  [
    'another finger, which only rests, has trembled',
    () => {
      hands(1, ELSEWHERE);
      hands(0, AIM);
      for (let i = 0; i < 20; i++) touch.move(1, { ...ELSEWHERE, x: ELSEWHERE.x + (i % 3) });
    },
    AIM,
  ],
  [
    'it has moved slowly while another one was resting',
    () => {
      hands(0, { ...ELSEWHERE, x: ELSEWHERE.x - 20 });
      hands(1, AIM);
      for (let i = 19; i >= 0; i--) touch.move(0, { ...ELSEWHERE, x: ELSEWHERE.x - i });
    },
    ELSEWHERE,
  ],
  [
    'the finger that was firing first is lifted',
    () => [hands(0, AIM), step(20), hands(1, ELSEWHERE), step(20), hands(0)],
    ELSEWHERE,
  ],
  [
    'auto fire is turned off',
    () => [(GameModel.isAutoFire = true), hands(0, AIM), step(20), (GameModel.isAutoFire = false)],
    AIM,
  ],
  [
    'a skill has ended that was active when the finger came',
    ({ field, fish }) => {
      fish(1, { x: 300, y: 500 });
      field.lockSkill(0, GameModel.passTime, 9000, 1000, idOf(0));
      hands(0, AIM);
      step(60);
    },
    AIM,
  ],
  [
    'the player has chips again',
    () => [(ViewModel.myCurShowChip = 0), hands(0, AIM), step(30), (ViewModel.myCurShowChip = 100_000)],
    AIM,
  ],
  ['the player sits at another table', ({ field }) => [hands(0, AIM), step(9), field.onClear(), field.refreshView()], AIM],
  [
    'a mini-game has ended',
    ({ field }) => {
      hands(0, AIM);
      GameModel.setCommonMiniGameIn(0, true);
      field.onInitiativeStopFire();
      step(60);
      GameModel.setCommonMiniGameIn(0, false);
    },
    AIM,
  ],
  [
    'a view has closed that the finger had touched',
    () => {
      const view = scene.root.add(new Node());
      view.setSize(3000, 3000);
      view.on('start', () => {});
      hands(0, AIM);
      step(20);
      view.destroy();
    },
    AIM,
  ],
])('a finger that is down on the sea fires after %s', async (_, story, at) => {
  const table = await sitDown();
  story(table);
  watch();
  step(45);
  expect(shots.length).toBeGreaterThanOrEqual(3);
  const { x, y } = GameConfig.posTurrets[0];
  expect(shots.at(-1)!.bullets[0].a).toBeCloseTo(aimAngle({ x, y }, at), 0);
  for (const finger of [0, 1]) hands(finger);
  shots = [];
  step(45);
  expect(shots).toEqual([]);
});

test('a finger that holds something never fires, nor does one that lies on a button when its view has closed', async () => {
  await sitDown();
  watch();
  const heard: string[] = [];
  const [skill, view, button] = [1, 2, 3].map(() => {
    const node = new Node();
    node.setSize(200, 200);
    node.setPosition(AIM.x, AIM.y);
    for (const type of ['start', 'end'] as const) node.on(type, () => heard.push(type));
    return node;
  });
  scene.root.add(skill);
  hands(0, AIM);
  touch.move(0, ELSEWHERE);
  step(45);
  touch.end(0, ELSEWHERE);
  skill.destroy();
  heard.length = 0;

  scene.root.add(button);
  scene.root.add(view);
  hands(0, AIM);
  view.destroy();
  step(45);
  hands(0);
  expect([shots, heard]).toEqual([[], ['start']]);
});

test('auto fire has the same interval, shoots straight up until the player aims, and a finger only takes over when it ends', async () => {
  const { field } = await sitDown();
  watch();
  GameModel.isAutoFire = true;
  field.handleAutoFire();
  step(90);
  expect(shots[0].bullets[0].a).toBeCloseTo(0);
  step(5);
  touch.start(0, AIM);
  step(85);
  expectRhythm(16);
  expect(Math.round(shots.at(-1)!.bullets[0].a)).toBe(33);
  GameModel.isAutoFire = false;
  field.handleAutoFire();
  step(45);
  expectRhythm(19);
  touch.end(0, AIM);
  step(45);
  expect(shots.length).toBe(19);
});

test.each([
  ['exactly enough', 600, 1, []],
  ['one chip too few', 599, 0, [['REQ_SWITCH_BARREL', 100]]],
])('a shot is only fired for its full price: %s', async (_, chips, fired, asked) => {
  const { field } = await sitDown({ chips, multiple: 200, power: 3 });
  const heard = hear('REQ_SWITCH_BARREL');
  watch();
  field._fire([AIM]);
  expect([shots.length, heard]).toEqual([fired, asked]);
});

test('the request contains the target in coordinates that all players share', async () => {
  const wire: KKSHOTBULLETINFO[] = [];
  for (const seat of [0, 2]) {
    const { field } = await sitDown({ seat, width: 1560 });
    watch();
    field.setPlayerBoard(seat, 1000);
    field._fire([{ x: 350, y: 460 }]);
    field._fire([{ x: 350, y: 460 }]);
    wire.push(...shots.splice(0).flatMap(shot => shot.bullets));
  }
  const plain = { i: null, aoe: 0, s: 1000, other: -1, d: -1, penetration: 0 };
  const rounded = wire.map(bullet => ({ ...bullet, x: Math.round(bullet.x) + 0, a: Math.abs(Math.round(bullet.a)) }));
  expect(rounded).toEqual([
    { ...plain, a: 0, b: 1000, x: 0, y: 400 },
    { ...plain, a: 0, b: 0, x: 0, y: 400 },
    { ...plain, a: 180, b: 1000, x: 0, y: -400 },
    { ...plain, a: 180, b: 0, x: 0, y: -400 },
  ]);
});

test.each([
  ['a warhead', () => ViewModel.setPlayerIsEquipWarhead(0, true)],
  ['a harpoon', () => ViewModel.setPlayerArms(0, 1)],
])('%s that has replaced the turret ends auto fire and fires no bullets, but the skills of others continue', async (_, equip) => {
  const { field } = await sitDown();
  const heard = hear('NTF_AUTO_FIRE');
  watch();
  equip();
  GameModel.isAutoFire = true;
  for (const seat of [0, 1]) field.lockSkill(seat, GameModel.passTime, 20_000, 20_000, idOf(seat));
  field._fire([AIM]);
  expect([shots.length, GameModel.isAutoFire, heard.length]).toEqual([0, false, 1]);
  expect([0, 1].map(seat => field.aiming.playerLockLayer[seat].node.active)).toEqual([false, true]);
});

test('a skill that starts after a harpoon was loaded does not end auto fire', async () => {
  const { field } = await sitDown();
  ViewModel.setPlayerArms(0, 1);
  GameModel.isAutoFire = true;
  field.lockSkill(0, GameModel.passTime, 20_000, 20_000, idOf(0));
  advance(1000);
  expect([GameModel.isAutoFire, field.aiming.playerLockLayer[0].node.active]).toEqual([true, false]);
});

test('a bullet continues if another player joins before the server knows it', async () => {
  const { field } = await sitDown();
  field.setPlayerBoard(0, 7);
  field._fire([AIM]);
  // the server sends the state of all turrets again
  field.setPlayerBoard(0, 7);
  field._fire([AIM]);
  expect(bullets()).toHaveLength(2);
});

test.each<[why: string, happen: () => unknown, told: EventName[]]>([
  ['the state of the table has not arrived yet', () => (GameModel.allPlayerBoardInfo = []), []],
  ['a mini-game is running', () => GameModel.setCommonMiniGameIn(0, true), []],
  ['a warhead has replaced the turret', () => ViewModel.setPlayerIsEquipWarhead(0, true), []],
  ['a harpoon has replaced the turret', () => ViewModel.setPlayerArms(0, 1), []],
  ['the team’s game has not begun', () => (GameModel.isTeamRoom = true), ['NTF_SHOW_PROMPT']],
  ['the player has to take a break', () => (GameModel.myBoardInfo.rest = true), ['VIEW_OPEN_ADDIT_TIME_LIMIT']],
  ['a healthy-play limit stops the player', () => (GameModel.myBoardInfo.antia = true), ['NTF_OPEN_APPOINT_DIALOG']],
  ['the player has too few chips', () => (ViewModel.myCurShowChip = 99), ['REQ_BANKRUPT_MSG']],
])('a finger on the sea doesn’t fire while %s, and the player is told once', async (_, happen, told) => {
  await sitDown();
  watch();
  const heard = hear('NTF_SHOW_PROMPT', 'VIEW_OPEN_ADDIT_TIME_LIMIT', 'NTF_OPEN_APPOINT_DIALOG', 'REQ_BANKRUPT_MSG');
  happen();
  touch.start(0, AIM);
  step(90);
  expect([shots.length, heard.map(([name]) => name)]).toEqual([0, told]);
  touch.end(0, AIM);
});

test('players can’t fire before their team’s game has begun, or during a break', async () => {
  const { field } = await sitDown();
  const heard = hear('NTF_SHOW_PROMPT', 'VIEW_OPEN_ADDIT_TIME_LIMIT');
  watch();
  GameModel.isTeamRoom = true;
  field._fire([AIM]);
  GameModel.isTeamRoom = false;
  GameModel.myBoardInfo.rest = true;
  field._fire([AIM]);
  expect(shots).toEqual([]);
  expect(heard).toEqual([
    ['NTF_SHOW_PROMPT', { text: '小队大于两人才可以开始捕鱼' }],
    ['VIEW_OPEN_ADDIT_TIME_LIMIT', null],
  ]);
});

test('a player who doesn’t fire is warned, but not before the team’s game has begun', async () => {
  await sitDown();
  const warnings = hear('NTF_SHOW_TIME_PROMPT');
  GameModel.isTeamRoom = true;
  advance(900_000);
  expect(warnings).toEqual([]);
  GameModel.teamGameBegin = true;
  advance(569_000);
  expect(warnings).toEqual([]);
  advance(2000);
  expect(warnings[0]![1]).toMatchObject({ time: 30 });
});

test('a break ends auto fire, which would otherwise show the notice again and again', async () => {
  const { field } = await sitDown();
  GameModel.myBoardInfo.rest = GameModel.isAutoFire = true;
  field._fire([AIM]);
  expect(GameModel.isAutoFire).toBe(false);
});

const shotOf = (seat: number, ...list: Partial<KKSHOTBULLETINFO>[]): KKRECEICEBULLETINFO =>
  Object.assign(new KKRECEICEBULLETINFO(), {
    playerId: idOf(seat),
    bullets: list.map(bullet => Object.assign(new KKSHOTBULLETINFO(), { s: 1000, i: -1 }, bullet)),
  });

test('shots of others are shown when the server reports them, and the player’s own only get their damage from it', async () => {
  const table = await sitDown();
  const heard = hear('NTF_UPDATE_USER_COIN');
  table.fish(7, { x: 350, y: 360 });
  const angles = (...list: Partial<KKSHOTBULLETINFO>[]) => {
    GameEntityModel.removeAllBullet();
    table.field.onPlayerShot(shotOf(3, ...list));
    return bullets().map(node => Math.round(-node.angle));
  };
  expect(angles({ b: 1, a: 150, x: 0, y: -50 })).toEqual([150]);
  expect(angles({ b: 1, a: 150, x: 50, y: -50 })).toEqual([135]);
  expect(angles({ b: 1, a: 150, x: 50, y: -50, i: 7 })).toEqual([180]);
  // one barrel has no bullet
  expect(angles({ b: 1, a: 150, x: 0 }, {})).toEqual([150]);

  table.field._fire([AIM]);
  const count = bullets().length;
  table.field.onPlayerShot(shotOf(0, { b: 0, d: 500 }));
  expect([bullets().length, GameEntityModel.getBulletById('00')!.get(Bullet)!.damage]).toEqual([count, 500]);
  table.field.onPlayerShot({ ...shotOf(1, { b: 1 }), playerId: 999 });
  expect(heard.at(-1)).toEqual(['NTF_UPDATE_USER_COIN', idOf(0)]);
});
