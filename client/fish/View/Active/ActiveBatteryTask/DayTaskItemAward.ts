import { Component } from '#engine';
import type { CommonAwardItem } from '../../../Common/Awards/CommonAwardItem.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';

/** An award in the row of a task. Its amount isn't shortened. */
export class DayTaskItemAward extends Component {
  cell!: CommonAwardItem;

  refreshView(key: string, amount: number): void {
    const { cell } = this;
    cell.show(key, amount);
    cell.icon.node.active = !!GameConfig.getTaskAwardIconResByKey(key);
    cell.count.text = `+${amount}`;
  }
}
