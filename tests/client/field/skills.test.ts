/*
 * Runs the lock, speed, freeze and summon skills on a single field and checks targets, shots,
 * marks and endings. Time moves in steps, 45 to the second. The field asks for a target, a
 * simulated server returns it a moment later, and only then can the field aim at it; another
 * listener records each volley. The skills are started with the room's clock, so the table has to
 * set that clock before a test uses it.
 */
import { beforeEach, expect, test } from 'vitest';
import { now, type Point } from '#engine';
import { until } from '#engine/testing';
import { touch } from '#engine/touch';
import { ENUM_LOCK_SKILL_TYPE, KKCALLFISHDATA, KKFISHINFO, SKILL_ID } from '#fish/Core/AppDef';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';
import { hear } from '#main/testing';
import { bullets, sitDown, step, type Table } from '../support/fieldAlone.ts';
import { idOf } from '../support/seating.ts';

/**
 * Two types of fish; the tests rely on the first being worth more than the second.
 */
const [TOUGH, PLAIN] = [219, 119];
const LONG = 20_000;
const ear = {};
// All listeners of the helpers belong to this object. Without the removal, the simulated server of
// an earlier table would go on answering.
beforeEach(() => removeAllListeners(ear));

/** Simulates the server, which sends the target of a seat to all players. */
function echo({ field }: Table): void {
  addListener(
    'REQ_LOCK_FISH',
    event => {
      // User ids follow the order of the seats, so the difference to the id of seat 0 is the seat.
      const { fishIds, ty, u } = event.getUserData();
      // The answer comes 0.04 s later, roughly two steps, so the field has to cope with a target
      // that isn't confirmed yet.
      field.scheduleOnce(() => field.lockFish(u - idOf(0), fishIds, 0, ty, u), 0.04);
    },
    ear,
  );
}
/**
 * Returns an array that keeps growing while the test goes on. Times count from this call, so call
 * it right before the skill starts.
 */
function watchVolleys(): { at: number; fish: (number | null)[]; others: number[] }[] {
  const start = now();
  const volleys: ReturnType<typeof watchVolleys> = [];
  addListener(
    'REQ_SHOT_BULLET',
    event => {
      const [{ bullets: list }] = event.getUserData();
      volleys.push({ at: now() - start, fish: list.map(b => b.i), others: list.map(b => b.other) });
      // Removes the bullets at once, so that later shots don't depend on how many are still
      // flying.
      GameEntityModel.removeAllBullet();
    },
    ear,
  );
  return volleys;
}
async function sea(options: Parameters<typeof sitDown>[0] = {}): Promise<Table> {
  const table = await sitDown(options);
  // Sets the room's clock to the current time; the skills compare their start time with it.
  GameModel.boardNowTime = now();
  echo(table);
  return table;
}
const clock = (): number => GameModel.passTime;

test('the lock skill aims at the most valuable visible fish, and its mark appears before the first shot', async () => {
  const { field, fish } = await sea();
  const heard = hear('NTF_USE_SKILL', 'NTF_STOP_SKILL');
  fish(1, { x: 300, y: 500 }, PLAIN);
  fish(2, { x: 600, y: 400 }, TOUGH);
  fish(3, { x: 900, y: 400 }, TOUGH);
  const volleys = watchVolleys();
  field.lockSkill(0, clock(), LONG, LONG, idOf(0));
  expect(heard).toEqual([['NTF_USE_SKILL', { id: SKILL_ID.ac, total: LONG, remain: LONG }]]);
  step(45 * 3);
  // A new lock skill waits half a second before the first shot, so that the player sees the mark.
  expect(volleys[0].at).toBeGreaterThanOrEqual(500);
  expect(volleys[0].at).toBeLessThan(800);
  expect(volleys.every(({ fish: [id] }) => id === 2)).toBe(true);
  // With one shot every 0.25 s, the 2.5 s that remain after the wait allow about ten.
  expect(Math.abs(volleys.length - 10)).toBeLessThanOrEqual(1);
  expect(field.myLock!.lockIcons[0]).toMatchObject({ active: true, x: 600, y: 400, scale: 1 });

  // Together with the 3 s above, this is the full 20 s and a few steps more for the end to be
  // noticed.
  step(45 * 17 + 6);
  expect([field.myLock!.node.active, ViewModel.isSkillAimOrSpeed]).toEqual([false, false]);
  expect(heard.at(-1)).toEqual(['NTF_STOP_SKILL', { id: SKILL_ID.ac }]);
  const { length } = volleys;
  step(45);
  expect(volleys.length).toBe(length);
});

test('a skill continues after a reconnect and ends at the right time', async () => {
  const { field, fish } = await sea();
  fish(1, { x: 300, y: 500 });
  const volleys = watchVolleys();
  // 1 s of 20 s is left, as after a return to a running skill. The first shot comes without the
  // wait of half a second.
  field.lockSkill(0, clock(), LONG, 1000, idOf(0));
  step(45);
  expect(volleys[0].at).toBeLessThan(150);
  step(6);
  expect(field.myLock!.node.active).toBe(false);
});

