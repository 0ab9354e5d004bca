import { Component, type Label, type Node } from '#engine';
import { AccountModel } from '#main/Models/AccountModel';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { KKROOMINFO } from '../../Core/AppDef.ts';

const CLOSED = 1;

/** The card of a room in the hall. Until the data arrives, it shows the texts of its prefab. */
export class RoomCard extends Component {
  lock!: Node;
  /** The range of multiples. */
  mul!: Label;
  /** The beans that a player needs. */
  num!: Label;
  /** A mark for rooms that aren't open yet. Only the last card has one. */
  noOpen: Node | null = null;

  refresh(room: KKROOMINFO | undefined): void {
    this.updateRoomLock(room);
    if (room) this.updateRoomLimit(room);
  }

  private updateRoomLock(room: KKROOMINFO | undefined): void {
    // the usual limit is written on the card, so a locked room doesn't look open until the data arrives
    const least = room?.enter_condition.min_multiple ?? Number.parseInt(this.mul.text, 10);
    this.lock.active = AccountModel.myUserInfo.multiple < least;
  }
  private updateRoomLimit({ beanLimit: [least = 0, most = -1], enter_condition, off }: KKROOMINFO): void {
    const { min_multiple: min, max_multiple: max } = enter_condition;
    const fold = MoneyUtil.getCalculateMoney;
    this.num.text = most === -1 ? `≥${fold(least)}` : `${fold(least)}-${fold(most)}`;
    this.mul.text = max <= 1 ? `${min}倍炮` : `${min}-${max}倍炮`;
    if (this.noOpen && off === CLOSED) this.noOpen.active = true;
  }
}
