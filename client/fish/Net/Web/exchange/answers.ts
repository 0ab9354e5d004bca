import { orderAnswers } from './orders.ts';
import { prizeAnswers } from './prizes.ts';
import { redPacketAnswers } from './redPackets.ts';
import { warheadAnswers } from './warheads.ts';

/** Takes the answers about what is exchanged or made from other things. */
export const ParseWebMsgExchange = { ...prizeAnswers, ...orderAnswers, ...warheadAnswers, ...redPacketAnswers };
