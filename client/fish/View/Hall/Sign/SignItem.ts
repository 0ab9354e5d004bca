/*
 * Fills one cell of the calendar from a day's data and explains its award when tapped. The key of
 * the award is kept by refresh and read when the card is created, so the card matches the last
 * refresh. Tapping a cell doesn't sign in.
 */
import { type Button, Component, type Label, type Node, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { explainProp } from '../../../Common/Awards/ActivityTip.ts';
import { SignItemDetail } from '../../../Common/Awards/SignItemDetail.ts';
import { propTitle } from '../../../Common/propLooks.ts';
import { make, type Template } from '../../../Common/template.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../../../Core/AppRes.ts';
import type { SignDay } from '../../../Net/Web/sign/types.ts';

/** A day in the sign-in calendar. */
export class SignItem extends Component {
  icon!: Sprite;
  propName!: Label;
  indexDay!: Label;
  button!: Button;
  nobilityTag!: Node;
  canReceive!: Node;
  haveReceived!: Node;
  /** A light behind valuable awards. */
  glow!: Node;
  itemDetail!: Template;
  private _itemKey = '';

  refresh({ a, t, e, n }: Partial<SignDay>, day: number): void {
    // Only the last entry of a is shown: with { x: 5, y: 20 } the key is y and the amount is 20.
    // Without entries the amount is 0.
    const [key = '', amount = 0] = Object.entries(a ?? {}).at(-1) ?? [];
    this._itemKey = key;
    const prop = GameConfig.getTaskAwardIconResByKey(key);
    CommonUtil.updateSpriteFrame(this.icon, prop?.res || FISH_TASK_MYSTERIOUS_GIFT);
    // A battery with a number of days is shown by its title, without an amount, and gets the glow.
    const skin = prop?.propType === 'battery' && !!prop.day;
    if (!prop) this.propName.text = '神秘礼物';
    else this.propName.text = skin ? propTitle(prop) : `${prop.name}x${MoneyUtil.getCalculateMoney(amount)}`;
    this.glow.active = skin;
    this.canReceive.active = !!t;
    // A set t wins over e, so the two marks are never visible together. The button is disabled
    // only in a cell marked as received.
    this.haveReceived.active = !t && !!e;
    this.button.interactable = !this.haveReceived.active;
    this.indexDay.text = `第${day}天`;
    this.nobilityTag.active = !!n;
  }

  onClick(): void {
    explainProp(this.node, () => this.createDetail());
  }
  createDetail(): Node {
    const card = make(this.itemDetail);
    card.get(SignItemDetail)?.init(this._itemKey);
    return card;
  }
}
