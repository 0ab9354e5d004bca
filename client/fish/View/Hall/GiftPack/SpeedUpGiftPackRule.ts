/*
 * Fills the labels with the rules for one of the two boosts, one line per label.
 */
import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';

/**
 * The word is used in the heading only, while the number appears in the other lines.
 */
const rules = (word: string, multiple: number, shells: number): string[] => [
  `规则说明（直升${word}倍）：`,
  '1.玩家购买礼包后，系统会自动解锁玩家的炮台倍率',
  `2.玩家倍率>${multiple}倍，该礼包无法进行购买`,
  `3.礼包中直升${multiple}倍的道具奖励为贝壳，数量为${shells}`,
  `4.玩家当前倍率提升至${multiple}后若剩余贝壳则返还玩家`,
];

export class SpeedUpGiftPackRule extends BaseDialog {
  textContent: Label[] = [];

  refresh(multiple: number): void {
    const lines = multiple === 100 ? rules('百', 100, 120) : rules('千', 1000, 440);
    // The list has five lines, so there can be at most five labels, in the order of the text.
    for (const [i, line] of this.textContent.entries()) line.text = lines[i];
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_GIFT_BACK_SPEED_LEVEL_RULE);
  }
}
