import { accordion, bass, block, guitar, kick, marimba, shaker, ukulele, whistle } from '../instruments.ts';
import { music, type Recipes } from '../recipe.ts';

/** The music of the hall. */
export const recipes: Recipes = {
  'music/bg_room': music({
    bpm: 106,
    swing: 0.12,
    chords: `
      C  | C  | F  | G  | C  | Am | Dm G | C |
      F  | C  | F  | C  | Am | Em | F    | G |
      C  | C  | F  | G  | C  | Am | Dm G | C`,
    parts: [
      {
        play: marimba,
        gain: 0.5,
        pan: 0.15,
        room: 0.2,
        bars: [1, 8],
        notes: `
          E5 - G5 - E5 D5 C5 - | G4 - C5 - E5 - - .  | F5 - A5 - F5 E5 D5 -  | G4 - B4 - D5 - - . |
          E5 - G5 - C6 - B5 A5 | A5 - G5 - E5 - - .  | D5 E5 F5 A5 G5 - F5 D5 | E5 - C5 - C5 - . .`,
      },
      {
        play: accordion,
        gain: 0.44,
        pan: -0.1,
        room: 0.25,
        bars: [9, 16],
        notes: `
          A5 - - G5 F5 - C5 -  | G5 - - E5 C5 - - .  | A5 - - G5 F5 - A5 -  | G5 - - - . G5 E5 G5 |
          C6 - - B5 A5 - E5 -  | B5 - - A5 G5 - - .  | A5 - G5 - F5 - E5 -  | D5 - - E5 D5 - G4 .`,
      },
      {
        play: marimba,
        gain: 0.16,
        pan: 0.35,
        room: 0.2,
        bars: [9, 16],
        low: 'C5',
        notes: '. 1 . 3 . 5 . 3 | . 1 . 5 . 3 . 5',
      },
      {
        play: whistle,
        gain: 0.37,
        pan: 0.05,
        room: 0.3,
        bars: [17, 24],
        notes: `
          E5 - G5 - E5 D5 C5 - | G4 - C5 - E5 - - .  | F5 - A5 - F5 E5 D5 -  | G5 - F5 - D5 - - . |
          E5 - G5 - C6 - B5 A5 | A5 - G5 - E5 - - .  | D5 E5 F5 A5 G5 - B5 -  | C6 - - . . . . .`,
      },
      {
        play: accordion,
        gain: 0.072,
        pan: -0.25,
        room: 0.25,
        bars: [17, 24],
        low: 'G4',
        notes: 'x - - - | x - - .',
      },
      { play: ukulele, gain: 0.14, pan: -0.4, room: 0.12, low: 'G4', notes: 'x . x! x? . x x! x?' },
      { play: guitar, gain: 0.19, pan: 0.4, room: 0.12, low: 'E3', notes: '. x . x' },
      { play: bass, gain: 0.36, room: 0.02, low: 'E2', notes: '1 - . 5 - . | 1 - . 5 - 3' },
      { play: kick, gain: 0.28, room: 0.02, notes: '* . * .' },
      { play: shaker, gain: 0.16, pan: 0.3, room: 0.05, notes: '* *? *! *? * *? *! *?' },
      { play: block, gain: 0.19, pan: -0.5, room: 0.15, notes: '. . . * . . * . | . . * . . . * *?' },
    ],
  }),
};
