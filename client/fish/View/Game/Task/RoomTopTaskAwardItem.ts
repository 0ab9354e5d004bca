import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';

/** A prop in the award of a task. */
export class RoomTopTaskAwardItem extends Component {
  icon!: Sprite;
  num!: Label;

  refreshView(picture: string, count: number): void {
    CommonUtil.updateSpriteFrame(this.icon, picture);
    this.num.text = `x${count}`;
  }
}
