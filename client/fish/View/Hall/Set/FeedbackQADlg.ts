import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';

/** A question with its answer. */
export class FeedbackQADlg extends BaseDialog {
  question: Label | null = null;
  answer: Label | null = null;

  init({ question, answer }: { question?: string; answer?: string }): void {
    if (question && this.question) this.question.text = question;
    if (answer && this.answer) this.answer.text = answer;
  }
}
