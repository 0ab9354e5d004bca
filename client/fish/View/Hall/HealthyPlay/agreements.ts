import { SECONDS } from '#main/Util/DateUtil';
import { MathUtil } from '#main/Util/MathUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { KKAGREE } from '../../../Core/AppDef.ts';

/**
 * The tabs, and the types of agreements. Type 1 limits the winnings of a day. It has no tab, because the first tab is for breaks.
 */
export enum ENUM_ADDIT_TYPE {
  rest = 1,
  lose = 2,
  freeze = 3,
}

export const agreeBtnTxt: Record<number, string> = {
  [ENUM_ADDIT_TYPE.rest]: '劳逸结合',
  [ENUM_ADDIT_TYPE.lose]: '适可而止',
  [ENUM_ADDIT_TYPE.freeze]: '后会有期',
};

export type Choice = Pick<KKAGREE, 'type' | 'amount'>;

export const moneyText = (amount: number): string => MoneyUtil.getCalculateMoney(Math.abs(amount));
export const amountText = ({ type, amount }: Choice): string => moneyText(amount) + (type === ENUM_ADDIT_TYPE.freeze ? '天' : '');
export const hours = (seconds: number): number => MathUtil.getPreciseDecimal(seconds / SECONDS.hour, 1);
/** Highlights a number in a rich text on a light background. */
export const stressed = (text: string | number): string => `<color=#E0661E>${text}</color>`;
