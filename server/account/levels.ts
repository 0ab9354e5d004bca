/*
 * Turns experience into a level by counting the thresholds already reached.
 */
import { levelExp } from '#fish/Config/builtIn';

const LEVELS = levelExp();

export const level = (exp: number): number => LEVELS.filter(least => least <= exp).length;
