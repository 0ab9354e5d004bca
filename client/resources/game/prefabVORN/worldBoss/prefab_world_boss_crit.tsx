/*
 * Plays a critical hit sign once on load. The digits are not built here: WorldBossCrit gets the
 * atlas and an empty container.
 */
import { Clips, Layout, resources, Sprite } from '#engine';
import { WorldBossCrit } from '#fish/View/Game/WorldBoss/WorldBossCrit';

/**
 * Shrinks to 0.7, springs back to 0.8 and holds. From 1 s it rises from -110, the node's resting
 * y, and fades by 1.3 s, which is 13 frames at rate 10.
 */
const slams = [
  { at: 0, scaleX: 2.2, scaleY: 2.2, opacity: 0 },
  { at: 0.12, scaleX: 0.7, scaleY: 0.7, opacity: 255 },
  { at: 0.22, scaleX: 0.8, scaleY: 0.8 },
  { at: 1, y: -110, opacity: 255 },
  { at: 1.3, y: -40, opacity: 0 },
];

export default () => {
  const crit = new WorldBossCrit();
  crit.texture = resources.atlas('game/numVORN/fish_world_boss_crit')!;
  return (
    <node name="prefab_world_boss_crit" components={[crit]}>
      <Clips
        y={-110}
        playOnLoad
        clips={{ slam: { rate: 10, length: 13, times: 1, tracks: { '': slams } } }}
        ref={c => (crit.action = c)}
      >
        <Sprite frame="kit/vignette" scaleX={1.3} scaleY={0.8} />
        <Sprite frame="word/crit" y={46} angle={6} />
        <Layout name="container" y={-40} gap={-9} ref={l => (crit.container = l.node)} />
      </Clips>
    </node>
  );
};
