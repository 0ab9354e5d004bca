/*
 * Plays scripted rooms and checks where fish are, when they appear and when they leave. A test
 * opens a room, hands it fish records through the board, a scene message or the model's own list,
 * moves the clock on with advance, and then reads the living fish by id. Records wait in GameModel
 * until their start time, which is in tenths of a second, while the clock and durations are in
 * milliseconds. The models are shared, so each test has to open its own room before it adds
 * anything.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import type { Node } from '#engine';
import { advance } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { FISH, KKFISHFROZENINFO, KKFISHINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { FishEntity } from '#fish/FishEntity';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { onDeltaScene, onNextScene } from '#fish/Net/Socket/ParseTcpMsgGame';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { alive, board, caught, fish, getReady, openRoom, STEP, type WireFish } from '../support/scriptedRoom.ts';

beforeAll(getReady);

const place = ({ node }: { node: Node }) => node.toWorld();
/** 1 if the back of the fish is up, −1 if it is upside down. */
const backOf = (id: number): number => {
  // Takes a point 10 units above the body's origin in its own space and compares both heights in
  // the world, so every rotation and mirroring of the parents counts. The result is 0 if both are
  // equally high.
  const body = fish(id).fishNode!;
  return Math.sign(body.toWorld({ x: 0, y: 10 }).y - body.toWorld().y);
};
/**
 * The freeze begins at the current time of the room, so call this after the clock has been moved
 * to the wanted moment.
 */
const freeze = (fishId: number, duration: number): void =>
  GameModel.addFrozenFish(Object.assign(new KKFISHFROZENINFO(), { fishId, uptime: GameModel.passTime, duration }));

