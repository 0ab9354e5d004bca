import type { ParticleData } from '#engine';

/** Colours of the light of the red, yellow and blue stones. */
export const STONE_LIGHT = ['#FF7A6A', '#FFE65C', '#6FD8FF'];

export const sparks = (how: Partial<ParticleData>): ParticleData => ({
  picture: 'fx/spark',
  duration: -1,
  max: 30,
  rate: 12,
  life: [0.4, 0.8],
  speed: [10, 50],
  angle: [0, 360],
  scale: [0.5, 0.1],
  opacity: [255, 0],
  spin: [-120, 120],
  blend: 'add',
  ...how,
});
