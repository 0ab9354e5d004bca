/*
 * Checks where the speech bubble of a fish ends up on the screen. The tests boot the engine, hang
 * a `Speech` on a node that stands for the fish, show the scene, activate the bubble and set its
 * text, and advance time before they measure its `worldBox`. The result is compared with the
 * window's edges, with a strip below the top edge or, for a moving fish, with the previous frame.
 */
import { expect, test } from 'vitest';
import { type Node, scene, view } from '#engine';
import { advance, bootEngine } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { GameFishSpeakTip } from '#fish/View/Game/Fish/GameFishSpeakTip';
import { Spot } from '#fish/View/Game/Spot';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Speech } from './fish.tsx';

test.each([
  ['in the middle', 1280, 640, 300, 0, 90, true],
  ['at the upper edge', 1280, 640, 700, 0, 90, true],
  ['at the lower right corner, rotated by its path', 1280, 1270, 20, 130, 90, true],
  ['at the left edge of a wide phone, where the buttons are farther inside', 1560, 10, 300, 0, 140, true],
  ['outside the window', 1280, -300, 300, 0, 90, false],
])(
  'a speech bubble is completely visible, and not behind the plates at the edges, if its fish is in the window: %s',
  (_, windowWidth, x, y, angle, distance, isWhole) => {
    bootEngine({ width: windowWidth });
    WindowUtil.init();
    let bubble!: Node;
    const root = <node />;
    root.add(
      <node x={x} y={y} angle={angle}>
        <Speech y={140} ref={n => (bubble = n)} />
      </node>,
    );
    scene.show(root);
    // The opposite angle cancels the rotation of the fish, so the bubble stays upright: 130 - 130
    // = 0.
    Object.assign(bubble, { active: true, angle: -angle });
    const tip = bubble.get(GameFishSpeakTip)!;
    tip.setSpeakString('这片海域，姓杰！');
    advance(100);
    const { x: left, y: bottom, width, height } = tip.bubble.worldBox();
    // Gaps to the left, lower, right and upper edge; y points up. A negative gap means that the
    // bubble sticks out of the window, so the smallest one decides.
    const distances = [left, bottom, view.width - left - width, view.height - bottom - height];
    expect(Math.min(...distances) >= distance).toBe(isWhole);
  },
);

test.each([
  ['the timed task', { x: 640, y: 610, width: 300, height: 120 }, 640],
  ['the barrel of an upper turret', null, 350],
])('a speech bubble is not covered by %s', (_, panel, x) => {
  bootEngine({ width: 1280 });
  WindowUtil.init();
  GameConfig.initTurretPos();
  let bubble!: Node;
  const root = <node />;
  // Only the first case has a panel. In the second one, the obstacle comes from the turret
  // positions set up above.
  if (panel) root.add(<node {...panel} components={[new Spot()]} />);
  root.add(
    <node x={x} y={540}>
      <Speech y={60} ref={n => (bubble = n)} />
    </node>,
  );
  scene.show(root);
  bubble.active = true;
  const tip = bubble.get(GameFishSpeakTip)!;
  tip.setSpeakString('这片海域，姓杰！');
  advance(100);
  const { y, height } = tip.bubble.worldBox();
  expect(y + height).toBeLessThanOrEqual(view.height - 160);
});

test('a speech bubble doesn’t jump when its fish swims past a barrel', () => {
  bootEngine({ width: 1280 });
  WindowUtil.init();
  GameConfig.initTurretPos();
  let bubble!: Node;
  const fish = (
    <node y={540}>
      <Speech y={60} ref={n => (bubble = n)} />
    </node>
  );
  scene.show(<node>{fish}</node>);
  bubble.active = true;
  const tip = bubble.get(GameFishSpeakTip)!;
  tip.setSpeakString('这片海域，姓杰！');
  const heights: number[] = [];
  // 150 frames of 17 ms, in which the fish moves 2 units at a time.
  for (fish.x = 500; fish.x < 800; fish.x += 2) {
    advance(17);
    heights.push(tip.bubble.worldBox().y);
  }
  // Starts with the change from the second to the third height, so the first placement of the
  // bubble doesn't count as a jump.
  const steps = heights.slice(2).map((y, i) => Math.abs(y - heights[i + 1]));
  // Proves that the bubble does move out of the way. Without this, one that stays at the same
  // height would pass the check of the steps.
  expect(Math.max(...heights.slice(1)) - Math.min(...heights)).toBeGreaterThan(50);
  expect(Math.max(...steps)).toBeLessThan(12);
});
