import { OneShot, swell } from '../effects/oneShot.tsx';

/** The explosions of a defeated dragon. */
export default () => (
  <OneShot
    name="fish407_died"
    first="bossdied_407"
    parts={[
      { name: 'rays', picture: 'kit/burst', blend: 'screen' },
      { name: 'glow', picture: 'kit/glow_gold', blend: 'add' },
      { name: 'ring', picture: 'fx/wave' },
      { name: 'left', picture: 'fx/explosion', x: -90, y: 50 },
      { name: 'right', picture: 'fx/explosion', x: 95, y: -40 },
      { name: 'middle', picture: 'fx/explosion' },
    ]}
    animations={{
      bossdied_407: {
        seconds: 2,
        tracks: {
          rays: swell(0.5, 1.6, 2, 0, 70),
          glow: swell(1, 4, 1.8, 0.1),
          left: swell(0.3, 1.1, 0.6, 0.05, 14),
          right: swell(0.3, 1.1, 0.6, 0.3, -14),
          middle: swell(0.4, 2.2, 0.9, 0.55, 10),
          ring: swell(0.5, 5, 0.9, 0.55),
        },
      },
    }}
  />
);
