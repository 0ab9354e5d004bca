import { Clips } from '#engine';
import type { Keys } from '../effects/celebration.tsx';

/** Swings to both sides and back. */
export const swing = (field: 'angle' | 'y' | 'scaleX', middle: number, by: number, seconds = 1, swings = 1): Keys =>
  Array.from({ length: 12 * swings + 1 }, (_, i) => ({
    at: (i * seconds) / 12 / swings,
    [field]: middle + by * Math.sin((i * Math.PI) / 6),
  }));

/** A component that animates its node, endlessly by default. */
export const moving = (keys: Keys, times = 0): Clips => {
  const move = { rate: 10, length: 10 * Math.max(...keys.map(({ at }) => at)), times, tracks: { '': keys } };
  return Object.assign(new Clips(), { clips: { move }, playOnLoad: true });
};