describe('the position of fish', () => {
  it('is the same for players on both sides, and the fish are never upside down', () => {
    // Both seats get the same records at the same time. The start of −120 means 12 s before the
    // map began, so at an uptime of 12 s that fish has been swimming for 24 s.
    const views = [0, 2].map(seat => {
      openRoom({ seat });
      // four fish: swimming right, swimming left, upright, and on the way back
      board(
        [
          [0, 1, 119],
          [0, 2, 216, -1, 729],
          [0, 3, 133],
          [-120, 4, 120, -1, 401],
        ],
        { uptime: 12_000 },
      );
      advance(300);
      return [1, 2, 3, 4].map(id => ({ ...place(fish(id)), back: backOf(id) }));
    });
    for (const [i, below] of views[0].entries()) {
      const above = views[1][i];
      // The other side sees the field turned by half a turn: a fish at (300, 200) has to be at
      // (980, 520) there.
      expect(above.x).toBeCloseTo(1280 - below.x, 3);
      expect(above.y).toBeCloseTo(720 - below.y, 3);
      // A view that is merely turned would show the fish on their backs, so the body needs a
      // correction that depends on the side.
      expect([below.back, above.back]).toEqual([1, 1]);
    }
  });

  it.each([0, 3])('never shows them upside down on a winding path (seat %i)', seat => {
    openRoom({ seat });
    board([[0, 1, 216, -1, 1005]]);
    let lookedBack = 0;
    for (let i = 0; i < 120; i++) {
      advance(250);
      // The direction comes from two positions three steps apart, not from the rotation of the
      // body, which is what is being tested.
      const { x: from } = place(fish(1));
      advance(STEP * 3);
      const { x: to } = place(fish(1));
      // a fish that swims straight up or down can turn either way
      if (Math.abs(to - from) < 5) continue;
      if (to < from) lookedBack++;
      expect(backOf(1), `step ${i}`).toBe(1);
    }
    // Makes sure that the fish really swam to the left often enough; otherwise the loop could pass
    // without having met the difficult direction.
    expect(lookedBack).toBeGreaterThan(20);
  });

  it('depends on the room’s clock, not on the time at which the client got them', () => {
    // Both rounds end when the room's clock is at 10 s: one waits for 10 s from uptime 0, the
    // other for 1 s from uptime 9 s.
    const spots = [0, 9000].map(late => {
      openRoom();
      board([[0, 1, 213]], { uptime: late });
      advance(10_000 - late);
      return place(fish(1));
    });
    // at most one step has passed between the two measurements
    expect(Math.abs(spots[1].x - spots[0].x)).toBeLessThan(5);
  });

  it('depends on the speed in the message, or else on that of the type', () => {
    openRoom();
    board([[0, 1, 119, -1, 6]]);
    // Only this record carries a speed. Fish 1 is of the same type on the same path, but has to
    // use the 130 from its type.
    GameModel.fishMapExt.push(Object.assign(new KKFISHINFO(), { fish_id: 2, fish_type: 119, path: 6, speed: 80, sceneTime: 1 }));
    advance(5000);
    // After 5 s, fish 1 should be 7 × 130 × 5 / 8.5 ≈ 535 units to the left of x = 1380, and fish
    // 2 about 329. The precision of −1 allows a difference of less than 5 units.
    for (const [id, speed] of [
      [1, 130],
      [2, 80],
    ])
      expect(1380 - place(fish(id)).x).toBeCloseTo((7 * speed * 5) / 8.5, -1);
  });

  it('includes small offsets, which are relative to the size of the fish', () => {
    openRoom();
    const record = { offset: { x: 0.5, y: -1 } };
    const one = new FishEntity();
    // The setter needs only the size of the node: 0.5 × 200 gives 100, and −1 × 100 gives −100.
    Object.assign(one, { node: { width: 200, height: 100 } });
    one.offset = record.offset;
    expect(one.offset).toEqual({ x: 100, y: -100 });
    // The setter must not write its result into the record, or a second use would scale it again.
    expect(record.offset).toEqual({ x: 0.5, y: -1 });
    // Larger offsets are already in units and stay as they are, even if one coordinate is as small
    // as 3.
    one.offset = { x: 100, y: 3 };
    expect(one.offset).toEqual({ x: 100, y: 3 });
  });

  it('does not change while they are frozen, and they leave accordingly later', () => {
    openRoom();
    // Both fish have the same type, path and start, so fish 2 shows what happens without a freeze.
    board([
      [0, 1, 121],
      [0, 2, 121],
    ]);
    advance(3000);
    freeze(1, 3000);
    const before = place(fish(1));
    advance(2900);
    expect(place(fish(1))).toEqual(before);
    expect(fish(1).bFrozen).toBe(true);
    // The time in milliseconds that this type needs for its whole path.
    const length = 251 * GameConfig.moveTime * (100 / GameConfig.fishConfig[121].speed) * 1000;
    // 5900 ms have already passed, so this stops 1.5 s after the regular end of the path. Fish 2
    // is gone, but fish 1 has lost 3 s and leaves in the next wait.
    advance(length - 5900 + 1500);
    expect(alive()).toEqual([1]);
    advance(3000);
    expect(alive()).toEqual([]);
  });

  it('ends with their path, except for the sea god, who starts again', () => {
    openRoom();
    board(
      [
        [0, 1, 119],
        [0, 2, FISH.SEA_GOD],
      ],
      { uptime: 100_000 },
    );
    advance(500);
    expect(alive()).toEqual([2]);
  });
});

