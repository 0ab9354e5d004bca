import { KKCOMMONEVENT } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import type { RegisterGift, RegisterGiftClaim } from '../process/types.ts';
import { claimAnswers } from './claims.ts';
import { listAnswers } from './lists.ts';
import { pageAnswers } from './pages.ts';

/** State of a welcome gift that can be claimed. */
const WAITS = 2;

/** Handles responses about activities. */
export const ParseWebMsgActive = {
  ...listAnswers,
  ...pageAnswers,
  ...claimAnswers,
  /** Opens the welcome gift. Without one, the guide of the hall starts. */
  getNewPlayerGiftInfoBack({ code, data }: Heard<RegisterGift>) {
    if (code !== 0 || typeof data?.state !== 'number') return;
    if (data.state === WAITS) {
      PlatformUtil.reportPageEvent('展示新手大礼包');
      dispatchEvent(AppEvent.NTF_OPEN_NEW_PLAYER_GIFT_DIALOG);
    } else dispatchEvent(AppEvent.NTF_HALL_GUIDE);
  },
  sendNewPlayerGifGetAward({ code, reward, final }: Heard<RegisterGiftClaim>) {
    if (code !== 0) {
      // after a connection error the player can try again, but a gift that the server refuses has to be closed
      if (code > 0) dispatchEvent(AppEvent.NTF_CLOSE_NEW_PLAYER_GIFT_DIALOG);
      dispatchEvent(AppEvent.NTF_HALL_GUIDE);
      return;
    }
    dispatchEvent(AppEvent.NTF_CLOSE_NEW_PLAYER_GIFT_DIALOG);
    HallModel.afterGetAwardDeal(reward, final);
    HallModel.setAwardAfterEvent(new KKCOMMONEVENT(AppEvent.NTF_HALL_GUIDE));
  },
} satisfies Answers;
