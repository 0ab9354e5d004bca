import type { Label, Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { NickUtil } from '#main/Util/NickUtil';
import type { Bingo } from '../Room/layers.ts';
import { FishBinggo } from './FishBinggo.ts';

/** A boss, for the whole table. */
export class FishBinggoBoss extends FishBinggo {
  nick: Label | null = null;
  score: Label | null = null;
  fishName: Label | null = null;
  fishIcon: Sprite | null = null;

  refreshView(nick: string, { score, fishName, co, fType }: Bingo): void {
    if (this.nick) NickUtil.updateNickLabel(this.nick, nick, 6);
    if (this.score) this.score.text = String(score);
    if (this.fishName) this.fishName.text = fishName;
    CommonUtil.updateSpriteFrame(this.fishIcon, `game/binggoVORN/fish_bingo_boss_${fType}_vorn.png`);
    this.initAwardNum(co);
  }
}
