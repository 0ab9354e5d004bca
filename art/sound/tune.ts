import { rng } from '../random.ts';
import type { Sound } from './dsp.ts';
import type { Instrument } from './instruments.ts';
import { Mix, type Place } from './mix.ts';

/**
 * `|` separates the bars. The signs in a bar share its time equally.
 *
 * | sign | plays |
 * |---|---|
 * | `E5` `Bb3` `F#4` | that note |
 * | `1` `3` `5` `7` `8` `10` `12` | that step of the current chord, from its root above `low` |
 * | `x` | the whole chord, laid in the octave above `low` |
 * | `*` | a stroke of a drum |
 * | `-` `.` | hold, rest |
 *
 * `!` after a sign makes it louder, `?` softer. Parts shorter than the tune repeat.
 */
export interface Part extends Place {
  play: Instrument;
  notes: string;
  low?: string;
  /** First and last bar in which the part plays. */
  bars?: [first: number, last: number];
}

export interface Tune {
  bpm: number;
  /** 0 is straight, 0.33 is a triplet feel. */
  swing?: number;
  /** One or more chords for each bar: `C Am | F | Dm7 G7` */
  chords: string;
  parts: Part[];
}

export interface Note {
  beat: number;
  beats: number;
  pitches: number[];
  force: number;
}

const BEATS = 4;
const STEPS = [1, 2, 3, 4, 6, 8, 12, 16];
const TONES = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
const CHORDS: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
  maj7: [0, 4, 7, 11],
  m7: [0, 3, 7, 10],
  6: [0, 4, 7, 9],
  sus4: [0, 5, 7],
  sus2: [0, 2, 7],
};

function splitBars(text: string): string[][] {
  const bars = text.split('|').map(bar => bar.trim().split(/\s+/));
  bars.forEach((bar, i) => {
    if (!bar[0] || !STEPS.includes(bar.length))
      throw new Error(`Bar ${i + 1} has ${bar[0] ? bar.length : 0} steps: ${bar.join(' ')}`);
  });
  return bars;
}

/** MIDI number of a note such as `F#4`. */
export function pitch(name: string): number {
  const [, letter, sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(name) ?? [];
  if (!letter) throw new Error(`No such note: ${name}`);
  return 12 * (Number(octave) + 1) + TONES[letter as keyof typeof TONES] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0);
}

export const hertz = (midi: number) => 440 * 2 ** ((midi - 69) / 12);

function chordPitches(sign: string, chord: string, low: number): number[] {
  const [, name, quality] = /^([A-G][#b]?)(.*)$/.exec(chord) ?? [];
  const steps = CHORDS[quality];
  if (!steps) throw new Error(`No such chord: ${chord}`);
  const above = (tone: number) => low + ((((tone - low) % 12) + 12) % 12);
  const root = above(pitch(`${name}0`));
  if (sign === 'x') return steps.map(step => above(root + step)).sort((a, b) => a - b);
  const [third, fifth, seventh = 12] = steps.slice(1);
  const step = { 1: 0, 3: third, 5: fifth, 7: seventh, 8: 12, 10: third + 12, 12: fifth + 12 }[sign];
  if (step === undefined) throw new Error(`No such sign: ${sign}`);
  return [root + step];
}

export function readPart({ notes, low = 'C4', bars: [first, last] = [1, Infinity] }: Omit<Part, 'play'>, chords: string): Note[] {
  const noteBars = splitBars(notes);
  const read: Note[] = [];
  let held: Note | undefined;
  splitBars(chords).forEach((chordBar, bar) => {
    if (bar + 1 < first || bar + 1 > last) return;
    const signs = noteBars[(bar + 1 - first) % noteBars.length];
    const beats = BEATS / signs.length;
    signs.forEach((sign, i) => {
      if (sign === '-') {
        if (held) held.beats += beats;
        return;
      }
      held = undefined;
      if (sign === '.') return;
      const [, what, force] = /^(.+?)([!?]?)$/.exec(sign)!;
      const chord = chordBar[Math.floor((i * chordBar.length) / signs.length)];
      held = {
        beat: bar * BEATS + i * beats,
        beats,
        pitches: what === '*' ? [60] : /^[A-G]/.test(what) ? [pitch(what)] : chordPitches(what, chord, pitch(low)),
        force: force === '!' ? 1.3 : force === '?' ? 0.55 : 1,
      };
      read.push(held);
    });
  });
  return read;
}

export const tuneSeconds = ({ chords, bpm }: Tune) => (splitBars(chords).length * BEATS * 60) / bpm;

export function playTune(tune: Tune): Mix {
  const mix = new Mix();
  const beat = 60 / tune.bpm;
  const sway = rng(7);
  const swung = (at: number) => {
    const part = at % 1;
    const half = 0.5 + (tune.swing ?? 0) / 2;
    return Math.floor(at) + (part < 0.5 ? part * 2 * half : half + (part - 0.5) * 2 * (1 - half));
  };
  for (const part of tune.parts) {
    const { play, gain = 1, pan, room } = part;
    const played = new Map<string, Sound>();
    for (const note of readPart(part, tune.chords)) {
      note.pitches.forEach((midi, i) => {
        const key = `${midi} ${note.beats}`;
        const sound = played.get(key) ?? play(hertz(midi), note.beats * beat);
        played.set(key, sound);
        const at = swung(note.beat) * beat + i * 0.011 + sway() * 0.006;
        mix.add(sound, at, { pan, room, gain: gain * note.force * (0.92 + 0.16 * sway()) });
      });
    }
  }
  return mix;
}
