import { orderAnswers } from './orders.ts';
import { prizeAnswers } from './prizes.ts';
import { redPacketAnswers } from './redPackets.ts';
import { warheadAnswers } from './warheads.ts';

/** Handles responses about exchanging and combining things. */
export const ParseWebMsgExchange = { ...prizeAnswers, ...orderAnswers, ...warheadAnswers, ...redPacketAnswers };
