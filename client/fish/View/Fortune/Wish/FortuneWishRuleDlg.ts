/*
 * Shows the rules of the wish pool as one label text; the opening hours are the variable part and
 * come from the caller.
 */
import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';

export class FortuneWishRuleDlg extends BaseDialog {
  txt!: Label;

  /** `begin` and `end` are the opening hours of the pool. */
  updateView(begin: string, end: string): void {
    // The `\n` inside an entry breaks a long rule by hand, and `join` separates the entries. A
    // rule that gets longer needs its own break.
    this.txt.text = [
      '许愿参与：',
      `1.许愿池每天${begin}-${end}开启；`,
      '2.许愿池中花费许愿石可以参与许愿，每成功参与1人次即\n可获得一个许愿码；',
      '3.中奖的许愿码由系统随机产生，vav做游戏凭良心，\n完全随机，参与次数越多，中奖概率越大；',
      '4.参与人次不足时，自动把该人次延迟至下一期中，跨天\n也会延期，期数不变，仅开奖时间进行延迟；',
      '5.参加固定人次许愿时，若本期许愿次数>开奖所需次数，\n多余许愿石会自动许愿至下一期。',
      '6.许愿获得奖品将保留30天，超出后奖励将会消失。',
      '许愿石获得：',
      '1.通过任务获得；',
      '2.捕鱼会随机掉落许愿石。',
    ].join('\n');
  }
  override onClose(): void {
    dispatchEvent(AppEvent.NTF_CLOSE_WISH_RULE_DIALOG);
  }
}
