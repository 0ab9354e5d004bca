import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';

/** An item in the description of a room. */
export class HallRoomDesItem extends Component {
  icon!: Sprite;
  title!: Label;
  des!: Label;

  updateView(icon: string, title: string, text: string): void {
    CommonUtil.updateSpriteFrame(this.icon, icon);
    this.title.text = title;
    this.des.text = text;
  }
}
