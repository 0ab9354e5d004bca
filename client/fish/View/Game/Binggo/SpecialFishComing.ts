import { Component, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { goesAfter } from '../../../Common/motions.ts';
import { FISH } from '../../../Core/AppDef.ts';
import {
  FISH_COMING_TXT_BOLT,
  FISH_COMING_TXT_FORZEN,
  FISH_COMMON_TXT_BOMB,
  FISH_COMMON_TXT_GOLD,
  FISH_COMMON_TXT_GOLD_MUL,
  FISH_COMMON_TXT_MINIGOLD,
  FISH_COMMON_TXT_WARHEAD,
} from '../../../Core/AppRes.ts';

/** Picture of the title and the fish, by the type that the server announces. */
const COMING: Record<number, [word: string, fish: number]> = {
  7: [FISH_COMING_TXT_BOLT, FISH.LIGHTNING],
  8: [FISH_COMING_TXT_FORZEN, FISH.ICE],
  9: [FISH_COMMON_TXT_BOMB, FISH.BOMB],
  10: [FISH_COMMON_TXT_WARHEAD, FISH.WARHEAD_SHARK],
  11: [FISH_COMMON_TXT_GOLD, FISH.GOLDEN_SWORDFISH],
  12: [FISH_COMMON_TXT_MINIGOLD, FISH.GOLDEN_BUTTERFLY],
  13: [FISH_COMMON_TXT_GOLD_MUL, FISH.GOLDEN_DRAGON],
};
export const isAnnounced = (kind: number): boolean => kind in COMING;

/** Announces special fish. */
export class SpecialFishComing extends Component {
  wordArr: Sprite[] = [];
  fishIconArr: Sprite[] = [];

  refresh(kind: number): void {
    this.node.run(goesAfter(3.6));
    if (!isAnnounced(kind)) return;
    const [word, fish] = COMING[kind];
    for (const sprite of this.wordArr) CommonUtil.updateSpriteFrame(sprite, word);
    for (const sprite of this.fishIconArr) CommonUtil.updateSpriteFrame(sprite, `game/binggoVORN/fish_bingo_${fish}_vorn`);
  }
}
