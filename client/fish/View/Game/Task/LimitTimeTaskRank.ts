import { Component, type Node } from '#engine';

/** The rank of a seat in the timed task. */
export class LimitTimeTaskRank extends Component {
  ranks: Node[] = [];

  /** Shows a rank, counted from 1. */
  setRank(place: number): void {
    for (const [i, badge] of this.ranks.entries()) badge.active = i + 1 === place;
  }
}
