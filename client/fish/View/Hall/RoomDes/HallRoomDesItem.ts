import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';

/** An item in the description of a room. */
export class HallRoomDesItem extends Component {
  icon: Sprite | null = null;
  title: Label | null = null;
  des: Label | null = null;

  updateView(icon: string, title: string, text: string): void {
    CommonUtil.updateSpriteFrame(this.icon, icon);
    if (this.title) this.title.text = title;
    if (this.des) this.des.text = text;
  }
}
