import { Particles } from '#engine';
import { Figure, flashes } from '../effects/celebration.tsx';
import { SPARKS } from '../effects/coinBoom.tsx';

/** Shown where a summoned fish appears. */
export default () => (
  <node name="prefab_skill_call">
    <Particles asset={{ ...SPARKS, max: 26, life: [0.4, 0.8], speed: [120, 260], gravity: 0, colors: ['#BFF0FF', '#FFFFFF'] }} />
    <Figure
      first="vorn_call_bomb"
      animations={{
        vorn_call_bomb: {
          seconds: 0.9,
          times: 1,
          tracks: { light: flashes(0, 0.4, 1.7, 0.6), wave: flashes(0.05, 0.2, 1.9, 0.6), second: flashes(0.2, 0.2, 1.4, 0.6) },
        },
      }}
      parts={[
        { name: 'light', picture: 'kit/glow_blue', blend: 'add', opacity: 0 },
        { name: 'wave', picture: 'fx/wave', blend: 'add', opacity: 0 },
        { name: 'second', picture: 'fx/wave', blend: 'add', opacity: 0 },
      ]}
    />
  </node>
);
