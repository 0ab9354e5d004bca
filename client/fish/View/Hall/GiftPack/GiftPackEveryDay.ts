/*
 * Shows the packs of a gift in a list and remembers whether the player bought one while the dialog
 * was open. All data goes through initView, which replaces `gift` as a whole, and the rows read
 * from it. On closing, that memory decides whether a bankrupt player gets another offer.
 */
import type { List, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { ShopConfig } from '#main/Config/ShopConfig';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import type { DailyPack, Gift } from '../../../Net/Web/giftPack/types.ts';
import { keepCurrent } from './confirm.ts';
import { GiftPackEveryDayCell } from './GiftPackEveryDayCell.ts';

const bought = (packs: DailyPack[]): number => packs.filter(({ haveget }) => haveget === 1).length;

/** Gift packs that can be bought once a day. */
export class GiftPackEveryDay extends BaseDialog {
  scrollView!: List;
  private gift: Gift<DailyPack> = { id: -1, type: -1, list: [] };
  private hasBought = false;

  override onLoad(): void {
    super.onLoad();
    // A function is passed because initView replaces the object; a reference taken now would
    // become outdated.
    keepCurrent(this, () => this.gift);
  }

  initView({ id = -1, type = -1, list }: Partial<Gift<DailyPack>>): void {
    // The data is stored before the count is set, since onUpdateItem reads the rows from it.
    this.gift = { id, type, list: list ?? [] };
    this.scrollView.setCount(this.gift.list.length);
  }
  /** Shows new data after a purchase or after network problems. */
  updateView(gift: Partial<Gift<DailyPack>>): void {
    // Must be counted before initView replaces the list.
    const before = bought(this.gift.list);
    this.initView(gift);
    // Going from 1 to 2 bought packs sets this, and later updates can't clear it. Packs already
    // bought when the dialog opened don't count.
    this.hasBought ||= bought(this.gift.list) > before;
  }

  onUpdateItem(row: Node, index: number): void {
    const { list, id, type } = this.gift;
    row.get(GiftPackEveryDayCell)!.refresh(list[index], id, type);
  }

  /** Offers simple bean packs to bankrupt players who don't buy a gift pack. */
  override onClose(): void {
    if (ViewModel.isShowBankruptIcon && !this.hasBought)
      dispatchEvent(AppEvent.VIEW_OPEN_FISH_QUICK_TOP_UP, { type: 1, payData: ShopConfig.getShopMoneyMinPay() });
    // Sent in every case, after the offer if there is one.
    dispatchEvent(AppEvent.VIEW_CLOSE_EVERY_DAY_GIFT);
  }
}