describe('fish appear', () => {
  const crowd = (count: number, at = 0): WireFish[] => Array.from({ length: count }, (_, i) => [at, i + 1, 119]);

  it('two in each step, the newest first', () => {
    const { room } = openRoom();
    const born: number[][] = [];
    let step: number[] = [];
    // Replaces the creation of fish, so only the order of the records counts. The function reads
    // the variable anew at each call, so ids go into the array of the current step.
    room.field.createFish = record => void step.push(record.fish_id);
    board([...crowd(5), [900, 6, 119]]);
    GameModel.fishMapExt.push(...crowd(3).map(([, id]) => Object.assign(new KKFISHINFO(), { fish_id: id + 10, sceneTime: 1 })));
    for (let i = 0; i < 4; i++) {
      step = [];
      advance(STEP);
      born.push(step);
    }
    // The limit of two holds for each list separately: 5 and 4 come from the map, 13 and 12 from
    // the extra list. Fish 6 is due after 90 s and stays, without blocking those before it.
    expect(born).toEqual([[5, 4, 13, 12], [3, 2, 11], [1], []]);
    expect(GameModel.mapInfo.fishs.map(record => record.fish_id)).toEqual([6]);
  });

  it('not while a mini-game covers the room, and then a few at a time', () => {
    openRoom();
    dispatchEvent(AppEvent.NTF_SHOW_OR_HIDE_GAME_PREFAB, false);
    board(crowd(4));
    advance(500);
    expect(GameModel.mapInfo.fishs).toHaveLength(4);
    advance(43_000);
    expect(GameModel.mapInfo.fishs).toHaveLength(0);
  });

  it('later if they were frozen before they appeared, except for summoned ones', () => {
    const { room } = openRoom();
    const born: number[] = [];
    room.field.createFish = record => void born.push(record.fish_id);
    board([[10, 1, 119]]);
    GameModel.fishMapExt.push(Object.assign(new KKFISHINFO(), { fish_id: 2, start_time: 10, isSummon: true, sceneTime: 1 }));
    freeze(1, 2000);
    freeze(2, 2000);
    // Both are due after 1 s. The summoned fish appears then, while the freeze of 2 s moves the
    // other one to 3 s.
    advance(1100);
    expect(born).toEqual([2]);
    advance(2000);
    expect(born).toEqual([2, 1]);
  });

  it('never if they belong to an earlier scene', () => {
    openRoom();
    board([[50, 1, 119]]);
    GameModel.fishMapExt.push(Object.assign(new KKFISHINFO(), { fish_id: 2, fish_type: 119, start_time: 50, sceneTime: 1 }));
    // The new scene has to empty both lists, the one of the map and the extra one. All three
    // records would be due 5 s after their scene began.
    onNextScene({ start_ms: 2, end_ms: 3, uptime: 0, map: { id: 2, fishs: [[50, 3, 119, -1, 601, [0, 0]]] } });
    advance(6000);
    expect(alive()).toEqual([3]);
  });

  it('not if they were already caught, until the map changes', () => {
    openRoom();
    board([[0, 1, 119]]);
    dispatchEvent(AppEvent.NTF_GOTO_GAME);
    caught(0, [1]);
    advance(500);
    expect(alive()).toEqual([]);
    // The new map uses id 1 again, so the ids of caught fish must be forgotten with the old map.
    onNextScene({ start_ms: 2, end_ms: 3, uptime: 0, map: { id: 2, fishs: [[0, 1, 119, -1, 601, [0, 0]]] } });
    advance(500);
    expect(alive()).toEqual([1]);
  });

  // Each row has a record and the number of living ids it leads to. A group of three counts as
  // one, and 0 means that the record is dropped without an error.
  it.each([
    ['a normal fish', [0, 1, 119, -1, 601], 1],
    ['on the path across the field and back', [0, 1, 119, -1, 8], 1],
    ['on an unknown path', [0, 1, 119, -1, 9], 0],
    ['of an unknown type', [0, 1, 118], 0],
    ['three in a ring', [0, 1, FISH.TRIO, 121], 1],
    ['in a bubble', [0, 1, FISH.BUBBLE, 121], 1],
    ['in a bubble, but without a position for it', [0, 1, FISH.BUBBLE, FISH.LIGHTNING], 1],
    ['an empty bubble', [0, 1, 370, -1], 0],
    ['in an unknown frame', [0, 1, 307, 121], 0],
  ] as [string, WireFish, number][])('%s', (_, row, count) => {
    openRoom();
    board([row], { uptime: 3000 });
    advance(500);
    expect(alive()).toHaveLength(count);
  });

  it('in groups with the same id, which flash and freeze together', () => {
    openRoom();
    board(
      [
        [0, 1, FISH.TRIO, 121],
        [0, 2, FISH.KING, 125],
        [0, 3, FISH.CROWN, FISH.GOLDEN_RAY],
      ],
      { uptime: 3000 },
    );
    advance(500);
    expect(fish(1).fishList).toHaveLength(3);
    expect(fish(1).fishList.every(node => node.get(FishEntity)!.id === 1)).toBe(true);
    // The type remains that of the frame, and the fish inside it is the subtype.
    expect([fish(2).type, fish(2).subType, fish(3).subType]).toEqual([FISH.KING, 125, FISH.GOLDEN_RAY]);
    freeze(1, 1000);
    // Only one member is hit, yet the bodies of all three have to run the effect.
    fish(1).fishList[0].get(FishEntity)!.playHitEffect();
    advance(100);
    expect(fish(1).fishList.every(node => node.get(FishEntity)!.bFrozen)).toBe(true);
    expect(fish(1).fishList.every(node => node.get(FishEntity)!.fishNode!.isRunning())).toBe(true);
  });

  it('with bosses above all other fish', () => {
    openRoom();
    board(
      [
        [0, 1, 505],
        [0, 2, FISH.SEA_GOD],
        [0, 3, 216],
        [0, 4, 119],
      ],
      { uptime: 3000 },
    );
    advance(500);
    const order = fish(1)
      .node.parent!.drawOrder()
      .map(node => node.get(FishEntity)!.type);
    // Later nodes are drawn over earlier ones. The expected order differs from that of the records
    // and ids, so it must come from the types.
    expect(order).toEqual([119, 216, 505, FISH.SEA_GOD]);
  });
});

