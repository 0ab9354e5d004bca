/*
 * Checks the JSON tables for fish, props, turrets, coin drops and robot players against rules that
 * the types can't express. The casts at the top only satisfy the compiler, so wrong values in a
 * file show up here and not in the type check. Several tests compare two files, for example fish
 * with fish types, or props with turret skins, so an edit in one file may need a matching edit in
 * the other. The helpers for sums and duplicates are shared by the tests.
 */
import { describe, expect, it } from 'vitest';
import fishData from '../../resources/common/dataVORN/fish.json';
import robots from '../../resources/common/dataVORN/fish_robot.json';
import turrets from '../../resources/common/dataVORN/fishBattery.json';
import propData from '../../resources/common/dataVORN/fishProp.json';
import typeData from '../../resources/common/dataVORN/fishtype.json';
import coins from '../../resources/game/dataVORN/fishGlod.json';
import drops from '../../resources/game/dataVORN/fishProp.json';
import { carriesFish, isPlainFish } from '../Core/AppDef.ts';
import type { FishRow, FishTypeRow, PropInfo } from './rows.ts';

const fish = fishData as unknown as Record<string, FishRow>;
const types = typeData as unknown as Record<string, FishTypeRow>;
const props = propData as PropInfo[];
/**
 * Rounds to six decimals, because adding fractions in floating point is inexact. 0.1 + 0.2 gives
 * 0.30000000000000004, which would fail an exact `toBe`.
 */
const sum = (list: number[]) => Math.round(list.reduce((a, b) => a + b, 0) * 1e6) / 1e6;
/**
 * `indexOf` finds the first copy, so the later copies remain: [5, 7, 5] gives [5]. An empty result
 * means that there are no duplicates.
 */
const repeated = (list: unknown[]) => list.filter((one, i) => list.indexOf(one) !== i);

describe('the fish table', () => {
  const rows = Object.entries(fish);

  it('has valid values in every row', () => {
    for (const [key, row] of rows) {
      // Keys of a JSON object are strings, so the numeric type is converted before the comparison.
      expect(`${row.type}`, `type of ${key}`).toBe(key);
      expect(row.health >= 2 && row.health <= 50000, `health of ${key}`).toBe(true);
      expect(row.moneytype === 0 || `${row.moneytype}` in coins, `coins of ${key}`).toBe(true);
      expect([0, 1, 3, 4, 5], `death of ${key}`).toContain(row.dtype);
      // A row has both speech fields or neither of them.
      expect(!!row.spconfig, `speech of ${key}`).toBe(!!row.sptexts);
      if (row.sptexts) expect(sum(row.sptexts.map(([, weight]) => weight)), `speech weights of ${key}`).toBe(1);
    }
    expect(Object.keys(types)).toEqual(Object.keys(fish));
  });

  it('gives a speed to every fish, except those that take the speed of the fish that they carry', () => {
    // Works in both directions: a carrier with its own speed fails, and so does another fish with
    // speed 0.
    for (const { type, speed } of Object.values(fish)) expect(speed === 0, `speed of ${type}`).toBe(carriesFish(type));
  });

  it('gives more health to fish that pay more', () => {
    const paying = Object.values(fish).filter(row => row.score > 0);
    // A fish with score 100 needs a health from 100 to just under 130. Fish with score 0 are left
    // out above, which also avoids a division by zero.
    for (const { type, health, score } of paying)
      expect(health / score >= 1 && health / score < 1.3, `health of ${type}`).toBe(true);
  });

  it('contains the small fish that the fish book shows first', () => {
    const common = Object.values(fish).filter(row => isPlainFish(row.type));
    expect(common.filter(row => row.score < 3).map(row => row.type)).toEqual(expect.arrayContaining([119, 120, 143]));
    expect(fish[121]).toMatchObject({ name: '小丑鱼', score: 3 });
    expect(fish[502]).toMatchObject({ name: '黄金魔鬼鱼', score: 100 });
  });
});

describe('the prop table', () => {
  it('contains every prop once', () => {
    expect(repeated(props.map(prop => prop.key))).toEqual([]);
    expect(repeated(props.map(prop => prop.product_type))).toEqual([]);
  });

  it('has seven durations for every turret skin, except the first one', () => {
    for (const { battery_id: id, battery_icon: icon, battery_nick: nick } of turrets.batterys) {
      const rows = props.filter(prop => prop.turretType === id);
      expect(rows.map(row => row.day)).toEqual(id === 1 ? [] : [1, 3, 7, 30, 180, 365, -1]);
      // Skin 3 must have the types 2011 to 2016 for 1 to 365 days, and then 2010 for the row with
      // day -1. The order of the rows in the file matters.
      expect(rows.map(row => row.product_type)).toEqual(id === 1 ? [] : [1, 2, 3, 4, 5, 6, 0].map(k => 2000 + 10 * (id - 2) + k));
      expect(rows.every(row => row.res === icon && row.name === nick && row.propType === 'battery')).toBe(true);
    }
  });
});

it('turret skins only use attributes that exist', () => {
  for (const skin of turrets.batterys)
    for (const index of skin.battery_attr) expect(turrets.attributes[index], skin.battery_nick).toBeDefined();
});

// Key 9 is the exception: it needs 20 positions plus the one for the text.
it('a drop of N coins has N positions, and one for the text', () => {
  expect(Object.entries(drops).map(([icons, places]) => [Number(icons), places.length - 1])).toEqual([
    ...[1, 2, 3, 4, 5, 6, 7, 8].map(n => [n, n]),
    [9, 20],
  ]);
});

it('the probabilities of robot players add up to 1', () => {
  // Also fails if two plans contain the same room.
  expect(robots.flatMap(plan => plan.rooms)).toEqual([1100, 3100, 1101, 3101, 1103, 1102]);
  for (const plan of robots) {
    expect(sum(plan.actions.map(([, weight]) => Number(weight)))).toBe(1);
    for (const choices of [plan.FISH, plan.SKILL1, plan.WARHEAD, plan.WATCH, plan.MULTI])
      expect(sum(choices.map(one => one.weights))).toBe(1);
    // These weights are a second level: each entry of `MULTI` has its own options, which must add
    // up to 1 separately.
    for (const { opts } of plan.MULTI) expect(sum(opts.map(([, weight]) => weight))).toBe(1);
  }
});
