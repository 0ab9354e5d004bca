/*
 * Checks in a scripted room which fish a shot reports and how a catch is shown. The two halves are
 * separate on purpose: touching a fish only produces a request, while removal, coins and
 * celebration follow when `caught` delivers the result. Each test opens a new room, places its
 * fish with `row` or `board`, lets time pass with `advance` in ms, and then reads the requests or
 * the recorded calls. The fish have to be on the board before a shot can be placed on them.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Box, instantiate, Node, type Prefab, resources } from '#engine';
import { advance } from '#engine/testing';
import { Bullet } from '#fish/Bullet';
import { FISH } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { RobotModel } from '#fish/Models/RobotModel';
import { getFishByPos } from '#fish/View/Game/Fish/finding';
import { HarpoonArms } from '#fish/View/Game/Weapons/HarpoonArms';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { alive, board, caught, fish, getReady, openRoom, type Room, type WireFish } from '../support/scriptedRoom.ts';
import { idOf } from '../support/seating.ts';

beforeAll(getReady);

/** A bullet that doesn't move. */
class Shot extends Bullet {
  /**
   * This number comes back as `bul` in the reported hit; seat 0 is that of this client's player.
   */
  override bid = 5;
  override player = 0;
  booms = 0;
  /**
   * Explosions are counted instead of played, whichever of the two kinds the game chooses.
   */
  override boom(): void {
    this.booms++;
  }
  override bigBoom(): void {
    this.booms++;
  }
  /**
   * Does nothing, so that the shot stays in the scene after a hit and can be moved or examined.
   */
  override popBullet(): void {}
}

let room: Room;
/**
 * `at` is the id of the fish on which the shot is placed. The changes in `how` are applied before
 * the node joins the field, so the first collision already sees them.
 */
const shoot = (at: number, how: Partial<Shot> = {}): Shot => {
  const node = new Node();
  const shape = node.addComponent(new Box());
  shape.group = 'shot';
  const shot = Object.assign(node.addComponent(new Shot()), how);
  node.setPosition(fish(at).node.x, fish(at).node.y);
  room.room.field.bgLayer.add(node);
  return shot;
};
/** Puts fish in the middle of the field, 300 units apart. */
const row = (types: number[]): void => {
  board(
    types.map((type, i): WireFish => [0, i + 1, type, -1, 6]),
    { uptime: 5000 },
  );
  advance(300);
  // Ids start at 1, so fish 1 is at x 200, fish 2 at 500 and fish 3 at 800. They are stopped,
  // otherwise they would leave these places while time passes.
  for (const [i] of types.entries()) {
    fish(i + 1).notMove = true;
    fish(i + 1).node.setPosition(200 + 300 * i, 360);
  }
};

beforeEach(() => {
  room = openRoom();
});

