import { afterEach, expect, test, vi } from 'vitest';
import { now, setClock } from './clock.ts';

afterEach(() => {
  vi.useRealTimers();
});

test('the time goes on when the clock of the phone is set back, and counts a sleep after it', () => {
  setClock(null);
  vi.useFakeTimers();
  const HOUR = 3_600_000;
  const begun = now();
  const passed = [-HOUR, 0, HOUR].map(turn => {
    // a phone that sleeps has no ticks
    vi.setSystemTime(Date.now() + turn);
    vi.advanceTimersByTime(1000);
    return now() - begun;
  });
  expect(passed).toEqual([1000, 2000, HOUR + 3000]);
});
