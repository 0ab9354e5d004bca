import type { Button, Label, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '../../Common/prompt.ts';
import { make, type Template } from '../../Common/template.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { PropInfo } from '../../Config/rows.ts';
import { KKCHANGETURRETINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { previewTurret } from '../Shop/turretPreview.ts';
import type { TurretSkills } from './TurretSkills.ts';
import { TurretUseItem } from './TurretUseItem.ts';
import { validityAfter, validityText } from './wardrobe.ts';

/** The player's cards for a turret skin. */
export class FishTurretUseDialog extends BaseDialog {
  turretName!: Label;
  validity!: Label;
  skills!: TurretSkills;
  preview!: Node;
  /** Contains the cards, their duration and the button. It is hidden while the skills are visible. */
  cardsNode!: Node;
  content!: Node;
  useItem!: Template;
  useBtn!: Button;
  changeLabel!: Label;
  private turret = new KKCHANGETURRETINFO();
  private cards: PropInfo[] = [];
  private selected = 0;

  refresh(turret: KKCHANGETURRETINFO): void {
    this.turret = turret;
    const held = (card: PropInfo): number => turret.packs.find(({ type }) => type === card.product_type)?.amount ?? 0;
    this.cards = GameConfig.getBatteryInfoByBatteryType(turret.type).filter(card => held(card) > 0);
    this.turretName.text = this.cards[0]?.name ?? '';
    const skin = GameConfig.getTurretSkinDataByType(turret.type);
    this.skills.show(skin);
    previewTurret(this.preview, skin?.battery_id);
    for (const [i, card] of this.cards.entries()) {
      const row = this.content.add(make(this.useItem)).get(TurretUseItem)!;
      row.updateView(card.day ?? 0, held(card), i);
      row.setCallBack(index => this.select(index));
    }
    this.useBtn.interactable = this.cards.length > 0;
    if (this.cards.length) this.select(0);
  }
  private select(index: number): void {
    this.selected = index;
    for (const [i, row] of this.content.children.entries()) row.get(TurretUseItem)!.setSelectVisible(i === index);
    this.validity.text = `使用后剩余有效期:${validityText(validityAfter(this.turret, this.cards[index].day ?? 0))}`;
  }

  clickUseTurret(): void {
    if (ViewModel.isSkillAimOrSpeed) prompt('瞄准或者狂暴状态下，不可使用炮台哦!');
    else dispatchEvent(AppEvent.WEB_USE_PROP, { productType: this.cards[this.selected].product_type! });
    this.onClose();
  }
  clickChangeBtn(): void {
    const details = !this.skills.node.active;
    this.skills.node.active = details;
    this.cardsNode.active = !details;
    this.changeLabel.text = details ? '体验卡' : '技能详情';
  }
}
