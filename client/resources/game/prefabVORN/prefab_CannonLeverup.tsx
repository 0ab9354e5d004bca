/*
 * Plays a short burst of light and rising stars once on load, then removes its own node. Callers
 * only need to add it.
 */
import { type Clip, Clips, removeSelf, Sprite, sequence, wait } from '#engine';
import { swell } from '../effects/oneShot.tsx';

const STARS = [-48, -24, 0, 24, 48];
/**
 * Sets both the clip length and the wait before removal, so the node cannot go before the clip
 * ends.
 */
const SECONDS = 1.5;

/**
 * Start and end vary with i so the stars do not rise as one row. Star 2 starts at 0.24 s, is fully
 * visible at 0.39 s and is gone at 1.1 s; star 1 lasts until 1.3 s. Keep the ends below SECONDS.
 */
const rise = (i: number) => {
  const at = (i % 3) * 0.12;
  return [
    { at, opacity: 0, y: -30, scaleX: 0.8, scaleY: 0.8 },
    { at: at + 0.15, opacity: 255 },
    { at: 1.1 + (i % 2) * 0.2, opacity: 0, y: 120, scaleX: 1.6, scaleY: 1.6 },
  ];
};
/**
 * Track names must equal the sprite names below, including star0 to star4.
 */
const unlocked: Clip = {
  rate: 45,
  length: 45 * SECONDS,
  tracks: {
    glow: swell(0.5, 1.5, 1.2),
    rays: swell(0.3, 0.75, 1.3, 0, 70),
    ring: swell(0.3, 1.6, 0.6, 0.05),
    ...Object.fromEntries(STARS.map((_, i) => [`star${i}`, rise(i)])),
  },
};

/** The light on a turret with a new multiple. */
export default () => (
  <Clips
    name="prefab_CannonLeverup"
    clips={{ unlocked }}
    playOnLoad
    ref={({ node }) => node.run(sequence(wait(SECONDS), removeSelf()))}
  >
    <Sprite name="glow" frame="kit/glow_gold" blend="add" opacity={0} />
    <Sprite name="rays" frame="kit/burst" blend="add" opacity={0} />
    <Sprite name="ring" frame="fx/wave" opacity={0} />
    {STARS.map((x, i) => (
      <Sprite name={`star${i}`} frame="fx/star" blend="add" x={x} opacity={0} />
    ))}
  </Clips>
);
