import { log } from '#platform/log';

/** A sound that is playing. `stop` returns its position in seconds. */
export interface Playing {
  stop(): number;
}

/** Plays a decoded sound from the given position. */
export function playSound(
  card: BaseAudioContext,
  out: AudioNode,
  sound: AudioBuffer,
  { from, loops, ended }: { from: number; loops: boolean; ended: () => void },
): Playing {
  const source = card.createBufferSource();
  const origin = card.currentTime - from;
  source.buffer = sound;
  source.loop = loops;
  source.connect(out);
  source.onended = ended;
  source.start(0, from % sound.duration);
  return {
    stop() {
      source.onended = null;
      source.stop();
      return card.currentTime - origin;
    },
  };
}

/**
 * Plays a piece of music from the given position. `parts` are its parts of equal length, in seconds together. They are only
 * decoded when they are needed, because a whole piece would stop the game for a moment and take more than 20 MB.
 * Each part starts with the end of the previous one, so that one fades into the other.
 */
export function playParts(
  card: BaseAudioContext,
  out: AudioNode,
  parts: Blob[],
  { seconds, from, loops, ended }: { seconds: number; from: number; loops: boolean; ended: (error?: Error) => void },
): Playing {
  const length = seconds / parts.length;
  const at = from % seconds;
  /**
   * Without this delay in seconds, the card would begin a bit later than planned, and the next part would not fit. It stands here
   * because a test runs this function alone in a browser.
   */
  const notice = 0.125;
  const playing = new Set<AudioBufferSourceNode>();
  /** The card's time at which the piece would have started, or null before the first sound. */
  let origin: number | null = null;
  let stopped = false;

  const decode = async (part: Blob): Promise<AudioBuffer> => {
    try {
      return await card.decodeAudioData(await part.arrayBuffer());
    } catch (error) {
      if (origin === null) throw error;
      // the piece goes on silently until the next part
      log(`audio: a part of the music failed (${(error as Error).message})`);
      return card.createBuffer(1, Math.ceil(length * card.sampleRate), card.sampleRate);
    }
  };
  /** Parts are numbered on when the piece repeats. */
  const play = async (part: number): Promise<void> => {
    if (part >= parts.length && !loops) return;
    const sound = await decode(parts[part % parts.length]);
    if (stopped) return;
    const soon = card.currentTime + notice;
    origin ??= soon - at;
    const fade = Math.max(0, sound.duration - length);
    const due = origin + part * length - fade;
    const start = Math.max(soon, due);
    const end = due + sound.duration;
    const source = card.createBufferSource();
    const fader = card.createGain();
    // the card rounds times, so the first sample may come before the fade
    fader.gain.value = 0;
    fader.gain.setValueAtTime(0, start);
    fader.gain.linearRampToValueAtTime(1, start + fade);
    fader.gain.setValueAtTime(1, Math.max(start, end - fade));
    fader.gain.linearRampToValueAtTime(0, end);
    source.buffer = sound;
    source.connect(fader);
    fader.connect(out);
    source.onended = () => {
      playing.delete(source);
      // the next part is already waiting
      let next = part + 2;
      // if the device was asleep, many parts may be over
      while (loops && origin! + (next + 1) * length < card.currentTime) next += 2;
      if (loops || part + 1 < parts.length) follow(next);
      else ended();
    };
    playing.add(source);
    source.start(start, start - due);
  };
  const follow = (part: number): Promise<void> => play(part).catch(error => void (stopped || ended(error)));

  const first = Math.floor(at / length);
  follow(first).then(() => follow(first + 1));
  return {
    stop() {
      stopped = true;
      for (const source of playing) {
        source.onended = null;
        source.stop();
      }
      return origin === null ? at : Math.max(0, card.currentTime - origin);
    },
  };
}
