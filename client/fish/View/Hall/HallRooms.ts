import { type Button, Component, type Node, type TouchEvent, touch, view } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { prompt } from '../../Common/prompt.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FishStorageModel } from '../../Models/FishStorageModel.ts';
import { isOpen, isUnlocked } from '../../Models/Hall/rooms.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { RemoteModel } from '../../Models/RemoteModel.ts';
import { TcpManager } from '../../Net/Socket/TcpManager.ts';
import { RoomCard } from './RoomCard.ts';

/** Maximum distance between the start and the end of a tap. */
const DRAG = 20;

/** The list of rooms in the hall. It can be scrolled if the window is too narrow. */
export class HallRooms extends Component {
  /** The background. It is wider than the window, and moves twice as fast as the cards. */
  hallBg!: Node;
  /** The cards of the rooms. Their positions are measured from the left edge of the window. */
  roomList: Button[] = [];
  /** Other nodes between the cards, which move with them. */
  badges: Node[] = [];
  touchLayer!: Node;

  private _hallBgOverScreenLen = 0;
  /** Positions of these nodes before the list is scrolled. */
  private roomFrstPosXTab: number[] = [];

  private get movers(): Node[] {
    return [...this.roomList.map(card => card.node), ...this.badges];
  }

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPDATE_HALL_ROOM: () => this.updateRoom() });
    this.touchLayer.on('move', this.onTouchMove, this, { capture: true });
  }
  override start(): void {
    this.placeRooms();
    this.updateRoom(true);
  }

  /** Adjusts the positions to the width of the window. */
  private placeRooms(): void {
    const bg = this.hallBg;
    bg.width *= WindowUtil.SCALE_X;
    bg.x = -view.width / 2;
    this._hallBgOverScreenLen = bg.width - view.width;
    for (const node of this.movers) node.x *= WindowUtil.SCALE_X;
    this.roomFrstPosXTab = this.movers.map(node => node.x);
  }

  // ---- cards

  updateRoom(scroll = false): void {
    for (const [i, card] of this.roomList.entries()) card.get(RoomCard)?.refresh(HallModel.roomList[i]);
    if (scroll) this.scrollToLastRoom();
  }
  private scrollToLastRoom(): void {
    const card = this.roomList[FishStorageModel.lastPlayRoomIndex];
    const beyond = card ? card.node.x + (card.node.width * card.node.scale) / 2 - view.width : 0;
    if (beyond > 0) this.scroll(-2 * beyond);
  }
  resetRoomPostion(): void {
    this.movers.forEach((node, i) => {
      node.x = this.roomFrstPosXTab[i];
    });
    this.hallBg.x = -view.width / 2;
  }

  /**
   * Returns true if there are no rooms. They are requested after each login. If they aren't on their way any more, that has failed,
   * and the player is offered a new login.
   */
  private hasNoRooms(): boolean {
    if (HallModel.roomList.length) return false;
    if (TcpManager.getInstance().isArriving) {
      prompt('房间正在准备，请稍候');
      return true;
    }
    TcpManager.getInstance().close();
    dispatchEvent(BaseEvent.VIEW_SHOW_LOGIN_TIP);
    return true;
  }
  /** `number` starts from "1". */
  onClickRoom(_event: unknown, number: string): void {
    if (this.hasNoRooms() || !RemoteModel.checkOnline()) return;
    const at = Number(number) - 1;
    CommonUtil.delayBtnClick(this.roomList[at], 1);
    const room = HallModel.roomList[at];
    if (!room || !isOpen(room)) prompt('该房间暂未开放，敬请期待！');
    else if (!isUnlocked(room)) dispatchEvent(AppEvent.VIEW_OPEN_UNLOCK_ROOM, room);
    else dispatchEvent(AppEvent.REQ_QUICK_SIGN_UP, room.room_id);
  }
  /** `index` starts from "0". */
  clickRoomDes(_event: unknown, index: string): void {
    if (this.hasNoRooms()) return;
    const id = HallModel.roomList[Number(index)]?.room_id;
    if (id) dispatchEvent(AppEvent.VIEW_OPEN_ROOM_DES_LAYER, id);
  }

  // ---- drag

  private scroll(dx: number): void {
    const bg = this.hallBg;
    const left = -view.width / 2;
    const x = Math.min(Math.max(bg.x + dx, left - this._hallBgOverScreenLen), left);
    for (const node of this.movers) node.x += (x - bg.x) / 2;
    bg.x = x;
  }
  /**
   * Scrolls the list. After some distance it takes the touch from the card below. Otherwise the end of the touch would count as a
   * tap, because the card moves with the finger.
   */
  private onTouchMove({ id, point, previousPoint, startPoint }: TouchEvent): void {
    this.scroll(2 * (point.x - previousPoint.x));
    if (Math.abs(point.x - startPoint.x) >= DRAG * WindowUtil.SCALE_X) touch.take(id, this.touchLayer);
  }
}
