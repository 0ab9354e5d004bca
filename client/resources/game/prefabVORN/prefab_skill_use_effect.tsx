/*
 * Builds two looping lights with one function, a gold one for `dragLock` and a blue one for
 * `dragSpeed`. They differ in animation name, pictures, ray size and ring opacity, but share all
 * timing. Both start inactive, and `RoleSkillEffect` gets them by ref.
 */
import { Armature, type ArmatureData } from '#engine';
import { RoleSkillEffect } from '#fish/View/Game/Role/RoleSkillEffect';

/**
 * Tied to `breaths`, whose three starts of two seconds each fill exactly 6 s; change both
 * together. In this time the rays and the ring make one full turn in opposite directions, so the
 * loop closes without a jump. The wave shrinks back at 1.99 while it is invisible, ready for its
 * next start at 2.
 */
const SECONDS = 6;
/** Repeats the keys every two seconds. */
const breaths = (keys: { at: number; [value: string]: number }[]) =>
  [0, 2, 4].flatMap(start => keys.map(key => ({ ...key, at: start + key.at })));

/** A pulsing light with rotating rays and rings. */
const aura = (name: string, glow: string, rays: string, size: number, ring: number): ArmatureData => ({
  first: name,
  parts: [
    { name: 'glow', picture: glow, blend: 'add' },
    { name: 'rays', picture: rays, blend: 'add', scale: size },
    { name: 'ring', picture: 'room/lock_on', scale: 1.25, opacity: ring },
    { name: 'wave', picture: 'fx/wave', opacity: 0 },
  ],
  animations: {
    [name]: {
      seconds: SECONDS,
      times: 0,
      tracks: {
        glow: breaths([
          { at: 0, opacity: 160, scaleX: 0.75, scaleY: 0.75 },
          { at: 1, opacity: 255, scaleX: 0.95, scaleY: 0.95 },
        ]),
        rays: [
          { at: 0, angle: 0 },
          { at: SECONDS, angle: 360 },
        ],
        ring: [
          { at: 0, angle: 0 },
          { at: SECONDS, angle: -360 },
        ],
        wave: breaths([
          { at: 0, opacity: 220, scaleX: 0.4, scaleY: 0.4 },
          { at: 1.2, opacity: 0, scaleX: 1.2, scaleY: 1.2 },
          { at: 1.99, opacity: 0, scaleX: 0.4, scaleY: 0.4 },
        ]),
      },
    },
  },
});
const lock = aura('Animation1', 'kit/glow_gold', 'kit/burst', 0.42, 210);
/**
 * The last argument, 0, hides the ring. Its track changes only the angle, so it stays hidden.
 */
const speed = aura('vorn_power_bomb', 'kit/glow_blue', 'kit/burst_blue', 0.68, 0);

export default () => {
  const effect = new RoleSkillEffect();
  return (
    <node name="prefab_skill_use_effect" components={[effect]}>
      <Armature name="lock" figure={lock} active={false} ref={a => (effect.dragLock = a)} />
      <Armature name="speed" figure={speed} active={false} ref={a => (effect.dragSpeed = a)} />
    </node>
  );
};
