/*
 * Sends the text of the form with the contact details, or asks for content if there is none.
 */
import type { EditBox } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '../../../Common/prompt.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** A form for feedback that should be answered. */
export class FeedbackView extends BaseDialog {
  content!: EditBox;
  contact!: EditBox;

  onCommitClick(): void {
    // Content is required, but the contact field may stay empty and is sent as it is.
    const content = this.content.text;
    if (content) dispatchEvent(AppEvent.WEB_FEEDBACK, { content, contact: this.contact.text });
    else prompt('反馈内容不能为空！');
  }
}
