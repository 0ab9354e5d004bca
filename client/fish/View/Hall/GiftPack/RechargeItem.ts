/*
 * Shows one prop on a gold or a blue background, each with its own name label. refresh looks up
 * the prop, picks the colour by its level, and writes the text to the label that is visible.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { withDays } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { KKPROPCONFIG } from '../../../Core/AppDef.ts';

const GOLD_GRADE = 2;

/** A prop in a pack, with its name and amount. */
export class RechargeItem extends Component {
  blueBg!: Node;
  yellowBg!: Node;
  blueName!: Label;
  yellowName!: Label;
  sprite!: Sprite;

  refresh(key: string, amount: number): void {
    // An unknown key gets an empty config, so the code below needs no null checks.
    const prop = GameConfig.getTaskAwardIconResByKey(key) ?? new KKPROPCONFIG();
    const gold = prop.level === GOLD_GRADE;
    this.yellowBg.active = this.yellowName.node.active = gold;
    this.blueBg.active = this.blueName.node.active = !gold;
    // Batteries with a limited time show their days instead of an amount.
    const lasts = prop.propType === 'battery' && prop.day !== 0;
    (gold ? this.yellowName : this.blueName).text = lasts
      ? withDays(prop)
      : `${prop.name}x${MoneyUtil.getCalculateMoney(amount)}`;
    this.refreshBanner(prop.res);
  }

  refreshBanner(path: string): void {
    // A prop without a picture hides the sprite, so a picture from an earlier refresh can't stay
    // visible.
    this.sprite.node.active = !!path;
    CommonUtil.updateSpriteFrame(this.sprite, path);
  }
}
