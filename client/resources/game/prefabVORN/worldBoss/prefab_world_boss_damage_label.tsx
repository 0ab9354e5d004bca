/*
 * Plays a damage number that jumps up, floats and fades, once on load. WorldBossDamage sets the
 * label.
 */
import { Clips } from '#engine';
import { WorldBossDamage } from '#fish/View/Game/WorldBoss/WorldBossDamage';
import { Num } from '#kit';

/**
 * The key at 0.45 keeps the number opaque until then; the fade takes the last 0.25 s.
 */
const rises = [
  { at: 0, y: 0, scaleX: 1.5, scaleY: 1.5 },
  { at: 0.1, y: 26, scaleX: 1, scaleY: 1 },
  { at: 0.45, opacity: 255 },
  { at: 0.7, y: 90, opacity: 0 },
];

export default () => {
  const damage = new WorldBossDamage();
  return (
    <node name="prefab_world_boss_damage_label" components={[damage]}>
      <Clips playOnLoad clips={{ rise: { rate: 10, length: 7, times: 1, tracks: { '': rises } } }} ref={c => (damage.action = c)}>
        <Num tone="red" size={28} ref={l => (damage.label = l)} />
      </Clips>
    </node>
  );
};