describe('a bullet', () => {
  const hits = () => room.hear(AppEvent.REQ_HIT_FISH);

  it('of this player is reported with the fish and its position', () => {
    row([121, 121]);
    const told = hits();
    const shot = shoot(1);
    advance(100);
    expect(told).toEqual([{ bul: 5, fishId: 1, pt: { x: 200, y: 360 }, g: null }]);
    expect([shot.booms, shot.node.valid]).toEqual([1, true]);
    // The fish keeps moving its picture, because a reported hit isn't a catch yet.
    expect(fish(1).fishNode!.isRunning()).toBe(true);
  });

  it.each([
    ['the disc of a king', FISH.KING, 120, 60],
    ['a bubble', FISH.BUBBLE, 211, 90],
    ['the ring of a group', FISH.TRIO, 121, 80],
    ['a hand of the sea god', FISH.SEA_GOD, -1, 172],
  ])('hits %s, and a tap selects the fish there', (_, type, sub, beside) => {
    board([[0, 1, type, sub, 6]], { uptime: 5000 });
    advance(300);
    const { node } = fish(1);
    fish(1).notMove = true;
    node.setPosition(600, 360);
    advance(100);
    // `beside` is measured in the fish's own units, so it is multiplied by its scale. Tap and shot
    // then use the same point, which keeps aiming and hitting consistent.
    const at = { x: 600 + beside * node.scaleX, y: 360 };
    expect(getFishByPos(at)).toBe(1);
    const told = hits();
    shoot(1).node.setPosition(at.x, at.y);
    advance(100);
    expect(told).toMatchObject([{ fishId: 1 }]);
  });

  it('of another player is not reported, unless this client controls that robot', () => {
    row([121]);
    const told = hits();
    const forRobots = room.hear(AppEvent.REQ_ROBOT_HIT_FISH);
    RobotModel.pushRobot(idOf(3));
    const shots = [1, 3].map(player => shoot(1, { player }));
    advance(100);
    // The robots are shared between tests. They are cleared before the checks, so a failing one
    // can't leave a robot behind.
    RobotModel.reset();
    expect(shots.map(shot => shot.booms)).toEqual([1, 1]);
    expect([told.length, forRobots.length]).toEqual([0, 1]);
    expect(forRobots[0].id).toBe(idOf(3));
  });

  it('that follows a visible fish passes through others', () => {
    row([121, 121]);
    const told = hits();
    const first = shoot(1, { fid: 2 });
    advance(100);
    expect(told).toHaveLength(0);
    first.node.destroy();
    // A target outside the screen no longer protects the others. The first shot was removed above,
    // so that the one report can only come from the second.
    fish(2).inScreen = false;
    shoot(1, { fid: 2 });
    advance(100);
    expect(told).toHaveLength(1);
  });

  it('that pierces hits each fish once', () => {
    row([121, 121, 121]);
    const told = hits();
    const shot = shoot(1, { penetration: 2 });
    // Fish 1 is touched twice, with the shot moved away in between, so the contact really begins
    // anew. With a penetration of 2, the shot goes through two fish and ends at the third.
    for (const id of [1, 1, 2, 3]) {
      shot.node.setPosition(fish(id).node.x, 360);
      advance(50);
      shot.node.setPosition(0, 0);
      advance(50);
    }
    expect(told.map(hit => hit.fishId)).toEqual([1, 2, 3]);
  });

  it('that explodes reports all fish in its range', () => {
    row([121, 121, 121]);
    const told = hits();
    // From fish 1 the next one is 300 units away and within the range of 350, the third is 600
    // away and isn't.
    shoot(1, { aoe: 350 });
    advance(100);
    expect([...told[0].g!].sort()).toEqual([1, 2]);
  });

  it.each([
    ['a normal fish', 121, -1],
    ['a fish with a picture for each direction', FISH.TICKET, -1],
    ['a group', FISH.TRIO, 119],
  ])('passes through a fish that was already caught: %s', (_, type, sub) => {
    board([[0, 1, type, sub, 6]], { uptime: 5000 });
    advance(300);
    const target = fish(1);
    target.notMove = true;
    target.bDie = true;
    const shot = shoot(1);
    // A group or a fish with several pictures can be touched at more than one place, so the shot
    // visits each of them.
    for (const place of [target.node, ...target.posNode]) {
      const { x, y } = place.toWorld();
      shot.node.setPosition(x, y);
      advance(50);
    }
    expect(shot.booms).toBe(0);
  });
});

it('a harpoon hits a large fish only once, although it touches many parts of it', () => {
  row([FISH.MERMAID]);
  const told = room.hear(AppEvent.REQ_LAUNCH_ARMS);
  const flashes = vi.spyOn(fish(1), 'playHitEffect');
  resources.load<Prefab>('game/prefabVORN/harpoon/prefab_game_harpoon', 'prefab', (_, prefab) => {
    const harpoon = room.room.field.bgLayer.add(instantiate(prefab!)).get(HarpoonArms)!;
    harpoon.node.setPosition(0, 360);
    // The flight from x 0 to 600 crosses the mermaid, which stands at 200.
    Object.assign(harpoon, { realSeat: 0, pos: [[600, 360, 1]] });
    harpoon.fly();
  });
  advance(1100);
  expect(told[0]!.f).toEqual([1]);
  expect(flashes).toHaveBeenCalledTimes(1);
});

describe('a confirmed hit', () => {
  // The last column lists the reported fish, including the one that was hit. Ice and the bomb
  // reach only the neighbour at 300 units, the dragon takes the whole row.
  it.each([
    ['lightning', FISH.LIGHTNING, [1, 2, 3]],
    ['ice', FISH.ICE, [1, 2]],
    ['a bomb', FISH.BOMB, [1, 2]],
    ['a dragon', FISH.DRAGON, [1, 2, 3, 4]],
    ['a normal fish, with no others', 121, []],
  ])('%s', (_, type, f) => {
    row([type, 121, 121, 121]);
    const told = room.hear(AppEvent.REQ_REPORT_FISH);
    dispatchEvent(AppEvent.NTF_HIT_SPECIAL_FISH, { fishId: 1, updateTime: 77, userId: idOf(0) });
    expect({ ...told[0], f: [...told[0]!.f].sort() }).toEqual({ i: 1, t: 77, u: idOf(0), f });
  });

  it('a king is caught together with all fish of its kind', () => {
    board(
      [
        [0, 1, FISH.KING, 121, 6],
        [0, 2, 121, -1, 6],
        [0, 3, 125, -1, 6],
      ],
      { uptime: 5000 },
    );
    advance(300);
    const told = room.hear(AppEvent.REQ_REPORT_FISH);
    dispatchEvent(AppEvent.NTF_HIT_SPECIAL_FISH, { fishId: 1, updateTime: 77, userId: idOf(0) });
    // Fish 2 has the kind that the king carries, fish 3 has not. The king itself isn't in this
    // list, unlike the bomb or the dragon above.
    expect(told[0]!.f).toEqual([2]);
  });

  it('is reported even if the fish is gone', () => {
    board([]);
    const told = room.hear(AppEvent.REQ_REPORT_FISH);
    dispatchEvent(AppEvent.NTF_HIT_SPECIAL_FISH, { fishId: 9, updateTime: 1, userId: idOf(0) });
    expect(told).toEqual([{ i: 9, t: 1, u: idOf(0), f: [] }]);
  });
});

