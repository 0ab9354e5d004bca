import { download } from '#platform/download';
import { log } from '#platform/log';
import { now } from './clock.ts';
import { loop } from './loop.ts';
import { type Playing, playParts, playSound } from './playing.ts';
import { resources, type Sound } from './resources.ts';
import { timers } from './scheduler.ts';

/** With more effects than this, the oldest one ends. */
const MOST_EFFECTS = 32;
/** An effect whose sound arrives more than this many milliseconds late isn't played, because it would no longer fit. */
const LATE = 300;
/** Milliseconds until music that failed is requested again. */
const PAUSE = 5000;

interface Voice {
  id: number;
  loop: boolean;
  clip: Sound;
  playing: Playing | null;
  /** Where it continues, in seconds. */
  offset: number;
  paused: boolean;
}

let context: AudioContext | null = null;
let musicGain: GainNode | null = null;
let effectGain: GainNode | null = null;
/** Browsers allow sound only after the first touch. */
let awake = false;
let hidden = false;
let musicLevel = 1;
let effectLevel = 1;
let music: Voice | null = null;
let effects: Voice[] = [];
let lastId = 0;
const buffers = new Map<string, Promise<AudioBuffer | null>>();
const decoded = new Map<string, AudioBuffer>();

/** The file of the current music. */
let piece: { path: string; file: Promise<Blob>; abort(): void } | null = null;

/** Music is large, so it waits until the pictures of the scene are there. */
async function fetchPiece({ address }: Sound, signal: AbortSignal): Promise<Blob> {
  await new Promise<void>(resources.whenIdle);
  if (signal.aborted) throw signal.reason;
  return download(address, { signal });
}

function forgetPiece(): void {
  piece?.abort();
  piece = null;
}

function pieceOf(clip: Sound): Promise<Blob> {
  if (piece?.path !== clip.path) {
    forgetPiece();
    const load = new AbortController();
    piece = { path: clip.path, file: fetchPiece(clip, load.signal), abort: () => load.abort() };
  }
  return piece!.file;
}

function buffer(clip: Sound): Promise<AudioBuffer | null> {
  let known = buffers.get(clip.path);
  if (!known) {
    known = download(clip.address)
      .then(file => file.arrayBuffer())
      .then(bytes => context!.decodeAudioData(bytes))
      .then(sound => {
        decoded.set(clip.path, sound);
        return sound;
      })
      .catch((error: Error) => {
        log(`audio: ${clip.path} failed (${error.message})`);
        buffers.delete(clip.path);
        return null;
      });
    buffers.set(clip.path, known);
  }
  return known;
}

function startEffect(voice: Voice): void {
  const { clip, loop: loops } = voice;
  const asked = now();
  const begin = (sound: AudioBuffer | null): void => {
    if (!sound || (!loops && now() - asked > LATE)) return drop(voice);
    if (voice.paused || voice.playing || !effects.includes(voice)) return;
    voice.playing = playSound(context!, effectGain!, sound, { from: voice.offset, loops, ended: () => drop(voice) });
  };
  const ready = decoded.get(clip.path);
  if (ready) begin(ready);
  else buffer(clip).then(begin);
}

function startMusic(voice: Voice): void {
  const { clip, loop: loops } = voice;
  const isWanted = (): boolean => music === voice && !voice.paused && !voice.playing;
  const failed = (error: Error): void => {
    hush(voice);
    if (music !== voice) return;
    log(`audio: ${clip.path} failed (${error.message})`);
    forgetPiece();
    timers.after(PAUSE, () => isWanted() && startMusic(voice));
  };
  pieceOf(clip).then(file => {
    if (!isWanted()) return;
    let end = 0;
    const parts = (clip.parts ?? [file.size]).map(size => file.slice(end, (end += size)));
    const ended = (error?: Error): void => (error ? failed(error) : drop(voice));
    voice.playing = playParts(context!, musicGain!, parts, { seconds: clip.seconds, from: voice.offset, loops, ended });
  }, failed);
}

function sound(voice: Voice): void {
  if (!context || !awake) return;
  if (voice === music) startMusic(voice);
  else startEffect(voice);
}

function drop(voice: Voice): void {
  effects = effects.filter(v => v !== voice);
  if (music === voice) music = null;
}

