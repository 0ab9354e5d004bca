/*
 * Announces a group of special fish with a title and a picture, both chosen from one table by the
 * kind of prompt. The same table answers whether a kind has an announcement at all, so a new kind
 * needs just one entry.
 */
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
import { PromptType } from '../../../Net/Socket/game/types.ts';

/** Picture of the title and the fish. */
const COMING: { [T in PromptType]?: [word: string, fish: number] } = {
  [PromptType.lightning]: [FISH_COMING_TXT_BOLT, FISH.LIGHTNING],
  [PromptType.ice]: [FISH_COMING_TXT_FORZEN, FISH.ICE],
  [PromptType.bomb]: [FISH_COMMON_TXT_BOMB, FISH.BOMB],
  [PromptType.warhead]: [FISH_COMMON_TXT_WARHEAD, FISH.WARHEAD_SHARK],
  [PromptType.golden]: [FISH_COMMON_TXT_GOLD, FISH.GOLDEN_SWORDFISH],
  [PromptType.smallGolden]: [FISH_COMMON_TXT_MINIGOLD, FISH.GOLDEN_BUTTERFLY],
  [PromptType.goldenDragon]: [FISH_COMMON_TXT_GOLD_MUL, FISH.GOLDEN_DRAGON],
};
/**
 * Lets callers check a kind before they create the banner, since `refresh` has no pictures for
 * other kinds.
 */
export const isAnnounced = (kind: PromptType): boolean => kind in COMING;

/** Announces special fish. */
export class SpecialFishComing extends Component {
  wordArr: Sprite[] = [];
  fishIconArr: Sprite[] = [];

  refresh(kind: PromptType): void {
    // Comes before the lookup, so that a banner of an unlisted kind gets the same ending and
    // doesn't return without one.
    this.node.run(goesAfter(3.6));
    const pictures = COMING[kind];
    if (!pictures) return;
    const [word, fish] = pictures;
    // The title and the fish may each consist of several sprites, which have to show the same
    // picture.
    for (const sprite of this.wordArr) CommonUtil.updateSpriteFrame(sprite, word);
    for (const sprite of this.fishIconArr) CommonUtil.updateSpriteFrame(sprite, `game/binggoVORN/fish_bingo_${fish}_vorn`);
  }
}
