import { beforeEach, expect, test } from 'vitest';
import { type Node, scene, view } from '#engine';
import { advance, bootEngine } from '#engine/testing';
import { GameFishSpeakTip } from '#fish/View/Game/Fish/GameFishSpeakTip';
import { Speech } from './fish.tsx';

beforeEach(() => bootEngine());

test.each([
  ['in the middle', 640, 300, 0, true],
  ['at the upper edge', 640, 700, 0, true],
  ['at the lower right corner, rotated by its path', 1270, 20, 130, true],
  ['outside the window', -300, 300, 0, false],
])(
  'a speech bubble is completely visible, and not behind the plates at the edges, if its fish is in the window: %s',
  (_, x, y, angle, isWhole) => {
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
    expect(Math.min(...distances) >= 90).toBe(isWhole);
  },
);
