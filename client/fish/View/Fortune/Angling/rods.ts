import { SECONDS } from '#main/Util/DateUtil';
import type { Rod } from '../../../Net/Web/fortune/types.ts';

/** The types of rods, from the simplest to the best. */
export const RODS: readonly Rod[] = ['frb', 'frc', 'frs', 'frg'];

/** Number of lures that end the waiting time: one for each hour or part of an hour. */
export const luresFor = (seconds: number): number => Math.max(Math.ceil(seconds / SECONDS.hour), 0);
