/*
 * Explains why a room is closed to the player and offers either to unlock its multiple or to open
 * the shop. updateView first works out the cost and the unlock type, and the text and the button
 * are then derived from these. The button sends a request or opens the shop, and closes the dialog
 * in both cases. While the dialog is open, NTF_UNLOCK_MUL_SUCCESS makes it close or calculate
 * everything again.
 */
import { type Label, type Node, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { type KKTEXTCONFIG, LabelUtil } from '#main/Util/LabelUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { openShop } from '../../Common/entrances.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_SHOP_TYPE, KKROOMINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FISH_ICON_SHELL } from '../../Core/AppRes.ts';
import { isAffordable, isUnlocked } from '../../Models/Hall/rooms.ts';
import { HallModel } from '../../Models/HallModel.ts';

enum UNLOCK_TYPE {
  cannotUnLock = 1,
  canUnLock,
}

const WHITE = { r: 255, g: 255, b: 255 };
const YELLOW = { r: 255, g: 249, b: 86 };
const CYAN = { r: 44, g: 237, b: 254 };
const SHELL = { img: FISH_ICON_SHELL };
const SHELL_HEIGHT = 38;

/**
 * Layout of the text lines: the first is at y = 83, and each further line is 50 lower.
 */
const ROW = { height: 30, size: 28, top: 83, pitch: 50 };

/** Tells the player which multiple a room requires, and sells it. */
export class FishUnLockRoom extends BaseDialog {
  bg!: Sprite;
  btnText!: Label;
  titleText!: Label;
  _roomData = new KKROOMINFO();
  _costConch = 0;
  _unLocktype = UNLOCK_TYPE.cannotUnLock;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UNLOCK_MUL_SUCCESS: () => this.onUnlocked() });
  }
  /** Called when another unlocking is confirmed, which makes this one cheaper. */
  private onUnlocked(): void {
    if (isUnlocked(this._roomData)) this.onClose();
    else this.updateView(this._roomData);
  }

  updateView(room: KKROOMINFO): void {
    this._roomData = room;
    // This must come first, because the next two steps read _costConch and _unLocktype.
    this.caculateUnlockType();
    this._initContent();
    this._initConfirm();
  }

  private caculateUnlockType(): void {
    const { multiple, conch } = AccountModel.myUserInfo;
    // The cost covers the way from the player's present multiple to the one the room requires. If
    // there is no result, it counts as 0, and the type and the title aren't touched.
    this._costConch = HallModel.calulateUnlockCostConch(multiple, this._roomData.enter_condition.min_multiple) ?? 0;
    if (this._costConch <= 0) return;
    // Having exactly the cost is enough: 500 conch for a cost of 500 allows the unlocking.
    const enough = conch >= this._costConch;
    this._unLocktype = enough ? UNLOCK_TYPE.canUnLock : UNLOCK_TYPE.cannotUnLock;
    this.titleText.text = enough ? '一键解锁' : '无法进入';
  }

  /** What the player needs to enter: also the money, if it isn't enough even with the beans that come with the unlocking. */
  private get wayIn(): string {
    const { beanLimit, enter_condition } = this._roomData;
    // Uses the same two multiples as the cost. Without a result, no beans are added to what the
    // player has.
    const award = HallModel.calulateUnlockAwardBean(AccountModel.myUserInfo.multiple, enter_condition.min_multiple) ?? 0;
    if (isAffordable(this._roomData, award)) return '，解锁炮台等级即可进入房间!';
    return `，解锁后有${MoneyUtil.getCalculateMoney(beanLimit[0])}游戏豆即可进入!`;
  }
  private _initContent(): void {
    const fold = MoneyUtil.getCalculateMoney;
    const canUnlock = this._unLocktype === UNLOCK_TYPE.canUnLock;
    // Each inner list is a line made of pieces, in which SHELL stands for a picture between the
    // texts. The last line ends differently depending on whether the conch suffices.
    const rows: Partial<KKTEXTCONFIG>[][] = [
      [
        { text: '您的炮台倍率未达到', color: WHITE },
        { text: `${this._roomData.enter_condition.min_multiple}倍，`, color: YELLOW },
        { text: '无法进入该房间!', color: WHITE },
      ],
      [{ text: '消耗', color: WHITE }, SHELL, { text: fold(this._costConch), color: CYAN }, { text: this.wayIn, color: CYAN }],
      [
        { text: '（您目前拥有', color: YELLOW },
        SHELL,
        {
          text: fold(AccountModel.myUserInfo.conch) + (canUnlock ? '，可以一键解锁啦）' : '，去商城补充一点吧）'),
          color: YELLOW,
        },
      ],
    ];
    // updateView can run more than once, so the old lines have to go before new ones are added.
    this.bg.node.destroyChildren();
    for (const [i, parts] of rows.entries()) this.addRow(LabelUtil.getRichLabel(parts, ROW.height, ROW.size), i);
  }
  /** Adds a line of text. It stays centred while its pictures load. */
  private addRow(row: Node, i: number): void {
    row.anchorX = 0.5;
    // With three lines, y is 83, 33 and -17.
    row.setPosition(0, ROW.top - ROW.pitch * i);
    for (const part of row.children) {
      const shell = part.get(Sprite);
      // Only pieces with a Sprite are pictures; texts keep their size.
      if (!shell) continue;
      // The size is fixed here, so that the picture that loads later doesn't change the width of
      // the line. The width is 38 * 136 / 104, about 49.7.
      shell.fixedSize = true;
      part.setSize((SHELL_HEIGHT * 136) / 104, SHELL_HEIGHT);
    }
    this.bg.node.add(row);
  }

  private _initConfirm(): void {
    // The label and onClickBtn depend on the same type, so the button does what it says.
    this.btnText.text = this._unLocktype === UNLOCK_TYPE.canUnLock ? '一键解锁' : '补充';
  }
  onClickBtn(): void {
    // The request contains the multiple to reach, not the price. The dialog closes without waiting
    // for the answer.
    if (this._unLocktype === UNLOCK_TYPE.canUnLock)
      dispatchEvent(AppEvent.REQ_UNLOCK_MULTIPLE, this._roomData.enter_condition.min_multiple);
    else {
      openShop(ENUM_SHOP_TYPE.shell);
    }
    this.onClose();
  }
}
