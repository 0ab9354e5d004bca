/*
 * Runs the audio code against a fake sound card and a clock that the tests move by hand, and
 * checks which sounds can be heard at which position. A download returns a file whose content is
 * its own address, and decoding turns that text into the buffer's name, so the name tells which
 * piece of the file a source plays. Before each test the modules are loaded anew, after the
 * globals and the download have been replaced. A test then touches, requests sounds, lets promises
 * settle or time pass, and compares the list of audible sounds.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { audio as Audio } from './audio.ts';
import type { Sound } from './resources.ts';

/** Length of a part of music in seconds. */
const PART = 4;

/** A fake sound card that records which sounds play, and from which position. */
class Card {
  /**
   * Time in seconds, shared by all cards. It isn't reset between tests, so only differences count.
   */
  static now = 0;
  static card: Card;
  state = 'suspended';
  sources = new Set<Source>();
  private ran = 0;
  private since = 0;
  constructor() {
    Card.card = this;
  }
  /**
   * Counts only the time spent running. `ran` keeps what had passed until the last `suspend`, so
   * 30 s in the background don't move any sound.
   */
  get currentTime(): number {
    return this.ran + (this.state === 'running' ? Card.now - this.since : 0);
  }
  async resume(): Promise<void> {
    this.since = Card.now;
    this.state = 'running';
  }
  async suspend(): Promise<void> {
    this.ran = this.currentTime;
    this.state = 'suspended';
  }
  createGain() {
    // Ramps do nothing here, so these tests can't observe fades.
    return { gain: { value: 1, setValueAtTime() {}, linearRampToValueAtTime() {} }, connect() {} };
  }
  readonly sampleRate = 48_000;
  createBuffer(_: number, length: number, rate: number) {
    return { path: 'silence', duration: length / rate };
  }
  createBufferSource(): Source {
    return new Source(this);
  }
  async decodeAudioData(path: string) {
    // The file's text decides the result: a single character gives a part of 4 s, `song` and
    // `other` last 60 s, other texts 2 s.
    if (/broken|!/.test(path)) throw new Error('no sound');
    return { path, duration: path.length === 1 ? PART : /song|other/.test(path) ? 60 : 2 };
  }
}
class Source {
  buffer!: { path: string; duration: number };
  loop = false;
  onended: (() => void) | null = null;
  private startedAt = 0;
  private offset = 0;
  constructor(private readonly card: Card) {}
  connect(): void {}
  start(when: number, offset: number): void {
    // As in Web Audio, a start time that has already passed means now.
    this.startedAt = Math.max(when, this.card.currentTime);
    this.offset = offset;
    this.card.sources.add(this);
  }
  /**
   * Doesn't call `onended`; `pass` does that for sounds that reach their end.
   */
  stop(): void {
    this.card.sources.delete(this);
  }
  /**
   * Negative while a sound that begins at offset 0 is still planned for later, which is how
   * `heard` leaves it out.
   */
  get at(): number {
    return this.offset + this.card.currentTime - this.startedAt;
  }
}

/**
 * Lists the sounds in the order in which they were started. The position wraps at the buffer's
 * length, so a loop of 60 s shows 10.0 after 70 s.
 */
const heard = (): string[] => {
  const { state, sources } = Card.card;
  if (state !== 'running') return [];
  return [...sources].filter(s => s.at >= 0).map(s => `${s.buffer.path}@${(s.at % s.buffer.duration).toFixed(1)}`);
};
/**
 * `setImmediate` fires after the pending promise callbacks, so chains of resolved promises have
 * run to their end by then.
 */
const settle = (): Promise<void> => new Promise(done => setImmediate(done));
async function pass(seconds: number): Promise<void> {
  Card.now += seconds;
  // Goes through a copy, because `stop` removes from the set and `onended` may start another
  // sound.
  for (const s of [...Card.card.sources])
    if (!s.loop && s.at >= s.buffer.duration) {
      s.stop();
      s.onended?.();
    }
  await settle();
}
/** Waits for music, which is planned a moment ahead. */
const begin = async (): Promise<void> => {
  await settle();
  await pass(0.125);
};
const clip = (path: string, seconds = 2): Sound => ({ path, address: path, seconds });
const [song, shot, tick] = [clip('song', 60), clip('shot'), clip('tick')];

