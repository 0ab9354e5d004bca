import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';

/** One thing that a task is worth. */
export class RoomTopTaskAwardItem extends Component {
  icon: Sprite | null = null;
  num: Label | null = null;

  refreshView(picture: string, count: number): void {
    CommonUtil.updateSpriteFrame(this.icon, picture);
    if (this.num) this.num.text = `x${count}`;
  }
}
