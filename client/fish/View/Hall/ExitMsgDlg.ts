/*
 * Builds a button for each reminder and connects it to onClickItem through its index in the stored
 * list. Every answer closes the dialog; it first either follows a reminder or calls the `quit`
 * callback.
 */
import { Button, type Node, on, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { make, type Template } from '../../Common/template.ts';
import type { Reminder } from '../../Core/Event/data.ts';

/** Shows players who want to leave what they can still collect. */
export class ExitMsgDlg extends BaseDialog {
  /** Creates the button for a reminder. */
  item!: Template;
  layout!: Node;
  private _info: Reminder[] = [];
  private _callBack: (() => void) | null = null;

  updateInfo(info: Reminder[], quit: () => void): void {
    this._info = info;
    this._callBack = quit;
    for (const [i, { icon }] of info.entries()) this.addItem(icon, i);
  }
  private addItem(icon: string, index: number): void {
    const node = this.layout.add(make(this.item));
    // The index is passed as text and turned back into a number in onClickItem.
    node.get(Button)!.onClick = on(this, 'onClickItem', String(index)) as never;
    CommonUtil.updateSpriteFrame(node.child('Background')?.child('icon')?.get(Sprite), icon);
  }

  onClickItem(_event: unknown, index: string): void {
    const reminder = this._info[Number(index)];
    if (reminder) {
      // The reminder's own function, if it has one, runs before its event is sent.
      reminder.fun?.();
      dispatchEvent(reminder.event, reminder.userData);
    }
    this.onClose();
  }
  onClick(event: unknown, answer: string): void {
    // "yes" does the same as a tap on the first reminder. Without reminders it only closes the
    // dialog. Any other answer means leaving.
    if (answer === 'yes') this.onClickItem(event, '0');
    else {
      this._callBack?.();
      this.onClose();
    }
  }
}
