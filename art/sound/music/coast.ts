import { bass, brush, conga, guitar, kick, organ, shaker, steelpan, ukulele } from '../instruments.ts';
import { music, type Recipes } from '../recipe.ts';

/** A calypso with steel drums, for the coast. */
export const recipes: Recipes = {
  'music/bg_2': music({
    bpm: 116,
    swing: 0.06,
    chords: `
      D | G | D | A | Bm | G | Em A | D |
      D | G | D | A | Bm | G | Em A | D |
      G | A | F#m | Bm | G | A | D | D7 |
      G | A | F#m | Bm | Em | G | A | A7`,
    parts: [
      {
        play: steelpan,
        gain: 0.5,
        pan: 0.1,
        room: 0.22,
        bars: [1, 16],
        notes: `
          F#5 - . A5 - . F#5 E5 | D5 - . B4 - . . .   | A4 D5 F#5 - E5 - D5 - | E5 - - . . . . . |
          F#5 - . D5 - . F#5 A5 | B5 - . A5 - . G5 -  | G5 F#5 E5 - C#5 - E5 - | D5 - - . . . . .`,
      },
      {
        play: steelpan,
        gain: 0.26,
        pan: -0.3,
        room: 0.22,
        bars: [9, 16],
        notes: `
          D5 - . F#5 - . D5 C#5 | B4 - . G4 - . . .   | F#4 A4 D5 - C#5 - A4 - | C#5 - - . . . . . |
          D5 - . B4 - . D5 F#5 | G5 - . F#5 - . D5 -  | E5 D5 B4 - A4 - C#5 - | A4 - - . . . . .`,
      },
      {
        play: organ,
        gain: 0.23,
        pan: 0.1,
        room: 0.28,
        bars: [17, 32],
        notes: `
          B4 - D5 - G5 - F#5 - | E5 - - C#5 - - A4 -  | F#5 - E5 - C#5 - A4 -  | B4 - - - - . F#4 A4 |
          B4 - D5 - G5 - A5 -  | A5 - - E5 - - C#5 -  | D5 - - - - - . .       | . . A4 . C5 . D5 . |
          B4 - D5 - G5 - F#5 - | E5 - - C#5 - - A4 -  | F#5 - E5 - C#5 - A4 -  | D5 - - B4 - - . . |
          E5 - G5 - B5 - A5 -  | G5 - - D5 - - B4 -   | C#5 - E5 - A5 - G5 -   | E5 - - - C#5 - E5 .`,
      },
      {
        play: steelpan,
        gain: 0.16,
        pan: 0.45,
        room: 0.22,
        low: 'A4',
        bars: [17, 32],
        notes: '. 3 . 5 . . 8 . | . 5 . 3 . . 5 .',
      },
      { play: ukulele, gain: 0.14, pan: -0.4, room: 0.1, low: 'A4', notes: '. x! . x . x! x? x' },
      { play: guitar, gain: 0.11, pan: 0.4, room: 0.1, low: 'A3', notes: 'x . . x . . x .' },
      { play: bass, gain: 0.25, room: 0.02, low: 'F#2', notes: '1 - . 3 - . 5 - | 1 - . 5 - . 3 -' },
      { play: kick, gain: 0.17, room: 0.02, notes: '* * * *' },
      { play: brush, gain: 0.26, pan: 0.05, room: 0.12, notes: '. * . * | . * . * | . * . * | . . * . . . * *?' },
      { play: shaker, gain: 0.095, pan: 0.35, room: 0.05, notes: '* *? *! *? * *? *! *? * *? *! *? * *? *! *?' },
      { play: conga, gain: 0.16, pan: -0.5, room: 0.12, bars: [9, 32], notes: '* . . * . . * . | . . * . * . * *?' },
    ],
  }),
};
