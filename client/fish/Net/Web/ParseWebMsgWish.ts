import { anglingAnswers } from './fortune/angling.ts';
import { onlineAnswers } from './fortune/online.ts';
import { wishAnswers } from './fortune/wishes.ts';

/** Takes the answers about wishes, angling and online money. */
export const ParseWebMsgWish = { ...wishAnswers, ...anglingAnswers, ...onlineAnswers };
