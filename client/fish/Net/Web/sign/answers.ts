import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Heard } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import {
  ENUM_RED_DOT_TYPE,
  ENUM_SHOP_TYPE,
  ENYM_INNER_TYPE,
  KKSIGNAWARD,
  KKSIGNHORNINFO,
  OPEN_WAY,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { write } from '../../Socket/writing.ts';
import type { Answers } from '../answers.ts';
import type { SignAwards, SignBoard, SignClaim, SignMakeUp, SignNews } from './types.ts';

const CLAIMED = 1;
const POOR = 4;
const MAKE_UP_REFUSALS: Record<number, string> = {
  1: '当前不可以补签哦!',
  2: '您当前处于签到限制状态哦!',
  3: '补签天数错误!',
  [POOR]: 'Tamsu币数量不足, 补充一下再来吧!',
};

const showDot = (isShow: boolean): void => dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.sign, isShow });

/** Handles responses about the thirty days of sign-in. */
export const ParseWebMsgSign = {
  onGetSignInfo(answer: Heard<SignBoard>, way: OPEN_WAY) {
    if (answer.code !== 0) return;
    if (way === OPEN_WAY.ONLY_GET_INFO) {
      HallModel.signRedStatus = !!answer.sl?.some(day => day.t === true);
      showDot(HallModel.signRedStatus);
      dispatchEvent(AppEvent.NTF_SIGN_BOARD, answer);
    } else if (way === OPEN_WAY.NORMAL && isIn('hall')) dispatchEvent(AppEvent.VIEW_OPEN_SIGN_DIALOG, answer);
  },
  onGetSignResult({ code, award, final }: Heard<SignClaim>) {
    if (code === CLAIMED) prompt('您已经领取过签到奖励啦,明日再来哦!');
    if (code !== 0) return;
    HallModel.afterGetAwardDeal(award, final);
    dispatchEvent(AppEvent.VIEW_CLOSE_SIGN_DIALOG);
    showDot(false);
    HallModel.signRedStatus = false;
  },
  getRetroactResult({ code, reward, final, remain }: Heard<SignMakeUp>) {
    if (code === POOR)
      dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: ENYM_INNER_TYPE.kInnerTypeHallShop, nFstLevel: ENUM_SHOP_TYPE.coin });
    if (code in MAKE_UP_REFUSALS) prompt(MAKE_UP_REFUSALS[code]);
    if (code !== 0) return;
    prompt('恭喜您，补签成功!');
    write(AccountModel.myUserInfo, { coin: remain });
    HallModel.afterGetAwardDeal(reward, final);
  },
  onGetAwardInfo({ code, data }: Heard<SignAwards>) {
    const awards = (data ?? []).map(({ res, name, tag }) => Object.assign(new KKSIGNAWARD(), { res, name, tag }));
    if (code === 0) dispatchEvent(AppEvent.VIEW_OPEN_SIGN_AWARD_DIALOG, awards);
  },
  onGetHornInfo({ code, data }: Heard<SignNews>) {
    const lines = (data ?? []).map(({ description, avatarurl }) =>
      Object.assign(new KKSIGNHORNINFO(), { description, avatarurl }),
    );
    if (code === 0) dispatchEvent(AppEvent.NTF_UPDATA_SIGN_HORN, lines);
  },
} satisfies Answers;
