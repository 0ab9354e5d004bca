import { rng } from '../random.ts';

/** Samples of a mono sound. */
export type Sound = Float32Array;

export const RATE = 48_000;

/** One period of a wave, from the strengths of its partials. */
export type Wave = Float32Array;

const POINTS = 2048;

export function wave(...partials: number[]): Wave {
  const points = new Float32Array(POINTS + 1);
  const sum = partials.reduce((a, b) => a + b);
  for (let i = 0; i <= POINTS; i++) {
    partials.forEach((strength, k) => {
      points[i] += (strength / sum) * Math.sin((2 * Math.PI * (k + 1) * i) / POINTS);
    });
  }
  return points;
}

export const SINE = wave(1);
export const WARM = wave(1, 0.3, 0.12, 0.05);
export const HOLLOW = wave(1, 0, 0.3, 0, 0.12, 0, 0.05);
export const REED = wave(1, 0.7, 0.5, 0.3, 0.22, 0.12, 0.08, 0.04);
export const BRASS = wave(1, 0.9, 0.75, 0.55, 0.4, 0.28, 0.18, 0.1, 0.06);

/** A fixed value, or one that changes from the first number to the second. */
export type Glide = number | readonly [from: number, to: number];

interface Shape {
  seconds: number;
  attack?: number;
  /** Seconds in which the sound fades by 60 dB. By default, it doesn't fade. */
  decay?: number;
  release?: number;
}

export interface Tone extends Shape {
  hz: Glide;
  /** Duration of the glide in seconds. The default is the whole length. */
  glide?: number;
  wave?: Wave;
  /** Adds a second oscillator that is off by this many cents. */
  detune?: number;
  vibrato?: { hz: number; cents: number; after?: number };
  /** Frequency modulation, for bells, metal and drops. */
  fm?: { ratio: number; depth: number; decay?: number };
}

export interface Hiss extends Shape {
  low?: Glide;
  high?: Glide;
  seed?: number;
}

const count = (seconds: number) => Math.max(1, Math.round(seconds * RATE));

function shaped(sound: Sound, { seconds, attack = 0.003, decay, release = Math.min(0.02, seconds / 4) }: Shape): Sound {
  const fall = decay ? 0.001 ** (1 / (decay * RATE)) : 1;
  const rise = count(attack);
  const end = count(release);
  let level = 1;
  for (let i = 0; i < sound.length; i++) {
    const left = sound.length - i;
    sound[i] *= Math.min(1, i / rise) * level * (left < end ? left / end : 1);
    if (i > rise) level *= fall;
  }
  return sound;
}

const glideAt = (value: Glide, part: number) =>
  typeof value === 'number' ? value : value[0] * (value[1] / value[0]) ** Math.min(1, part);

export function tone(options: Tone): Sound {
  const { hz, seconds, glide = seconds, wave: table = SINE, detune = 0, vibrato, fm } = options;
  const sound = new Float32Array(count(seconds));
  const spread = 2 ** (detune / 1200);
  let phase = 0;
  let second = 0.1;
  let bend = 0;
  let step = 0;
  for (let i = 0; i < sound.length; i++) {
    const t = i / RATE;
    if (i % 16 === 0) {
      const grown = vibrato ? Math.min(1, Math.max(0, (t - (vibrato.after ?? 0)) * 5)) : 0;
      const cents = vibrato ? vibrato.cents * grown * Math.sin(2 * Math.PI * vibrato.hz * t) : 0;
      step = (glideAt(hz, t / glide) * 2 ** (cents / 1200)) / RATE;
    }
    phase += step;
    let at = phase;
    if (fm) {
      bend += step * fm.ratio;
      const depth = fm.decay ? fm.depth * Math.exp((-6.9 * t) / fm.decay) : fm.depth;
      at += (depth * Math.sin(2 * Math.PI * bend)) / (2 * Math.PI);
    }
    sound[i] = read(table, at);
    if (detune) {
      second += step * spread;
      sound[i] = 0.65 * sound[i] + 0.35 * read(table, second);
    }
  }
  return shaped(sound, options);
}

function read(table: Wave, phase: number): number {
  const at = (phase - Math.floor(phase)) * POINTS;
  const i = at | 0;
  return table[i] + (table[i + 1] - table[i]) * (at - i);
}

export function noise(options: Hiss): Sound {
  const next = rng(options.seed ?? 1);
  let sound: Sound = Float32Array.from({ length: count(options.seconds) }, () => next() * 2 - 1);
  if (options.low) sound = filter(sound, 'high', options.low);
  if (options.high) sound = filter(sound, 'low', options.high);
  return shaped(sound, options);
}

/** Passes what lies below (`low`), above (`high`) or around (`band`) the given frequency. */
export function filter(sound: Sound, pass: 'low' | 'high' | 'band', hz: Glide, q = 0.7): Sound {
  const out = new Float32Array(sound.length);
  const k = 1 / q;
  let [ic1, ic2, g, a1] = [0, 0, 0, 0];
  for (let i = 0; i < sound.length; i++) {
    if (i % 32 === 0 && (i === 0 || typeof hz !== 'number')) {
      g = Math.tan((Math.PI * Math.min(glideAt(hz, i / sound.length), RATE * 0.45)) / RATE);
      a1 = 1 / (1 + g * (g + k));
    }
    const v3 = sound[i] - ic2;
    const v1 = a1 * ic1 + g * a1 * v3;
    const v2 = ic2 + g * v1;
    ic1 = 2 * v1 - ic1;
    ic2 = 2 * v2 - ic2;
    out[i] = pass === 'low' ? v2 : pass === 'band' ? v1 * k : sound[i] - k * v1 - v2;
  }
  return out;
}

/** A plucked string: a short noise in a feedback loop with a low-pass filter. */
export function pluck(hz: number, seconds: number, { bright = 0.5, decay = 1.5 } = {}): Sound {
  const period = RATE / hz - 0.5;
  const size = Math.floor(period);
  const next = rng(Math.round(hz));
  let burst: Sound = Float32Array.from({ length: size + 1 }, () => next() * 2 - 1);
  burst = filter(burst, 'low', 900 + 6000 * bright);
  const mean = burst.reduce((a, b) => a + b, 0) / burst.length;
  const peak = burst.reduce((a, b) => Math.max(a, Math.abs(b - mean)), 0);
  const sound = new Float32Array(count(seconds));
  const keep = 0.001 ** (period / RATE / decay);
  const share = period - size;
  for (let i = 0; i < sound.length; i++) {
    if (i <= size) {
      sound[i] = (burst[i] - mean) / peak;
      continue;
    }
    const near = sound[i - size];
    const far = sound[i - size - 1];
    const before = i - size - 2 >= 0 ? sound[i - size - 2] : 0;
    const now = near + (far - near) * share;
    const then = far + (before - far) * share;
    sound[i] = keep * 0.5 * (now + then);
  }
  return shaped(sound, { seconds, attack: 0.002, release: Math.min(0.08, seconds / 3) });
}

/** Mixes sounds, each with its own volume. */
export function layer(...parts: (readonly [sound: Sound, gain: number])[]): Sound {
  const sum = new Float32Array(Math.max(...parts.map(([sound]) => sound.length)));
  for (const [sound, gain] of parts) for (let i = 0; i < sound.length; i++) sum[i] += sound[i] * gain;
  return sum;
}

/** Soft distortion. */
export const drive = (sound: Sound, amount: number): Sound => sound.map(value => Math.tanh(value * amount) / Math.tanh(amount));
