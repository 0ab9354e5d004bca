/*
 * Importing this module registers the record handlers in `answers`.
 */
import { answers } from './answers.ts';
import { recordAnswers } from './records/answers.ts';

answers.push(recordAnswers);
