/*
 * Checks the path of a harpoon thrown from (350, 60), with targets that hit one edge, a corner or
 * a wider window.
 */
import { expect, test } from 'vitest';
import { bootMain } from '#main/testing';
import { WindowUtil } from '#main/Util/WindowUtil';
import { wallPoints } from './harpoonPath.ts';

// The last column is the time of the first leg. Straight up, that is 720 - 60 = 660 units at
// 0.0005 seconds each, so 0.33.
test.each([
  ['straight up', 1280, { x: 350, y: 400 }, '350,720 350,0 350,720 350,0', 0.33],
  ['at its own turret', 1280, { x: 350, y: 60 }, '1280,60 0,60 1280,60', 0.465],
  ['diagonally', 1280, { x: 450, y: 160 }, '1010,720 1280,450 830,0 110,720 0,610 610,0 1280,670 1230,720 510,0 0,510', 0.4667],
  ['into a corner, and straight back', 1280, { x: 1280, y: 720 }, '1280,720 265,0', 0.5702],
  ['in a wide window, in design units', 1600, { x: 450, y: 160 }, '808,720 1280,130', 0.4667],
])('a harpoon that is thrown %s bounces at the right points', (_, width, target, way, seconds) => {
  bootMain(undefined, { width });
  WindowUtil.init();
  const legs = wallPoints({ x: 350, y: 60 }, target);
  const points = legs.map(([x, y]) => `${Math.round(x)},${Math.round(y)}`);
  // Only as much of the path is compared as the case spells out, but there must be 10 points.
  expect([points.length, points.join(' ').slice(0, way.length), legs[0][2]]).toEqual([10, way, expect.closeTo(seconds, 3)]);
});
