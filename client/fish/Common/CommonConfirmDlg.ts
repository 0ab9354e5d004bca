/*
 * Asks a question whose wording and action are looked up in a table by its type, so another kind
 * of question needs its own entry there. `refreshView` stores the question, and confirming reads
 * it again to run the action before it closes. Closing is announced by an event; the dialog does
 * not remove itself here.
 */
import { type Label, now, type Toggle } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_CONFIRM_DLG_TYPE } from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { FishStorageModel } from '../Models/FishStorageModel.ts';

type Question = Events['VIEW_OPEN_COMMON_CONFIRM_DLG'];

/** Text and action of each type of question. */
const TYPES: Record<ENUM_CONFIRM_DLG_TYPE, { text: (q: Question) => string; confirm: (q: Question, notToday: boolean) => void }> =
  {
    [ENUM_CONFIRM_DLG_TYPE.kActiveNewYearShop]: {
      text: ({ money }) => `本次刷新需要消耗${money}Tamsu币,是否继续?`,
      confirm({ index, amount, activityid }, notToday) {
        // The time is stored just when the toggle is checked, but the purchase is requested either
        // way.
        if (notToday) FishStorageModel.newYearActiveTime = now();
        dispatchEvent(AppEvent.WEB_BUY_ACTIVE_NEW_YEAR_SHOP, { index, amount, activityid });
      },
    },
  };

/** A question that the player can turn off for the rest of the day. */
export class CommonConfirmDlg extends BaseDialog {
  tip!: Label;
  todayToggle!: Toggle;
  private question: Question | null = null;

  refreshView(question: Question): void {
    this.question = question;
    const text = TYPES[question.type]?.text(question);
    // A type without an entry leaves the label unchanged, and confirming it merely closes the
    // dialog.
    if (text) this.tip.text = text;
  }
  onConfrim(): void {
    const { question } = this;
    if (question) TYPES[question.type]?.confirm(question, !!this.todayToggle.checked);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_COMMON_CONFIRM_DLG);
  }
}
