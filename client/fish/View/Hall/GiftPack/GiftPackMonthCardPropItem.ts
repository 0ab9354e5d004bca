import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';

/** One prop of the month card's daily award. */
export class GiftPackMonthCardPropItem extends Component {
  propName!: Label;
  propNum!: Label;
  propIcon!: Sprite;

  show(key: string, amount: number): void {
    const prop = GameConfig.getPropInfoByKey(key);
    CommonUtil.updateSpriteFrame(this.propIcon, GameConfig.getResByPropInfo(prop));
    this.propName.text = prop?.name || '神秘礼物';
    this.propNum.text = `×${amount}`;
  }
}
