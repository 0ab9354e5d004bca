import { Component, type Label, type Node } from '#engine';
import { daysText } from '../../Common/propLooks.ts';

/** A type of card, with its duration and the player's number of these cards. */
export class TurretUseItem extends Component {
  dayLabel!: Label;
  countLabel!: Label;
  selectMark!: Node;
  private index = 0;
  private tapped?: (index: number) => void;

  updateView(day: number, count: number, index: number): void {
    this.index = index;
    this.dayLabel.text = daysText(day);
    this.countLabel.text = `拥有${count}张`;
  }
  setCallBack(tapped: (index: number) => void): void {
    this.tapped = tapped;
  }
  setSelectVisible(visible: boolean): void {
    this.selectMark.active = visible;
  }
  onMenuClick(): void {
    this.tapped?.(this.index);
  }
}
