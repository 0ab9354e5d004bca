/*
 * Runs downloads and script imports on a clock that the tests advance, with a fake `fetch` whose
 * files they fill by hand. A typical test starts requests, lets seconds pass and reads how the
 * promises stand. The setup renews the clock, the files and the restart count, but the modules'
 * own arrival count and failure flags last from test to test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { code } from './code.ts';
import { download } from './download.ts';
import { scriptedTime } from './scripted.ts';
import { install } from './surroundings.ts';

let time: ReturnType<typeof scriptedTime>;
/** The requested files. The test decides what they send, and when. */
let files: Record<string, { send(text: string): void; end(): void }>;
let restarts: number;

const turn = () => new Promise(done => setImmediate(done));
/**
 * Goes second by second, with a turn of the event loop after each, so that data and aborts reach
 * the promises before the next tick.
 */
const pass = async (seconds: number): Promise<void> => {
  for (let i = 0; i < seconds; i++) {
    time.pass(1000);
    await turn();
  }
};
/**
 * Handles both outcomes, so a rejection is never unhandled and a test can look at a promise that
 * may never settle.
 */
const follow = (promise: Promise<unknown>) => {
  const state = { now: 'waits' };
  promise.then(
    () => (state.now = 'there'),
    (error: Error) => (state.now = error.message),
  );
  return state;
};

beforeEach(() => {
  time = scriptedTime();
  files = {};
  restarts = 0;
  install({
    after: time.after,
    site: { offline: () => false, answers: async () => true, seek: async () => {} },
    reload: () => restarts++,
  });
  vi.stubGlobal('fetch', (name: string, { signal }: RequestInit) => {
    const { readable, writable } = new TransformStream();
    const writer = writable.getWriter();
    signal!.addEventListener('abort', () => void writer.abort(signal!.reason));
    files[name] = { send: text => void writer.write(new TextEncoder().encode(text)), end: () => void writer.close() };
    return Promise.resolve(new Response(readable));
  });
});
afterEach(() => void vi.unstubAllGlobals());

test('a download that stalls fails after 15 s, and the next request gets the file', async () => {
  const first = follow(download('fish'));
  await pass(10);
  files['fish'].send('half');
  await pass(14);
  expect(first.now).toBe('waits');
  // The chunk was read after the first of the 14 ticks, the second only noted its arrival, and
  // twelve counted silence. These three bring the count to 15.
  await pass(3);
  expect(first.now).toBe('no data for 15 s');
  const second = download('fish');
  await turn();
  files['fish'].send('whole');
  files['fish'].end();
  expect(await (await second).text()).toBe('whole');
});

test('on a slow connection a request may wait for other downloads', async () => {
  const waiting = follow(download('late'));
  download('large').catch(() => {});
  for (let i = 0; i < 25; i++) {
    await pass(2);
    files['large'].send('part');
  }
  // Each part takes back one of two silent seconds, so the count swings between 2 and 3 for 50 s.
  expect(waiting.now).toBe('waits');
  files['late'].end();
  await turn();
  expect(waiting.now).toBe('there');
});

test('small files that arrive now and then do not keep a dead request waiting', async () => {
  const dead = follow(download('dead'));
  // From the second round on, four of five ticks add to the silence and one takes one back: 5, 8,
  // 11, 14, then 15 early in the fifth.
  for (let i = 0; i < 6; i++) {
    download(`small${i}`).catch(() => {});
    await pass(5);
    files[`small${i}`].send('all');
    files[`small${i}`].end();
  }
  expect(dead.now).toBe('no data for 15 s');
});

test('imports of scripts that are already in memory do not keep a dead request waiting', async () => {
  const dead = follow(download('dead'));
  for (let i = 0; i < 20; i++) {
    await code.import(async () => {});
    await pass(1);
  }
  expect(dead.now).toBe('no data for 15 s');
});

test('a script without a response fails, and a retry reloads the page', async () => {
  // Both imports need this same function: unanswered scripts are remembered by it, and a known one
  // gets 1 s instead of 15.
  const never = () => new Promise(() => {});
  const first = follow(code.import(never));
  await pass(16);
  expect(first.now).toBe('no response');
  // the browser doesn't send a second request
  const second = follow(code.import(never));
  await pass(2);
  expect(second.now).toBe('no response');
  code.retry(() => {});
  await turn();
  expect(restarts).toBe(1);
});

test('a file that the site no longer has can’t be downloaded until the game is restarted', async () => {
  const answerWith = (status: number) => vi.stubGlobal('fetch', async () => new Response('', { status }));
  const known: boolean[] = [];
  // The order matters: the flag is never cleared, so the game's own missing file comes last, after
  // a 503 and an address with a scheme.
  for (const [address, status] of [
    ['./art/a.webp', 503],
    ['http://other.test/face.jpg', 404],
    ['./art/a.webp', 404],
  ] as const) {
    answerWith(status);
    await expect(download(address)).rejects.toThrow(`status ${status}`);
    known.push(code.isOutdated());
  }
  expect([...known, code.isSpoiled()]).toEqual([false, false, true, true]);
});
