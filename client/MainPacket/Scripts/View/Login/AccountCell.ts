import {
  type Action,
  Component,
  call,
  contains,
  type Label,
  moveBy,
  moveTo,
  type Node,
  sequence,
  type TouchEvent,
} from '#engine';
import type { Avatar } from '../../Common/Avatar.ts';
import { ENUM_ID_DIALOG, KKACCOUNTINFO } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '../../Core/BaseRes.ts';
import { addListener, dispatchEvent, removeAllListeners } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { BaseStorageModel } from '../../Models/BaseStorageModel.ts';
import { CharsetUtil } from '../../Util/CharsetUtil.ts';
import { MusicUtil } from '../../Util/MusicUtil.ts';

export const [ROW_HEIGHT, ROW_PITCH] = [112, 122];
/** Width of the delete button, which appears when the row slides to the left. */
export const DEL_MENU_WIDTH = 114;
/** A row that has been moved further than this opens completely when it is released. */
const MOVE_OFFSET = 40;
/** A touch that has moved further than this is not a tap. */
const CLICK_OFFSET = 33;
/** Seconds until a touched row is highlighted. */
const PRESS = 0.05;

/** A stored account. A tap logs in, and a swipe to the left shows a delete button. */
export class AccountCell extends Component {
  head!: Avatar;
  /** The part that slides. It covers the delete button. */
  bg!: Node;
  nickName!: Label;
  tamsuId!: Label;
  account!: Label;
  /** Visible for the account that is logged in. */
  checkSprite!: Node;
  selectSprite!: Node;
  private _accountInfo = new KKACCOUNTINFO();
  private _index = 0;
  /** False while a row of the list is sliding. */
  private _bTouchEnable = true;
  /** The current touch can still become a tap. */
  private _bTouchPoint = false;
  private _startX = 0;

  override onLoad(): void {
    this.bg.on('start', this.onTouchStart, this);
    this.bg.on('move', this.onTouchMove, this);
    this.bg.on('end', this.onTouchEnd, this);
    this.bg.on('cancel', this.settle, this);
    addListener(BaseEvent.MOVE_BEGIN, () => (this._bTouchEnable = false), this);
    addListener(BaseEvent.MOVE_END, () => (this._bTouchEnable = true), this);
    addListener(BaseEvent.REMOVE_CELL, event => this.closeUp(event.getUserData()), this);
  }
  override onDestroy(): void {
    removeAllListeners(this);
  }

  updateView(info: KKACCOUNTINFO, index: number): void {
    this._accountInfo = info;
    this._index = index;
    this.head.refresh(info.userId, info.avatarurl, info.avatar);
    this.nickName.text = info.nickName;
    this.tamsuId.text = `(${info.tamsuId})`;
    this.account.text = `账号:${CharsetUtil.showUserPhoneNum(info.userName)}`;
    this.checkSprite.active = BaseStorageModel.getCurLoginAccount()?.userId === info.userId;
  }

  private onTouchStart(): void {
    this._bTouchPoint = true;
    this._startX = this.bg.x;
    if (this._bTouchEnable) this.scheduleOnce(this.lightUp, PRESS);
  }
  private lightUp(): void {
    this.selectSprite.active = true;
  }
  private darken(): void {
    this.unschedule(this.lightUp);
    this.selectSprite.active = false;
  }
  private onTouchMove({ point, startPoint }: TouchEvent): void {
    this.darken();
    if (!contains(this.bg.worldBox(), point)) return;
    const way = point.x - startPoint.x;
    this.bg.x = Math.min(0, Math.max(-DEL_MENU_WIDTH, this._startX + way));
    if (Math.abs(way) > CLICK_OFFSET) this._bTouchPoint = false;
  }
  private onTouchEnd(event: TouchEvent): void {
    this.settle(event);
    if (!this._bTouchPoint || Math.abs(event.point.x - event.startPoint.x) >= CLICK_OFFSET) return;
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
    const { userName, password } = this._accountInfo;
    if (password) dispatchEvent(BaseEvent.EVT_COMMON_LOGIN, { userName, password });
    else this.askPassword(userName);
  }
  /** Opens the login form, because not every browser can store passwords. */
  private askPassword(userName: string): void {
    AccountModel.nameToLogIn = userName;
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGIN);
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.SWITCHACCOUNT);
  }
  private settle({ point, startPoint }: TouchEvent): void {
    this.darken();
    const { bg } = this;
    const rest = bg.x < -MOVE_OFFSET ? -DEL_MENU_WIDTH : 0;
    if (bg.x !== rest) this.slide(bg, moveTo(Math.abs(point.x - startPoint.x) / (0.4 * bg.width), rest, 0));
  }
  private slide(node: Node, move: Action): void {
    dispatchEvent(BaseEvent.MOVE_BEGIN, this._index);
    const ended = call(() => dispatchEvent(BaseEvent.MOVE_END, this._index));
    node.run(sequence(move, ended));
  }

  onMenuDel(): void {
    // ignore a second tap, which would move the other rows twice
    if (!BaseStorageModel.hasAccountInfoById(this._accountInfo.userId)) return;
    BaseStorageModel.removeRecordAccountInfo(this._accountInfo.userId);
    const gone = call(() => {
      dispatchEvent(BaseEvent.REMOVE_CELL, this._index);
      this.node.destroy();
    });
    this.node.run(sequence(moveBy(0.1, -this.node.width, 0), gone));
  }
  private closeUp(removed: number): void {
    if (this.node.valid && this._index > removed) this.slide(this.node, moveBy(0.3, 0, ROW_PITCH));
  }
}
