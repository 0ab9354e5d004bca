import type { ArmatureData } from '#engine';
import type { Keys, Part } from '../effects/celebration.tsx';
import { swing } from './moves.ts';

/** The parts of the cat. They are children of the part "cat". */
export const catParts = (cat: Omit<Part, 'name'> = {}): Part[] => [
  { name: 'cat', ...cat },
  { name: 'paw', parent: 'cat', picture: 'cat/paw', x: 66, y: -18 },
  { name: 'body', parent: 'cat', picture: 'cat/body', y: -50 },
  { name: 'head', parent: 'cat', picture: 'cat/head_calm', y: 58 },
];

const BEATS = { calm: 1.2, glad: 0.4, sad: 1.6 };

/** An animation of the cat and other parts. */
export function acting(
  mood: keyof typeof BEATS,
  seconds: number,
  tracks: Record<string, Keys> = {},
): ArmatureData['animations'][string] {
  const swings = Math.max(1, Math.round(seconds / BEATS[mood]));
  const isSad = mood === 'sad';
  return {
    seconds,
    pictures: { head: [{ at: 0, picture: `cat/head_${mood}` }] },
    tracks: {
      paw: swing('angle', isSad ? -118 : -16, isSad ? 3 : 15, seconds, swings),
      head: [...swing('angle', 0, 4, seconds, swings), ...swing('y', isSad ? 46 : 58, mood === 'glad' ? 5 : 1, seconds, swings)],
      ...tracks,
    },
  };
}
