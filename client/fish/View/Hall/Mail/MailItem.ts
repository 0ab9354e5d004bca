/*
 * Shows the state of one mail on its tab, and stores the id of the mail as the tag of the tab.
 */
import { Component, type Node } from '#engine';
import { LabelButton } from '../../../Common/Controls/LabelButton.ts';
import type { KKMAIL } from '../../../Core/AppDef.ts';
import { Attachment } from '../../../Net/Web/mail/types.ts';

/** The tab of a mail. */
export class MailItem extends Component {
  openIcon!: Node;
  noOpenIcon!: Node;

  get tab(): LabelButton {
    return this.get(LabelButton)!;
  }
  refresh({ id, brief, status }: KKMAIL): void {
    this.openIcon.active = status.s === 1;
    this.noOpenIcon.active = status.s !== 1;
    // A mail that was opened keeps its dot for as long as its attachment waits.
    this.tab.setRedRotVisible(status.s === 0 || status.a === Attachment.waits);
    this.tab.setString(brief.typeName);
    this.tab.tag = id;
  }
}
