import { Component, type Node } from '#engine';
import type { LabelButton } from '../../../Common/Controls/LabelButton.ts';

/** The tab for a day. */
export class DaySelectItem extends Component {
  button!: LabelButton;
  nodeToday!: Node;

  refreshView(day: number, today: number, tapped: () => void): void {
    this.button.setString(day < today ? '已结束' : `第${day + 1}天`);
    this.button.setCallback(tapped);
    this.nodeToday.active = day === today;
  }
}
