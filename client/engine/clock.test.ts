import { afterEach, expect, test, vi } from 'vitest';
import { now, setClock } from './clock.ts';

afterEach(() => {
  vi.useRealTimers();
});

test('the time goes on when the clock of the phone is set back, and follows when it is set forward', () => {
  setClock(null);
  vi.useFakeTimers();
  const HOUR = 3_600_000;
  const begun = now();
  const passed: number[] = [];
  for (const turn of [-HOUR, 0, HOUR, HOUR]) {
    vi.setSystemTime(Date.now() + turn);
    vi.advanceTimersByTime(1000);
    passed.push(now() - begun);
  }
  expect(passed).toEqual([1000, 2000, 3000, HOUR + 4000]);
});