test('a target that is caught or leaves is replaced, and without fish the skill waits', async () => {
  const { field, fish } = await sea();
  const first = fish(1, { x: 300, y: 500 }, TOUGH);
  const second = fish(2, { x: 600, y: 400 });
  const volleys = watchVolleys();
  field.lockSkill(0, clock(), LONG, LONG, idOf(0));
  step(45);
  first.bDie = true;
  step(45);
  expect(volleys.at(-1)!.fish).toEqual([2]);
  // The fish is alive but beyond the right edge at 1280. It must also leave the list of visible
  // fish, from which targets are chosen.
  second.node.setPosition(1300, 400);
  GameEntityModel.deleteInScreenFish(2);
  // Gives the skill time to notice the loss before the volleys are counted.
  step(13);
  const { length } = volleys;
  step(45);
  expect(volleys.length).toBe(length);
  fish(3, { x: 700, y: 300 });
  step(45);
  expect(volleys.at(-1)!.fish).toEqual([3]);
});

test('the line of dots goes from the turret to the fish, but not over it', async () => {
  const { field, fish } = await sea();
  fish(1, { x: 350, y: 160 });
  field.lockSkill(0, clock(), LONG, 10_000, idOf(0));
  step(10);
  const dots = () => field.myLock!.points.filter(dot => dot.active).map(({ x, y }) => [x, Math.round(y)]);
  // The dots are 45 units apart. The next one would be at y = 195, beyond the fish at 160, so it
  // stays hidden.
  expect(dots()).toEqual([
    [350, 60],
    [350, 105],
    [350, 150],
  ]);
  field.closeSkill(0, SKILL_ID.ac);
  expect(dots()).toEqual([]);
});

/**
 * One additional turret, so each volley has two bullets.
 */
const twin = { getTurretShadowCount: () => 1 };

test('the speed skill aims each barrel separately, both at the same fish if there is only one; touches aim them in turn', async () => {
  const { field, fish } = await sea({ skins: [4], seats: twin });
  fish(1, { x: 300, y: 500 }, TOUGH);
  const volleys = watchVolleys();
  const start = { player: 0, userId: idOf(0), time: clock(), total: LONG, remain: LONG, mc: 1, ghost: 1 };
  field.speedSkill(start);
  step(45);
  expect(volleys.at(-1)!.fish).toEqual([1, 1]);
  // one shot every 0.25 s / 1.4, so eleven in two seconds
  const { length } = volleys;
  step(90);
  expect(Math.abs(volleys.length - length - 11)).toBeLessThanOrEqual(1);

  const places: Record<number, Point> = { 2: { x: 500, y: 300 }, 3: { x: 700, y: 400 }, 4: { x: 900, y: 500 } };
  for (const [id, at] of Object.entries(places)) fish(Number(id), at);
  const held = [];
  // The touches go to the barrels in turn: fish 2 to the first, fish 3 to the second, and fish 4
  // to the first again, where it replaces fish 2.
  for (const at of Object.values(places)) {
    touch.start(0, at);
    touch.end(0, at);
    step(20);
    held.push(volleys.at(-1)!.fish);
  }
  expect(held).toEqual([
    [2, 1],
    [2, 3],
    [4, 3],
  ]);
  // the fish that the player has selected stays locked when the other target is gone
  GameEntityModel.removeFish(4);
  // This fish is worth more than the selected one, so a barrel that chose anew would take it.
  fish(5, { x: 200, y: 200 }, TOUGH);
  step(20);
  expect(volleys.at(-1)!.fish[1]).toBe(3);
});

test('a skin with side barrels fires three bullets, and two of them have no target', async () => {
  const { field, fish, turns } = await sea({ skins: [9], seats: { getTurretOtherCount: () => 2 } });
  fish(1, { x: 350, y: 500 }, TOUGH);
  const volleys = watchVolleys();
  field.speedSkill({ player: 0, userId: idOf(0), time: clock(), total: LONG, remain: 9000, mc: 3, ghost: 0 });
  step(20);
  // The middle bullet has the target and −1 as its barrel; the side barrels are numbered 1 and 2.
  expect(volleys[0]).toMatchObject({ fish: [1, null, null], others: [-1, 1, 2] });
  // The fish is straight above the turret, so the middle barrel points to 0 and the others 30
  // degrees to either side.
  expect(turns.filter(turn => turn.fire).slice(0, 3)).toMatchObject([{ angle: 0 }, { angle: -30 }, { angle: 30 }]);
});

test('the price of a shot includes the factor of the skill', async () => {
  const { field, fish } = await sea({ chips: 599, skins: [4], seats: twin });
  fish(1, { x: 350, y: 500 });
  const heard = hear('REQ_BANKRUPT_MSG');
  const volleys = watchVolleys();
  field.speedSkill({ player: 0, userId: idOf(0), time: clock(), total: LONG, remain: 9000, mc: 3, ghost: 1 });
  step(60);
  // the client reports once that it has no money, not with every failed shot
  expect([volleys.length, heard]).toEqual([0, [['REQ_BANKRUPT_MSG', true]]]);
  // A touch is a new attempt by the player, so the lack of money is reported once more.
  touch.start(0, { x: 900, y: 300 });
  expect(heard.length).toBe(2);
});

