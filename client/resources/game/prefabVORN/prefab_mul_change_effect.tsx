/*
 * Plays a short flash as soon as it loads: a glow spreads while a star grows, turns and fades.
 */
import { type Clip, Clips, Sprite } from '#engine';

/**
 * 18 frames at 45 per second last 0.4 seconds, which is where the last keys stand. Change them
 * together.
 */
const flash: Clip = {
  rate: 45,
  length: 18,
  tracks: {
    light: [
      { at: 0, opacity: 255, scaleX: 0.4, scaleY: 0.4 },
      { at: 0.4, opacity: 0, scaleX: 1, scaleY: 1 },
    ],
    star: [
      { at: 0, opacity: 255, scaleX: 0.8, scaleY: 0.8, angle: 0 },
      { at: 0.4, opacity: 0, scaleX: 2.6, scaleY: 2.6, angle: 60 },
    ],
  },
};

/** A flash on the turret's multiple when it changes. */
export default () => (
  <Clips name="prefab_mul_change_effect" y={10} clips={{ flash }} playOnLoad>
    <Sprite name="light" frame="kit/glow_gold" blend="add" />
    <Sprite name="star" frame="fx/star" blend="add" />
  </Clips>
);
