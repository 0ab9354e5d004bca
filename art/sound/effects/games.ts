import { filter, noise, tone } from '../dsp.ts';
import { bell, harp, horn, kick, marimba, steelpan, ukulele, whistle } from '../instruments.ts';
import { boom, bubble, clang, coin, pop, splash, whoosh } from '../matter.ts';
import { effect, phrase, type Recipes } from '../recipe.ts';

const right = 'C5 E5 G5 C6';
const wrong = 'E4 - D#4 - - -';

/** Mini-games, draws, emojis and the tutorial. */
export const recipes: Recipes = {
  'music/fish_luckdraw_active_move': effect(-28.5, mix => {
    mix.add(tone({ hz: [880, 700], glide: 0.02, seconds: 0.045, attack: 0.001, decay: 0.05 }), 0, { room: 0 });
  }),
  'music/relife_coin': effect(-19, mix => {
    mix.add(coin(1047), 0, { gain: 0.5 });
    phrase(mix, bell, 'G5+C6 E6', 0.1, { gain: 0.45, room: 0.3 });
  }),

  'music/seek_tre_ing': effect(
    -24,
    mix => {
      const dig = filter(noise({ seconds: 0.22, attack: 0.06, decay: 0.3, seed: 61 }), 'band', [700, 1500], 1.4);
      [0, 0.5, 1, 1.5].forEach((at, i) => {
        mix.add(dig, at, { gain: 0.8 - 0.2 * (i % 2) });
      });
      phrase(mix, marimba, 'A4 . C5 . B4 . E4 .', 0.25, { gain: 0.45 });
    },
    2,
  ),
  'music/find_tre': effect(-18, mix => {
    mix.add(pop(300)).add(noise({ seconds: 0.2, attack: 0.03, decay: 0.2, low: 400, high: 1800, seed: 67 }), 0, { gain: 0.5 });
    phrase(mix, harp, 'E4 A4 C#5 E5 A5', 0.06, { at: 0.1, gain: 0.6, room: 0.3 });
    phrase(mix, bell, 'C#6+E6', 0.4, { at: 0.42, gain: 0.35, room: 0.35 });
  }),
  'music/seek_faild': effect(-22, mix => {
    phrase(mix, marimba, 'E4 C4', 0.13, { gain: 0.8 });
    mix.add(noise({ seconds: 0.15, attack: 0.01, decay: 0.15, high: 900, seed: 71 }), 0.1, { gain: 0.5 });
  }),

  'music/thief_elves_box_die': effect(-20, mix => {
    mix.add(pop(340)).add(noise({ seconds: 0.14, decay: 0.14, low: 350, high: 2400, seed: 73 }), 0, { gain: 0.7 });
    [0.06, 0.12, 0.19].forEach((at, i) => {
      mix.add(coin(1175 + 200 * i), at, { gain: 0.45 });
    });
  }),
  'music/thief_elves_boon_die': effect(-18, mix => {
    mix.add(boom(0.6, 170), 0, { gain: 0.9 });
    phrase(mix, marimba, 'D#5 C5 A4', 0.07, { at: 0.12, gain: 0.4 });
  }),
  'music/thief_elves_change_scence': effect(-19, mix => {
    mix.add(whoosh(1.2, 300, 1700, 79), 0, { gain: 0.9 });
    for (let i = 0; i < 16; i++) {
      mix.add(bubble(280 + 90 * ((i * 3) % 6), 0.1), 0.15 + i * 0.07, { gain: 0.45, pan: (i % 5) / 2 - 1 });
    }
  }),

  'music/fish_fortune_cat_true_vorn': effect(-18.5, mix => {
    phrase(mix, steelpan, right, 0.08, { gain: 0.6 });
    phrase(mix, bell, 'E6+G5', 0.4, { at: 0.32, gain: 0.35, room: 0.3 });
  }),
  'music/fish_fortune_cat_false_vorn': effect(-21, mix => {
    phrase(mix, ukulele, 'G4 E4 C4', 0.12, { gain: 0.8 });
    phrase(mix, whistle, wrong, 0.1, { at: 0.1, gain: 0.25 });
  }),
  'music/fish_fortune_cat_bingo_vofn': effect(-17, mix => {
    phrase(mix, bell, 'A5 . A5 . E6+C#6', 0.09, { gain: 0.4, room: 0.3 });
    phrase(mix, marimba, 'A4 C#5 E5 A5 C#6 E5 A5 C#6 E6', 0.075, { at: 0.3, gain: 0.55 });
    phrase(mix, horn, 'C#4+E4+A4 - - - - -', 0.15, { at: 0.6, gain: 0.18, room: 0.3 });
    for (let i = 0; i < 9; i++) mix.add(coin([1109, 1319, 1760][i % 3]), 0.75 + i * 0.08, { gain: 0.28 });
  }),
  'music/fish_mid_autumn_awswer_true_vorn': effect(-18.5, mix => {
    phrase(mix, harp, 'D5 F#5 A5 B5 D6', 0.075, { gain: 0.7, room: 0.3 });
    phrase(mix, bell, 'D6+F#5', 0.4, { at: 0.36, gain: 0.35, room: 0.35 });
  }),
  'music/fish_mid_autumn_awswer_false_vorn': effect(-21, mix => {
    phrase(mix, harp, 'B4 A4 F4', 0.13, { gain: 0.8, room: 0.2 });
    mix.add(clang(150, 0.4, 1.41, 0.8), 0.26, { gain: 0.3 });
  }),
  'music/fish_mid_autumn_bingo_fly_vorn': effect(-19.5, mix => {
    mix.add(whoosh(0.75, 450, 2300, 83), 0, { gain: 1 });
    phrase(mix, harp, 'D4 F#4 A4 B4 D5 F#5 A5', 0.09, { gain: 0.45, room: 0.3 });
  }),

  'music/emoji_love': effect(-20, mix => {
    phrase(mix, bell, 'E5+G5 - C6+E5', 0.13, { gain: 0.5, room: 0.3 });
    phrase(mix, kick, 'C4 C4 . C4 C4', 0.13, { gain: 0.45 });
  }),
  'music/emoji_boom': effect(-18.5, mix => {
    mix.add(tone({ hz: [300, 760], seconds: 0.3, attack: 0.03, release: 0.05 }), 0, { gain: 0.3 });
    mix.add(boom(0.6, 160), 0.3, { gain: 0.9 });
  }),
  'music/emoji_good': effect(-19.5, mix => {
    phrase(mix, ukulele, 'C4+E4+G4+C5 . E4+G4+C5+E5', 0.12, { gain: 0.5 });
    phrase(mix, marimba, 'G5 . C6', 0.12, { gain: 0.6 });
  }),
  'music/emoji_boxing': effect(-19, mix => {
    const punch = noise({ seconds: 0.1, attack: 0.001, decay: 0.1, low: 180, high: [2400, 400], seed: 89 });
    [0, 0.17, 0.4].forEach((at, i) => {
      mix.add(whoosh(0.1, 600, 1500), at, { gain: 0.4 }).add(punch, at + 0.07, { gain: 0.9 + 0.2 * i });
      mix.add(pop(230), at + 0.07, { gain: 0.9 });
    });
  }),

  'music/PlayerGuide_1': effect(-19, mix => {
    phrase(mix, whistle, 'G4 C5 E5 - D5 E5 G5 - - . E5 G5 C6 - - -', 0.15, { gain: 0.4, room: 0.3 });
    phrase(mix, ukulele, 'C4+E4+G4 . C4+E4+G4 . G4+B4+D5 . C4+E4+G4 . . . F4+A4+C5 . C4+E4+G4+C5', 0.15, { gain: 0.3 });
  }),
  'music/PlayerGuide_2_0': effect(-19, mix => {
    phrase(mix, whistle, 'E5 - D5 C5 - G4 A4 C5 D5 - - -', 0.15, { gain: 0.4, room: 0.3 });
    phrase(mix, ukulele, 'C4+E4+G4 . . A4+C5+E5 . . F4+A4+C5 . G4+B4+D5', 0.15, { gain: 0.3 });
  }),
  'music/PlayerGuide_2_2': effect(-19, mix => {
    mix.add(splash(0.4, 97), 0, { gain: 0.25 });
    phrase(mix, whistle, 'C5 D5 E5 G5 - E5 G5 - - C6 - - -', 0.13, { gain: 0.4, room: 0.3 });
    phrase(mix, ukulele, 'C4+E4+G4 . . C4+E4+G4 . . G4+B4+D5 . . C4+E4+G4+C5', 0.13, { gain: 0.3 });
  }),
};
