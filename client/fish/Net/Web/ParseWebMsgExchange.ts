import { orderAnswers } from './exchange/orders.ts';
import { prizeAnswers } from './exchange/prizes.ts';
import { redPacketAnswers } from './exchange/redPackets.ts';
import { warheadAnswers } from './exchange/warheads.ts';

/** Takes the answers about what is exchanged or made from other things. */
export const ParseWebMsgExchange = { ...prizeAnswers, ...orderAnswers, ...warheadAnswers, ...redPacketAnswers };
