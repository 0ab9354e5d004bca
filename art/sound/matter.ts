import { drive, filter, layer, noise, type Sound, tone } from './dsp.ts';

/** Building blocks for the sounds of the sea and the table. */

export const bubble = (hz = 420, seconds = 0.09): Sound =>
  tone({ hz: [hz, hz * 2.1], glide: seconds, seconds, attack: 0.006, decay: seconds * 1.6 });

export const pop = (hz = 520): Sound =>
  layer(
    [tone({ hz: [hz, hz * 0.45], glide: 0.05, seconds: 0.09, attack: 0.001, decay: 0.1 }), 0.8],
    [noise({ seconds: 0.012, decay: 0.012, low: 500, high: 2600 }), 0.3],
  );

export const coin = (hz = 1250): Sound =>
  layer(
    [tone({ hz, seconds: 0.34, attack: 0.001, decay: 0.36 }), 0.5],
    [tone({ hz: hz * 1.506, seconds: 0.26, attack: 0.001, decay: 0.26 }), 0.3],
    [tone({ hz: hz * 2.74, seconds: 0.09, attack: 0.001, decay: 0.09 }), 0.12],
  );

export const splash = (seconds = 0.7, seed = 3): Sound =>
  layer(
    [noise({ seconds, attack: 0.015, decay: seconds * 1.1, low: [900, 350], high: [4800, 1100], seed }), 0.7],
    [noise({ seconds: seconds / 2, decay: seconds / 2, high: 500, seed: seed + 1 }), 0.8],
  );

/** A wave that comes and goes. */
export const whoosh = (seconds: number, from = 500, to = 2200, seed = 5): Sound =>
  filter(noise({ seconds, attack: seconds * 0.45, release: seconds * 0.5, seed }), 'band', [from, to], 1.1);

/** A deep boom. The distortion keeps it audible on phones, whose speakers can't play the lowest octaves. */
export const boom = (seconds = 1, hz = 130): Sound =>
  layer(
    [drive(tone({ hz: [hz, hz * 0.36], glide: seconds * 0.4, seconds, attack: 0.002, decay: seconds * 1.2 }), 4), 0.6],
    [noise({ seconds, attack: 0.002, decay: seconds * 0.9, high: [3800, 220], seed: 11 }), 1.3],
  );

/** A hard hit on metal, stone or ice. */
export const clang = (hz: number, seconds: number, ratio = 1.41, depth = 2): Sound =>
  tone({ hz, seconds, attack: 0.001, decay: seconds, fm: { ratio, depth, decay: seconds * 0.7 } });
