// The background of the news strip, and the waves in the loading bar.
import { box, path } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

/** The waves repeat every 400 units, so that their movement can loop. */
const waves = (length: number, level: number, opacity: number) =>
  pic(1200, 24, () =>
    path(
      `M0 ${level}q${length / 4} -7 ${length / 2} 0${` t${length / 2} 0`.repeat(2400 / length)}V24H0Z`,
      '#fff',
      `opacity="${opacity}"`,
    ),
  );

export default recipes({
  'horn/strip': pic(60, 32, () => box(0, 1, 60, 30, 15, '#061A3D', 'opacity=".6"'), [20, 0, 20, 0]),
  'loading/wave_up': waves(100, 11, 0.25),
  'loading/wave_down': waves(80, 17, 0.3),
});
