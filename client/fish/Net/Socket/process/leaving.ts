import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Reply } from '#main/Net/wire';
import { KKGAMEENDINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { write } from '../writing.ts';
import type { Settlement } from './types.ts';

/** Requests the player's data. After the response, the game returns to the hall. */
const askForUser = (): void => dispatchEvent(AppEvent.EVT_GET_USER_INFO);

/** Handles the player's wins and losses in this room, which are shown before leaving. */
export function onGameMetric({ result_id, change }: Reply<Settlement>): void {
  if (result_id === 0) {
    const gains = new KKGAMEENDINFO();
    write(gains, {
      chipInc: change?.chip_inc,
      conchInc: change?.conch_inc,
      scoreInc: change?.score_inc,
      goldInc: change?.gold_inc,
      excardInc: change?.excard_inc,
      stoneInc: change?.stone_inc,
      wstoneInc: change?.wstone_inc,
    });
    GameModel.gameEndInfo = gains;
    dispatchEvent(AppEvent.NIF_VIEW_OPEN_EXIT_DIALOG);
  } else if (result_id < 0 && !isIn('hall')) {
    // a late response in the hall has nothing left to end, so this button couldn't close the message
    const text = '<color=#fff956>游戏结束</color>';
    dispatchEvent(BaseEvent.VIEW_OPEN_COMMONERROR, { text, btnTxt: '退出', call: askForUser });
  }
}

export function onQuitGame({ result_id }: Reply): void {
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  if (result_id !== 0) return;
  // a player who is already in the hall may enter another room before the next response
  if (isIn('hall')) dispatchEvent(AppEvent.WEB_RENEW_PLAYER);
  else askForUser();
}