/**
 * Filled by a dynamic import before each test. The import at the top is for the type only, so it
 * doesn't load the module before the mocks are in place.
 */
let audio: typeof Audio;
let touched: boolean;
let fetched: string[];
/** Delays downloads, or lets them fail. */
let line: () => Promise<void>;
let whenIdle: (done: () => void) => void;
beforeEach(async () => {
  touched = false;
  fetched = [];
  vi.stubGlobal('AudioContext', Card);
  vi.stubGlobal('navigator', {
    userActivation: {
      get hasBeenActive() {
        return touched;
      },
    },
  });
  const file = (content: string) => ({
    size: content.length,
    slice: (from: number, to: number) => file(content.slice(from, to)),
    arrayBuffer: async () => content,
  });
  line = async () => {};
  const download = async (address: string) => {
    // Recorded before the wait, so downloads that fail are counted as well.
    fetched.push(address);
    await line();
    return file(address);
  };
  vi.doMock('#platform/download', async original => ({ ...(await original<object>()), download }));
  // Without this, the imports below would return the modules of the previous test together with
  // their state.
  vi.resetModules();
  const { resources } = await import('./resources.ts');
  whenIdle = done => done();
  // The extra function looks up `whenIdle` on each call, so a test can replace it later.
  resources.whenIdle = done => whenIdle(done);
  ({ audio } = await import('./audio.ts'));
  const { setClock } = await import('./clock.ts');
  setClock({ now: () => Card.now * 1000 });
  audio.start();
});
afterEach(() => void vi.unstubAllGlobals());

const touch = async (): Promise<void> => {
  touched = true;
  audio.wake();
  await settle();
};

test('music waits for the first touch, and earlier effects are dropped', async () => {
  audio.playMusic(song);
  expect([audio.playEffect(shot), audio.isMusicPlaying]).toEqual([0, true]);
  // browsers allow sound only when the finger is lifted
  audio.wake();
  await settle();
  expect(heard()).toEqual([]);
  await touch();
  await begin();
  expect(heard()).toEqual(['song@0.0']);
  expect(audio.playEffect(shot)).toBeGreaterThan(0);
  await settle();
  expect(heard()).toEqual(['song@0.0', 'shot@0.0']);
});

test('hiding the app pauses all sounds, and showing it resumes them', async () => {
  await touch();
  audio.playMusic(song);
  await begin();
  audio.playEffect(shot, true);
  await pass(0);
  await pass(1);
  audio.hide(true);
  await pass(30);
  expect([heard(), audio.playEffect(tick)]).toEqual([[], 0]);
  audio.pauseMusic();
  audio.hide(false);
  await pass(0);
  expect(heard()).toEqual(['shot@1.0']);
  audio.resumeMusic();
  await begin();
  // The song was paused 1 s in, while the app was hidden, and goes on from there. The loop has
  // meanwhile played the 0.125 s of `begin`.
  expect(heard()).toEqual(['shot@1.1', 'song@1.0']);
});

test('sound that was blocked by a phone call comes back with the next touch, without all the missed effects', async () => {
  await touch();
  audio.playMusic(song);
  audio.hide(true);
  const { card } = Card;
  const { resume } = card;
  card.resume = async () => {
    // Puts the original back before failing, so exactly one attempt fails and the next touch
    // succeeds.
    card.resume = resume;
    throw new Error('Failed to start the audio device');
  };
  audio.hide(false);
  for (let i = 0; i < 9; i++) {
    audio.playEffect(shot);
    await pass(1);
  }
  expect(heard()).toEqual([]);
  await touch();
  await begin();
  // Of the nine shots, a single one is heard, and it started with the touch.
  expect(heard()).toEqual(['song@0.0', 'shot@0.1']);
});

