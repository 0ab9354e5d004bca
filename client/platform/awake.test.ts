import { afterEach, expect, test, vi } from 'vitest';
import { app } from './app.ts';
import { keepScreenOn, renewScreenLock } from './awake.ts';

/** The locks that keep the screen on. */
const locks = new Set<EventTarget>();
let refuses = false;

class Lock extends EventTarget {
  async release(): Promise<void> {
    if (locks.delete(this)) this.dispatchEvent(new Event('release'));
  }
}
async function request(): Promise<Lock> {
  await null;
  if (refuses) throw new Error('not allowed');
  const lock = new Lock();
  locks.add(lock);
  return lock;
}
const answered = () => new Promise(setImmediate);

afterEach(() => {
  keepScreenOn(false);
  vi.unstubAllGlobals();
});

const on = () => keepScreenOn(true);
const off = () => keepScreenOn(false);
const touch = renewScreenLock;
const hide = () => {
  app.setShown(false);
  // the browser ends the lock of a hidden page
  for (const lock of locks) void (lock as Lock).release();
};
const show = () => app.setShown(true);
const refuse = () => {
  refuses = true;
};
const allow = () => {
  refuses = false;
};

test.each([
  ['stays on in a room', [on], 1],
  ['stays on after touches', [on, touch, touch], 1],
  ['goes dark after the room', [on, off, touch], 0],
  ['stays on after a look at another app', [on, hide, show], 1],
  ['stays on after a touch if the browser has refused it before', [refuse, on, allow, touch], 1],
  ['goes dark after the game has ended', [on, app.end, touch], 0],
])('the screen %s', async (_, steps, count) => {
  vi.stubGlobal('navigator', { wakeLock: { request } });
  for (const step of steps) {
    step();
    await answered();
  }
  expect(locks.size).toBe(count);
  off();
  await answered();
  expect(locks.size).toBe(0);
});

test.each([
  ['on', [on, off, on], 1],
  ['off', [on, off, on, off], 0],
])('if rooms change before the browser answers, the last wish counts: %s', async (_, steps, count) => {
  vi.stubGlobal('navigator', { wakeLock: { request } });
  for (const step of steps) step();
  await answered();
  expect(locks.size).toBe(count);
});

test('browsers without this function play on', () => {
  vi.stubGlobal('navigator', {});
  expect([on(), touch()]).toEqual([undefined, undefined]);
});
