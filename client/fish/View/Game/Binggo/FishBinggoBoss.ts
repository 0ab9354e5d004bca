import type { Label } from '#engine';
import { NickUtil } from '#main/Util/NickUtil';
import type { Bingo } from '../Room/layers.ts';
import { FishBinggo } from './FishBinggo.ts';

/** Shows all players at the table that a boss was caught. */
export class FishBinggoBoss extends FishBinggo {
  nick!: Label;
  score!: Label;
  fishName!: Label;

  refreshView(nick: string, { score, fishName, co, fType }: Bingo): void {
    NickUtil.updateNickLabel(this.nick, nick, 6);
    this.score.text = String(score);
    this.fishName.text = fishName;
    this.showAnimal(fType);
    this.initAwardNum(co);
  }
}
