import type { Label, Node, ScrollView } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { type LabelButton, pressTab } from '../../Common/Controls/LabelButton.ts';
import { make, type Template } from '../../Common/template.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_GMAE_EXCHANGE_TURRET_FLAG, ENUM_SHOP_TYPE, type KKCHANGETURRETINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { ShopItem } from '../Shop/ShopItem.ts';
import { FishTurretSkinItem } from './FishTurretSkinItem.ts';
import { sortIntoTabs } from './wardrobe.ts';

const { have, noHave, experCard } = ENUM_GMAE_EXCHANGE_TURRET_FLAG;
const EMPTY = { [have]: '您目前还没有炮台喔', [noHave]: '真棒，您已拥有全部炮台啦！', [experCard]: '您目前没有炮台体验卡喔' };

/** The turret skins that the player owns, can buy, or has a card for. */
export class TurretSkinDialog extends BaseDialog {
  tabs: LabelButton[] = [];
  scrollView!: ScrollView;
  content!: Node;
  emptyPanel!: Node;
  emptyLabel!: Label;
  skinItem!: Template;
  shopItem!: Template;
  private lists = sortIntoTabs([]);
  private selected = 0;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_CAUGHT_UP: () => dispatchEvent(AppEvent.REQ_TURRET_LIST, this.selected + 1) });
  }

  updateView(): void {
    this.lists = sortIntoTabs(HallModel.turretList);
    this.onClickSelectButton(this.selected);
    dispatchEvent(AppEvent.VIEW_CLOSE_CHANGE_TURRET_LAYER);
  }

  onClickSelectButton(tag: number): void {
    this.selected = tag;
    pressTab(this.tabs, tag);
    const tab: ENUM_GMAE_EXCHANGE_TURRET_FLAG = tag + 1;
    this.content.destroyChildren();
    for (const turret of this.lists[tab])
      if (tab === noHave) this.addOffer(turret);
      else this.addSkin(turret, tab);
    this.scrollView.scrollTo('start');
    this.emptyPanel.active = !this.lists[tab].length;
    this.emptyLabel.text = EMPTY[tab];
  }
  private addOffer({ prop }: KKCHANGETURRETINFO): void {
    const cell = this.content.add(make(this.shopItem)).get(ShopItem)!;
    cell.refreshData(ENUM_SHOP_TYPE.battery, prop);
    cell.setCallback(() => dispatchEvent(AppEvent.VIEW_OPEN_PAY_BATTERY_INFO, prop));
  }
  private addSkin(turret: KKCHANGETURRETINFO, tab: ENUM_GMAE_EXCHANGE_TURRET_FLAG): void {
    const cell = this.content.add(make(this.skinItem)).get(FishTurretSkinItem)!;
    cell.updateView(turret, tab);
    cell.setCallback(() => dispatchEvent(tab === have ? AppEvent.VIEW_OPEN_EQUIP_TURRET : AppEvent.VIEW_OPEN_USE_TURRET, turret));
  }

  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_TURRET_SKIN_LAYER);
  }
}
