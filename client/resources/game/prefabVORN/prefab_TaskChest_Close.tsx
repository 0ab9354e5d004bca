import { Particles } from '#engine';
import { Figure, flashes, pops } from '../effects/celebration.tsx';
import { GLINTS } from '../effects/coinBoom.tsx';

/** The closed chest of a finished task. */
export default () => (
  <node name="prefab_TaskChest_Close">
    <Particles
      attached
      asset={{
        ...GLINTS,
        max: 16,
        rate: 12,
        life: [0.5, 0.9],
        speed: [20, 90],
        angle: [0, 360],
        area: [50, 34],
      }}
    />
    <Figure
      first="vorn_TaskChest_close"
      animations={{
        vorn_TaskChest_close: {
          seconds: 1.2,
          tracks: {
            shut: [
              { at: 0, opacity: 255, angle: 0 },
              { at: 0.9, angle: 0 },
              { at: 0.96, angle: -7 },
              { at: 1.03, angle: 7 },
              { at: 1.1, angle: -4 },
              { at: 1.2, angle: 0 },
            ],
          },
        },
        vorn_TaskChest_open: {
          seconds: 3,
          times: 1,
          tracks: {
            light: flashes(0, 0.4, 2.2, 0.7),
            open: [...pops(0, 1.1), { at: 0, opacity: 255 }, { at: 2.6, opacity: 255 }, { at: 2.9, opacity: 0 }],
          },
        },
      }}
      parts={[
        { name: 'shut', picture: 'fx/chest', opacity: 0 },
        { name: 'open', picture: 'fx/chest_open', opacity: 0 },
        { name: 'light', picture: 'kit/glow_gold', blend: 'add', opacity: 0 },
      ]}
    />
  </node>
);
