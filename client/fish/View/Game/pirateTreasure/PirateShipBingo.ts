import type { Label } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { goesAfter } from '../../../Common/motions.ts';
import { rollUp } from '../../../Common/rollUp.ts';
import { FishBinggo } from '../Binggo/FishBinggo.ts';

/** Of the score's line on the screen, however small the panel stands at another's seat. */
const LEAST_SCALE = 0.85;

/** What a voyage has brought. */
export class PirateShipBingo extends FishBinggo {
  scoreNode!: Label;

  override onLoad(): void {
    super.onLoad();
    this.node.run(goesAfter(4));
  }

  updateView(chips: number, score = 0): void {
    const row = this.initAwardNum(0, 0.58)!;
    rollUp(this.numNode!, { total: chips, every: 0.05, write: shown => (row.text = String(shown)) });
    this.scoreNode.node.active = score > 0;
    this.scoreNode.node.scale = Math.max(1, (LEAST_SCALE * WindowUtil.SCALE_FIT) / this.node.scale);
    this.scoreNode.text = `海盗积分：${score}`;
  }
}
