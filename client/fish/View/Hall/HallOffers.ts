/*
 * Fills a strip with one item for each gift pack the model returns, up to four, and rebuilds it
 * when the list is announced as changed. Loading only registers the listener; drawing waits for
 * that event or a direct call.
 */
import { Component, type Node } from '#engine';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { GiftPackItem } from './GiftPackItem.ts';

/** Maximum number of offers in the list. */
const OFFERS = 4;

/** The list of gift packs on the left. */
export class HallOffers extends Component {
  giftPackLayout!: Node;
  giftPackItem!: () => Node;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPDATE_GIFT_PACK_LIST: () => this.updateGiftPackList() });
  }
  override start(): void {
    this.giftPackLayout.x = GameConfig.getSuitPosX(this.giftPackLayout.x, 50);
  }

  updateGiftPackList(): void {
    const { giftPackLayout: strip, giftPackItem } = this;
    // Without this, each update would append the packs to the old ones.
    strip.destroyChildren();
    for (const offer of HallModel.getGiftPackList(OFFERS)) strip.add(giftPackItem()).get(GiftPackItem)?.refreshView(offer);
  }
}
