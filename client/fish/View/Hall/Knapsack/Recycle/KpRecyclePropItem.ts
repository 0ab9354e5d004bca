/*
 * Shows one prop that can be recycled, and reports a tap through the callback from refreshView. It
 * keeps the entry itself and not a copy, so updatePropNum can show a number that changed in that
 * entry.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { showProp } from '../../../../Common/propLooks.ts';
import { GameConfig } from '../../../../Config/GameConfig.ts';
import { KKRECYCLEPROP } from '../../../../Core/AppDef.ts';

export class KpRecyclePropItem extends Component {
  icon!: Sprite;
  propNum!: Label;
  selectMark!: Node;
  propInfo = new KKRECYCLEPROP();
  /**
   * Undefined until refreshView runs, so an earlier tap does nothing.
   */
  private tapped?: (prop: KKRECYCLEPROP) => void;

  refreshView(prop: KKRECYCLEPROP, tapped: (prop: KKRECYCLEPROP) => void): void {
    this.propInfo = prop;
    this.tapped = tapped;
    showProp(this.icon, GameConfig.getPropInfoByKey(prop.key));
    this.updatePropNum();
  }
  updatePropNum(): void {
    this.propNum.text = String(this.propInfo.num);
  }
  showSelect(): void {
    this.selectMark.active = true;
  }
  hideSelect(): void {
    this.selectMark.active = false;
  }
  onClick(): void {
    this.tapped?.(this.propInfo);
  }
}
