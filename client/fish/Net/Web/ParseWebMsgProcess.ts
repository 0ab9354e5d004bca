import { purchaseAnswers } from './payment/answers.ts';
import { healthyPlayAnswers } from './process/healthyPlay.ts';
import { lobbyAnswers } from './process/lobby.ts';
import { refreshAnswers } from './process/refresh.ts';

/** Takes the answers that keep the player and the lobby in line with the server. */
export const ParseWebMsgProcess = { ...refreshAnswers, ...purchaseAnswers, ...lobbyAnswers, ...healthyPlayAnswers };
