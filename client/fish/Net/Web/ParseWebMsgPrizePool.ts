/*
 * Importing this module registers the golden handlers in `answers`.
 */
import { answers } from './answers.ts';
import { goldenAnswers } from './golden/answers.ts';

answers.push(goldenAnswers);
