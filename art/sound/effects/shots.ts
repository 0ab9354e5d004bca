import { layer, noise, pluck, type Sound, tone } from '../dsp.ts';
import { bell, marimba } from '../instruments.ts';
import { bubble, clang, coin, pop, whoosh } from '../matter.ts';
import { effect, type Recipes } from '../recipe.ts';

/** The basic sound that all turrets share. */
const barrel = (hz: number, air = 0.35): Sound =>
  layer(
    [tone({ hz: [hz, hz * 0.42], glide: 0.09, seconds: 0.15, attack: 0.002, decay: 0.17 }), 0.9],
    [noise({ seconds: 0.09, attack: 0.002, decay: 0.09, low: 250, high: [2600, 600] }), air],
  );

/** Players hear a shot up to five times a second, so it is short and low. `extra` is the quiet part that differs from turret to turret. */
const shot = (hz: number, extra?: Sound, gain = 0.2, at = 0.01, air?: number) =>
  effect(-27, mix => {
    mix.add(barrel(hz, air), 0, { room: 0.03 });
    if (extra) mix.add(extra, at, { gain, room: 0.03 });
  });

/** One sound for each turret skin. */
export const recipes: Recipes = {
  'music/fire_1': shot(420),
  'music/fire_2': shot(300, whoosh(0.16, 1500, 350), 0.6),
  'music/fire_3': shot(520, whoosh(0.14, 700, 2400), 0.45, 0, 0.5),
  'music/fire_4': shot(360, clang(430, 0.14, 1.5, 1.2), 0.25),
  'music/fire_5': shot(450, coin(1319).slice(0, 9000), 0.16),
  'music/fire_6': shot(400, marimba(784, 0.1).slice(0, 8000), 0.3),
  'music/fire_7': shot(380, bubble(620, 0.08), 0.4, 0.03, 0.2),
  'music/fire_8': shot(310, clang(196, 0.24, 1.41, 1.6), 0.35, 0, 0.45),
  'music/fire_9': shot(400, pluck(587, 0.2, { bright: 0.2, decay: 0.4 }), 0.35, 0.01, 0.2),
  'music/fire_10': shot(480, pop(760), 0.4, 0.045, 0.6),
  'music/fire_11': shot(560, bubble(700, 0.06), 0.3, 0.05, 0.25),
  'music/fire_12': shot(350, bell(523, 0.1).slice(0, 9000), 0.25, 0, 0.3),
};
