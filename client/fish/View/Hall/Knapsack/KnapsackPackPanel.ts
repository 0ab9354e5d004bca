/*
 * Builds the cards from the model once on load, and then follows two events that report a type
 * with its new amount. Both change or remove the matching card, and using a prop can also request
 * the whole backpack again.
 */
import { Component, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { make, type Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { KnapsackItem } from './KnapsackItem.ts';

/** A card for each prop that the player owns. */
export class KnapsackPackPanel extends Component {
  grid!: Node;
  emptyPanel!: Node;
  item!: Template;

  override onLoad(): void {
    hearWhileAlive(this, {
      USE_PROP_SUCCEED: ({ type, amount }) => this.onUsed(type, amount),
      PRESENT_PROP_SUCCEED: ({ type, amount }) => this.updateView(type, amount),
    });
    for (const pack of HallModel.packInfos) this.grid.add(make(this.item)).get(KnapsackItem)!.refresh(pack);
    this.showEmpty();
  }

  /**
   * Props of the type battery skip the request. A type that the config doesn't know has no
   * propType, so it does cause one.
   */
  private onUsed(type: number, amount: number): void {
    this.updateView(type, amount);
    // the response only contains the new number of the prop itself, and not the props that it contained
    if (GameConfig.getPropInfoByType(type)?.propType !== 'battery') dispatchEvent(AppEvent.WEB_GET_KNAPSACK_INFO, true);
  }
  updateView(type: number, amount: number): void {
    // If no card has this type, nothing is changed or removed, and only the empty state is checked
    // again.
    const cell = this.grid.children.map(node => node.get(KnapsackItem)!).find(item => item.getProductType() === type);
    if (amount > 0) cell?.refreshPropNum(amount);
    else cell?.node.destroy();
    this.showEmpty();
  }
  private showEmpty(): void {
    // The model decides here, not the number of cards, so packInfos has to be up to date before
    // the event arrives.
    this.emptyPanel.active = !HallModel.packInfos.length;
    this.grid.active = !this.emptyPanel.active;
  }
}
