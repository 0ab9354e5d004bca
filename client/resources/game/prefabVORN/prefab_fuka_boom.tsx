/*
 * Builds a burst of 0.9 seconds in which a glow and a wave swell at the centre while six cards fly
 * out, then drop and fade. Tracks find their parts by name, so the card parts and the card tracks
 * are both made from the same index list.
 */
import { OneShot, swell } from '../effects/oneShot.tsx';

const cards = [0, 1, 2, 3, 4, 5];

/** Tickets that fly out of a bubble. */
export default () => (
  <OneShot
    name="prefab_fuka_boom"
    first="fuka_boom"
    parts={[
      { name: 'glow', picture: 'kit/glow_gold', blend: 'add' },
      { name: 'ring', picture: 'fx/wave' },
      ...cards.map(i => ({ name: `card${i}`, picture: 'icon/card' })),
    ]}
    animations={{
      fuka_boom: {
        seconds: 0.9,
        tracks: {
          glow: swell(0.5, 1.6, 0.9),
          ring: swell(0.3, 1.7, 0.5),
          ...Object.fromEntries(
            cards.map(i => {
              // Spaces the cards evenly, turned by 0.4 radians. Card 0 reaches about x 101, y 35
              // at 0.5 seconds.
              const a = (i / cards.length) * Math.PI * 2 + 0.4;
              return [
                `card${i}`,
                [
                  { at: 0, opacity: 255, x: 0, y: 0, scaleX: 0.4, scaleY: 0.4, angle: 0 },
                  { at: 0.5, opacity: 255, x: Math.cos(a) * 110, y: Math.sin(a) * 90, scaleX: 0.9, scaleY: 0.9 },
                  { at: 0.9, opacity: 0, x: Math.cos(a) * 120, y: Math.sin(a) * 90 - 60, angle: i % 2 ? 80 : -80 },
                ],
              ];
            }),
          ),
        },
      },
    }}
  />
);
