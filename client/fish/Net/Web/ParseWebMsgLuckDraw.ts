/*
 * Importing this module registers the lucky draw handlers in `answers`.
 */
import { answers } from './answers.ts';
import { luckDrawAnswers } from './luckDraw/answers.ts';

answers.push(luckDrawAnswers);