describe('a catch', () => {
  /** Time from the catch until each fish drops its coins, in ms. */
  const deaths = (ids: number[]): Record<number, number> => {
    const from = room.calls.length;
    // A coin call contains a position but no id, so the x of each fish is noted before the catch
    // removes it. This needs fish with different x, as `row` places them.
    const places = new Map(ids.map(id => [fish(id).node.x, id]));
    caught(0, ids);
    const begin = room.now();
    advance(6000);
    // Ignores calls from before the catch. Times are rounded to hundredths of a second: 1043 ms
    // divided by 10 becomes 104, then 1.04.
    return Object.fromEntries(
      room.calls
        .slice(from)
        .filter(call => call.name === 'createMoney')
        .map(call => [places.get(call.args[1].x)!, Math.round((call.at - begin) / 10) / 100]),
    );
  };

  it('removes the fish and shows its award at its position', () => {
    row([121, 121]);
    caught(2, [1]);
    expect(alive()).toEqual([2]);
    expect(room.called('createMoney')).toEqual([[2, { x: 200, y: 360 }, 100, 2, 1, 0]]);
  });

  it.each([
    ['a bomb disappears before the other fish', FISH.BOMB, [0, 1.04, 1.08]],
    ['lightning strikes the other fish before it disappears', FISH.LIGHTNING, [1.2, 1.04, 1.08]],
    ['the other fish disappear long after a dragon', FISH.DRAGON, [0, 1.74, 1.78]],
    ['fish of one shot disappear one after another', 121, [0, 0.04, 0.08]],
  ])('%s', (_, type, times) => {
    row([type, 121, 121]);
    const told = deaths([1, 2, 3]);
    // The tolerance is smaller than the 0.04 s between two fish, so a wrong order or a missing
    // pause is noticed.
    for (const [i, time] of times.entries()) expect(Math.abs(told[i + 1] - time), `fish ${i + 1}`).toBeLessThan(0.03);
  });

  it('is celebrated with the amount of the fish, or of the whole explosion', () => {
    row([216, 121, FISH.BOMB, 121]);
    caught(0, [1, 2]);
    caught(0, [3, 4]);
    advance(100);
    // The plain fish in both catches get no celebration of their own; the bomb is shown with the
    // total of its catch.
    expect(room.called('fishBinggo').map(([bingo]) => [bingo.fType, bingo.co])).toEqual([
      [216, 100],
      [FISH.BOMB, 500],
    ]);
  });

  it('of a fish with a crown shows the fish itself', () => {
    board([[0, 1, FISH.CROWN, FISH.GOLDEN_RAY, 6]], { uptime: 5000 });
    advance(300);
    caught(0, [1]);
    advance(100);
    // The kind comes from the fish under the crown, while the name remains that of the crown.
    expect(room.called('fishBinggo')[0][0]).toMatchObject({ fType: FISH.GOLDEN_RAY, isCrown: true, fishName: '皇冠' });
  });

  it('of the harpoon fish pays nothing, but gives the player the harpoon', () => {
    row([FISH.HARPOON]);
    const loaded = room.hear(AppEvent.REQ_LAUNCH_ARMS);
    caught(0, [1]);
    // The harpoon is handed over between 700 and 900 ms after the catch; the fish itself needs
    // longer to disappear.
    advance(700);
    expect(loaded).toHaveLength(0);
    advance(200);
    expect(loaded).toEqual([{ u: idOf(0), a: 0 }]);
    expect(room.called('createMoney')).toHaveLength(0);
    advance(1000);
    expect(alive()).toEqual([]);
  });

  it('of a fish that this client doesn’t know still removes the others', () => {
    row([121]);
    caught(0, [99, 1]);
    advance(1000);
    expect(alive()).toEqual([1]);
  });

  it('by a warhead is shown as one amount', () => {
    row([121, 121, 121]);
    caught(0, [1, 2, 3], { wh: { g: 70, a: 9 } });
    // The fish are gone first, and the amount appears between 450 and 550 ms after the catch.
    advance(450);
    expect([alive(), room.called('fishWarheadBinggo')]).toEqual([[], []]);
    advance(100);
    expect(room.called('fishWarheadBinggo')).toEqual([[{ player: 0, userId: idOf(0), co: 570, award: 9 }]]);
  });

  it('by a player who is not at the table is not shown', () => {
    row([121]);
    caught(9, [1]);
    expect(alive()).toEqual([1]);
    // Besides staying on the board, the fish has to remain a valid target for the players who are
    // there.
    expect(GameEntityModel.checkFishValid(1)).toBe(true);
  });
});
