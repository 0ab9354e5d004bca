import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import {
  ENUM_NOBLE_PAGE,
  NOBLEAWARDDESC,
  NOBLEAWARDINFO,
  NOBLEITEMINFO,
  NOBLELEVELINFO,
  NOBLEWELFAREINFO,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import type { Amounts, Offered } from '../types.ts';
import {
  type Nobility,
  NobleClaim,
  type NobleClaimed,
  type NobleGift,
  type NobleLevels,
  type NobleStep,
  type NobleWelfare,
} from './types.ts';

const stepOf = ({ l, n, v, c, a }: NobleStep): NOBLEITEMINFO =>
  Object.assign(new NOBLEITEMINFO(), { level: l, desc: n, exp: v, get: c, awards: a ?? {} });
const giftOf = (gift?: NobleGift): NOBLEAWARDINFO =>
  Object.assign(new NOBLEAWARDINFO(), { get: gift?.c ?? NobleClaim.locked, awards: gift?.a ?? {} });
const descOf = ({ l, a, e = 0 }: { l: number; a: Amounts; e?: number }): NOBLEAWARDDESC =>
  Object.assign(new NOBLEAWARDDESC(), { level: l, awards: a ?? {}, rebate: e });

const stateOf = ({ s = 0, l = 0, v = 0 }: Partial<Nobility>) => ({ status: s, level: l, exp: v });

/** Handles responses about nobility. */
export const ParseWebMsgNoble = {
  onNobleLevelCfg(answer: Heard<NobleLevels>) {
    if (isFailed('ParseWebMsgNoble', answer)) return;
    HallModel.nobleLevelInfo = Object.assign(new NOBLELEVELINFO(), stateOf(answer), {
      nobleInfos: (answer.ps ?? []).map(stepOf),
    });
    HallModel.nobleFreezeRemainTime = answer.cd ?? 0;
    dispatchEvent(AppEvent.VIEW_OPEN_NOBILITY_DIALOG, ENUM_NOBLE_PAGE.kNoblePageLevel);
  },
  onNobleWelfareCfg(answer: Heard<NobleWelfare>) {
    if (isFailed('onNobleWelfareCfg', answer)) return;
    HallModel.nobleWelfareInfo = Object.assign(new NOBLEWELFAREINFO(), stateOf(answer), {
      dayInfo: giftOf(answer.d),
      monInfo: giftOf(answer.m),
      dayAwardDescList: (answer.ds ?? []).map(descOf),
      monAwardDescList: (answer.ms ?? []).map(descOf),
    });
    HallModel.nobleFreezeRemainTime = answer.cd ?? 0;
    dispatchEvent(AppEvent.VIEW_OPEN_NOBILITY_DIALOG, ENUM_NOBLE_PAGE.kNoblePageWelfare);
  },
  onNobleAward(answer: Heard<NobleClaimed>) {
    if (isFailed('onNobleAward', answer)) return;
    HallModel.applyAward(answer.award, answer.final, null, { popUp: 'later' });
    const { d, m, ps } = answer.cfg ?? {};
    if (d) HallModel.nobleWelfareInfo.dayInfo = giftOf(d);
    if (m) HallModel.nobleWelfareInfo.monInfo = giftOf(m);
    if (ps && !d && !m) HallModel.nobleLevelInfo.nobleInfos = ps.map(stepOf);
    const claim: Offered = {};
    dispatchEvent(AppEvent.NTF_UPDATE_NOBILITY_VIEW, claim);
    if (!claim.taken) dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
  },
} satisfies Answers;
