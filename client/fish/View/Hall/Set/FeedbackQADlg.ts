/*
 * Fills two labels from the given data, and leaves the present text of a label if its value is
 * missing or empty.
 */
import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';

/** A question with its answer. */
export class FeedbackQADlg extends BaseDialog {
  question!: Label;
  answer!: Label;

  init({ question, answer }: { question?: string; answer?: string }): void {
    if (question) this.question.text = question;
    if (answer) this.answer.text = answer;
  }
}
