/*
 * Checks the default clock with fake timers.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { now, setClock } from './clock.ts';

afterEach(() => {
  vi.useRealTimers();
});

test('the time never goes back when the phone’s clock does, and still includes a later sleep', () => {
  setClock(null);
  vi.useFakeTimers();
  const HOUR = 3_600_000;
  const begun = now();
  const passed = [-HOUR, 0, HOUR].map(turn => {
    // the monotonic clock of some phones stops while they sleep
    vi.setSystemTime(Date.now() + turn);
    // On the first pass the date has just dropped by an hour, so this second can only be measured
    // by the monotonic clock.
    vi.advanceTimersByTime(1000);
    return now() - begun;
  });
  expect(passed).toEqual([1000, 2000, HOUR + 3000]);
});
