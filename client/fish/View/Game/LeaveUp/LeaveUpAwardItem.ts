import { Component, escapeRich, type RichText, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { termOf } from '../../../Common/propLooks.ts';
import type { KKPROPCONFIG } from '../../../Core/AppDef.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../../../Core/AppRes.ts';

function daysOf(prop: KKPROPCONFIG): string {
  const term = termOf(prop);
  return term && `(${term})`;
}

/** A row in the award for a level. */
export class LeaveUpAwardItem extends Component {
  icon!: Sprite;
  des!: RichText;

  refreshView(prop: KKPROPCONFIG | undefined, amount: number): void {
    CommonUtil.updateSpriteFrame(this.icon, prop?.res || FISH_TASK_MYSTERIOUS_GIFT);
    const name = escapeRich(prop?.name || '神秘礼物');
    const days = prop ? daysOf(prop) : '';
    this.des.text = `<color=#ffffff>${name}</c><color=#fdff5d>${days}</c><color=#ffffff>x${MoneyUtil.getCalculateMoney(amount)}</c>`;
  }
}