describe('formations', () => {
  // Lays out a formation that starts after 10 s and whose ids begin at 50. The records are read
  // after 50 ms, before any of them is due and leaves the list.
  const lay = (kind: number, groups: [type: number, count: number, sub: number][], gone: number[] = []) => {
    board([], { tide: [[kind, 100, 50, groups], gone] });
    advance(50);
    return GameModel.fishMapExt;
  };
  const four: [number, number, number] = [119, 4, -1];

  it('are pairs of fish on parallel paths', () => {
    openRoom();
    const records = lay(3, [four, four, four, [216, 1, -1]]);
    expect(records.map(record => record.fish_id)).toEqual(Array.from({ length: 13 }, (_, i) => 50 + i));
    // Each group of four gets two paths of its own and fills them pair by pair, the second pair
    // starting 1 s after the first. The single fish gets the next free path.
    expect(records.map(record => record.path)).toEqual([0, 1, 0, 1, 2, 3, 2, 3, 4, 5, 4, 5, 6]);
    expect(records.slice(0, 4).map(record => record.start_time)).toEqual([110, 110, 120, 120]);
    expect(records[12]).toMatchObject({ start_time: 160, speed: 80, fish_type: 216 });
  });

  it('have the shape from their file', () => {
    openRoom();
    const records = lay(4, [[119, 74, -1]]);
    // The second fish must have no horizontal offset, because then its distance results from its
    // later start.
    const [first, far] = [records[0], records.find(record => record.offset.x === 0 && record.start_time > 150)!];
    expect(records).toHaveLength(74);
    // a fish needs 0.10625 s for 6 units
    const behind = (record: KKFISHINFO) => ((record.start_time - 100) / 1.0625) * 6;
    advance(25_000);
    const distance = place(fish(far.fish_id)).x - place(fish(first.fish_id)).x;
    // A start that is 10.625 later, about 1.06 s, means 60 units further behind.
    expect(distance).toBeCloseTo(behind(far) - behind(first), 0);
  });

  it('skip members that are not in the file, but their ids are still used', () => {
    openRoom();
    const records = lay(5, [
      [119, 53, -1],
      [121, 1, -1],
    ]);
    expect(records).toHaveLength(52);
    // The groups use 54 ids, 50 to 103, though only 52 records exist. The client must count like
    // the server, or later hits would name the wrong fish.
    expect(records.at(-1)).toMatchObject({ fish_type: 121, fish_id: 103 });
  });

  it('appear at their time, without fish that were already caught', () => {
    const { room } = openRoom();
    board([]);
    onDeltaScene({ tide: [[3, 20, 50, [[119, 4, -1]]], []] });
    room.field.fish._dieList.add(51);
    // A start of 20 means 2 s, so at 1.9 s the formation must not have been laid out yet.
    advance(1900);
    expect(GameModel.fishMapExt).toHaveLength(0);
    advance(4000);
    expect(alive()).toEqual([50, 52, 53]);
  });
});

describe('a new map', () => {
  it('makes the old fish leave, and auto fire continues', () => {
    const { hear } = openRoom();
    board(
      [
        [0, 1, 119],
        [0, 2, 219],
      ],
      { uptime: 3000, map: 3 },
    );
    advance(500);
    // Keeps the node, since the fish can't be found by its id after the change.
    const old = fish(2).node;
    // A freeze of a minute must not hold a fish back when the map changes.
    freeze(2, 60_000);
    const resumed = hear(AppEvent.NTF_AUTO_FIRE);
    onNextScene({ start_ms: 2, end_ms: 3, uptime: 0, map: { id: 2, fishs: [] } });
    // The models forget the old fish at once, while their nodes stay a little longer to swim away.
    expect(GameEntityModel.fishList.size).toBe(0);
    advance(2000);
    expect([old.valid, resumed.length]).toEqual([false, 0]);
    advance(1500);
    expect(resumed).toHaveLength(1);
  });
});
