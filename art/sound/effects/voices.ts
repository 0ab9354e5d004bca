import { BRASS, filter, layer, REED, type Sound, tone } from '../dsp.ts';
import { bubble } from '../matter.ts';
import { effect, type Recipes } from '../recipe.ts';

/** The resonance frequency of each vowel, at its start and its end. */
const VOWELS = { a: [700, 950], o: [420, 560], i: [1500, 2100], u: [700, 330], e: [1100, 1500] } as const;
type Vowel = keyof typeof VOWELS;

/** One syllable of a fish's voice. */
function syllable(hz: number, vowel: Vowel, seconds: number, bend: number): Sound {
  const reed = tone({
    hz: [hz, hz * bend],
    seconds,
    attack: 0.02,
    release: seconds * 0.4,
    wave: hz < 180 ? BRASS : REED,
    vibrato: { hz: 7, cents: 35, after: 0.1 },
  });
  return layer([filter(reed, 'band', VOWELS[vowel], 2.2), 1.6], [filter(reed, 'low', hz * 2), 0.35]);
}

type Voice = [hz: number, words: string, step: number, bend: number, level: number];

/** The voices of caught fish. Each letter is a vowel, and "." is a pause. Large fish have lower voices. */
const VOICES: Voice[] = [
  [520, 'ie', 0.09, 1.25, -23],
  [470, 'oi', 0.1, 1.3, -23],
  [600, 'i.i', 0.07, 1.15, -23],
  [430, 'ua', 0.11, 1.2, -23],
  [560, 'iii', 0.065, 1.1, -23],
  [390, 'ao', 0.12, 0.8, -23],
  // thieves
  [480, 'i.i.i.e', 0.055, 1.12, -21],
  [300, 'oa', 0.17, 1.3, -20],
  [270, 'uoa', 0.15, 1.15, -20],
  [230, 'ou', 0.24, 0.75, -19],
  [195, 'oau', 0.22, 0.82, -19],
  // groups of fish
  [440, 'ae.ae', 0.1, 1.2, -20],
  [250, 'aoa', 0.18, 1.35, -18],
  [520, 'ia.u', 0.12, 1.3, -20],
  [360, 'oo.a', 0.1, 0.7, -20],
  [410, 'ea', 0.13, 1.4, -20],
  // bosses
  [120, 'oau', 0.33, 0.7, -16.5],
  [98, 'aoou', 0.36, 0.68, -16],
];

export const recipes: Recipes = Object.fromEntries(
  VOICES.map(([hz, words, step, bend, level], i) => [
    `music/talk${i + 1}`,
    effect(level, mix => {
      [...words].forEach((vowel, k) => {
        const pitch = hz * (1 + 0.09 * (((k * 2 + i) % 3) - 1));
        if (vowel !== '.') mix.add(syllable(pitch, vowel as Vowel, step * 1.5, bend), k * step, { room: 0.2 });
      });
      for (let k = 0; k < 3; k++)
        mix.add(bubble(300 + 110 * ((k + i) % 4), 0.09), words.length * step * 0.6 + k * 0.07, { gain: 0.3 });
    }),
  ]),
);
