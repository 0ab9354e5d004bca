import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { prompt } from '#main/Net/Web/Account/refusal';
import type { Heard } from '#main/Net/wire';
import { openShop } from '../../../Common/entrances.ts';
import { ENUM_SHOP_TYPE, KKAGREE, KKANTIADDIINFO, KKREST } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import type { Agreement, AgreementRemoved, Agreements, HealthyPlay } from './types.ts';
import { storeMoney } from './userRecord.ts';

const agreement = (from?: Agreement): KKAGREE => Object.assign(new KKAGREE(), from);

/** Updates the limits after each change. */
function update({ aa_cfg, can_agree, now_agree, can_remove }: Partial<Agreements>): void {
  Object.assign(HallModel.antiAddiInfo, { aa_cfg, can_agree, now_agree: agreement(now_agree), can_remove: can_remove ?? false });
}

/** Handles responses about the limits that players set for themselves. */
export const healthyPlayAnswers = {
  onAntiAddictionConfig(answer: Heard<HealthyPlay>) {
    if (isFailed('onAntiAddictionConfig', answer)) return;
    HallModel.antiAddiInfo = new KKANTIADDIINFO();
    update(answer);
    HallModel.antiAddiInfo.new_agree = agreement(answer.new_agree);
    HallModel.antiAddiInfo.aa_rest = Object.assign(new KKREST(), answer.aa_rest);
    HallModel.antiAddiInfo.system_limits = answer.system_limits ?? [];
    dispatchEvent(AppEvent.NTF_CLOSE_SET_LAYER);
    dispatchEvent(AppEvent.VIEW_OPEN_ANTI_ADDICT_SELE);
  },

  onAntiAddicAgreeSet(answer: Heard<Agreements>) {
    if (isFailed('onAntiAddicAgreeSet', answer)) return;
    update(answer);
    HallModel.antiAddiInfo.new_agree = agreement(answer.new_agree);
    dispatchEvent(AppEvent.VIEW_OPEN_ANTI_ADDICT_SELE);
    prompt('约定成功!');
  },

  /** Handles the response after removing a limit, which costs premium coins. */
  removeAnti(answer: Heard<AgreementRemoved>) {
    if (isFailed('removeAnti', answer)) {
      refusals[answer.code]?.();
      return;
    }
    storeMoney({ coin: answer.final_coin });
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
    update(answer);
    dispatchEvent(AppEvent.VIEW_CLOSE_ANTI_ADDICT_REMOVE);
    dispatchEvent(AppEvent.VIEW_OPEN_ANTI_ADDICT_SELE);
    prompt('解除成功');
  },
} satisfies Answers;

function noAgreement(): void {
  prompt('当前没有约定');
  dispatchEvent(AppEvent.VIEW_CLOSE_ANTI_ADDICT_REMOVE);
  dispatchEvent(AppEvent.WEB_GET_ANTI_ADDICT_CFG);
}

/** Reasons why a limit can't be removed, by code. */
const refusals: Record<number, () => void> = {
  12: noAgreement,
  13: noAgreement,
  14: noAgreement,
  15() {
    prompt('Tamsu币不足');
    openShop(ENUM_SHOP_TYPE.coin);
  },
};
