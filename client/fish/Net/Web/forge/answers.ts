/*
 * Handles the answers about forging the multiple or the power. Both handlers pass the returned
 * state through `take`, which stores the stone count and builds the object that the event carries.
 * A result also updates the player's own value, and after a success the lists that may depend on
 * it are requested again.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Heard } from '#main/Net/wire';
import { log } from '#platform';
import { FishFuncOpen } from '../../../Common/FishFuncOpen.ts';
import { KKFORGEINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { tellFailure } from '../failures.ts';
import { type Forged, type ForgeInfo, ForgeRefusal, type ForgeState } from './types.ts';

const MULTIPLE = 1;
const REFUSALS: Record<number, string> = {
  [ForgeRefusal.noPlayer]: '玩家不存在',
  [ForgeRefusal.tooLow]: '等级不够',
  [ForgeRefusal.atTheTop]: '已经满级',
  [ForgeRefusal.tooFewStones]: '锻造石不足',
  [ForgeRefusal.failed]: '使用锻造石失败',
};

function take(cfg: ForgeState, forgeType: number): KKFORGEINFO {
  HallModel.setPlayerProp(AccountModel.myId, 'st', cfg.my_stone);
  // `forgeType` is assigned last, so it stays the requested type whatever `cfg` contains.
  return Object.assign(new KKFORGEINFO(), cfg, { forgeType });
}

export const ParseWebMsgForge = {
  onGetForgeInfo({ code, cfg }: Heard<ForgeInfo>, type: number) {
    if (code === 0 && cfg) dispatchEvent(AppEvent.VIEW_OPEN_FORGE_LAYER, take(cfg, type));
    else log(`ParseWebMsgForge::onGetForgeInfo >>> code = ${code}`);
  },
  onGetForgeResult(answer: Heard<Forged>, forgeType: number) {
    const { code, reason, success = false, cfg } = answer;
    if (code !== 0 || !cfg) {
      // The text for the code comes first, then the server's reason, then the general failure
      // text. Code 4 gives the message about too few stones even if a reason was sent.
      tellFailure(answer, REFUSALS[code] ?? reason ?? REFUSALS[ForgeRefusal.failed]);
      dispatchEvent(AppEvent.NTF_FORGE_RESULT, { code });
      return;
    }
    const user = AccountModel.myUserInfo;
    // `cur_multiple` holds the current value for either type, despite its name. It is stored even
    // when `success` is false, since an unsuccessful attempt with code 0 still returns a full
    // state.
    user[forgeType === MULTIPLE ? 'multiple' : 'power'] = cfg.cur_multiple;
    if (forgeType === MULTIPLE) FishFuncOpen.setCurFuncOpen(cfg.cur_multiple);
    dispatchEvent(AppEvent.NTF_FORGE_RESULT, { code, success, data: take(cfg, forgeType), forgeType });
    // An unsuccessful attempt ends here, after its stones and state have been stored and reported.
    if (!success) return;
    if (forgeType === MULTIPLE) {
      // update the hall behind the dialog: its rooms, and the packs that sell a multiple
      dispatchEvent(AppEvent.REQ_ROOM_LIST);
      dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);
    }
    if (HallModel.hallFunSwitch.kActivity === 1) dispatchEvent(AppEvent.WEB_GET_ACTIVE_LIST_INFO);
    dispatchEvent(AppEvent.WEB_GET_CARNIVAL_LIST_INFO);
  },
} satisfies Answers;
