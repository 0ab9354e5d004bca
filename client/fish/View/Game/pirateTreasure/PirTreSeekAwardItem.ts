/*
 * Shows one searched position as either a prop with its amount or an empty find, by switching
 * between two containers.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { propTitle, showProp } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { KKAWARDPROPINFO } from '../../../Core/AppDef.ts';

/** What was found at a position of the map. */
export class PirTreSeekAwardItem extends Component {
  propIcon!: Sprite;
  propNum!: Label;
  awardContainer!: Node;
  noAwardContainer!: Node;

  showAward({ key, num }: KKAWARDPROPINFO): void {
    this.awardContainer.active = true;
    this.noAwardContainer.active = false;
    const prop = GameConfig.getPropInfoByKey(key);
    // For a key without a configured prop, the award container is already visible, but its icon
    // and text stay as they were.
    if (!prop) return;
    showProp(this.propIcon, prop);
    this.propNum.text = `${propTitle(prop)}x${MoneyUtil.getCalculateMoney(num)}`;
  }
  showNoAward(): void {
    this.awardContainer.active = false;
    this.noAwardContainer.active = true;
  }
}
