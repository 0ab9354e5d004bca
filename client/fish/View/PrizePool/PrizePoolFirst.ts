/*
 * Adds the winner and a rising amount to a node that also carries a `PrizePoolBinggo`. Since that
 * component destroys the shared node after its animation, this one disappears with it.
 */
import { Component, type Label } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { NickUtil } from '#main/Util/NickUtil';
import { rollUp } from '../../Common/rollUp.ts';
import { PrizePoolBinggo } from './PrizePoolBinggo.ts';

/** Additional content of the grand prize: it counts up, and shows the winner's name. */
export class PrizePoolFirst extends Component {
  head!: Avatar;
  nick!: Label;

  updateView(userId: number, amount: number, address: string, nick: string, face: string): void {
    const prize = this.node.get(PrizePoolBinggo)!;
    // Each step goes through `updateView`, so the plate is fitted again as the number grows.
    // Without a positive amount nothing is counted.
    if (amount > 0) rollUp(prize.label.node, { total: amount, every: 0, steps: 41.5, write: shown => prize.updateView(shown) });
    this.head.refresh(userId, address, face);
    if (nick) NickUtil.updateNickLabel(this.nick, nick, 6);
  }
}
