/*
 * Importing this module registers the world boss handlers in `answers`.
 */
import { answers } from './answers.ts';
import { worldBossAnswers } from './worldBoss/answers.ts';

answers.push(worldBossAnswers);
