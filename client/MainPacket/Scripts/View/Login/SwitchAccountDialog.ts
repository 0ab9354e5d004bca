/*
 * Builds one row for each stored account when the dialog starts and keeps a hint below the rows.
 * After a REMOVE_CELL event only the hint is placed again here; the rows are not rebuilt. The
 * listener is removed in onDestroy.
 */
import type { Node, ScrollView } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { ENUM_ID_DIALOG } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { addListener, dispatchEvent, removeAllListeners } from '../../Event/EventWrapper.ts';
import { BaseStorageModel } from '../../Models/BaseStorageModel.ts';
import { AccountCell, ROW_HEIGHT, ROW_PITCH } from './AccountCell.ts';

/** A list of the accounts that are stored on this phone. */
export class SwitchAccountDialog extends BaseDialog {
  itemPrefab!: () => Node;
  contentList!: ScrollView;
  tip!: Node;

  override start(): void {
    addListener(BaseEvent.REMOVE_CELL, () => this.placeTip(), this);
    const accounts = BaseStorageModel.getRecordAccountInfo();
    const { content, node: list } = this.contentList;
    content.setSize(list.width, ROW_PITCH * accounts.length);
    for (const [i, account] of accounts.entries()) {
      const row = content.add(this.itemPrefab());
      row.name = `item${i}`;
      // Row 0 has its centre half a row below the top, and each later row lies one ROW_PITCH
      // lower.
      row.setPosition(0, -ROW_HEIGHT / 2 - ROW_PITCH * i);
      row.get(AccountCell)?.updateView(account, i);
    }
    this.placeTip();
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }

  /** Moves the hint below the last row. */
  private placeTip(): void {
    // Counts the stored accounts, not the rows on screen, so an account must be gone from storage
    // before REMOVE_CELL is sent.
    const rows = BaseStorageModel.getRecordAccountInfo().length;
    this.tip.active = rows > 0;
    // Three rows put the hint at y -156. Each row fewer raises it by ROW_HEIGHT, each row more
    // lowers it by as much.
    this.tip.setPosition(-370, ROW_HEIGHT * (3 - rows) - 156);
  }

  onOtherLogin(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGIN);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.SWITCHACCOUNT);
  }
}
