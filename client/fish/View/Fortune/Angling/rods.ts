import { SECONDS } from '#main/Util/DateUtil';
import type { Rod } from '../../../Net/Web/fortune/types.ts';

/** The kinds of rods, from the plainest to the best. */
export const RODS: readonly Rod[] = ['frb', 'frc', 'frs', 'frg'];

/** Lures that end a wait: one for each hour that has begun. */
export const luresFor = (seconds: number): number => Math.max(Math.ceil(seconds / SECONDS.hour), 0);
