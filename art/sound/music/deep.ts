import { bass, cymbal, harp, horn, kick, pad, shaker, strings, tom } from '../instruments.ts';
import { music, type Recipes } from '../recipe.ts';

/** Horns and strings, for the deep sea. */
export const recipes: Recipes = {
  'music/bg_3': music(
    {
      bpm: 122,
      chords: `
        Dm | Dm | Bb | C | Dm | Dm | Gm | A |
        Dm | F  | Bb | C | Dm | F  | Gm | A |
        Bb | C  | Am | Dm | Bb | C | F  | A |
        Dm | F  | Bb | C | Gm | Bb | A  | A7`,
      parts: [
        {
          play: horn,
          gain: 0.47,
          pan: -0.1,
          room: 0.35,
          bars: [9, 16],
          notes: `
            D4 - - - A4 - G4 - | F4 - - - - - C4 -   | D4 - - - F4 - G4 -  | E4 - - - - - . . |
            D4 - - - A4 - C5 - | A4 - - - F4 - A4 -  | Bb4 - - A4 G4 - F4 - | E4 - - - - - . .`,
        },
        {
          play: horn,
          gain: 0.46,
          pan: -0.1,
          room: 0.35,
          bars: [17, 24],
          notes: `
            F4 - - - D5 - C5 - | C5 - - - G4 - - -   | A4 - - - E4 - G4 -  | F4 - - - - - . . |
            F4 - - - Bb4 - D5 - | E5 - - D5 C5 - - -  | C5 - A4 - F4 - A4 -  | C#5 - - - - - . .`,
        },
        {
          play: horn,
          gain: 0.5,
          pan: -0.1,
          room: 0.35,
          bars: [25, 32],
          notes: `
            D5 - - - A4 - G4 - | A4 - - - F4 - C5 -  | D5 - - - C5 - Bb4 - | G4 - - - E4 - G4 - |
            Bb4 - - A4 G4 - D4 - | F4 - - G4 Bb4 - D5 - | C#5 - - - - - - -  | . . . . A4 . A4 .`,
        },
        { play: strings, gain: 0.22, pan: 0.3, room: 0.15, low: 'A3', notes: '1! 1? 5 1? 8! 1? 5 3 | 1! 1? 5 1? 8! 5? 3 5' },
        { play: strings, gain: 0.19, pan: -0.35, room: 0.2, low: 'D4', bars: [17, 32], notes: 'x . . x . . x .' },
        {
          play: harp,
          gain: 0.5,
          pan: 0.1,
          room: 0.35,
          bars: [1, 8],
          notes: `
            D5 . F5 . A5 . G5 F5 | E5 . F5 . D5 . . . | D5 . F5 . Bb5 . A5 G5 | G5 . E5 . . . . .  |
            D5 . F5 . A5 . D6 .  | C6 . A5 . F5 . A5 . | Bb5 . A5 . G5 . D5 .  | E5 . C#5 . A4 . . .`,
        },
        { play: harp, gain: 0.12, pan: 0.4, room: 0.35, low: 'A4', bars: [17, 24], notes: '1 3 5 8 10 8 5 3' },
        { play: pad, gain: 0.041, room: 0.4, low: 'A3', notes: 'x - - -' },
        { play: bass, gain: 0.27, room: 0.02, low: 'D2', notes: '1 . 1 1? . 1 5 . | 1 . 1 1? . 1 8 5' },
        { play: kick, gain: 0.2, room: 0.02, notes: '* . . * * . . .' },
        { play: tom, gain: 0.24, pan: 0.2, room: 0.22, notes: '. . * . . . * *? | . . * . . * * *' },
        { play: shaker, gain: 0.14, pan: -0.3, room: 0.05, notes: '*! *? * *? *! *? * *?' },
        { play: cymbal, gain: 0.067, room: 0.2, bars: [8, 32], notes: '* - - - | . | . | . | . | . | . | .' },
      ],
    },
    -24.5,
  ),
};
