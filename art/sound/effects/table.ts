/*
 * Builds the short interface and reward effects, from a dry click to small fanfares. Each recipe
 * fills a mix with sounds at fixed start times, and several loops derive pitch, start and gain
 * from an index, so the result is the same on every build. Where a bell or horn answers a run of
 * notes, its start is matched by hand to the steps of that run.
 */
import { filter, layer, noise, tone } from '../dsp.ts';
import { bell, harp, horn, marimba } from '../instruments.ts';
import { bubble, clang, coin, pop, whoosh } from '../matter.ts';
import { effect, phrase, type Recipes } from '../recipe.ts';

/** Buttons, coins, props and prompts. */
export const recipes: Recipes = {
  'music/sfx_click': effect(-30.5, mix => {
    const tap = tone({ hz: [760, 540], glide: 0.03, seconds: 0.06, attack: 0.002, decay: 0.07 });
    // `room: 0` is needed for a dry click, because the mix otherwise sends 0.12 to the reverb.
    mix.add(layer([tap, 0.8], [noise({ seconds: 0.01, decay: 0.01, low: 400, high: 2000 }), 0.2]), 0, { room: 0 });
  }),
  'music/get_coin': effect(-25, mix => {
    mix.add(coin(1175), 0, { gain: 0.8 }).add(coin(1568), 0.07, { gain: 0.7 });
  }),
  'music/get_coin2': effect(-24, mix => {
    [1175, 1319, 1568, 1319, 1760, 1568, 1976].forEach((hz, i) => {
      // Odd coins come 12 ms late, so the gaps alternate between 74 and 50 ms.
      mix.add(coin(hz), i * 0.062 + (i % 2) * 0.012, { gain: 0.75 - i * 0.05 });
    });
  }),
  'music/sfx_coins': effect(-21, mix => {
    const scale = [1047, 1175, 1319, 1568, 1760];
    for (let i = 0; i < 22; i++) {
      // 7 and 5 share no factor, so five coins in a row use all five pitches: 1047, 1319, 1760,
      // 1175, 1568. From the fourteenth coin on they sound a fourth lower. Gain ends at 0.225;
      // with more than 30 coins it would reach zero and then turn negative.
      mix.add(coin(scale[(i * 7) % 5] * (i > 12 ? 0.75 : 1)), 0.055 * i + 0.014 * ((i * 5) % 3), { gain: 0.75 - i * 0.025 });
    }
    phrase(mix, marimba, 'C5 E5 G5 C6', 0.09, { gain: 0.5 });
  }),
  'music/sfx_money': effect(-19, mix => {
    mix.add(pop(360)).add(noise({ seconds: 0.12, attack: 0.01, decay: 0.12, low: 900, high: 3600 }), 0.05, { gain: 0.3 });
    phrase(mix, bell, 'G5+E5 C6+E6', 0.13, { at: 0.12, gain: 0.6, room: 0.2 });
    [0.3, 0.37, 0.45].forEach((at, i) => {
      mix.add(coin(1319 + 220 * i), at, { gain: 0.4 });
    });
  }),
  'music/get_props': effect(-19, mix => {
    phrase(mix, harp, 'G4 B4 D5 G5 B5', 0.055, { gain: 0.6, room: 0.25 });
    // Follows the harp's five steps of 0.055 s, which end at 0.275.
    phrase(mix, bell, 'D6+G5', 0.4, { at: 0.28, gain: 0.5, room: 0.3 });
  }),
  'music/fish_props': effect(-23, mix => {
    mix.add(bubble(360, 0.08), 0, { gain: 0.7 }).add(bubble(470, 0.08), 0.07, { gain: 0.6 });
    phrase(mix, marimba, 'E5 A5', 0.08, { at: 0.12, gain: 0.7 });
  }),
  'music/fish_unlock': effect(-18, mix => {
    const bolt = filter(noise({ seconds: 0.05, decay: 0.05, seed: 9 }), 'band', 1300, 2);
    mix
      .add(bolt, 0, { gain: 1.2 })
      .add(pop(300), 0.09)
      .add(whoosh(0.4, 400, 1800), 0.08, { gain: 0.7 });
    phrase(mix, bell, 'C5+E5 G5 C6+E6', 0.12, { at: 0.25, gain: 0.55, room: 0.3 });
    // Enters with the bell's last chord: 0.25 + 2 × 0.12 = 0.49 s.
    phrase(mix, horn, 'C4+E4+G4 - - -', 0.15, { at: 0.49, gain: 0.16, room: 0.3 });
  }),
  'music/forge_blow': effect(-21, mix => {
    // The blows start at 0.3, 0.7 and 1.1 s. Each lasts 0.4 s and so ends as the next one begins.
    for (const [i, hz] of [740, 790, 880].entries()) mix.add(clang(hz, 0.4, 2.76, 1.6), 0.3 + i * 0.4, { gain: 0.6, room: 0.25 });
  }),
  'music/fish_award': effect(-17, mix => {
    phrase(mix, marimba, 'C5 E5 G5 C6 . E6', 0.085, { gain: 0.6 });
    phrase(mix, horn, 'E4+G4 . G4+C5 - - - -', 0.1, { at: 0.17, gain: 0.22, room: 0.3 });
    phrase(mix, bell, 'G5+C6+E6', 0.5, { at: 0.42, gain: 0.32, room: 0.35 });
  }),
};
