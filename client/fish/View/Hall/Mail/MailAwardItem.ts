import { Component } from '#engine';
import type { CommonAwardItem } from '../../../Common/Awards/CommonAwardItem.ts';
import { Attachment } from '../../../Net/Web/mail/types.ts';

/** An attachment. It is grey if it can't be collected. */
export class MailAwardItem extends Component {
  cell!: CommonAwardItem;

  refresh(key: string, amount: number, state?: Attachment): void {
    this.cell.show(key, amount);
    this.cell.icon.node.color = state === Attachment.waits ? 0xffffff : 0xa6a6a6;
  }
}