test('only one piece of music plays at a time, and paused music does not count as playing', async () => {
  await touch();
  audio.playMusic(song);
  audio.playMusic(clip('other', 60));
  await begin();
  expect([heard(), audio.musicPath]).toEqual([['other@0.0'], 'other']);
  await pass(70);
  audio.pauseMusic();
  expect([heard(), audio.isMusicPlaying]).toEqual([[], false]);
  // Toggling quickly must neither lose the position, 70 − 60 = 10 s, nor leave two sources
  // playing.
  audio.resumeMusic();
  audio.pauseMusic();
  audio.resumeMusic();
  await begin();
  expect([heard(), audio.isMusicPlaying]).toEqual([['other@10.0'], true]);
  audio.playMusic(shot, false);
  await pass(0);
  await pass(3);
  expect(audio.isMusicPlaying).toBe(false);
});

test('music that was stopped while it was loading never starts', async () => {
  await touch();
  audio.playMusic(song);
  audio.stopMusic();
  await pass(0);
  expect(heard()).toEqual([]);
});

test('effects overlap; when there are too many, the oldest one ends, but never a loop', async () => {
  await touch();
  const engine = audio.playEffect(tick, true);
  for (let i = 0; i < 40; i++) {
    audio.playEffect(shot);
    await pass(0.01);
  }
  const now = heard();
  // The limit is 32 sounds, here the loop and 31 shots. The oldest shot left started 31 × 0.01 =
  // 0.31 s ago.
  expect([now.length, now[0].slice(0, 4), now[1], now.at(-1)]).toEqual([32, 'tick', 'shot@0.3', 'shot@0.0']);
  audio.stopEffect(engine);
  audio.pauseAllEffects();
  await pass(5);
  expect(heard()).toEqual([]);
  // The pause was longer than a shot, so the 31 shots can only be heard now if their positions
  // were kept.
  audio.resumeAllEffects();
  expect(heard()).toHaveLength(31);
  await pass(2);
  expect(heard()).toEqual([]);
});

test('a preloaded sound starts immediately, and a sound that failed to load is tried again', async () => {
  await touch();
  const { resources } = await import('./resources.ts');
  const { loop } = await import('./loop.ts');
  resources.add({ sounds: { tick: { file: 'tick', seconds: 2 } } });
  audio.preload('tick');
  loop.advance();
  await pass(0);
  audio.playEffect(tick);
  // Read without waiting, so the preloaded sound has to start within the call itself.
  expect(heard()).toEqual(['tick@0.0']);
  for (let i = 0; i < 50; i++) {
    audio.playEffect(clip('broken'));
    await pass(0);
  }
  // A failed sound must not be remembered, or there would be one download instead of dozens. The
  // failures don't push out `tick` either.
  expect([heard(), fetched.length > 40]).toEqual([['tick@0.0'], true]);
});

test('volumes stay between 0 and 1, even if the stored value is wrong', () => {
  const set = (value: number): number => {
    audio.musicVolume = value;
    return audio.musicVolume;
  };
  expect([0.5, -1, 7, Number.NaN].map(set)).toEqual([0.5, 0, 1, 0]);
});

test('music is downloaded after the pictures, and not at all if it has ended by then', async () => {
  const waiting: (() => void)[] = [];
  whenIdle = done => void waiting.push(done);
  await touch();
  audio.playMusic(clip('hall', 60));
  // Replaces `hall` before its turn to download comes, so `hall` is never fetched.
  audio.playMusic(song);
  audio.playEffect(shot);
  await settle();
  expect(fetched).toEqual(['shot']);
  for (const idle of waiting) idle();
  await settle();
  expect(fetched).toEqual(['shot', 'song']);
});