function hush(voice: Voice): void {
  if (voice.playing) voice.offset = voice.playing.stop();
  voice.playing = null;
}

const voice = (clip: Sound, loops: boolean): Voice => ({
  id: ++lastId,
  loop: loops,
  clip,
  playing: null,
  offset: 0,
  paused: false,
});

function endMusic(old: Voice): void {
  hush(old);
  if (music?.clip.path !== old.clip.path) forgetPiece();
}

const level = (value: number): number => (value > 0 ? Math.min(1, value) : 0);

/** A phone can refuse this, for example during a call. The next touch tries again. */
const run = (card: AudioContext, runs: boolean): void =>
  void (runs ? card.resume() : card.suspend()).catch((error: Error) => log(`audio: ${error.message}`));

/** One music channel and many effects. Without a sound card, only the sound is missing. */
export const audio = {
  start(): void {
    try {
      context ??= new AudioContext();
    } catch (error) {
      log(`audio: no sound (${(error as Error).message})`);
      return;
    }
    musicGain = context.createGain();
    effectGain = context.createGain();
    musicGain.connect(context.destination);
    effectGain.connect(context.destination);
    audio.musicVolume = musicLevel;
    audio.effectVolume = effectLevel;
    // the player may have touched the page before, to accept the agreement
    if (globalThis.navigator?.userActivation?.hasBeenActive) audio.wake();
  },
  /** Call this when the player touches the game, because browsers allow sound only then. */
  wake(): void {
    // browsers count a touch when the finger is lifted, and a mouse click at once
    if (!context || hidden || globalThis.navigator?.userActivation?.hasBeenActive === false) return;
    if (context.state !== 'running') run(context, true);
    if (awake) return;
    awake = true;
    if (music && !music.paused) sound(music);
  },

  playMusic(clip: Sound, loops = true): void {
    const old = music;
    music = voice(clip, loops);
    if (old) endMusic(old);
    sound(music);
  },
  stopMusic(): void {
    const old = music;
    music = null;
    if (old) endMusic(old);
  },
  pauseMusic(): void {
    if (!music || music.paused) return;
    music.paused = true;
    hush(music);
  },
  resumeMusic(): void {
    if (!music?.paused) return;
    music.paused = false;
    sound(music);
  },
  get isMusicPlaying(): boolean {
    return !!music && !music.paused;
  },
  get musicPath(): string {
    return music?.clip.path ?? '';
  },
  get musicVolume(): number {
    return musicLevel;
  },
  set musicVolume(value: number) {
    musicLevel = level(value);
    if (musicGain) musicGain.gain.value = musicLevel;
  },

  /** Returns the id of the effect, or 0 if it can't be played. */
  playEffect(clip: Sound, loops = false): number {
    if (context && (!awake || hidden)) return 0;
    const oneShots = effects.filter(v => !v.loop);
    // a suspended sound card, for example during a call, would later play all effects at once
    const most = context && context.state !== 'running' ? 1 : MOST_EFFECTS;
    if (effects.length >= most && oneShots.length) audio.stopEffect(oneShots[0].id);
    const v = voice(clip, loops);
    effects.push(v);
    if (!context && !loops) loop.later(() => audio.stopEffect(v.id));
    sound(v);
    return v.id;
  },
  stopEffect(id: number): void {
    const v = effects.find(e => e.id === id);
    if (!v) return;
    effects = effects.filter(e => e !== v);
    hush(v);
  },
  stopAllEffects(): void {
    for (const v of [...effects]) audio.stopEffect(v.id);
  },
  pauseAllEffects(): void {
    for (const v of effects) {
      v.paused = true;
      hush(v);
    }
  },
  resumeAllEffects(): void {
    for (const v of effects) {
      if (!v.paused) continue;
      v.paused = false;
      sound(v);
    }
  },
  get effectVolume(): number {
    return effectLevel;
  },
  set effectVolume(value: number) {
    effectLevel = level(value);
    if (effectGain) effectGain.gain.value = effectLevel;
  },

  /** Decodes a sound before it is needed. */
  preload(path: string): void {
    if (context) resources.load<Sound>(path, 'sound', (_, clip) => clip && void buffer(clip));
  },
  stopAll(): void {
    audio.stopMusic();
    audio.stopAllEffects();
  },
  hide(value: boolean): void {
    hidden = value;
    if (context && awake) run(context, !value);
  },
};
