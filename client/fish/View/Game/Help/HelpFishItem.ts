import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import type { KKDISPLAYFISH } from '../../../Core/AppDef.ts';

/** A fish with its name and its value. */
export class HelpFishItem extends Component {
  fishName!: Label;
  fishScore!: Label;
  scoreBg!: Node;
  icon!: Sprite;

  refresh({ icon = '', name = '', score, scale }: KKDISPLAYFISH): void {
    this.scoreBg.active = !!score;
    if (score) this.fishScore.text = score;
    this.fishName.text = name;
    if (scale) this.icon.node.scale = scale;
    CommonUtil.updateSpriteFrame(this.icon, icon);
  }
}
