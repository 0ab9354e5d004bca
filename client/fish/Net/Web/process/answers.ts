import { purchaseAnswers } from '../payment/answers.ts';
import { healthyPlayAnswers } from './healthyPlay.ts';
import { lobbyAnswers } from './lobby.ts';
import { refreshAnswers } from './refresh.ts';

/** Takes the answers that keep the player and the lobby in line with the server. */
export const ParseWebMsgProcess = { ...refreshAnswers, ...purchaseAnswers, ...lobbyAnswers, ...healthyPlayAnswers };
