import { expect, test } from 'vitest';
import { type Node, scene, view } from '#engine';
import { advance, bootEngine } from '#engine/testing';
import { GameFishSpeakTip } from '#fish/View/Game/Fish/GameFishSpeakTip';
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
    Object.assign(bubble, { active: true, angle: -angle });
    const tip = bubble.get(GameFishSpeakTip)!;
    tip.setSpeakString('这片海域，姓杰！');
    advance(100);
    const { x: left, y: bottom, width, height } = tip.bubble.worldBox();
    const distances = [left, bottom, view.width - left - width, view.height - bottom - height];
    expect(Math.min(...distances) >= distance).toBe(isWhole);
  },
);
