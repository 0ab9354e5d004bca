/*
 * Builds the node of one stone and hands its moving parts to a WorldBossStone component through
 * refs: the trail, the picture, two particle emitters and the landing clip. The number in `colour`
 * picks the tint, the picture and the name of the node, so these agree. The second emitter and the
 * clip start inactive, and nothing in the markup starts them.
 */
import { Clips, Particles, Sprite, Streak } from '#engine';
import { WorldBossStone } from '#fish/View/Game/WorldBoss/WorldBossStone';
import { flashes } from '../effects/celebration.tsx';
import { STONE_LIGHT, sparks } from './sparks.ts';

/** A stone of the sea god, as large as its slot in the panel. */
export const Stone = ({ colour }: { colour: number }) => {
  const stone = new WorldBossStone();
  const colors = [STONE_LIGHT[colour], '#FFFFFF'];
  // The sprites and the streak take the colour as a number, the particles as text. Without its
  // first character, '#FF8000' is read in base 16 as 0xFF8000.
  const color = Number.parseInt(STONE_LIGHT[colour].slice(1), 16);
  return (
    <node name={`prefab_world_boss_stone_${colour}`} components={[stone]}>
      <Streak picture="fx/streak" ribbon={20} fade={0.35} color={color} blend="add" ref={s => (stone.tail = s.node)} />
      <Sprite frame="kit/glow_white" blend="add" color={color} scale={0.3} />
      <Sprite frame={`seaGod/stone_${colour}`} scale={0.44} ref={s => (stone.sp = s)} />
      <Particles
        attached
        asset={sparks({ colors, rate: 6, scale: [0.3, 0.05], speed: [20, 36] })}
        ref={p => (stone.particle = p.node)}
      />
      <Particles active={false} asset={sparks({ colors, rate: 36 })} ref={p => (stone.flyParticle = p.node)} />
      <Clips
        active={false}
        clips={{
          land: { rate: 10, length: 5, times: 1, tracks: { ring: flashes(0, 0.1, 0.6, 0.5), star: flashes(0, 2, 0.6, 0.5) } },
        }}
        ref={c => (stone.action = c)}
      >
        <Sprite name="ring" frame="fx/wave" blend="add" color={color} />
        <Sprite name="star" frame="fx/star" blend="add" />
      </Clips>
    </node>
  );
};
