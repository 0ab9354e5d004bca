import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import type { KKDISPLAYFISH } from '../../../Core/AppDef.ts';

/** A fish with its name and its value. */
export class HelpFishItem extends Component {
  fishName: Label | null = null;
  fishScore: Label | null = null;
  scoreBg: Node | null = null;
  icon: Sprite | null = null;

  refresh({ icon = '', name = '', score, scale }: KKDISPLAYFISH): void {
    if (this.scoreBg) this.scoreBg.active = !!score;
    if (this.fishScore && score) this.fishScore.text = score;
    if (this.fishName) this.fishName.text = name;
    if (this.icon && scale) this.icon.node.scale = scale;
    CommonUtil.updateSpriteFrame(this.icon, icon);
  }
}
