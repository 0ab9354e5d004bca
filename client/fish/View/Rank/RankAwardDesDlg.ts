/*
 * Explains how a ranking is settled and lists its prizes. Assigning `oInfo` fills the texts and
 * sets the row count, after which `onUpdateItem` draws each row from the stored prizes.
 */
import type { Label, List, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { RankAwards, RankPrize } from '../../Net/Web/rank/types.ts';
import { BOARDS } from './boards.ts';
import { RankAwardDlgItem } from './RankAwardDlgItem.ts';

/** The prizes for each rank. */
export class RankAwardDesDlg extends BaseDialog {
  titile!: Label;
  text!: Label;
  listNode!: List;
  private prizes: RankPrize[] = [];

  set oInfo({ type, list }: RankAwards['data']) {
    // Unknown types, and boards without `settledBy` such as the warhead board, get the general
    // title and the text for total assets.
    const { name, settledBy } = BOARDS[type] ?? {};
    this.titile.text = settledBy ? `${name}奖励` : '提示';
    this.text.text = `每天23:59:59结算当日排名，以${settledBy ?? '总资产'}排名结算奖励`;
    this.prizes = list ?? [];
    this.listNode.setCount(this.prizes.length);
    this.listNode.scrollToRow(0);
  }
  onUpdateItem(row: Node, index: number): void {
    row.get(RankAwardDlgItem)!.updateView(this.prizes[index]);
  }
}
