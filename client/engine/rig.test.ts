/*
 * Checks vertex positions, texture coordinates and triangles on rigs of two limbs that share one
 * shape.
 */
import { expect, test } from 'vitest';
import { type Limb, poseAt, type Rig, weave } from './rig.ts';

const STILL = { head: 0, tail: -100, height: 0, length: 400, beats: 1 };
const fin: Limb = { source: [50, 0, 40, 20], place: [-40, 0, 40, 20], pivot: [0, 0] };
const rigOf = (limbs: Limb[], wave = STILL): Rig => ({ limbs, wave });
/**
 * Adding 0 turns -0 into 0, which `toEqual` treats as different.
 */
const corners = (rig: Rig, time: number) => [...poseAt(rig, time)].map(n => Math.round(n) + 0);

test('a limb rotates about its pivot, and the others stay still', () => {
  const rig = rigOf([fin, { ...fin, turn: 90 }]);
  const rest = [-40, 0, 0, 0, -40, 20, 0, 20];
  expect(corners(rig, 0)).toEqual([...rest, ...rest]);
  // A quarter of the cycle is the peak of the sine, so the limb is at its full 90° and (-40, 0)
  // moves to (0, -40).
  expect(corners(rig, 0.25)).toEqual([...rest, 0, -40, 0, 0, -20, -40, -20, 0]);
});

test('each limb shows its part of the sheet, and no triangle connects two limbs', () => {
  // The wave splits each 40 wide limb into ceil(40 / 24) = 2 columns, so the second limb starts at
  // vertex 6.
  const rig = rigOf([fin, { ...fin, source: [0, 20, 50, 20] }], { ...STILL, height: 10 });
  const { uvs, indices } = weave(rig, { width: 100, height: 40 });
  expect(uvs).toHaveLength(poseAt(rig, 0).length);
  expect([...uvs.slice(12)]).toEqual([0, 0.5, 0.25, 0.5, 0.5, 0.5, 0, 1, 0.25, 1, 0.5, 1]);
  const second = [...indices.slice(indices.length / 2)];
  expect(second).toEqual([6, 7, 9, 7, 10, 9, 7, 8, 10, 8, 11, 10]);
});
