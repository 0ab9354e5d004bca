/*
 * Builds one page per offer and leaves the content of a page to the subclass. refresh takes the
 * gift from details and keeps it, and the pages, the purchase and the repeated request then use
 * that same object. onLoad draws nothing, so refresh has to be called to fill the dialog.
 */
import type { Node, PageView, TouchEvent } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { make, type Template } from '../../../Common/template.ts';
import type { Gift, GiftItem } from '../../../Net/Web/giftPack/types.ts';
import { askToBuy, keepCurrent } from './confirm.ts';

const TURN_SECONDS = 0.2;

/** A gift pack with a page for each offer. */
export abstract class PagedGiftPack<T extends GiftItem> extends BaseDialog {
  pageView!: PageView;
  page!: Template;
  leftBtn!: Node;
  rightBtn!: Node;
  private gift: Gift<T> | null = null;

  protected abstract details(): Gift<T> | null;
  /** Fills a page, and returns its button for the purchase. */
  protected abstract fill(page: Node, item: T): Node;

  override onLoad(): void {
    super.onLoad();
    // The function is read at each request, so it follows later changes of the gift. Before the
    // first refresh it gives null and nothing is requested.
    keepCurrent(this, () => this.gift);
  }

  refresh(): void {
    this.gift = this.details();
    this.pageView.removeAllPages();
    for (const [i, item] of this.gift?.list.entries() ?? []) {
      const page = make(this.page);
      // The tag is the offer's index in the kept list, and onClickPay uses it to find the offer
      // again.
      this.fill(page, item).tag = i;
      this.pageView.addPage(page);
    }
    this.pageView.scrollToPage(0);
    this.pageViewEvent();
  }

  onClickPay({ target }: TouchEvent): void {
    if (this.gift) askToBuy(this.gift, this.gift.list[target.tag]);
  }

  onClickChangePage(_event: TouchEvent, way?: string): void {
    this.pageView.scrollToPage(this.pageView.currentPage + (way === 'lift' ? -1 : 1), TURN_SECONDS);
    this.pageViewEvent();
  }
  pageViewEvent(): void {
    const { currentPage, pages } = this.pageView;
    this.leftBtn.active = currentPage > 0;
    // With 3 pages the right arrow is hidden on page 2, the last index.
    this.rightBtn.active = currentPage < pages.length - 1;
  }
}
