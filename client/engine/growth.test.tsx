/*
 * Checks that 10,000 rounds of adding and removing nodes leave the registries as large as before.
 * `visitor` builds a tree with many kinds of component, `sizes` reads the size of each registry,
 * and `settled` removes what is left and lets the engine finish its work. The sizes after the
 * first `settled` are compared with those after the last.
 */
import { expect, test } from 'vitest';
import { moveBy, removeSelf, sequence } from './actions.ts';
import { Armature, type ArmatureData } from './armature.ts';
import { Button } from './button.ts';
import { Clips } from './clips.ts';
import { Box, Circle, collisions } from './collisions.ts';
import { Component } from './component.ts';
import { Digits } from './digits.ts';
import { Label } from './label.ts';
import { Layout } from './layout.ts';
import { loop, registries } from './loop.ts';
import type { Node } from './node.ts';
import { Particles } from './particles.ts';
import { NodePool } from './pool.ts';
import { scene } from './scene.ts';
import { Sprite } from './sprite.ts';
import { Streak } from './streak.ts';
import { bootEngine, checkFaults } from './testing.ts';
import { touch } from './touch.ts';
import { Wave } from './wave.ts';

/**
 * Brings a timer, an update method and a collision callback into the tree. They do nothing,
 * because only their registration matters.
 */
class Busy extends Component {
  override onLoad(): void {
    this.schedule(() => {}, 0.1);
  }
  override update(): void {}
  onCollisionEnter(): void {}
}
const figure: ArmatureData = {
  first: 'a',
  parts: [{ name: 'p', picture: 'kit/dot' }],
  animations: { a: { seconds: 1, tracks: { p: [{ at: 0, x: 1 }] } } },
};
const sparks = {
  picture: 'fx/star',
  duration: -1,
  max: 5,
  rate: 20,
  life: [1, 1],
  speed: [9, 9],
  angle: [0, 90],
  scale: [1, 1],
  opacity: [255, 0],
} as const;
const turn = { frames: { atlas: 'coin/gold', names: ['0', '1'] }, rate: 15, times: 0 };

/** A node with every kind of component that runs in each step. */
const visitor = (): Node => (
  <Wave
    frame="fish/129"
    components={[new Busy(), new Circle(), Object.assign(new Box(), { group: 'shot' })]}
    ref={w => w.node.run(moveBy(60, 9, 9))}
  >
    <Armature figure={figure} playOnLoad />
    <Sprite frame="kit/dot" components={[Object.assign(new Clips(), { clips: { turn }, playOnLoad: true })]} />
    <Particles asset={sparks as never} />
    <Streak picture="fx/streak" />
    <Layout>
      <Label text="1" />
      <Digits atlas="num/gold" text="2" />
    </Layout>
    <Button width={40} height={40} press="scale" onClick={() => {}} />
  </Wave>
);

const sizes = (): Record<string, number> => Object.fromEntries([...registries].map(([name, { size }]) => [name, size]));

test('nodes that are created and removed leave nothing in memory', () => {
  bootEngine();
  collisions.enabled = true;
  const pool = new NodePool();
  const present: Node[] = [];
  const settled = (): Record<string, number> => {
    for (const node of present.splice(0)) node.destroy();
    pool.clear();
    for (let i = 0; i < 3; i++) {
      loop.advance();
      loop.settle();
    }
    return sizes();
  };
  // What the engine keeps for itself is in both measurements and so cancels out.
  const before = settled();
  for (let step = 0; step < 10_000; step++) {
    // Takes a tree from the pool if there is one, so pooled nodes are also shown again.
    if (step % 5 === 0) present.push(scene.root.add(pool.get() ?? visitor()));
    // The list first exceeds 8 at step 40. Trees then leave at steps 40, 45, 50 and 55, whose
    // remainders by 4 are 0, 1, 2 and 3, so each way of removal gets its turn.
    if (present.length > 8) {
      const node = present.shift()!;
      // all ways to remove a node
      if (step % 4 === 0) pool.put(node);
      else if (step % 4 === 1) node.destroy();
      else if (step % 4 === 2) node.run(sequence(removeSelf()));
      else {
        node.remove();
        node.destroy();
      }
    }
    // The loop doesn't end these touches; `cancelAll` does so before the last measurement.
    if (step % 50 === 0) touch.start(step % 3, { x: 0, y: 0 });
    // some nodes are destroyed without ever being shown
    if (step % 20 === 0) visitor().destroy();
    loop.advance();
    loop.settle();
    // Proves that the registries do fill up meanwhile. Otherwise the final comparison would also
    // hold if nothing was ever registered.
    if (step === 100) expect(Object.values(sizes()).filter(size => size > 0).length).toBeGreaterThan(10);
  }
  touch.cancelAll();
  checkFaults();
  expect(settled()).toEqual(before);
}, 60_000);
