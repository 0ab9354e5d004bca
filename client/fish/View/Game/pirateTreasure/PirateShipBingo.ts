import type { Label } from '#engine';
import { rollUp } from '../../../Common/rollUp.ts';
import { FishBinggo } from '../Binggo/FishBinggo.ts';

/** Scale of the amount. */
const DIGITS = 0.58;

/** What the player has won with a pirate ship. */
export class PirateShipBingo extends FishBinggo {
  scoreNode!: Label;

  override onLoad(): void {
    super.onLoad();
    this.leaveAfter(4);
  }

  updateView(chips: number, score = 0): void {
    this.rewrite(0, DIGITS);
    rollUp(this.numNode!, { total: chips, every: 0.05, write: shown => this.rewrite(shown, DIGITS) });
    this.scoreNode.node.active = score > 0;
    this.scoreNode.text = `海盗积分：${score}`;
  }
}
