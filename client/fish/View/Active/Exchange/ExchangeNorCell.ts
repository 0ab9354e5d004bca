/*
 * Fills one row of the exchange page, either with the player's collected items or with an offer
 * and its costs. Both forms start from the packs of the collection, which decide which items can
 * appear and in what order. For an offer, the id and row index are kept, and a tap on the exchange
 * button sends them together with the id of the page's activity.
 */
import { type Button, Component, type Label, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ACTIVE_STAUST } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { CollectionPage, Swap } from '../../../Net/Web/activities/types.ts';
import { openRules, pageUnder } from '../ActivePage.ts';

const UNLIMITED = -1;
const DISABLED = 1;
/**
 * Key for a pack whose type has no entry in the game configuration.
 */
const UNKNOWN = '-1';

/** An offer. Without one, the row shows the player's collected items. */
export class ExchangeNorCell extends Component {
  title!: Label;
  held!: Node;
  items!: AwardStrip;
  arrow!: Node;
  goods!: AwardStrip;
  exchangeBtn!: Button;
  ruleBtn!: Node;
  private rules = '';
  private asked = { id: 0, index: 0 };

  createNorItem({ collection, status, rulestr = '' }: Partial<CollectionPage>, swap: Swap | undefined, index: number): void {
    const held = (collection?.packs ?? []).map(({ type, amount }) => ({
      key: GameConfig.newGetPropInfoByType(type)?.key ?? UNKNOWN,
      amount,
    }));
    this.rules = rulestr;
    this.held.active = !swap;
    this.ruleBtn.active = !swap && !!rulestr;
    // Visibility is set for both forms, so a row can change from one to the other when it is
    // filled again.
    for (const node of [this.title.node, this.arrow, this.goods.node, this.exchangeBtn.node]) node.active = !!swap;
    if (!swap) {
      this.items.fill(held, (cell, { key, amount }) => cell.show(key, amount, true));
      return;
    }

    const { id, consume = {}, goods, limit = 0, current = 0, state } = swap;
    this.asked = { id, index };
    // A limit of 5 with 2 used shows 3.
    this.title.text = `剩余兑换次数:${limit === UNLIMITED ? '不限' : limit - current}`;
    // Costs are looked up by item key, and a pack without a known key takes the first cost of the
    // offer. Packs that the offer doesn't use get undefined and are dropped below, while a cost of
    // 0 stays.
    const costs = held.map(({ key }) => ({ key, amount: key === UNKNOWN ? Object.values(consume)[0] : consume[key] }));
    this.items.fill(
      costs.filter(({ amount }) => amount !== undefined),
      (cell, { key, amount }) => cell.show(key, amount, true),
    );
    this.goods.show(goods);
    const isClosed = status === ACTIVE_STAUST.WAITING || status === ACTIVE_STAUST.END || state === DISABLED;
    // The activity and the offer must both be open, and an exchange must be left. An unlimited
    // offer skips the count, since current is never below -1 in a normal count.
    this.exchangeBtn.interactable = !isClosed && (limit === UNLIMITED || current < limit);
  }

  onClickGetAwardBtn(): void {
    const { activeId } = pageUnder(this.node);
    dispatchEvent(AppEvent.WEB_ACTIVE_MORVAT_GET_AWARD_RESULT, { activeId, ...this.asked });
  }
  onClickRuleBtn(): void {
    openRules(this.rules);
  }
}
