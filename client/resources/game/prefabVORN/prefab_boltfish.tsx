/*
 * Describes three animations that share one set of parts, with boltfish_L as the first. That one
 * crosses three bolts at 0, 60 and 120 degrees, boltfish_line stretches a single bolt, and
 * boltfish_M is a small hit with a flash. The angles are written into the keys of b and c as well
 * as into the parts, so that the bolts stay crossed while they swell.
 */
import { OneShot, swell } from '../effects/oneShot.tsx';

/**
 * The six pictures start at 0, 0.07 and so on up to 0.35. With 0.07 for the last one, that fills
 * exactly the 0.42 seconds of boltfish_line.
 */
const flicker = ['fx/bolt_0', 'fx/bolt_1', 'fx/bolt_2', 'fx/bolt_1', 'fx/bolt_0', 'fx/bolt_2'].map((picture, i) => ({
  at: i * 0.07,
  picture,
}));
/** The picture is 256 long, but the game expects 313. */
const LONG = 313 / 256;

/** Lightning between fish: its start, the bolts, and the hits. */
export default () => (
  <OneShot
    name="prefab_boltfish"
    first="boltfish_L"
    parts={[
      { name: 'glow', picture: 'kit/glow_blue', blend: 'add' },
      { name: 'ring', picture: 'fx/wave' },
      { name: 'a', picture: 'fx/bolt_0' },
      { name: 'b', picture: 'fx/bolt_1', angle: 60 },
      { name: 'c', picture: 'fx/bolt_2', angle: 120 },
      { name: 'line', picture: 'fx/bolt_0' },
      { name: 'flash', picture: 'fx/star', blend: 'add' },
    ]}
    animations={{
      boltfish_L: {
        seconds: 0.8,
        tracks: {
          glow: swell(0.8, 1.9, 0.8),
          ring: swell(0.3, 2, 0.6),
          a: swell(0.6, 1.15, 0.5),
          b: swell(0.6, 1.15, 0.5, 0.08).map(key => ({ ...key, angle: 60 })),
          c: swell(0.6, 1.15, 0.5, 0.16).map(key => ({ ...key, angle: 120 })),
        },
        pictures: { a: flicker, b: flicker, c: flicker },
      },
      boltfish_line: {
        seconds: 0.42,
        tracks: {
          line: [
            { at: 0, opacity: 255, scaleX: LONG, scaleY: 1.3 },
            { at: 0.3, opacity: 255 },
            { at: 0.42, opacity: 0, scaleX: LONG, scaleY: 0.6 },
          ],
        },
        pictures: { line: flicker },
      },
      boltfish_M: {
        seconds: 0.45,
        tracks: { glow: swell(0.4, 0.9, 0.45), a: swell(0.3, 0.55, 0.4), flash: swell(1.2, 2.6, 0.35, 0, 60) },
        pictures: { a: flicker },
      },
    }}
  />
);
