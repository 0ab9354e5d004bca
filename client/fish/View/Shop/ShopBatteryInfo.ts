import type { Label, Node, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { DateUtil } from '#main/Util/DateUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_PRICE_TYPE, type KKSHOPBATTERYSINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FISH_ICON_MONEY, FISH_ICON_SHELL } from '../../Core/AppRes.ts';
import { TurretSale } from '../../Net/Web/shop/types.ts';
import { previewTurret } from './turretPreview.ts';

export interface SkillSlot {
  node: Node;
  icon: Sprite;
  name: Label;
  text: Label;
}

/** Key of the texts for turrets that don't have their own. */
const ANY_TURRET = -1;

/** Shows a turret with its skills while it is firing, and its price or where the player can win it. */
export class ShopBatteryInfo extends BaseDialog {
  turretName!: Label;
  /** How long the player can use the turret. */
  term!: Label;
  description!: Label;
  skills: SkillSlot[] = [];
  deadline!: Label;
  activityLines: Label[] = [];
  preview!: Node;
  buyBtn!: Node;
  priceIcon!: Sprite;
  price!: Label;
  private product = 0;

  refresh(offer: KKSHOPBATTERYSINFO): void {
    const skin = GameConfig.getBatteryInfoByType(offer.product_type);
    this.product = offer.product_id;
    this.turretName.text = skin?.battery_nick ?? offer.product_name;
    const days = GameConfig.getPropInfoByType(offer.product_type)?.day ?? 0;
    this.term.text = days > 0 ? `可使用${days}天` : '';
    this.description.text = skin?.battery_desc ?? '';
    this.showSkills(skin?.battery_attr ?? []);
    this.showSale(offer);
    previewTurret(this.preview, skin?.battery_id);
  }

  onBuy(): void {
    dispatchEvent(AppEvent.WEB_PAY_BATTERY, { propId: this.product, amount: 1 });
  }

  private showSkills(ids: number[]): void {
    for (const [i, { node, icon, name, text }] of this.skills.entries()) {
      const skill = GameConfig.turretSkillInfo[ids[i]];
      node.active = !!skill;
      if (!skill) continue;
      CommonUtil.updateSpriteFrame(icon, skill.attr_icon);
      name.text = skill.attr_name;
      text.text = skill.attr_desc;
    }
  }

  private showSale({ state, deadline, product_type, price_type, price_amount }: KKSHOPBATTERYSINFO): void {
    const forSale = state !== TurretSale.onlyWon;
    const turret = GameConfig.getPropInfoByType(product_type)?.turretType ?? ANY_TURRET;
    const notices = GameConfig.activityTurret[turret] ?? GameConfig.activityTurret[ANY_TURRET];
    for (const [i, line] of this.activityLines.entries()) line.text = forSale ? '' : notices[i];
    this.deadline.text =
      state === TurretSale.open && deadline > 0 ? `${DateUtil.getDateWholeString(deadline * 1000)}截止售卖` : '';
    this.buyBtn.active = forSale;
    this.price.text = String(price_amount);
    CommonUtil.updateSpriteFrame(this.priceIcon, price_type === ENUM_PRICE_TYPE.coin ? FISH_ICON_MONEY : FISH_ICON_SHELL);
  }
}
