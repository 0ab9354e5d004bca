import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { KKTEAMROOMINFO } from '../../Core/AppDef.ts';

const NO_END = -1;

export class TeamCreateRoomItem extends Component {
  icon!: Sprite;
  roomName!: Label;
  multiple!: Label;
  money!: Label;
  selectFrame!: Node;
  private tapped = (): void => {};

  refreshView(room: KKTEAMROOMINFO, index: number, tapped: (index: number) => void): void {
    this.tapped = () => tapped(index);
    CommonUtil.updateSpriteFrame(this.icon, `hall/team/teamVORN/team_room_icon_${room.room_id}_vorn.png`);
    this.roomName.text = room.room_name;
    const [least = 0, most = NO_END] = room.condition;
    this.multiple.text = most === NO_END ? `${least}倍以上` : `${least}倍~x${most}倍`;
    const { money_min, money_max } = room.recommend;
    const upTo = money_max === NO_END ? '以上' : `~${MoneyUtil.getCalculateMoney(money_max)}`;
    this.money.text = `${MoneyUtil.getCalculateMoney(money_min)}${upTo}`;
  }
  setIsItemSelect(selected: boolean): void {
    this.selectFrame.active = selected;
  }
  onClickItem(): void {
    this.tapped();
  }
}
