/*
 * Plays one swing of a lock that dies down, 16, -13, 8, -4 and 0 degrees, around a point near its
 * top. It ends in its starting pose, so it can be played again without a jump.
 */
import { Armature, type ArmatureData } from '#engine';

/** Shakes when the player taps a locked button. */
const lock: ArmatureData = {
  first: 'vorn_lock',
  parts: [{ name: 'lock', picture: 'kit/lock', anchorY: 0.8 }],
  animations: {
    vorn_lock: {
      seconds: 0.5,
      times: 1,
      tracks: {
        lock: [
          { at: 0, angle: 0 },
          { at: 0.08, angle: 16 },
          { at: 0.2, angle: -13 },
          { at: 0.32, angle: 8 },
          { at: 0.42, angle: -4 },
          { at: 0.5, angle: 0 },
        ],
      },
    },
  },
};

export default () => (
  <node name="prefab_lock">
    <Armature name="vorn_Unlock_ske" figure={lock} />
  </node>
);
