import { Component, type Node } from '#engine';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { GiftPackItem } from '../../Hall/GiftPackItem.ts';
import { foldLater, Slide } from './Slide.ts';

/** Place of the offers that lie in the drawer. */
const IN_DRAWER = 0;

/** The drawer of gift packs. */
export class GameGiftPackItem extends Component {
  /** The panel, which is as wide as its row of icons. */
  layoutBg!: Node;
  row!: Node;
  redDot!: Node;
  giftPackItem!: () => Node;
  private slide!: Slide;

  override onLoad(): void {
    super.onLoad();
    this.slide = new Slide(this.node, this.layoutBg, 30);
    hearWhileAlive(this, {
      NTF_GAME_LAYER_TOUCH_END: ({ point }) => this.slide.holds(point) || this.hideBg(),
      NTF_SHOW_GIFT_PACK_CONTENT: () => this.slide.curShowBg || this.openForNow(),
      NTF_UPDATE_GIFT_PACK_LIST: () => this.updateView(),
      NTF_UPDATE_RED_ROT: () => this.updateRedDot(),
      NTF_HIDE_UPGRADE_CONTENT: () => this.slide.coversCountdown && this.hideBg(),
    });
  }
  /** Nothing to do as the column shows the drawer: the column itself asks for the packs. */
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

  /** The offer to newcomers has news when their carnival has. */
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
  /** Opens the drawer for a while: a gift has flown into it. */
  private openForNow(): void {
    this.showBg();
    foldLater(this.node, () => this.hideBg());
  }
  hideBg(): void {
    this.slide.move(false);
  }
}
