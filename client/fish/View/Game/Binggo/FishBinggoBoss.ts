import type { Label } from '#engine';
import { NickUtil } from '#main/Util/NickUtil';
import type { Bingo } from '../Room/layers.ts';
import { FishBinggo } from './FishBinggo.ts';

/** Shows all players at the table that a boss was caught. */
export class FishBinggoBoss extends FishBinggo {
  nick: Label | null = null;
  score: Label | null = null;
  fishName: Label | null = null;

  refreshView(nick: string, { score, fishName, co, fType }: Bingo): void {
    if (this.nick) NickUtil.updateNickLabel(this.nick, nick, 6);
    if (this.score) this.score.text = String(score);
    if (this.fishName) this.fishName.text = fishName;
    this.showAnimal(fType);
    this.initAwardNum(co);
  }
}
