import { Component, type Node } from '#engine';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import type { AwardMap } from '../../../Core/AppDef.ts';

const MARGIN = 44;

/** What lies in an activity box, shown while a finger is on it. */
export class FortuneTaskAwardPanel extends Component {
  cells!: AwardStrip;
  back!: Node;

  updateView(award: AwardMap): void {
    this.cells.show(award);
    this.back.width = this.cells.node.box().width + MARGIN;
  }
}
