/*
 * Shows the player's draws on the left page and the won prizes on the right, both in one list.
 * `renew` brings in new records and keeps the selected page; `changePage` picks the array that
 * `onUpdateItem` reads. Collecting a parcel spans two classes: the row stores the prize in
 * `HallModel.getWishAwardInfo` and asks for the address, and this dialog continues when the
 * address arrives.
 */
import type { List, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_CHANGE_PAGE, ENUM_RED_DOT_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { Delivery } from '../../../Net/Web/exchange/types.ts';
import type { WishRecord, WishRecords } from '../../../Net/Web/fortune/types.ts';
import { confirmAddress } from '../../Exchange/Address/confirmAddress.ts';
import type { FortuneWishCommonTitle } from './FortuneWishCommonTitle.ts';
import { FortuneWishRecordItem } from './FortuneWishRecordItem.ts';

/** The draws in which the player took part, and the prizes that the player has won. */
export class FortuneWishRecordDlg extends BaseDialog {
  title!: FortuneWishCommonTitle;
  scrollView!: List;
  noneNode!: Node;
  redDot!: Node;
  /** The list of wins is that of the model, because collected prizes are marked there. */
  leftInfo: WishRecords = { pray: [], win: [] };
  private _updateInfo: WishRecord[] = [];

  override onLoad(): void {
    super.onLoad();
    this.title.callBack = page => this.changePage(page);
    this.redDot.active = HallModel.checkWishRedDot();
    hearWhileAlive(this, {
      NTF_UPDATE_RED_ROT: ({ nType, isShow }) => {
        if (nType === ENUM_RED_DOT_TYPE.wish) this.redDot.active = isShow;
      },
      // Redraws the rows without changing their number or going back to the start, unlike
      // `changePage`.
      NTF_UPDATE_WISH_ITEM: () => this.scrollView.refresh(),
      NTF_GET_ADDRESS_SUCCEED: () => this.confirmAddress(),
      // Sends the same request as the record button of the pool, so the records are loaded again.
      NTF_CAUGHT_UP: () => dispatchEvent(AppEvent.WEB_GET_WISH_AWARD_DETAIL, false),
    });
  }

  renew(info: WishRecords): void {
    this.leftInfo = info;
    // Calls `changePage` directly, as the tab stays the same and needs no new press.
    this.changePage(this.title.curPage);
  }

  onUpdateItem(row: Node, index: number): void {
    const record = this._updateInfo[index];
    // The row keeps the index and stores it with the prize when the player collects it, so it must
    // be the position in the full array of the page.
    if (record) row.get(FortuneWishRecordItem)?.updateView(record, this.title.curPage, index);
  }

  override onClose(): void {
    dispatchEvent(AppEvent.NTF_CLOSE_WISH_AWARD_DETAIL_DIALOG);
  }

  private changePage(page: ENUM_CHANGE_PAGE): void {
    // This is the array itself and not a copy. A mark set in one of its records therefore appears
    // after a plain `refresh`.
    this._updateInfo = this.leftInfo[page === ENUM_CHANGE_PAGE.left ? 'pray' : 'win'];
    this.noneNode.active = !this._updateInfo.length;
    this.scrollView.setCount(this._updateInfo.length);
    this.scrollView.scrollTo('start');
  }

  /** Opens the address. Its dialogs send the request for the prize. */
  private confirmAddress(): void {
    // The address event says nothing about who asked for it. Without a pending prize, or with one
    // that isn't a parcel, it is ignored here.
    if (HallModel.getWishAwardInfo?.type === Delivery.parcel) confirmAddress({ bWish: true });
  }
}
