import { Component, type Label, type Node } from '#engine';
import { DateUtil } from '#main/Util/DateUtil';
import type { PageHead } from '../../../Net/Web/activities/types.ts';
import { periodText } from '../ActivePage.ts';

/** Invites to an issue of the class. */
export class ActiveRanktemplateClass extends Component {
  timeTxt!: Label;
  /** A mark for each issue; the last serves all later ones. */
  timeList: Node[] = [];

  refresh(info: Partial<PageHead>, index: number): void {
    this.node.active = true;
    this.timeTxt.text = periodText(info, DateUtil.getYearMonthDayStringSp);
    for (const [i, mark] of this.timeList.entries()) mark.active = i + 1 === Math.min(index, this.timeList.length);
  }
}
