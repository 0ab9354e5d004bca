import {
  fadeTo,
  forever,
  type Node,
  type ParticleData,
  Particles,
  Polygon,
  rotateBy,
  Sprite,
  Streak,
  sequence,
  wait,
} from '#engine';
import { HarpoonArms } from '#fish/View/Game/Weapons/HarpoonArms';

/** Tag of the collider. Fish use it to tell a harpoon from a bullet. */
const TAG = 1;
const HEAD = [
  { x: -48, y: 140 },
  { x: 48, y: 140 },
  { x: 30, y: -20 },
  { x: -30, y: -20 },
];

const spray: ParticleData = {
  picture: 'fx/spark',
  duration: -1,
  max: 60,
  rate: 110,
  life: [0.25, 0.5],
  speed: [30, 140],
  angle: [0, 360],
  area: [20, 20],
  scale: [0.9, 0.1],
  opacity: [255, 0],
  spin: [-240, 240],
  colors: ['#BFF0FF', '#7FDCFF', '#FFFFFF'],
  blend: 'add',
};

/** A light that moves along the arrow. */
const runs = (i: number) => (sprite: Sprite) =>
  sprite.node.run(forever(sequence(wait(0.09 * i), fadeTo(0.15, 255), fadeTo(0.35, 90), wait(0.5 - 0.09 * i))));
const turning = (seconds: number, node: Node): Node => {
  node.run(forever(rotateBy(Math.abs(seconds), 360 * Math.sign(seconds))));
  return node;
};

export default () => {
  const harpoon = new HarpoonArms();
  const shape = Object.assign(new Polygon(), { group: 'shot', tag: TAG, points: HEAD });
  return (
    <node name="prefab_game_harpoon" components={[harpoon]}>
      <Streak picture="fx/streak" ribbon={54} fade={0.22} color={0x8fe4ff} ref={s => (harpoon.tail = s.node)} />
      <Particles asset={spray} ref={p => (harpoon.moveEffect = p.node)} />
      <node name="arrow" ref={n => (harpoon.actionArr = n)}>
        {[0, 1, 2, 3, 4].map(i => (
          <Sprite frame="weapons/chevron" y={200 + 50 * i} scale={1 - 0.08 * i} opacity={90} ref={runs(i)} />
        ))}
      </node>
      <Sprite frame="kit/burst_blue" blend="add" scale={0.85} ref={s => (harpoon.actionDown = turning(-9, s.node))} />
      <node name="sp" y={-120} components={[shape]} ref={n => (harpoon.sp = n)}>
        <Sprite frame="kit/glow_blue" blend="add" y={60} width={220} height={360} ref={s => (harpoon.actionLoad = s.node)} />
        <Sprite frame="weapons/trident" y={44} />
      </node>
      <node name="sparks" ref={n => (harpoon.actionUp = turning(4, n))}>
        {[0, 2.1, 4.2].map(angle => (
          <Sprite frame="kit/spark" blend="add" x={70 * Math.cos(angle)} y={70 * Math.sin(angle)} scale={0.7} />
        ))}
      </node>
    </node>
  );
};
