/*
 * Builds a badge figure with one animation for each entry of `SKILLS`. The movement is the same
 * for all of them, and only the picture that the `icon` part gets at time 0 differs, so a new
 * entry in the table is enough for a new animation. `RoleSkillStateEffect` gets the figure by ref
 * as `dragState`.
 */
import { Armature, type ArmatureData } from '#engine';
import { RoleSkillStateEffect } from '#fish/View/Game/Role/RoleSkillStateEffect';

/** The picture of each skill, by animation. */
const SKILLS = {
  vorn_collimation: 'icon/aim',
  vorn_freeze: 'icon/freeze',
  vorn_call: 'icon/summon',
  vorn_power: 'icon/speed',
};

/** Appears, stays for a moment, then moves up and disappears. */
const badge: ArmatureData = {
  first: 'vorn_collimation',
  parts: [
    { name: 'glow', picture: 'kit/glow_gold', blend: 'add', opacity: 0, scale: 0.6 },
    { name: 'ring', picture: 'kit/ring_dark', opacity: 0 },
    { name: 'icon', picture: 'icon/aim', opacity: 0 },
  ],
  animations: Object.fromEntries(
    Object.entries(SKILLS).map(([name, picture]) => [
      name,
      {
        seconds: 1.2,
        times: 1,
        tracks: {
          glow: [
            { at: 0, opacity: 255, scaleX: 0.2, scaleY: 0.2 },
            { at: 0.3, opacity: 200, scaleX: 0.8, scaleY: 0.8 },
            { at: 1.2, opacity: 0 },
          ],
          ring: pop(1),
          icon: pop(0.68),
        },
        pictures: { icon: [{ at: 0, picture }] },
      },
    ]),
  ),
};

/**
 * This must stay a function declaration: `badge` above calls it while the module loads, which
 * works only because declarations are hoisted. `size` is the scale at which the part settles. With
 * 0.68 it grows from 0.136 to 0.816 and rests at 0.68 from 0.25 s; after 0.9 s it rises by 30 and
 * fades.
 */
function pop(size: number) {
  return [
    { at: 0, opacity: 255, y: 0, scaleX: 0.2 * size, scaleY: 0.2 * size },
    { at: 0.15, scaleX: 1.2 * size, scaleY: 1.2 * size },
    { at: 0.25, scaleX: size, scaleY: size },
    { at: 0.9, opacity: 255, y: 0 },
    { at: 1.2, opacity: 0, y: 30 },
  ];
}

export default () => {
  const effect = new RoleSkillStateEffect();
  return (
    <node name="prefab_skill_state_effect" components={[effect]}>
      <Armature scale={0.72} figure={badge} ref={a => (effect.dragState = a)} />
    </node>
  );
};
