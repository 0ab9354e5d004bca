/*
 * Lists the player's codes for one draw in rows of several labels. The `oInfo` setter stores the
 * codes and sets the number of rows, and `onUpdateItem` cuts out the part for each row.
 */
import { Component, type Label, type List, type Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { WishRecord } from '../../../Net/Web/fortune/types.ts';

/**
 * Must match the number of labels in a row, or codes would be skipped or repeated.
 */
export const CODES_IN_ROW = 5;

export class FortuneWishCodeItem extends Component {
  labels: Label[] = [];

  updateView(codes: string[]): void {
    // Labels beyond the last code are emptied, since a reused row may still show old codes.
    for (const [i, label] of this.labels.entries()) label.text = codes[i] ?? '';
  }
}

/** The player's codes in a draw. */
export class FortuneWishCodeDlg extends BaseDialog {
  issus!: Label;
  times!: Label;
  scrollView!: List;
  private codes: string[] = [];

  set oInfo({ issue, codes }: WishRecord) {
    this.codes = codes?.mine ?? [];
    this.issus.text = `第${issue}期`;
    this.times.text = `本期共参与：${codes?.all ?? 0}人次`;
    // 12 codes need 3 rows. The last one starts at code 10 and fills 2 labels.
    this.scrollView.setCount(Math.ceil(this.codes.length / CODES_IN_ROW));
  }

  onUpdateItem(row: Node, index: number): void {
    row.get(FortuneWishCodeItem)?.updateView(this.codes.slice(index * CODES_IN_ROW));
  }

  override onClose(): void {
    dispatchEvent(AppEvent.NTF_CLOSE_WISH_CODE_DIALOG);
  }
}
