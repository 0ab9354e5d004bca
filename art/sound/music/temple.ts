import { bass, bell, block, conga, harp, kick, marimba, pad, shaker, whistle } from '../instruments.ts';
import { music, type Recipes } from '../recipe.ts';

/** Bells and harp, for the sunken temple. */
export const recipes: Recipes = {
  'music/bg_4': music({
    bpm: 110,
    swing: 0.08,
    chords: `
      Em | C | G | D | Em | C | D | Em |
      Em | C | G | D | Em | C | D | G |
      C | D | G | Em | C | D | Am | B7 |
      C | D | G | Em | Am | C | D | B7`,
    parts: [
      {
        play: bell,
        gain: 0.5,
        pan: 0.1,
        room: 0.35,
        bars: [1, 8],
        notes: `
          E5 . G5 . B5 . A5 G5 | E5 . . . . . D5 E5 | G5 . B5 . D6 . B5 A5 | A5 . . . . . . . |
          B5 . A5 . G5 . E5 .  | G5 . E5 . D5 . E5 . | A5 . G5 . F#5 . D5 . | E5 . . . . . . .`,
      },
      {
        play: marimba,
        gain: 0.39,
        pan: 0.1,
        room: 0.25,
        bars: [9, 16],
        notes: `
          E5 G5 B5 . G5 B5 . A5 | G5 . E5 . . . D5 E5 | G5 B5 D6 . B5 D6 . B5 | A5 . F#5 . . . . . |
          B5 B5 A5 . G5 A5 . G5 | E5 . G5 . C6 . B5 . | A5 . B5 A5 F#5 . A5 . | G5 . . . . . . .`,
      },
      {
        play: whistle,
        gain: 0.26,
        pan: -0.05,
        room: 0.35,
        bars: [17, 32],
        notes: `
          G5 - - E5 - - C5 E5  | F#5 - - - - - D5 -   | B5 - - G5 - - D5 G5  | E5 - - - - - . . |
          G5 - - E5 - - G5 A5  | A5 - - F#5 - - D5 -  | E5 - - C5 - - E5 -   | D#5 - - - - - . . |
          G5 - - E5 - - C5 E5  | F#5 - - - - - A5 -   | B5 - - D6 - - B5 G5  | E5 - - - - - . . |
          C5 - - E5 - - A5 -   | G5 - - E5 - - C5 -   | D5 - - F#5 - - A5 -  | B5 - - - A5 - F#5 -`,
      },
      { play: bell, gain: 0.23, pan: 0.45, room: 0.4, low: 'G5', bars: [17, 32], notes: '. . 1 . . . 5 . | . . 3 . . 8 . .' },
      { play: harp, gain: 0.11, pan: -0.4, room: 0.3, low: 'E4', notes: '1 3 5 8 . 5 3 5 | 1 5 8 10 . 8 5 3' },
      { play: pad, gain: 0.037, room: 0.4, low: 'E3', notes: 'x - - -' },
      { play: bass, gain: 0.21, room: 0.02, low: 'E2', notes: '1 - . 1 . 5 - . | 1 - . 1 . 5 8 .' },
      { play: kick, gain: 0.17, room: 0.02, notes: '* . . * . . * .' },
      {
        play: conga,
        gain: 0.096,
        pan: 0.35,
        room: 0.14,
        notes: '. . * . * . . * . . * . * *? * . | . . * . * . . * . * . *? * . * *',
      },
      { play: shaker, gain: 0.12, pan: -0.3, room: 0.05, notes: '* *? *! *? * *? *! *?' },
      { play: block, gain: 0.15, pan: 0.5, room: 0.25, bars: [9, 32], notes: '. . . * . . . * | . * . . . * . .' },
    ],
  }),
};
