import type { Label, Point, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { DialogManager } from '#main/DialogManager';
import { CommonUtil } from '#main/Util/CommonUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../../../Core/AppRes.ts';

const MYSTERY = '神秘礼包';
const ABOVE = 150;

/** Explains a prop. Several tips can be open at the same time, and each of them closes by itself. */
export class ExitTip extends BaseDialog {
  propName!: Label;
  propDesp!: Label;
  icon!: Sprite;

  /** The position is that of the prop in the window. */
  init(key: string, { x, y }: Point): void {
    const prop = GameConfig.getTaskAwardIconResByKey(key);
    CommonUtil.updateSpriteFrame(this.icon, prop?.res || FISH_TASK_MYSTERIOUS_GIFT);
    this.propName.text = prop?.name || MYSTERY;
    this.propDesp.text = prop?.des || MYSTERY;
    this.container?.setPosition(x, y + ABOVE * WindowUtil.SCALE_FIT);
  }
  override onClose(): void {
    DialogManager.removeDialog(this.node);
    this.node.destroy();
  }
}
