import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE } from './dsp.ts';

const FRAME = 1152;
const TAG_AT = { 1: 21, 2: 36 }; // after frame header and side information
/** Samples by which the encoder delays its input. */
const DELAY = 576;
/** A loop or a part is encoded together with a bit of what comes before and after it, so that it continues without a click. */
const LEAD = 2 * FRAME;
/** Approximate length of a part of music in seconds. */
const PART = 4;
/** A part of music starts with this many samples of the previous one, so that one can fade into the other. */
const FADE = RATE / 50;

/** A stretch of a sound that repeats forever. */
const stretch = (channels: Float32Array[], start: number, length: number): Float32Array[] =>
  channels.map(channel => {
    const at = ((start % channel.length) + channel.length) % channel.length;
    return Float32Array.from({ length }, (_, i) => channel[(at + i) % channel.length]);
  });

/** Encodes to MP3, which every phone decodes. */
export function encodeMp3(channels: Float32Array[], loop: boolean): Promise<Uint8Array> {
  const lead = loop ? LEAD : 0;
  return encode(stretch(channels, -lead, channels[0].length + 2 * lead), lead);
}

/** Encodes music that repeats as several files of equal length, because phones take a while to decode a whole piece. */
export function encodeParts(channels: Float32Array[], seconds = PART): Promise<Uint8Array[]> {
  const { length } = channels[0];
  const count = Math.max(1, Math.round(length / RATE / seconds));
  const size = FADE + Math.ceil(length / count);
  const starts = Array.from({ length: count }, (_, i) => Math.round((i * length) / count) - FADE);
  return Promise.all(starts.map(start => encode(stretch(channels, start - LEAD, size + 2 * LEAD), LEAD)));
}

/**
 * The encoder writes no gapless tag, so one is added here: decoders then cut the encoder's delay and padding and the `lead` at
 * both ends, and the decoded sound has the right length to the sample.
 */
async function encode(input: Float32Array[], lead: number): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({
    sampleRate: RATE,
    outputSampleRate: RATE,
    channels: input.length as 1 | 2,
    ...(input.length === 2 ? { vbrQuality: 7 } : { bitrate: 64 }),
  });
  const audio = Buffer.concat([Buffer.from(encoder.encode(input as [Float32Array])), Buffer.from(encoder.finalize())]);
  const frames = frameOffsets(audio);
  const delay = DELAY + lead;
  const length = input[0].length - 2 * lead;
  return Buffer.concat([tagFrame(audio, frames, delay, frames.length * FRAME - delay - length), audio]);
}

const BITRATES = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];

const frameBytes = (bitrate: number, padding: number) => Math.floor((144_000 * bitrate) / RATE) + padding;

function frameOffsets(audio: Buffer): number[] {
  const offsets: number[] = [];
  for (let at = 0; at + 4 <= audio.length; ) {
    if (audio.readUInt16BE(at) >> 5 !== 0x7ff) throw new Error(`No MP3 frame at byte ${at}`);
    offsets.push(at);
    at += frameBytes(BITRATES[audio[at + 2] >> 4], (audio[at + 2] >> 1) & 1);
  }
  return offsets;
}

/** A silent first frame with the positions of all frames and the number of samples to cut at both ends. */
function tagFrame(audio: Buffer, frames: number[], delay: number, padding: number): Buffer {
  const stereo = audio[3] >> 6 !== 3;
  const frame = Buffer.alloc(frameBytes(stereo ? 128 : 96, 0));
  frame.set([audio[0], audio[1], (BITRATES.indexOf(stereo ? 128 : 96) << 4) | (audio[2] & 0x0c), audio[3]]);
  const at = TAG_AT[stereo ? 2 : 1];
  frame.write('Xing', at, 'latin1');
  frame.writeUInt32BE(0b0111, at + 4);
  frame.writeUInt32BE(frames.length, at + 8);
  frame.writeUInt32BE(frame.length + audio.length, at + 12);
  for (let i = 0; i < 100; i++) {
    const offset = frames[Math.floor((i * frames.length) / 100)] + frame.length;
    frame[at + 16 + i] = Math.floor((256 * offset) / (frame.length + audio.length));
  }
  const encoder = at + 116;
  frame.write('LAME3.100', encoder, 'latin1');
  frame.writeUIntBE((delay << 12) | padding, encoder + 21, 3);
  frame.writeUInt32BE(frame.length + audio.length, encoder + 28);
  frame.writeUInt16BE(crc16(audio), encoder + 32);
  frame.writeUInt16BE(crc16(frame.subarray(0, encoder + 34)), encoder + 34);
  return frame;
}

function crc16(bytes: Buffer): number {
  let crc = 0;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? (crc >> 1) ^ 0xa001 : crc >> 1;
  }
  return crc;
}
