/*
 * Fills a scene with moving nodes that carry colliders, armatures and sprites, and times how long
 * the engine takes to advance it. stepCost() boots the engine, adds the tree from sea() and calls
 * loop.advance() in batches. Swimmer moves every node by a formula of its tag and the step number,
 * so each run follows the same paths.
 */
import { Armature, type ArmatureData, Box, Circle, Component, collisions, loop, Node, Sprite, scene, Wave } from '#engine';
import { bootEngine } from '#engine/testing';

/** Measures a logic step of a full room without drawing: fish, shots and coins. */

const FISH = 150;
const SHOTS = 60;
const COINS = 40;
const ROUNDS = 40;
const STEPS = 45;

class Swimmer extends Component {
  speed = 60;
  hits = 0;
  override update(): void {
    const { node } = this;
    // The speed is in pixels per 45 steps. With tag 2, speed 60 and step 90 this gives 194 + 120 =
    // 314, and the remainder by 1280 brings a node back at the left edge.
    const along = node.tag * 97 + (this.speed * loop.step) / 45;
    node.setPosition(along % 1280, ((node.tag * 57) % 720) + 30 * Math.sin(node.tag + loop.step / 20));
    node.angle = 10 * Math.sin(node.tag + loop.step / 15);
  }
  onCollisionEnter(): void {
    this.hits++;
  }
}

const swims = (speed: number): Swimmer => Object.assign(new Swimmer(), { speed });
const shot: ArmatureData = {
  first: 'fly',
  parts: [{ name: 'shot', picture: 'bullet/1_1' }],
  animations: { fly: { seconds: 1, tracks: { shot: [{ at: 0, scaleX: 1 }] } } },
};

function sea(): Node {
  const root = new Node();
  for (let i = 0; i < FISH; i++)
    root.add(
      <node tag={i} components={[swims(60), ...[-20, 0, 20].map(x => Object.assign(new Circle(), { offsetX: x, radius: 18 }))]}>
        <Wave frame="fish/129" />
        <Wave frame="fish/129" />
      </node>,
    );
  for (let i = 0; i < SHOTS; i++)
    root.add(
      <node tag={i} components={[swims(900), Object.assign(new Box(), { group: 'shot', boxWidth: 24, boxHeight: 36 })]}>
        <Armature figure={shot} playOnLoad />
      </node>,
    );
  for (let i = 0; i < COINS; i++) root.add(<Sprite frame="coin/gold_0" tag={i} components={[swims(300)]} />);
  return root;
}

/** Duration of a typical step in ms. */
export function stepCost(): number {
  bootEngine();
  scene.root.add(sea());
  collisions.enabled = true;
  const costs: number[] = [];
  for (let i = 0; i < ROUNDS; i++) {
    const before = performance.now();
    for (let k = 0; k < STEPS; k++) loop.advance();
    // The first 10 of 40 rounds serve as warm-up. The median of the other 30 is returned.
    if (i >= ROUNDS / 4) costs.push((performance.now() - before) / STEPS);
  }
  return costs.sort((a, b) => a - b)[Math.floor(costs.length / 2)];
}
