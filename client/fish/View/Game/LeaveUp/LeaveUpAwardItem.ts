import { Component, escapeRich, type RichText, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { KKPROPCONFIG } from '../../../Core/AppDef.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../../../Core/AppRes.ts';

const FOREVER = -1;

/** Turrets are given for days. */
function daysOf({ propType, day }: KKPROPCONFIG): string {
  if (propType !== 'battery' || !day) return '';
  return day === FOREVER ? '(永久)' : `(${day}天)`;
}

/** A line of the level's award. */
export class LeaveUpAwardItem extends Component {
  icon: Sprite | null = null;
  des: RichText | null = null;

  refreshView(prop: KKPROPCONFIG | undefined, amount: number): void {
    CommonUtil.updateSpriteFrame(this.icon, prop?.res || FISH_TASK_MYSTERIOUS_GIFT);
    if (!this.des) return;
    const name = escapeRich(prop?.name || '神秘礼物');
    const days = prop ? daysOf(prop) : '';
    this.des.text = `<color=#ffffff>${name}</c><color=#fdff5d>${days}</c><color=#ffffff>x${MoneyUtil.getCalculateMoney(amount)}</c>`;
  }
}
