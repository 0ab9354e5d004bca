/*
 * Fills one row of a ranking, with an icon for the first three ranks and a number for the others.
 */
import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { NickUtil } from '#main/Util/NickUtil';

/** A player in the ranking of the panel. */
export class WorldBossCell extends Component {
  rankNum!: Label;
  rankIcon!: Sprite;
  nick!: Label;
  money!: Label;

  updateView(rank: number, nick: string, amount: number): void {
    // Rank 0 stands for a player beyond the listed ranks. It gets no crown and is shown as 999+,
    // while rank 4 is shown as 4.
    const crowned = rank >= 1 && rank <= 3;
    this.rankIcon.node.active = crowned;
    this.rankNum.node.active = !crowned;
    if (crowned) CommonUtil.updateSpriteFrame(this.rankIcon, `common/rankingListVORN/fish_ranking_list_king_${rank}`);
    this.rankNum.text = rank === 0 ? '999+' : String(rank);
    NickUtil.updateNickLabel(this.nick, nick, 6);
    this.money.text = MoneyUtil.getCalculateMoney(amount);
  }
}
