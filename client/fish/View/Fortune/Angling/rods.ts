import type { Rod } from '../../../Net/Web/fortune/types.ts';

/** From the plainest. */
export const RODS: readonly Rod[] = ['frb', 'frc', 'frs', 'frg'];

/** One for each hour that has begun. */
export const luresFor = (seconds: number): number => Math.max(Math.ceil(seconds / 3600), 0);
