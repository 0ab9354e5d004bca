import { Component, type Label, type Node } from '#engine';
import { DateUtil } from '#main/Util/DateUtil';
import type { PageHead } from '../../../Net/Web/activities/types.ts';
import { periodText } from '../ActivePage.ts';

/** Invites the player to join a class. */
export class ActiveRanktemplateClass extends Component {
  timeTxt!: Label;
  /** A label for each issue. The last one is also used for all later issues. */
  timeList: Node[] = [];

  refresh(info: Partial<PageHead>, index: number): void {
    this.node.active = true;
    this.timeTxt.text = periodText(info, DateUtil.getYearMonthDayStringSp);
    for (const [i, mark] of this.timeList.entries()) mark.active = i + 1 === Math.min(index, this.timeList.length);
  }
}
