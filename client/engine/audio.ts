import { download } from '#platform/download';
import { log } from '#platform/log';
import { loop } from './loop.ts';
import { resources, type Sound } from './resources.ts';

/** With more effects than this, the oldest one ends. */
const MOST_EFFECTS = 32;
/** Seconds. Longer sounds need a lot of memory, so they are freed when they end. */
const LONG = 20;

interface Voice {
  id: number;
  loop: boolean;
  clip: Sound;
  source: AudioBufferSourceNode | null;
  startedAt: number;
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

/** Ends the download of music that is no longer played. */
let musicLoad: AbortController | null = null;

/** Music is large, so it waits until the pictures of the scene are there. */
async function fetchClip(clip: Sound): Promise<ArrayBuffer> {
  if (clip.seconds < LONG) return (await download(clip.address)).arrayBuffer();
  const { signal } = (musicLoad = new AbortController());
  await new Promise<void>(resources.whenIdle);
  if (signal.aborted) throw signal.reason;
  return (await download(clip.address, { signal })).arrayBuffer();
}

function buffer(clip: Sound): Promise<AudioBuffer | null> {
  let known = buffers.get(clip.path);
  if (!known) {
    known = fetchClip(clip)
      .then(bytes => context!.decodeAudioData(bytes))
      .then(sound => {
        // the music may have been stopped while it was decoded
        if (buffers.get(clip.path) === known) decoded.set(clip.path, sound);
        return sound;
      })
      .catch((error: Error) => {
        if (buffers.get(clip.path) === known) {
          log(`audio: ${clip.path} failed (${error.message})`);
          buffers.delete(clip.path);
        }
        return null;
      });
    buffers.set(clip.path, known);
  }
  return known;
}

function sound(voice: Voice, gain: GainNode | null): void {
  if (!context || !gain || !awake) return;
  const begin = (data: AudioBuffer | null): void => {
    if (!data) drop(voice);
    if (!data || voice.paused || voice.source || (voice !== music && !effects.includes(voice))) return;
    const source = context!.createBufferSource();
    source.buffer = data;
    source.loop = voice.loop;
    source.connect(gain);
    source.onended = () => {
      if (voice.source !== source || voice.loop) return;
      voice.source = null;
      drop(voice);
    };
    voice.source = source;
    voice.startedAt = context!.currentTime - voice.offset;
    source.start(0, voice.offset % data.duration);
  };
  const ready = decoded.get(voice.clip.path);
  if (ready) begin(ready);
  else buffer(voice.clip).then(begin);
}

function drop(voice: Voice): void {
  effects = effects.filter(v => v !== voice);
  if (music === voice) music = null;
}

function hush(voice: Voice): void {
  const { source } = voice;
  voice.source = null;
  if (!source) return;
  voice.offset = context!.currentTime - voice.startedAt;
  source.onended = null;
  source.stop();
}

const voice = (clip: Sound, loops: boolean): Voice => ({
  id: ++lastId,
  loop: loops,
  clip,
  source: null,
  startedAt: 0,
  offset: 0,
  paused: false,
});

function endMusic(old: Voice): void {
  hush(old);
  const { path, seconds } = old.clip;
  if (seconds < LONG || music?.clip.path === path) return;
  decoded.delete(path);
  buffers.delete(path);
  musicLoad?.abort();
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
    if (music && !music.paused) sound(music, musicGain);
  },

  playMusic(clip: Sound, loops = true): void {
    const old = music;
    music = voice(clip, loops);
    if (old) endMusic(old);
    sound(music, musicGain);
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
    sound(music, musicGain);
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
    sound(v, effectGain);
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
      sound(v, effectGain);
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
