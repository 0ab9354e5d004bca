/*
 * Builds sound effects from synthesised parts, where each recipe gives `effect` a level and a
 * callback that fills a mix. In the callback, `mix.add` puts a finished sound at a start time in
 * seconds, and `phrase` adds a row of notes for one instrument. The layers know nothing of one
 * another: they meet on a beat because a start time matches a number of steps times the step
 * length. Whoever changes a step must also move the starts that belong to it.
 */
import { filter, layer, noise, tone } from '../dsp.ts';
import { bell, block, harp, horn, marimba, strings, tom } from '../instruments.ts';
import { boom, bubble, clang, pop, splash, whoosh } from '../matter.ts';
import { effect, phrase, type Recipes } from '../recipe.ts';

/** Events in the room: bosses, waves of fish, timed tasks, weapons and skills. */
export const recipes: Recipes = {
  'music/boss_come': effect(-16.5, mix => {
    phrase(mix, horn, 'D4+A3 - D#4+A#3 - . D4+A3 - D#4+A#3 - . A3+D4+F4 - - - - -', 0.15, { gain: 0.36, room: 0.35 });
    phrase(mix, strings, 'D3 D3 D3 D3 D3 D3 D3 D3 D3 D3 D3+A3 - - - - -', 0.15, { gain: 0.3, room: 0.2 });
    // The tom ignores pitch, so C4 just marks a hit. The hits fall on the horn's chords at steps
    // 0, 2, 5, 7 and 10, with a pickup at step 9.
    phrase(mix, tom, 'C4 . C4 . . C4 . C4 . C4 C4', 0.15, { gain: 0.6, room: 0.25 });
    // 1.5 s is step 10 at 0.15 s a step, where horn and strings reach their last chord.
    mix.add(boom(1.2, 120), 1.5, { gain: 0.5, room: 0.25 });
  }),
  'music/tide_come': effect(-17.5, mix => {
    // The whoosh swells for 45% of its 2.6 s, to about 1.2 s, and the splash follows just after
    // that crest.
    mix.add(whoosh(2.6, 260, 1500, 13), 0, { gain: 1.5, room: 0.25 }).add(splash(1.2, 17), 1.5, { gain: 0.5, room: 0.25 });
    phrase(mix, harp, 'D4 F#4 A4 B4 D5 F#5 A5 B5 D6', 0.1, { at: 0.5, gain: 0.45, room: 0.3 });
    phrase(mix, horn, 'D4+A4 - - F#4+D5 - - - -', 0.17, { at: 1.2, gain: 0.2, room: 0.3 });
  }),
  'music/fish_muti_coming': effect(-18, mix => {
    mix.add(whoosh(0.7, 400, 1900), 0, { gain: 0.8 });
    phrase(mix, marimba, 'A4 C#5 E5 A4 C#5 E5 A5 C#6', 0.07, { at: 0.15, gain: 0.6 });
    phrase(mix, horn, 'C#4+E4 . E4+A4 - - - -', 0.12, { at: 0.55, gain: 0.24, room: 0.3 });
  }),
  'music/fuCard_Coming': effect(-18.5, mix => {
    mix.add(whoosh(0.3, 500, 2000), 0, { gain: 0.6 });
    phrase(mix, harp, 'D5 E5 G5 A5 D6', 0.08, { at: 0.12, gain: 0.6, room: 0.3 });
    // The harp starts at 0.12 and plays five notes of 0.08 s, so the bell at 0.52 takes the next
    // step.
    phrase(mix, bell, 'A5+D6', 0.4, { at: 0.52, gain: 0.35, room: 0.35 });
  }),
  'music/fish_task_start': effect(-18, mix => {
    phrase(mix, tom, 'C4 . C4 C4', 0.11, { gain: 0.5 });
    phrase(mix, horn, 'G4 . G4 C5 - E5+C5 - - -', 0.11, { gain: 0.3, room: 0.28 });
  }),
  // The number of beats is the number of the countdown.
  'music/fish_task_three': effect(-19, mix => {
    phrase(mix, marimba, 'G5 G5 G5', 0.13, { gain: 0.7 });
    phrase(mix, block, 'C4 C4 C4', 0.13, { gain: 0.5 });
  }),
  'music/fish_task_two': effect(-19, mix => {
    phrase(mix, marimba, 'A5 A5', 0.13, { gain: 0.7 });
    phrase(mix, block, 'C4 C4', 0.13, { gain: 0.5 });
  }),
  'music/fish_task_one': effect(-18.5, mix => {
    phrase(mix, marimba, 'C6+C5', 0.3, { gain: 0.7, room: 0.2 });
    phrase(mix, block, 'C4', 0.13, { gain: 0.5 });
  }),
  'music/fish_task_over': effect(-17.5, mix => {
    phrase(mix, horn, 'C5+E4 . C5+E4 E5+G4 - D5+F4 G5+B4 - C5+E5+G4 - - - -', 0.105, { gain: 0.28, room: 0.3 });
    // The horn's final chord is step 8, at 0.84 s, and the bells enter with it.
    phrase(mix, bell, 'C6 E6 G6', 0.09, { at: 0.85, gain: 0.25, room: 0.35 });
  }),
  'music/fish_task_fail': effect(-20, mix => {
    // Both voices sink by a semitone from chord to chord, which keeps the interval between them
    // the same.
    phrase(mix, horn, 'E4+G4 - D#4+F#4 - D4+F4 - C#4+E4 - - - -', 0.13, { gain: 0.34, room: 0.25 });
  }),
  'music/bomb1': effect(-16.5, mix => {
    mix.add(boom(0.9, 150), 0, { room: 0.2 }).add(splash(0.8, 23), 0.05, { gain: 0.5 });
  }),
  'music/warhead_launch': effect(-18, mix => {
    mix.add(pop(260)).add(whoosh(1.3, 300, 1900, 31), 0.02, { gain: 1.4 });
    mix.add(tone({ hz: [160, 520], seconds: 1.1, attack: 0.05, release: 0.4 }), 0.05, { gain: 0.2 });
  }),
  'music/warhead_boom': effect(-15, mix => {
    mix.add(boom(1.8, 140), 0, { room: 0.3 }).add(boom(0.9, 90), 0.16, { gain: 0.6, room: 0.25 });
    mix.add(splash(1.4, 37), 0.2, { gain: 0.5, room: 0.25 });
    // Pitches cycle through 260, 330, 400 and 470 Hz. The starts run from 1 to 1.78 s, while the
    // first boom dies away.
    for (let i = 0; i < 7; i++) mix.add(bubble(260 + 70 * (i % 4), 0.12), 1 + i * 0.13, { gain: 0.2 });
  }),
  'music/lightning': effect(-18, mix => {
    const crack = noise({ seconds: 0.5, attack: 0.001, decay: 0.34, low: [1200, 200], high: [5500, 900], seed: 41 });
    // One noise buffer serves all three strikes, since the mix only reads it. The gains fall with
    // the start time: 0.8, 0.7, 0.54.
    for (const at of [0, 0.05, 0.13]) mix.add(crack, at, { gain: 0.8 - 2 * at });
    mix.add(boom(0.9, 110), 0.1, { gain: 0.45, room: 0.25 });
  }),
  'music/bolt_fish_effect': effect(-18.5, mix => {
    const hum = tone({ hz: [150, 95], seconds: 0.9, attack: 0.01, decay: 1.3, fm: { ratio: 7.1, depth: 5, decay: 0.9 } });
    mix.add(filter(hum, 'low', 3200), 0, { gain: 0.6 });
    for (let i = 0; i < 8; i++) {
      // A new seed per spark keeps the crackle from repeating the same noise.
      const spark = noise({ seconds: 0.05, attack: 0.001, decay: 0.05, low: 900, high: 4200, seed: 50 + i });
      // The `i % 3` term makes the gaps uneven: starts are 0, 0.105, 0.21, 0.255 and so on. Gain
      // drops to 0.28 at the eighth spark; from twelve sparks on it would go below zero.
      mix.add(spark, i * 0.085 + 0.02 * (i % 3), { gain: 0.7 - i * 0.06 });
    }
  }),
  'music/fish_arms1': effect(-20, mix => {
    mix.add(whoosh(0.3, 700, 2300), 0, { gain: 0.9 }).add(clang(520, 0.22, 1.5, 1.5), 0.1, { gain: 0.3 });
    mix.add(splash(0.3, 43), 0.14, { gain: 0.4 });
  }),
  'music/fish_ship': effect(-17.5, mix => {
    const pipe = tone({
      hz: [145, 150],
      glide: 0.2,
      seconds: 1,
      attack: 0.08,
      release: 0.25,
      detune: 7,
      fm: { ratio: 1, depth: 1.6 },
    });
    mix.add(pipe, 0, { gain: 0.5, room: 0.35 }).add(splash(1.1, 47), 0.5, { gain: 0.4 });
    phrase(mix, bell, 'E5 . E5', 0.14, { at: 0.95, gain: 0.5, room: 0.3 });
  }),
  'music/use_card_lock': effect(-20, mix => {
    phrase(mix, marimba, 'E5 E5 B5', 0.08, { gain: 0.6 });
    // One step after the last marimba note, 3 × 0.08 s.
    mix.add(clang(620, 0.16, 1.5, 1.5), 0.24, { gain: 0.35 });
  }),
  'music/use_card_ice': effect(-19.5, mix => {
    // Here `from` is above `to`, so the sweep falls, unlike the other whooshes in these recipes.
    mix.add(whoosh(0.6, 2600, 900, 53), 0, { gain: 0.6 });
    const ice = (hz: number) => layer([clang(hz, 0.7, 2.76, 0.6), 0.5], [clang(hz * 1.5, 0.4, 1.41, 0.5), 0.2]);
    [1319, 1175, 988, 1480].forEach((hz, i) => {
      // The hits are 0.075 s apart but ring for 0.7 s, so the four pitches blend into a chord.
      mix.add(ice(hz), 0.08 + i * 0.075, { gain: 0.5, room: 0.35 });
    });
  }),
  'music/use_card_speed': effect(-19.5, mix => {
    mix.add(whoosh(0.5, 450, 2500, 59), 0, { gain: 1 });
    phrase(mix, marimba, 'C5 D5 E5 G5 A5 C6', 0.05, { at: 0.06, gain: 0.6 });
  }),
  'music/use_card_call': effect(-19.5, mix => {
    phrase(mix, horn, 'G4 - D5 - - -', 0.13, { gain: 0.4, room: 0.4 });
    // `(i * 2) % 5` visits 0, 2, 4, 1, 3, so the pitches leap (300, 460, 620, 380, 540 Hz) without
    // repeating.
    for (let i = 0; i < 5; i++) mix.add(bubble(300 + 80 * ((i * 2) % 5)), 0.45 + i * 0.08, { gain: 0.35 });
  }),
};
