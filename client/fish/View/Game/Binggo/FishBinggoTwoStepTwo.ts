import type { Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import type { Bingo } from '../Room/layers.ts';
import { FishBinggo } from './FishBinggo.ts';

/** What the multiplier was worth, with the fish that brought it. */
export class FishBinggoTwoStepTwo extends FishBinggo {
  fishIcon: Sprite | null = null;

  refreshView({ co, fType, isCrown }: Bingo): void {
    this.initAwardNum(co);
    CommonUtil.updateSpriteFrame(this.fishIcon, `game/binggoVORN/fish_bingo_${isCrown ? 'crown_' : ''}${fType}_vorn.png`);
  }
}
