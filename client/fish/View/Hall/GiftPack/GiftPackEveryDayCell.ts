/*
 * Paints one daily pack and starts its purchase. `refresh` stores the ids and the price along with
 * painting, and onBuy hands these stored values to askToBuy, so a tap always concerns the pack
 * painted last.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { CommonAwardItem } from '../../../Common/Awards/CommonAwardItem.ts';
import { make, type Template } from '../../../Common/template.ts';
import type { DailyPack } from '../../../Net/Web/giftPack/types.ts';
import { askToBuy } from './confirm.ts';

const BADGES = 7;
/**
 * Index 2 gives the picture with number 3. A missing index becomes -1 and, like 7 or more, gives
 * the general badge.
 */
const badgeOf = (index = -1): string =>
  index >= 0 && index < BADGES
    ? `hall/gift_pack/giftPackVORN/fish_gift_pack_every_disconts_icon_${index + 1}_vorn`
    : 'giftPack/daily_badge';

/** A daily gift pack. */
export class GiftPackEveryDayCell extends Component {
  liftIcon!: Sprite;
  layOut!: Node;
  buyBtn!: Node;
  hadBuyIcon!: Node;
  awardItem!: Template;
  price!: Label;
  private gift = { id: -1, type: -1 };
  private item = { productid: -1, price: 0 };

  refresh({ index, haveget, price = 10_000, productid = -1, goods }: Partial<DailyPack>, id: number, type: number): void {
    this.gift = { id, type };
    this.item = { productid, price };
    CommonUtil.updateSpriteFrame(this.liftIcon, badgeOf(index));
    this.price.text = String(price);
    // Exactly one of the button and the bought sign is visible. Any `haveget` other than 1, even a
    // missing one, leaves the button.
    this.buyBtn.active = haveget !== 1;
    this.hadBuyIcon.active = haveget === 1;
    // A cell can be refreshed repeatedly, and without this the awards would pile up.
    this.layOut.destroyChildren();
    for (const [key, value] of Object.entries(goods ?? {})) {
      const cell = make(this.awardItem);
      this.layOut.add(cell);
      cell.get(CommonAwardItem)!.refresh({ key, value, scale: 0.8, bShowArm: false, bShowName: true, bTouch: false }, '0054AB');
    }
  }

  onBuy(): void {
    askToBuy(this.gift, this.item);
  }
}
