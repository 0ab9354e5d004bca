import { type Button, Component, type Label, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { CustomSlider } from '../../../../Common/Controls/CustomSlider.ts';
import { propTitle, showProp } from '../../../../Common/propLooks.ts';
import { make, type Template } from '../../../../Common/template.ts';
import { hearWhileAlive } from '../../../../Common/whileAlive.ts';
import { GameConfig } from '../../../../Config/GameConfig.ts';
import { KKRECYCLEPROP } from '../../../../Core/AppDef.ts';
import { AppEvent } from '../../../../Core/AppEvent.ts';
import { HallModel } from '../../../../Models/HallModel.ts';
import { KpRecyclePropItem } from './KpRecyclePropItem.ts';

/** Exchanges props for another one. The server sets the rates. */
export class KpRecyclePanel extends Component {
  emptyPanel!: Node;
  recycleArea!: Node;
  content!: Node;
  item!: Template;
  icon!: Sprite;
  /** The picture, name and number of the prop that the player has chosen. */
  chosen!: Node;
  propName!: Label;
  countLabel!: Label;
  slider!: CustomSlider;
  subBtn!: Button;
  addBtn!: Button;
  maxBtn!: Button;
  recycleBtn!: Button;
  rewardItem!: Node;
  rewardIcon!: Sprite;
  rewardNum!: Label;
  /** The entry in the model. Its number changes with the response of the server. */
  private current = new KKRECYCLEPROP();
  private count = 1;
  /** False after the last piece of a prop was recycled, until the player chooses another prop. */
  private isChosen = true;

  override start(): void {
    hearWhileAlive(this, { NTF_UPDATE_RECYCLE_LAYER: data => this.onUpdateView(data) });
    this.slider.setSliderFunc(() => this.handlerSlider());
    this.refreshView();
  }

  refreshView(): void {
    const { props, barters } = HallModel.recycleList;
    this.emptyPanel.active = !props.length;
    this.recycleArea.active = props.length > 0;
    if (!props.length) return;
    if (barters.length) showProp(this.rewardIcon, GameConfig.getPropInfoByKey(barters[0].key));
    this.content.destroyChildren();
    for (const prop of props)
      this.content
        .add(make(this.item))
        .get(KpRecyclePropItem)!
        .refreshView(prop, tapped => this.clickPropItem(tapped));
    const { key } = this.current;
    const kept = key ? props.find(prop => prop.key === key) : props[0];
    // if the prop is gone, another tap on the button must not recycle the next one
    this.select(kept ?? props[0], !!kept && this.isChosen);
  }
  onUpdateView(gone: boolean): void {
    if (gone) this.refreshView();
    else this.select(this.current);
  }

  clickPropItem(prop: KKRECYCLEPROP): void {
    if (prop.key !== this.current.key || !this.isChosen) this.select(prop);
  }
  private select(prop: KKRECYCLEPROP, isChosen = true): void {
    this.current = prop;
    this.isChosen = isChosen;
    this.slider.touchEnable = this.chosen.active = isChosen;
    for (const node of this.content.children) {
      const cell = node.get(KpRecyclePropItem)!;
      cell.updatePropNum();
      if (isChosen && cell.propInfo.key === prop.key) cell.showSelect();
      else cell.hideSelect();
    }
    const known = GameConfig.getPropInfoByKey(prop.key);
    showProp(this.icon, known);
    this.propName.text = known ? propTitle(known) : '';
    this.choose(1);
  }

  /** `button` is "0" for minus, "1" for plus, and "2" for all. */
  clickSelect(_event: unknown, button: string): void {
    this.choose([this.count - 1, this.count + 1, this.current.num][Number(button)]);
  }
  private choose(count: number): void {
    this.showCount(count);
    this.slider.minPercent = Math.floor(100 / this.current.num);
    this.slider.percent = Math.floor((100 * this.count) / this.current.num);
  }
  /** Leaves the knob where the finger is, instead of moving it to the rounded value. */
  handlerSlider(): void {
    this.showCount(Math.floor((this.slider.percent * this.current.num) / 100));
  }
  private showCount(count: number): void {
    const { num, recv } = this.current;
    this.count = Math.max(1, Math.min(count, num));
    this.countLabel.text = `x${this.count}`;
    this.subBtn.interactable = this.count > 1;
    this.addBtn.interactable = this.maxBtn.interactable = this.isChosen && this.count < num;
    const [barter] = HallModel.recycleList.barters;
    const reward = barter?.value > 0 ? Math.floor((recv * this.count) / barter.value) : 0;
    this.rewardItem.active = this.recycleBtn.interactable = this.isChosen && reward >= 1;
    this.rewardNum.text = String(reward);
  }

  clickRecycle(): void {
    dispatchEvent(AppEvent.WEB_GET_RECYCLE_AWARD, { key: this.current.key, num: this.count });
  }
  clickRecycleRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_RECYCLE_RULE);
  }
}
