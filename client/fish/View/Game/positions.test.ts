/*
 * Checks the conversions between wire, field, screen and owner's view, and the angles that go with
 * them. Each case that depends on the window or the seat calls `sit` first, because the functions
 * read both from shared state.
 */
import { afterEach, expect, it } from 'vitest';
import { Node } from '#engine';
import { bootEngine } from '#engine/testing';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameModel } from '../../Models/GameModel.ts';
import * as at from './positions.ts';

/**
 * The engine is started with the width before WindowUtil.init, and the seat is set last. Seats
 * above 1 see the table rotated.
 */
function sit(seat: number, width = 1280): void {
  bootEngine({ width });
  WindowUtil.init();
  GameModel.myRealSeat = seat;
}
// The seat outlives a test, so it is put back to -1, which counts as not rotated.
afterEach(() => sit(-1));

it('players on opposite sides see the same position, each from their own side', () => {
  // For seats 2 and 3 both axes are mirrored: 1280 - 100 = 1180 and 720 - 200 = 520.
  for (const [seat, x, y] of [
    [0, 100, 200],
    [1, 100, 200],
    [2, 1180, 520],
    [3, 1180, 520],
  ]) {
    sit(seat);
    expect(at.fieldToScreen({ x: 100, y: 200 })).toEqual({ x, y });
    expect(at.screenToField({ x, y })).toEqual({ x: 100, y: 200 });
  }
});

it('the positions agree with those of a rotated field node', () => {
  // A width other than 1280 shows that the window's real size is used: x becomes 1560 - 300 =
  // 1260.
  sit(2, 1560);
  const root = new Node();
  const field = new Node();
  root.add(field);
  field.setPosition(WindowUtil.DEVICE_W, WindowUtil.DEVICE_H);
  field.angle = at.fieldAngle();
  const shown = field.toWorld({ x: 300, y: 50 });
  const told = at.fieldToScreen({ x: 300, y: 50 });
  expect(shown.x).toBeCloseTo(told.x);
  expect(shown.y).toBeCloseTo(told.y);
});

it('the server uses design units, whatever the size of the window', () => {
  // At this width the horizontal scale is 960 / 1280 = 0.75, while the vertical scale stays 1.
  sit(0, 960);
  expect(at.wireToField({ x: 1280, y: 360 })).toEqual({ x: 960, y: 360 });
  expect(at.fieldToWire({ x: 960, y: 360 })).toEqual({ x: 1280, y: 360 });
});

it('an owner’s view is only rotated for players who see the owner at the top', () => {
  for (const [own, owner, x] of [
    [0, 0, 100],
    [0, 2, 1180],
    [2, 2, 100],
    [2, 1, 1180],
  ]) {
    sit(own);
    expect(at.ownerToScreen(owner, { x: 100, y: 700 }).x).toBe(x);
  }
});

it('angles are measured clockwise from straight up', () => {
  const from = { x: 100, y: 100 };
  // The y axis points up. For (1, 1), atan2 gives 45°, and 90 - 45 = 45.
  for (const [dx, dy, angle] of [
    [0, 1, 0],
    [1, 0, 90],
    [0, -1, 180],
    [1, 1, 45],
  ])
    expect(at.aimAngle(from, { x: 100 + dx, y: 100 + dy })).toBeCloseTo(angle);
});

it('signs on a fish are upright for all players, in every direction of the fish', () => {
  for (const seat of [0, 2])
    for (const angle of [0, 40, 180, -150, -90, 250])
      for (const flipped of [false, true]) {
        sit(seat);
        const field = new Node();
        field.angle = at.fieldAngle();
        const fish = new Node();
        fish.angle = angle;
        fish.scaleY = flipped ? -1 : 1;
        const sign = new Node();
        // For seat 0 and a fish at 40°, the sign gets -40°, or 220° if the fish is flipped. In the
        // flipped case the half turn and the negative scaleX together cancel the fish's negative
        // scaleY.
        sign.angle = at.uprightAngle(angle, flipped);
        sign.scaleX = flipped ? -1 : 1;
        field.add(fish);
        fish.add(sign);
        const up = sign.toWorld({ x: 0, y: 1 });
        const right = sign.toWorld({ x: 1, y: 0 });
        // Adding 0 turns -0 into 0, which toEqual would otherwise treat as different.
        expect([right.x, right.y, up.x, up.y].map(n => Math.round(n) + 0)).toEqual([1, 0, 0, 1]);
      }
});
