import { ENUM_LOADING_TYPE } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { PlayerState } from '#main/Net/Web/Account/types';
import { isUnanswered } from '#main/Net/Web/unanswered';
import type { Heard } from '#main/Net/wire';
import { giveUpOtherRoom } from '../../../Common/roomChange.ts';
import { ENUM_ROOM_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Watched } from '../../../Models/Hall/awards.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { takeNobility } from '../../Socket/game/news.ts';
import { TcpManager } from '../../Socket/TcpManager.ts';
import { writeMine } from '../../Socket/writing.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import { takeBoost } from '../giftPack/boost.ts';
import type { MoneyTotals } from './types.ts';
import { parseUser, storeMoney } from './userRecord.ts';

const quit = (): void => dispatchEvent(BaseEvent.NTF_QUIT_GAME);
/** Only one response may lead out of the room: this one, or the one that the game requests by itself after a connection error. */
function askAgain(): void {
  if (!HallModel.wayOutLost) return;
  HallModel.wayOutLost = false;
  dispatchEvent(AppEvent.EVT_GET_USER_INFO);
}

/** Continues after the player has left a room: in the hall, or in another room that the player has chosen. */
function goOn(): void {
  // after a reconnection, there may be two responses
  if (isIn('hall')) return;
  const { silentChangeScene, goToRoom } = HallModel;
  if (!silentChangeScene || goToRoom === ENUM_ROOM_ID.UNKOWN) {
    dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
  } else if (!TcpManager.getInstance().getConnected()) {
    giveUpOtherRoom();
  } else {
    dispatchEvent(AppEvent.NTF_CLEAR_GAME_LAYER);
    GameModel.reset();
    dispatchEvent(BaseEvent.NTF_WAITING_SHOW, ENUM_LOADING_TYPE.loading_none);
    dispatchEvent(AppEvent.REQ_QUICK_SIGN_UP, goToRoom);
    HallModel.resetGoToRoom();
  }
}

export const refreshAnswers = {
  onGetUserInfo(answer: Heard<PlayerState>) {
    HallModel.wayOutLost = isUnanswered(answer);
    if (isFailed('onGetUserInfo', answer)) {
      if (!HallModel.wayOutLost) HallModel.forgetDestination();
      // `closeCall` is also called by the button
      dispatchEvent(BaseEvent.NTF_SHOW_TIP, { text1: answer.reason, closeCall: HallModel.wayOutLost ? askAgain : quit });
      return;
    }
    AccountModel.myUserInfo = parseUser(answer, AccountModel.myUserInfo);
    if (answer.noble_info) HallModel.nobleFreezeRemainTime = answer.noble_info.cd;
    dispatchEvent(AppEvent.NIF_VIEW_CLOSE_EXIT_DIALOG);
    HallModel.saveHallSwitch(answer);
    goOn();
  },

  /** Updates the player's data. The scene only changes if the player is waiting to leave a room. */
  onPlayerRenewed(answer: Heard<PlayerState>, { holding, isSame }: Watched) {
    if (isFailed('onPlayerRenewed', answer)) return;
    if (HallModel.wayOutLost) {
      refreshAnswers.onGetUserInfo(answer);
      return;
    }
    const mine = AccountModel.myUserInfo;
    const { bean, coin, chip, conch, score, gold, power, multiple, exchange_card, nobleInfo } = parseUser(answer, mine);
    const totals = holding({ c: chip, b: bean, o: conch, s: score, g: gold, ec: exchange_card });
    HallModel.applyAward(null, totals, isSame('coin') ? coin : null);
    if (isSame('power')) writeMine({ power });
    if (multiple > mine.multiple) takeBoost({ extra: { to: multiple } });
    if (!isSame('nobleInfo')) return;
    const { level, status } = mine.nobleInfo;
    if (nobleInfo.level !== level || nobleInfo.status !== status) takeNobility(answer.noble_info ?? {});
    else if (answer.noble_info) HallModel.nobleFreezeRemainTime = answer.noble_info.cd;
  },

  onUpdateMoneyToServer(answer: Heard<MoneyTotals>) {
    if (isFailed('onUpdateMoneyToServer', answer)) return;
    storeMoney(answer.user_info ?? {});
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
  },
} satisfies Answers;
