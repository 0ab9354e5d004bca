import { filter, noise } from '../dsp.ts';
import { bell, cymbal, harp, horn, kick, marimba, steelpan, strings, tom } from '../instruments.ts';
import { boom, clang, coin, splash, whoosh } from '../matter.ts';
import type { Mix } from '../mix.ts';
import { effect, phrase, type Recipes } from '../recipe.ts';

const shower = (mix: Mix, from: number, coins: number, gain = 0.35) => {
  const scale = [1047, 1319, 1568, 1175, 1760];
  for (let i = 0; i < coins; i++) {
    mix.add(coin(scale[(i * 3) % 5]), from + i * 0.07 + ((i * 7) % 4) * 0.011, { gain: gain * (1 - i / coins / 1.5) });
  }
};

/** Sounds for catches. The larger the win, the longer and louder the sound. */
export const recipes: Recipes = {
  'music/bingo1': effect(-20, mix => {
    mix.add(splash(0.35), 0, { gain: 0.3 });
    phrase(mix, marimba, 'G4 C5 E5 G5', 0.075, { gain: 0.7 });
    phrase(mix, bell, 'C6', 0.3, { at: 0.3, gain: 0.3, room: 0.25 });
  }),
  'music/bingo2': effect(-18.5, mix => {
    mix.add(splash(0.5), 0, { gain: 0.35 });
    phrase(mix, steelpan, 'C5 E5 G5 . E5 G5 C6 - -', 0.09, { gain: 0.6, room: 0.2 });
    phrase(mix, horn, 'E4+G4 - . G4+C5 - - -', 0.12, { at: 0.18, gain: 0.2, room: 0.25 });
    shower(mix, 0.6, 8, 0.28);
  }),
  'music/bingo3': effect(-16.5, mix => {
    mix.add(boom(0.7, 150), 0, { gain: 0.4 }).add(cymbal(0, 0.05), 0.02, { gain: 0.25 });
    phrase(mix, horn, 'G4 G4 G4 C5+E5 - - A4+D5 B4+D5 C5+E5+G5 - - - - -', 0.12, { at: 0.05, gain: 0.3, room: 0.3 });
    phrase(mix, strings, 'C3+G3 - - C4+G3 - - F3+C4 G3+D4 C3+G3+C4 - - - - -', 0.12, { at: 0.05, gain: 0.2, room: 0.25 });
    phrase(mix, tom, 'C4 C4 C4 C4 . . C4 C4 C4', 0.12, { at: 0.05, gain: 0.45 });
    phrase(mix, bell, 'E6 G6 C7', 0.08, { at: 1.05, gain: 0.16, room: 0.4 });
    shower(mix, 1.1, 14);
  }),
  'music/bingo5': effect(-17, mix => {
    mix.add(whoosh(0.5, 400, 1800), 0, { gain: 0.7 });
    phrase(mix, harp, 'C4 E4 G4 B4 C5 E5 G5 B5', 0.05, { at: 0.1, gain: 0.5, room: 0.3 });
    phrase(mix, steelpan, 'C6 . B5 C6 . G5 E6 - -', 0.1, { at: 0.5, gain: 0.5, room: 0.25 });
    phrase(mix, horn, 'C4+E4+G4 - - - F4+A4 . C4+G4+E5 - - -', 0.1, { at: 0.5, gain: 0.2, room: 0.3 });
    shower(mix, 1.1, 10, 0.28);
  }),
  'music/fishPrizeFirst': effect(-15.5, mix => {
    phrase(mix, tom, 'C4 C4 C4 C4 C4 C4 C4 C4', 0.07, { gain: 0.4 });
    mix.add(cymbal(0, 0.5), 0.06, { gain: 0.3 }).add(boom(0.9, 140), 0.56, { gain: 0.45 });
    const fanfare = 'C5+E5 - . C5+E5 C5+E5 F5+A4 - E5+G4 D5+B4 G5+E5 - - - . E5+G5 F5+A5 G5+B5 C6+E5+G5 - - - - - -';
    phrase(mix, horn, fanfare, 0.115, { at: 0.56, gain: 0.28, room: 0.3 });
    phrase(mix, strings, 'C3+G3 - - - - F3+C4 - G3+D4 - C3+G3+E4 - - - - G3+D4 F3+C4 G3+D4 C3+G3+C4 - - - - - -', 0.115, {
      at: 0.56,
      gain: 0.2,
    });
    phrase(mix, kick, 'C4 . . C4 . C4 . C4 . C4 . . . . C4 C4 C4 C4', 0.115, { at: 0.56, gain: 0.5 });
    phrase(mix, bell, 'C6 E6 G6 E6 G6 C7', 0.09, { at: 2.5, gain: 0.16, room: 0.4 });
    shower(mix, 1.6, 26);
  }),
  'music/fishPrizeSecond': effect(-16.5, mix => {
    mix.add(cymbal(0, 0.05), 0, { gain: 0.22 }).add(boom(0.6, 150), 0, { gain: 0.3 });
    phrase(mix, horn, 'C5+E5 . C5+E5 D5+F5 - E5+G5 . C5+E5 E5+G5+C6 - - - -', 0.115, { gain: 0.28, room: 0.3 });
    phrase(mix, strings, 'C3+G3 - - F3+C4 - C3+G3 - G3+D4 C3+G3+C4 - - - -', 0.115, { gain: 0.2 });
    phrase(mix, marimba, 'G5 E5 G5 C6', 0.09, { at: 1, gain: 0.4 });
    shower(mix, 0.9, 16, 0.32);
  }),
  'music/fish_coin_cannon': effect(-17, mix => {
    mix.add(boom(0.5, 190), 0, { gain: 0.7 });
    shower(mix, 0.08, 18, 0.5);
  }),
  'music/fish_long': effect(-16, mix => {
    const roar = filter(noise({ seconds: 1.5, attack: 0.12, decay: 2.2, seed: 21 }), 'band', [620, 210], 2.5);
    mix.add(roar, 0, { gain: 1.6, room: 0.3 });
    phrase(mix, strings, 'D3+A3 - - C3+G3 - - A2+E3 - - - -', 0.13, { gain: 0.45, room: 0.3 });
    mix.add(boom(1.1, 120), 0.9, { gain: 0.7, room: 0.25 });
    mix.add(clang(174, 1.6, 1.41, 2.2), 0.9, { gain: 0.3, room: 0.35 });
  }),
  'music/boss_stone': effect(-17.5, mix => {
    [0, 0.06, 0.15].forEach((at, i) => {
      mix.add(clang(330 + 90 * i, 0.16, 1.7, 3), at, { gain: 0.35 });
    });
    mix.add(noise({ seconds: 0.3, decay: 0.3, low: 250, high: [3000, 500], seed: 8 }), 0, { gain: 0.7 });
    phrase(mix, bell, 'E5 A5 C#6 E6', 0.08, { at: 0.22, gain: 0.45, room: 0.35 });
  }),
};
