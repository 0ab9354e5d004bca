/*
 * Plays a lightning strike once on load: two alternating bolts over a flattened flare and ring.
 */
import { Clips, Sprite } from '#engine';
import { flashes } from '../../effects/celebration.tsx';

/**
 * One opacity every 0.08 s. The first bolt goes dark at 2 * 0.08 = 0.16 s, just when the second
 * lights up.
 */
const flicker = (...opacities: number[]) => opacities.map((opacity, i) => ({ at: i * 0.08, opacity }));
/**
 * The keys must match the node names below.
 */
const tracks = {
  first: flicker(255, 255, 0, 0, 255, 60, 0),
  second: flicker(0, 0, 255, 200, 0, 255, 255, 160, 80, 0),
  flare: flashes(0, 0.8, 2, 0.9),
  ring: flashes(0.05, 0.3, 1.8, 0.7),
};

export default () => (
  <Clips name="prefab_world_boss_lightning" y={-90} playOnLoad clips={{ strike: { rate: 20, length: 21, times: 1, tracks } }}>
    <node scaleY={0.4}>
      <Sprite name="flare" frame="kit/glow_blue" blend="add" />
      <Sprite name="ring" frame="fx/wave" blend="add" />
    </node>
    <Sprite name="first" frame="seaGod/bolt_0" blend="add" anchorY={0.14} />
    <Sprite name="second" frame="seaGod/bolt_1" blend="add" anchorY={0.14} />
  </Clips>
);
