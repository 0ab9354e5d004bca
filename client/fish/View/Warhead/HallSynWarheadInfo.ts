import type { Button, Label, Node, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { KKWARHEADFRAGMENTINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';

/** Makes warheads from fragments. */
export class HallSynWarheadInfo extends BaseDialog {
  icon!: Sprite;
  nameLabel!: Label;
  description!: Label;
  fragments: Sprite[] = [];
  ownLabel!: Label;
  /** The selected number of warheads, on the picture and between the buttons. */
  countLabels: Label[] = [];
  costLabel!: Label;
  subBtn!: Button;
  addBtn!: Button;
  addTenBtn!: Button;
  synBtn!: Node;
  tooFew!: Node;

  private recipe = new KKWARHEADFRAGMENTINFO();
  private most = 0;
  private count = 1;

  refreshView(productType: number): void {
    const warhead = GameConfig.getWarheadInfoByFragmentType(productType);
    const recipe = warhead && HallModel.warheadSynCfg[warhead.fragmentsInfo.key];
    if (!warhead || !recipe) return;
    const own = HallModel.getMyPropNum(warhead.fragmentsInfo.key);
    const prop = GameConfig.getTaskAwardIconResByKey(warhead.key);
    this.recipe = recipe;
    this.most = Math.floor(own / recipe.use);
    CommonUtil.updateSpriteFrame(this.icon, prop?.res ?? '');
    for (const fragment of this.fragments) CommonUtil.updateSpriteFrame(fragment, warhead.fragmentsInfo.res);
    this.nameLabel.text = warhead.name;
    this.description.text = prop?.des ?? '';
    this.ownLabel.text = `${own}个`;
    this.synBtn.active = this.most > 0;
    this.tooFew.active = !this.most;
    this.show(1);
  }
  private show(count: number): void {
    this.count = count;
    this.subBtn.interactable = count > 1;
    this.addBtn.interactable = count + 1 <= this.most;
    this.addTenBtn.interactable = count + 10 <= this.most;
    for (const label of this.countLabels) label.text = `${count}个`;
    this.costLabel.text = String(count * this.recipe.use);
  }

  onSubBtn(): void {
    this.show(this.count - 1);
  }
  onAddBtn(): void {
    this.show(this.count + 1);
  }
  onAddTenBtn(): void {
    this.show(this.count + 10);
  }
  onClickSyn(): void {
    this.onClose();
    dispatchEvent(AppEvent.WEB_GAME_SYNTHETIC_WARHEAD, { productId: this.recipe.fid, amount: this.count });
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_HALL_WARHEAD_SYN);
  }
}
