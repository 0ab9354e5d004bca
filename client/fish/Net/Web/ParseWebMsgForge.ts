/*
 * Importing this module registers the forge handlers in `answers`.
 */
import { answers } from './answers.ts';
import { forgeAnswers } from './forge/answers.ts';

answers.push(forgeAnswers);
