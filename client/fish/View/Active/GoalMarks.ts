/*
 * Translates a goal's status into the button, link or mark at the end of its row. Each call to
 * show sets the visibility of all of them again, so nothing remains from an earlier status.
 */
import { Component, type Node, type Sprite } from '#engine';
import {
  FISH_ACTIVE_STAUTS_ICON_FINISH,
  FISH_ACTIVE_STAUTS_ICON_NO_BEGIN,
  FISH_ACTIVE_STAUTS_ICON_OVER,
  FISH_ACTIVE_STAUTS_ICON_UNDERWAY,
} from '../../Core/AppRes.ts';
import { GoalStatus } from '../../Net/Web/activities/types.ts';

/** The right end of a task's row: a button to collect the award, a link, or a mark. */
export class GoalMarks extends Component {
  claim!: Node;
  go: Node | null = null;
  mark!: Sprite;
  /**
   * The only mark that can be replaced per instance; the others are fixed.
   */
  claimedMark = FISH_ACTIVE_STAUTS_ICON_FINISH;

  show(status: number, leadsSomewhere = false): void {
    const goes = status === GoalStatus.underWay && leadsSomewhere;
    const mark = {
      [GoalStatus.underWay]: goes ? '' : FISH_ACTIVE_STAUTS_ICON_UNDERWAY,
      [GoalStatus.claimed]: this.claimedMark,
      [GoalStatus.over]: FISH_ACTIVE_STAUTS_ICON_OVER,
      [GoalStatus.notBegun]: FISH_ACTIVE_STAUTS_ICON_NO_BEGIN,
    }[status];
    this.claim.active = status === GoalStatus.claimable;
    if (this.go) this.go.active = goes;
    // Claimable has no entry above, so the mark gives way to the claim button. An unknown status
    // shows neither.
    this.mark.node.active = !!mark;
    if (mark) this.mark.frame = mark;
  }
}
