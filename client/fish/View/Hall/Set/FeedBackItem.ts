/*
 * Keeps a question with its answer, and sends both along when a tap asks for the dialog.
 */
import { Component, type Label } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** A question. A tap opens the answer. */
export class FeedBackItem extends Component {
  question!: Label;
  _question = '';
  _answer = '';

  init(question: string, answer: string): void {
    this._question = question;
    this._answer = answer;
    // An empty question leaves the text that the label already has.
    if (question) this.question.text = question;
  }
  onClick(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_SET_QA_DLG, { question: this._question, answer: this._answer });
  }
}
