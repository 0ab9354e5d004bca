/*
 * Sizes the list from the offers in the page info and passes each row after the header to
 * ExchangeNorCell. The count, the heights and the index arithmetic all rely on two rows standing
 * before the offers.
 */
import type { List, Node } from '#engine';
import { ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { ActivePage } from '../ActivePage.ts';
import { ExchangeNorCell } from './ExchangeNorCell.ts';

const [HEAD, ROW] = [171, 135];

/** Lets the player exchange collected items for prizes. It shows a header, the player's items, and the offers. */
export class ExchangeTempLate extends ActivePage<Template.EXCHANGE_TEMPLATE> {
  protected readonly kind = Template.EXCHANGE_TEMPLATE;
  declare list: List;
  protected override readonly refreshedBy = AppEvent.NTF_UPDATE_EXCHANGE_TEMPLATE_ACTIVITY;

  onRefreshItem(row: Node, index: number): void {
    const [head, cell] = row.children;
    head.active = index === 0;
    cell.active = index > 0;
    // Row 1 looks up index -1 and finds undefined, which makes the cell show the collected items.
    // Row 2 gets the first offer.
    if (index > 0) cell.get(ExchangeNorCell)!.createNorItem(this.info, this.info.collection?.list?.[index - 2], index);
  }

  protected initView(): void {
    const offers = this.info.collection?.list ?? [];
    this.list.setCount(offers.length + 2);
    this.list.setSizes([HEAD, ROW, ...offers.map(() => ROW)]);
  }
}
