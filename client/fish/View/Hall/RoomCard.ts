import { Component, type Label, type Node } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { KKROOMINFO } from '../../Core/AppDef.ts';
import { isOpen, isUnlocked } from '../../Models/Hall/rooms.ts';

/** The card of a room in the hall. Until the data arrives, it shows the texts of its prefab. */
export class RoomCard extends Component {
  lock!: Node;
  /** The usual limits, so a locked room doesn't look open until the data arrives. */
  usual!: Pick<KKROOMINFO, 'enter_condition'>;
  /** The range of multiples. */
  mul!: Label;
  /** The beans that a player needs. */
  num!: Label;
  /** A mark for rooms that aren't open yet. Only the last card has one. */
  noOpen: Node | null = null;

  refresh(room: KKROOMINFO | undefined): void {
    this.lock.active = !isUnlocked(room ?? this.usual);
    if (room) this.updateRoomLimit(room);
  }
  private updateRoomLimit(room: KKROOMINFO): void {
    const [least = 0, most = -1] = room.beanLimit;
    const { min_multiple: min, max_multiple: max } = room.enter_condition;
    const fold = MoneyUtil.getCalculateMoney;
    this.num.text = most === -1 ? `≥${fold(least)}` : `${fold(least)}-${fold(most)}`;
    this.mul.text = max <= 1 ? `${min}倍炮` : `${min}-${max}倍炮`;
    if (this.noOpen && !isOpen(room)) this.noOpen.active = true;
  }
}
