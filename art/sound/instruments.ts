/*
 * Turns a pitch and a note length into a finished sound, one function per instrument. Struck and
 * plucked instruments ignore the length and take theirs from `ring`, while bowed, blown and held
 * ones follow it and add a little for the release. Most drums have a fixed pitch and length.
 * Because sounds may outlast their note, neighbouring notes overlap, and the caller has to mix
 * them rather than join them end to end.
 */
import { BRASS, drive, filter, HOLLOW, layer, noise, pluck, REED, type Sound, tone, WARM } from './dsp.ts';

/** Plays one note. The sound may be longer than `seconds`. */
export type Instrument = (hz: number, seconds: number) => Sound;

/** High notes fade out faster. */
const ring = (seconds: number, hz: number) => seconds * (330 / hz) ** 0.45;

/**
 * `ring` leaves 0.9 s unchanged at 330 Hz and gives about 0.66 s at 660 Hz. The pitch must be
 * above zero, as `ring` divides by it.
 */
export const marimba: Instrument = hz => {
  const seconds = ring(0.9, hz);
  return layer(
    [tone({ hz, seconds, decay: seconds * 1.1 }), 0.8],
    [tone({ hz: hz * 3.93, seconds: 0.16, decay: 0.16 }), 0.16],
    [noise({ seconds: 0.03, decay: 0.03, low: 300, high: 1600 }), 0.16],
  );
};

export const bell: Instrument = hz => {
  const seconds = ring(1.9, hz);
  // The upper partials stop after a third and a half of the length, so the strike is bright and
  // the end is almost pure. 2.76 is not a whole multiple, which gives the metallic colour.
  return layer(
    [tone({ hz, seconds, decay: seconds, detune: 4 }), 0.6],
    [tone({ hz: hz * 2.76, seconds: seconds / 3, decay: seconds / 3 }), 0.16],
    [tone({ hz: hz * 2, seconds: seconds / 2, decay: seconds / 2 }), 0.16],
  );
};

/** A steel drum. */
export const steelpan: Instrument = hz => {
  const seconds = ring(0.9, hz);
  // The pitch starts 1.2% sharp and settles within 0.05 s.
  return layer(
    [tone({ hz: [hz * 1.012, hz], glide: 0.05, seconds, decay: seconds, fm: { ratio: 2, depth: 0.7, decay: 0.3 } }), 0.7],
    [tone({ hz: hz * 2.003, seconds: seconds * 0.7, attack: 0.02, decay: seconds * 0.8 }), 0.25],
  );
};

export const ukulele: Instrument = hz => pluck(hz, ring(0.7, hz), { bright: 0.5, decay: 1.1 });
export const guitar: Instrument = hz => pluck(hz, ring(1.2, hz), { bright: 0.3, decay: 1.8 });
export const harp: Instrument = hz => pluck(hz, ring(2, hz), { bright: 0.12, decay: 3 });

export const bass: Instrument = (hz, seconds) => {
  // Long notes are cut at 0.9 s: 0.5 s becomes 0.56, but 2 s becomes 0.9.
  const length = Math.min(seconds + 0.06, 0.9);
  const body = tone({ hz, seconds: length, attack: 0.006, decay: 1.6, release: 0.06, wave: WARM });
  // The filter comes first, so the overtones that `drive` adds stay in. In the other order they
  // would be filtered out again.
  return drive(filter(body, 'low', 900), 1.6);
};

export const accordion: Instrument = (hz, seconds) => {
  const reeds = tone({ hz, seconds: seconds + 0.05, attack: 0.05, release: 0.08, wave: REED, detune: 11 });
  return filter(reeds, 'low', 2600);
};

/**
 * Slides up from 1.5% below the note. The vibrato waits 0.2 s, so quick notes stay straight.
 */
export const whistle: Instrument = (hz, seconds) => {
  const length = seconds + 0.06;
  return layer(
    [
      tone({
        hz: [hz * 0.985, hz],
        glide: 0.05,
        seconds: length,
        attack: 0.035,
        release: 0.09,
        vibrato: { hz: 5.2, cents: 16, after: 0.2 },
      }),
      0.35,
    ],
    [tone({ hz: hz * 2, seconds: length, attack: 0.05, release: 0.08 }), 0.04],
    [noise({ seconds: length, attack: 0.02, release: 0.08, low: 900, high: 3200 }), 0.013],
  );
};

/**
 * The extra 0.5 s lets one chord fade while the next is still swelling over its 0.35 s attack.
 */
export const pad: Instrument = (hz, seconds) =>
  tone({ hz, seconds: seconds + 0.5, attack: 0.35, release: 0.5, wave: WARM, detune: 9 });

export const strings: Instrument = (hz, seconds) => {
  const bowed = tone({ hz, seconds: seconds + 0.1, attack: 0.05, release: 0.12, wave: BRASS, detune: 13 });
  return filter(bowed, 'low', 1900);
};

export const horn: Instrument = (hz, seconds) => {
  const length = seconds + 0.08;
  const blown = tone({
    hz,
    seconds: length,
    attack: 0.04,
    release: 0.1,
    wave: BRASS,
    detune: 5,
    vibrato: { hz: 4.8, cents: 8, after: 0.3 },
  });
  // The cutoff falls over the length of the sound, so a note starts brassy and grows darker.
  return filter(blown, 'low', [2600, 1300]);
};

export const organ: Instrument = (hz, seconds) =>
  tone({ hz, seconds: seconds + 0.04, attack: 0.01, release: 0.06, wave: HOLLOW, detune: 6 });

/** Drums ignore the pitch of the note. */
export const kick: Instrument = () =>
  layer(
    [tone({ hz: [150, 52], glide: 0.09, seconds: 0.26, decay: 0.32 }), 1.4],
    [noise({ seconds: 0.02, decay: 0.02, high: 1800 }), 0.32],
  );

export const tom: Instrument = () =>
  layer(
    [tone({ hz: [190, 105], glide: 0.12, seconds: 0.4, decay: 0.42 }), 1.1],
    [noise({ seconds: 0.06, decay: 0.06, low: 200, high: 1500 }), 0.35],
  );

export const conga: Instrument = () =>
  layer(
    [tone({ hz: [262, 218], glide: 0.05, seconds: 0.22, decay: 0.24 }), 1],
    [noise({ seconds: 0.025, decay: 0.025, low: 500, high: 2600 }), 0.38],
  );

/**
 * The slow attack, about a quarter of the length, makes it a swish and not a click.
 */
export const shaker: Instrument = () => layer([noise({ seconds: 0.085, attack: 0.022, decay: 0.1, low: 3000, high: 6500 }), 2.5]);

export const block: Instrument = () =>
  layer([tone({ hz: 820, seconds: 0.08, decay: 0.08 }), 1], [tone({ hz: 1290, seconds: 0.05, decay: 0.05 }), 0.2]);

export const brush: Instrument = () =>
  layer(
    [noise({ seconds: 0.16, attack: 0.004, decay: 0.17, low: 900, high: 5000 }), 1.6],
    [tone({ hz: [240, 180], seconds: 0.08, decay: 0.08 }), 0.78],
  );

/**
 * The attack lasts the whole note, so the cymbal is loudest where the note ends and then fades for
 * 0.6 s. Start it ahead of the beat it leads to.
 */
export const cymbal: Instrument = (_hz, seconds) =>
  noise({ seconds: seconds + 0.6, attack: seconds, decay: 1.1, low: 2600, high: 7500 });
