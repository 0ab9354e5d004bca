/*
 * Fills the preview of a chest with one item for each prop in the award, replacing earlier items.
 */
import { Component, type Node } from '#engine';
import { make, type Template } from '../../../Common/template.ts';
import type { AwardMap } from '../../../Core/AppDef.ts';
import { FortuneTaskDailyAward } from './FortuneTaskDailyAward.ts';

const MARGIN = 44;

/** Shows the content of a chest while it is pressed. */
export class FortuneTaskAwardPanel extends Component {
  item!: Template;
  contianer!: Node;
  back!: Node;

  updateView(award: AwardMap): void {
    this.contianer.destroyChildren();
    for (const [key, amount] of Object.entries(award))
      this.contianer.add(make(this.item)).get(FortuneTaskDailyAward)?.updateView(key, amount);
    // Measured after the items have been added, because the background has to fit around them.
    this.back.width = this.contianer.box().width + MARGIN;
  }
}
