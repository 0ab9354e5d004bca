import { Component, type Node } from '#engine';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { GiftPackItem } from '../../Hall/GiftPackItem.ts';
import { foldLater, Slide } from './Slide.ts';

/** Position value of the offers in this drawer. */
const IN_DRAWER = 0;

/** The drawer with gift packs. */
export class GameGiftPackItem extends Component {
  /** The panel. Its width depends on the number of icons. */
  layoutBg!: Node;
  row!: Node;
  redDot!: Node;
  giftPackItem!: () => Node;
  private slide!: Slide;

  override onLoad(): void {
    super.onLoad();
    this.slide = new Slide(this.node, this.layoutBg, 30);
    hearWhileAlive(this, {
      NTF_GAME_LAYER_TOUCH_END: touch => this.slide.isClosedBy(touch) && this.hideBg(),
      NTF_SHOW_GIFT_PACK_CONTENT: () => this.slide.curShowBg || this.openForNow(),
      NTF_UPDATE_GIFT_PACK_LIST: () => this.updateView(),
      NTF_UPDATE_RED_ROT: () => this.updateRedDot(),
      NTF_HIDE_UPGRADE_CONTENT: () => this.slide.coversCountdown && this.hideBg(),
    });
  }
  /** Does nothing, because `NavigateLayer` requests the gift packs when it adds this drawer. */
  refreshView(): void {}

  updateView(): void {
    this.updateRedDot();
    this.row.destroyChildren();
    const packs = HallModel.getGiftPackListBySubPositon(IN_DRAWER);
    if (!packs.length) return this.hideBg();
    for (const pack of packs) this.row.add(this.giftPackItem()).get(GiftPackItem)?.refreshView(pack);
    this.layoutBg.width = this.row.width;
    if (this.slide.curShowBg) this.slide.move(true);
  }

  /** The offer for new players has a red dot if their carnival has one. */
  private updateRedDot(): void {
    this.redDot.active = HallModel.getIsHaveGiftPackRed();
  }

  onClick(): void {
    this.slide.toggle(this);
  }
  showBg(): void {
    if (this.row.children.length) this.slide.move(true);
    else prompt('暂无礼包');
  }
  /** Opens the drawer for a while, when a gift has flown into it. */
  private openForNow(): void {
    this.showBg();
    foldLater(this.node, () => this.hideBg());
  }
  hideBg(): void {
    this.slide.move(false);
  }
}
