import { bass, brush, conga, guitar, kick, marimba, pad, shaker, whistle } from '../instruments.ts';
import { music, type Recipes } from '../recipe.ts';

/** A slow bossa nova, for the fishing village. */
export const recipes: Recipes = {
  'music/bg_1': music({
    bpm: 98,
    chords: `
      Gmaj7 | Em7 | Cmaj7 | D6 | Gmaj7 | Em7 | Am7 | D7 |
      Cmaj7 | Bm7 | Em7   | Em7 | Cmaj7 | Bm7 | Am7 | D7 |
      Gmaj7 | Em7 | Cmaj7 | D6 | Em7   | Cmaj7 | Am7 D7 | Gmaj7`,
    parts: [
      {
        play: whistle,
        gain: 0.35,
        pan: 0.1,
        room: 0.35,
        bars: [1, 8],
        notes: `
          B4 - - D5 - - E5 D5 | B4 - - - - - . .   | G4 - A4 - B4 - D5 -  | A4 - - - - . . . |
          B4 - - D5 - - G5 F#5 | E5 - - - D5 - B4 - | C5 - - E5 - - D5 C5 | A4 - - - . . . .`,
      },
      {
        play: marimba,
        gain: 0.5,
        pan: 0.1,
        room: 0.25,
        bars: [9, 16],
        notes: `
          E5 - . G5 - . E5 G5  | F#5 - . D5 - . B4 -  | G5 - . E5 - . D5 E5 | B4 - - . . . D5 E5 |
          E5 - . G5 - . A5 G5  | F#5 - . D5 - . F#5 - | E5 - D5 - C5 - E5 - | D5 - - . A4 B4 C5 D5`,
      },
      {
        play: whistle,
        gain: 0.35,
        pan: 0.1,
        room: 0.35,
        bars: [17, 24],
        notes: `
          B4 - - D5 - - E5 D5 | B4 - - - - - . .   | G4 - A4 - B4 - D5 -  | A4 - - - - . B4 D5 |
          G5 - - F#5 - - E5 - | E5 - D5 - B4 - G4 - | C5 - E5 - D5 - F#4 - | G4 - - - - . . .`,
      },
      { play: marimba, gain: 0.15, pan: 0.45, room: 0.25, low: 'G4', bars: [1, 8], notes: '1 . 5 . 3 . 5 7 | . 5 . 3 . 5 . .' },
      { play: marimba, gain: 0.13, pan: 0.45, room: 0.25, low: 'G4', bars: [17, 24], notes: '1 . 5 8 3 . 5 7 | . 5 8 3 . 5 . 7' },
      { play: guitar, gain: 0.12, pan: -0.35, room: 0.15, low: 'D4', notes: 'x . . x . . x . | . . x . x . . x?' },
      { play: pad, gain: 0.038, pan: -0.1, room: 0.4, low: 'F#3', notes: 'x - - -' },
      { play: bass, gain: 0.26, room: 0.02, low: 'E2', notes: '1 - . 5 - - . 5 | 1 - . 5 - - 8 5' },
      { play: kick, gain: 0.24, room: 0.02, notes: '* . . *? * . . *?' },
      { play: shaker, gain: 0.13, pan: 0.35, room: 0.05, notes: '* *? *? * *? *? * *? *? * *? *? * *? * *?' },
      { play: conga, gain: 0.19, pan: -0.45, room: 0.12, bars: [5, 24], notes: '. . . * . . * *? | . . . * . *? * *' },
      { play: brush, gain: 0.31, pan: 0.1, room: 0.15, bars: [9, 24], notes: '. * . *' },
    ],
  }),
};
