import { filter, RATE, type Sound } from './dsp.ts';

export interface Place {
  gain?: number;
  /** −1 left … 1 right */
  pan?: number;
  /** How much of the sound goes into the reverb. */
  room?: number;
}

export type Channels = [left: Sound, right: Sound];

/** Mixes sounds, each with its own start and position. */
export class Mix {
  #placed: { sound: Sound; at: number; left: number; right: number; room: number }[] = [];

  add(sound: Sound, seconds = 0, { gain = 1, pan = 0, room = 0.12 }: Place = {}): this {
    const angle = ((pan + 1) * Math.PI) / 4;
    const [left, right] = [Math.cos(angle) * gain * Math.SQRT2, Math.sin(angle) * gain * Math.SQRT2];
    this.#placed.push({ sound, at: Math.round(seconds * RATE), left, right, room: room * gain });
    return this;
  }

  /** If `loopSeconds` is set, everything after the end of the loop is added to its beginning, so that it repeats without a gap. */
  render(loopSeconds?: number, tail = 0.9): Channels {
    const ends = this.#placed.map(({ sound, at }) => at + sound.length);
    const length = Math.round(loopSeconds ? loopSeconds * RATE : Math.max(...ends) + tail * RATE);
    const [left, right, send] = [0, 1, 2].map(() => new Float32Array(length));
    for (const { sound, at, ...gain } of this.#placed) {
      let to = ((at % length) + length) % length;
      for (let i = 0; i < sound.length; i++) {
        left[to] += sound[i] * gain.left;
        right[to] += sound[i] * gain.right;
        send[to] += sound[i] * gain.room;
        if (++to === length) to = 0;
      }
    }
    reverb(send, left, 0, !!loopSeconds);
    reverb(send, right, 23, !!loopSeconds);
    return [left, right];
  }
}

const COMBS = [1214, 1293, 1390, 1476, 1548, 1623, 1695, 1760];
const ALLPASSES = [605, 480, 371, 245];

/** Reverb. A loop is processed twice, so that its beginning contains the echo of its end. */
function reverb(input: Sound, out: Sound, spread: number, loop: boolean): void {
  const combs = COMBS.map(size => ({ line: new Float32Array(size + spread), at: 0, dull: 0 }));
  const blurs = ALLPASSES.map(size => ({ line: new Float32Array(size + spread), at: 0 }));
  for (let pass = loop ? 0 : 1; pass < 2; pass++) {
    for (let i = 0; i < input.length; i++) {
      let sum = 0;
      for (const comb of combs) {
        const echo = comb.line[comb.at];
        comb.dull = echo * 0.65 + comb.dull * 0.35;
        comb.line[comb.at] = input[i] + comb.dull * 0.8;
        if (++comb.at === comb.line.length) comb.at = 0;
        sum += echo;
      }
      sum /= 4;
      for (const blur of blurs) {
        const echo = blur.line[blur.at];
        blur.line[blur.at] = sum + echo * 0.5;
        sum = echo - blur.line[blur.at] * 0.5;
        if (++blur.at === blur.line.length) blur.at = 0;
      }
      if (pass) out[i] += sum;
    }
  }
}

/**
 * Loudness in dB on a phone, whose speaker plays almost nothing below 200 Hz. For an effect, only the loudest fifth
 * of a second counts; for music, the whole length.
 */
export function loudness(channels: Sound[], whole = false): number {
  const heard = channels.map(channel => filter(channel, 'high', 200));
  const length = heard[0].length;
  const span = whole ? length : 0.2 * RATE;
  let loudest = 0;
  for (let from = 0; from === 0 || from + span <= length; from += RATE / 40) {
    let sum = 0;
    for (const channel of heard) for (let i = from; i < Math.min(length, from + span); i++) sum += channel[i] ** 2;
    loudest = Math.max(loudest, sum / span / heard.length);
  }
  return 10 * Math.log10(loudest + 1e-12);
}

/** Sets the loudness of a sound and limits its peaks. */
export function master(channels: Sound[], target: number, whole: boolean): Sound[] {
  const gain = 10 ** ((target - loudness(channels, whole)) / 20);
  return channels.map(channel => channel.map(value => soft(value * gain)));
}

const KNEE = 0.55;
const CEILING = 0.85;

function soft(value: number): number {
  const over = Math.abs(value) - KNEE;
  if (over <= 0) return value;
  return Math.sign(value) * (KNEE + (CEILING - KNEE) * Math.tanh(over / (CEILING - KNEE)));
}

/** Cuts off the inaudible end with a short fade. */
export function trim(sound: Sound): Sound {
  let end = sound.length;
  while (end > 1 && Math.abs(sound[end - 1]) < 0.0015) end--;
  const cut = sound.slice(0, end);
  const fade = Math.min(end, RATE / 50);
  for (let i = 0; i < fade; i++) cut[end - 1 - i] *= i / fade;
  return cut;
}
