import type { Sound } from './dsp.ts';
import type { Instrument } from './instruments.ts';
import { Mix, master, type Place, trim } from './mix.ts';
import { hertz, pitch, playTune, type Tune, tuneSeconds } from './tune.ts';

export interface Recipe {
  /** Loudness in dB, see `loudness`. */
  level: number;
  /** Length of the loop in seconds, for sounds that repeat. */
  loop?: number;
  music?: true;
  play: () => Mix;
}

/** Resource path (without ending) → how the sound is made. */
export type Recipes = Record<string, Recipe>;

export const music = (tune: Tune, level = -25): Recipe => ({
  level,
  loop: tuneSeconds(tune),
  music: true,
  play: () => playTune(tune),
});

/** A short sound. With `loop`, a length in seconds, it repeats until it is stopped. */
export const effect = (level: number, draw: (mix: Mix) => void, loop?: number): Recipe => ({
  level,
  loop,
  play: () => {
    const mix = new Mix();
    draw(mix);
    return mix;
  },
});

/** Notes one after another, `step` seconds each: `C5 E5 G5+C6 - .` with `+` together, `-` hold, `.` rest. */
export function phrase(
  mix: Mix,
  play: Instrument,
  notes: string,
  step: number,
  { at = 0, ...place }: Place & { at?: number } = {},
) {
  const signs = notes.split(/\s+/);
  signs.forEach((sign, i) => {
    if (sign === '-' || sign === '.') return;
    let steps = 1;
    while (signs[i + steps] === '-') steps++;
    for (const name of sign.split('+')) mix.add(play(hertz(pitch(name)), steps * step), at + i * step, place);
  });
}

/** Music is stereo. Effects are mono, because a phone keeps all of them in memory. */
export function renderSound({ level, loop, music, play }: Recipe): Sound[] {
  const [left, right] = play().render(loop);
  if (music) return master([left, right], level, true);
  const [mono] = master([left.map((value, i) => (value + right[i]) / 2)], level, false);
  return [loop ? mono : trim(mono)];
}
