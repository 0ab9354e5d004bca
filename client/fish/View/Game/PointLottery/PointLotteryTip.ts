/*
 * Asks whether to go on with a draw, in words chosen by the type in the event. Confirming runs the
 * callback from that event, and both answers end in the same closing step.
 */
import { type Label, now, type Toggle } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { inBlue } from '../../../Common/richText.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { _getMaxAwardType, treasureName } from './tiers.ts';

function wordsOf(type: 1 | 2): string[] {
  const info = GameModel.pointLotteryInfo;
  if (type === 2) {
    const best = treasureName(info.detail[_getMaxAwardType(info)]);
    return [`您的当前积分可以寻找${inBlue(best)}哦！是否继续寻宝?`, `（建议您去寻找${best}，奖励更高哦）`, '取  消', '确  认'];
  }
  // Takes the first tier above the score, so the tiers must be in ascending order. With tiers of
  // 100 and 500 and a score of 300, the text names the second and a gap of 200. If no tier costs
  // more, the gap shown is 1000000.
  const next = info.detail.find(tier => tier.score > info.score) ?? { name: '钻石', score: info.score + 1_000_000 };
  return [
    `仅差${inBlue(next.score - info.score)}黄金积分就可以寻找${inBlue(treasureName(next))}哦！是否继续寻宝?`,
    '（建议您捕获更多的黄金鱼再来寻宝，奖励更高哦）',
    '过会再来',
    '继续抽奖',
  ];
}

/** Shown before a draw if the player can soon afford a higher tier (1), or already can (2). */
export class PointLotteryTip extends BaseDialog {
  question!: Label;
  advice!: Label;
  noText!: Label;
  yesText!: Label;
  toggle!: Toggle;
  private claim: (() => void) | null = null;

  set oInfo({ type, func }: Events['NTF_OPEN_POINT_LOTTERY_TIP']) {
    this.claim = func;
    [this.question.text, this.advice.text, this.noText.text, this.yesText.text] = wordsOf(type);
  }
  onConfirm(): void {
    this.claim?.();
    this.onClose();
  }
  override onClose(): void {
    // Saved for both answers, because confirming closes through here too. PointLotteryLayer checks
    // this time only before a question of type 1.
    if (this.toggle.checked) FishStorageModel.pointLotteryTipTime = now();
    super.onClose();
  }
}
