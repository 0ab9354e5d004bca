/*
 * Builds the shop page from the activity's list. The entry whose key is RENEW is sold by the
 * page's own button, and the other entries become item nodes, one of them marked as the bargain.
 * initView also stores the renewal's cost, which onBuy later reads to decide between a refusal, a
 * confirmation and a direct order.
 */
import type { Label, Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { prompt } from '#main/Net/Web/Account/refusal';
import { DateUtil } from '#main/Util/DateUtil';
import { ENUM_CONFIRM_DLG_TYPE, ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import type { MysteryEntry } from '../../../Net/Web/activities/types.ts';
import { ActivePage } from '../ActivePage.ts';
import { NewYearShopItem } from './NewYearShopItem.ts';

const RENEW = 'prayer';

/** The product with the best discount that is still available. If there are several, it returns the first. */
export const bargainOf = (articles: readonly MysteryEntry[]): MysteryEntry | undefined =>
  articles.filter(({ off, buys, limit }) => off < 10 && buys < limit).sort((a, b) => a.off - b.off)[0] ?? articles[0];

export class NewYearShop extends ActivePage<Template.NEW_YEAR_SHOP> {
  protected readonly kind = Template.NEW_YEAR_SHOP;
  layout!: Node;
  shopItem!: () => Node;
  freePrice!: Node;
  priceNode!: Node;
  norPrice!: Label;
  disButton!: Node;
  private cost = 0;

  /**
   * Too few coins end the purchase before a dialog or request is made. A cost of 0 skips the
   * confirmation. A cost above 0 asks first only if getIsDiffDay accepts the stored time, and is
   * ordered directly otherwise.
   */
  onBuy(): void {
    const order = { index: RENEW, amount: 1, activityid: this.activeId };
    const money = this.cost;
    if (AccountModel.myUserInfo.coin < money) prompt('Tamsu币不足了哦，补充点再来购买吧~');
    else if (money > 0 && DateUtil.getIsDiffDay(FishStorageModel.newYearActiveTime))
      dispatchEvent(AppEvent.VIEW_OPEN_COMMON_CONFIRM_DLG, { type: ENUM_CONFIRM_DLG_TYPE.kActiveNewYearShop, money, ...order });
    else dispatchEvent(AppEvent.WEB_BUY_ACTIVE_NEW_YEAR_SHOP, order);
  }

  protected initView(): void {
    const { lists = [] } = this.info;
    const articles = lists.filter(({ key }) => key !== RENEW);
    // Compared by identity in the loop, so it has to come from the same array. It can be a
    // sold-out product if nothing better is left; the item then hides its highlight itself.
    const bargain = bargainOf(articles);
    for (const entry of articles) {
      const item = this.shopItem();
      this.layout.add(item);
      item.get(NewYearShopItem)!.refreshItme(entry, this.activeId, entry === bargain);
    }
    const renewal = lists.find(({ key }) => key === RENEW);
    if (!renewal) return;
    const { cost, buys, limit } = renewal;
    this.cost = cost;
    this.norPrice.text = String(cost);
    // A cost of 0 shows freePrice whatever buys says. With a cost of 8, buys 0 of 1 shows
    // priceNode and buys 1 of 1 shows disButton.
    (cost <= 0 ? this.freePrice : buys < limit ? this.priceNode : this.disButton).active = true;
  }
}