test('of a long piece, only the current and the next part are decoded, and it continues where it was paused', async () => {
  await touch();
  const decode = vi.spyOn(Card.card, 'decodeAudioData');
  // `parts` holds the size of each part within the file, here one character each.
  audio.playMusic({ ...clip('abcde', 5 * PART), parts: [1, 1, 1, 1, 1] });
  await begin();
  const played = [heard()];
  for (let i = 0; i < 3; i++) {
    await pass(PART);
    played.push(heard());
  }
  // While `d` plays, `e` is already decoded, and no part is decoded twice up to here.
  expect([played, decode.mock.calls.join()]).toEqual([[['a@0.0'], ['b@0.0'], ['c@0.0'], ['d@0.0']], 'a,b,c,d,e']);
  await pass(3);
  audio.pauseMusic();
  await pass(60);
  audio.resumeMusic();
  await begin();
  expect(heard()).toEqual(['d@3.0']);
  for (let i = 0; i < 2; i++) await pass(PART);
  // The pause came at 3 × 4 + 3 = 15 s. Another 8 s make 23, which wraps at 20 to 3 s into `a`,
  // still from a single download.
  expect([heard(), fetched]).toEqual([['a@3.0'], ['abcde']]);
});

test('if a part of the music cannot be decoded, the others still play at their time', async () => {
  await touch();
  audio.playMusic({ ...clip('ab!d', 4 * PART), parts: [1, 1, 1, 1] });
  await begin();
  const played = heard();
  for (let i = 0; i < 5; i++) {
    await pass(PART);
    played.push(...heard());
  }
  // Silence of the same length fills the place of `!`, so `d` begins at 12 s as planned.
  expect([played, fetched]).toEqual([['a@0.0', 'b@0.0', 'silence@0.0', 'd@0.0', 'a@0.0', 'b@0.0'], ['ab!d']]);
});

test('if the sound card has jumped ahead by an hour, the music goes on at once', async () => {
  await touch();
  audio.playMusic({ ...clip('abcde', 5 * PART), parts: [1, 1, 1, 1, 1] });
  await begin();
  await pass(3601);
  await pass(PART);
  // 3601 + 4 = 3605 s in a loop of 20 s leave 5, which is 1 s into `b`.
  expect(heard()).toEqual(['b@1.0']);
});

test('music whose download fails is requested again, unless it was stopped', async () => {
  const { setRealTime } = await import('./scheduler.ts');
  const waiting: (() => void)[] = [];
  // Collects the retries so that the test decides when they run. The returned function cancels
  // nothing, so a retry can still fire after `stopMusic` and has to notice that by itself.
  setRealTime((_, callback) => {
    waiting.push(callback);
    return () => {};
  });
  line = () => Promise.reject(new Error('no network'));
  await touch();
  audio.playMusic(song);
  await settle();
  waiting.shift()!();
  await settle();
  expect([fetched, audio.isMusicPlaying]).toEqual([['song', 'song'], true]);
  line = async () => {};
  waiting.shift()!();
  await begin();
  expect(heard()).toEqual(['song@0.0']);

  line = () => Promise.reject(new Error('no network'));
  audio.playMusic(clip('other', 60));
  await settle();
  audio.stopMusic();
  waiting.shift()!();
  await settle();
  // The late retry neither downloads `other` again nor plans another attempt.
  expect([heard(), fetched.filter(path => path === 'other'), waiting]).toEqual([[], ['other'], []]);
});

test('shots whose sound arrives late are not heard all at once, but a loop still starts', async () => {
  await touch();
  let arrive = (): void => {};
  // `arrive` completes the latest download that was begun.
  line = () => new Promise(done => (arrive = done));
  for (let i = 0; i < 13; i++) {
    audio.playEffect(shot);
    await pass(0.2);
  }
  arrive();
  await settle();
  // The requests are between 0.2 and 2.6 s old by now, and together they produce a single shot.
  expect(heard()).toEqual(['shot@0.0']);
  audio.playEffect(tick, true);
  await pass(5);
  arrive();
  await settle();
  // A loop is still wanted after 5 s, and it starts from its beginning.
  expect(heard()).toEqual(['tick@0.0']);
});
