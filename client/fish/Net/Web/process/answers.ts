import { purchaseAnswers } from '../payment/answers.ts';
import { healthyPlayAnswers } from './healthyPlay.ts';
import { lobbyAnswers } from './lobby.ts';
import { refreshAnswers } from './refresh.ts';

/** Handles responses about the player's data, purchases, the hall and healthy play. */
export const ParseWebMsgProcess = { ...refreshAnswers, ...purchaseAnswers, ...lobbyAnswers, ...healthyPlayAnswers };
