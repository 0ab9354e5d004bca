import { anglingAnswers } from './angling.ts';
import { onlineAnswers } from './online.ts';
import { wishAnswers } from './wishes.ts';

/** Handles responses about wishes, angling and online money. */
export const ParseWebMsgWish = { ...wishAnswers, ...anglingAnswers, ...onlineAnswers };