test('a mini-game, a new sea, a weapon or leaving ends the skill', async () => {
  // Each ending gets a fresh table, because the one before has already stopped its skill.
  for (const end of ['pause', 'sea', 'weapon', 'clear', 'button']) {
    const { field, fish } = await sea();
    fish(1, { x: 350, y: 500 });
    const heard = hear('NTF_PAUSE_SKILL', 'NTF_STOP_SKILL');
    field.lockSkill(0, clock(), LONG, 9000, idOf(0));
    step(20);
    if (end === 'pause') field.setPaseAction(0);
    if (end === 'sea') field.onSwitchScene(2);
    if (end === 'weapon') ViewModel.setPlayerIsEquipWarhead(0, true);
    if (end === 'clear') field.onClear();
    if (end === 'button') GameModel.setSkillIsRunning(SKILL_ID.ac, false);
    step(13);
    // The name of the ending is part of the comparison, so a failure shows which one it was.
    expect([end, field.myLock!.node.active, field.aiming._locktype]).toEqual([end, false, ENUM_LOCK_SKILL_TYPE.kUnknownSkill]);
    expect(heard).toContainEqual(['NTF_STOP_SKILL', { id: SKILL_ID.ac }]);
    expect(heard.some(([name]) => name === 'NTF_PAUSE_SKILL')).toBe(end === 'pause');
  }
});

test('auto fire continues after a skill that was ended by a harpoon', async () => {
  const { field, fish } = await sea();
  fish(1, { x: 350, y: 500 });
  // try all moments between two shots
  for (let steps = 30; steps < 42; steps++) {
    GameModel.isAutoFire = true;
    field.lockSkill(0, clock(), LONG, LONG, idOf(0));
    step(steps);
    field.setPaseAction(0);
    ViewModel.setPlayerArms(0, 1);
    step(10);
    expect([steps, GameModel.isAutoFire, field.myLock!.node.active]).toEqual([steps, true, false]);
    // Puts the harpoon away, or the skill of the next round would start with it.
    ViewModel.setPlayerArms(0, -1);
  }
});

test('the turrets of others point at their targets, for players on both sides', async () => {
  // The same turret and fish are seen from both sides, so the angle differs by half a turn.
  for (const [seat, angle] of [
    [0, 180],
    [2, 0],
  ]) {
    const { field, fish, turns } = await sea({ seat });
    fish(1, { x: 350, y: 300 });
    // A target without a running skill must not move the turret.
    field.lockFish(3, [1], 0, 1, idOf(3));
    expect(turns).toEqual([]);
    field.lockSkill(3, clock(), LONG, LONG, idOf(3));
    field.lockFish(3, [1], 0, 1, idOf(3));
    expect(turns).toEqual([{ seat: 3, angle, fire: false, barrel: 0 }]);
    step(45);
    // The client only turns the turret of another player; it doesn't fire for them.
    expect(bullets().length).toBe(0);
  }
});

test('during a freeze, there is frost on the screen and a light at the turret', async () => {
  const { field } = await sea();
  field.frozenSkill(2, 0, 10_000, 10_000);
  field.allScreenFrozen();
  // The light is loaded asynchronously, so it isn't there right after the call.
  await until(() => field.bgLayer.child('prefab_game_player_frozen_light'));
  const light = field.bgLayer.child('prefab_game_player_frozen_light')!;
  expect([light.x, light.y]).toEqual([930, 660]);
  step(50);
  // The light is a short effect, while the frost stays until the end of the freeze is reported.
  expect(light.valid).toBe(false);
  expect([field.freeze.sceneFrozen.active, field.freeze.sceneFrozen.opacity]).toEqual([true, 255]);
  field.skillSystemScheduleEnd(SKILL_ID.fc);
  expect(field.freeze.sceneFrozen.active).toBe(false);
});

test('a summoned fish appears like any other, with an effect at its position', async () => {
  const shown: unknown[] = [];
  const { field } = await sea({ seat: 2, effects: { playSummonAction: (seat, to) => void shown.push([seat, to]) } });
  const call = (path: number) =>
    field.summonSkill(Object.assign(new KKCALLFISHDATA(), { realSeat: 1, fishs: [Object.assign(new KKFISHINFO(), { path })] }));
  call(7);
  call(601);
  await until(() => shown.length);
  // The fish go into the same list as other extra fish, marked as summoned.
  expect(GameModel.fishMapExt.map(({ path, isSummon }) => [path, isSummon])).toEqual([
    [7, true],
    [601, true],
  ]);
  // Two fish were summoned, but just one effect is expected, at the seat from the message.
  expect(shown).toEqual([[1, { x: expect.any(Number), y: expect.any(Number) }]]);
});
