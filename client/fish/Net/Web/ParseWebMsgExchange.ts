import { answers } from './answers.ts';
import { warheadAnswers } from './exchange/warheads.ts';

/** Takes the answers about what is exchanged or made from other things. */
export const ParseWebMsgExchange = { ...warheadAnswers };
answers.push(ParseWebMsgExchange);
