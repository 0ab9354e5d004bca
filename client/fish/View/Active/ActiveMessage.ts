import { Component, Label, type Node } from '#engine';
import type { Paragraph, ReadPage } from '../../Net/Web/activities/types.ts';

const paragraphs = (list: unknown): Paragraph[] => (Array.isArray(list) ? list.filter(Boolean) : []);

/** The text of a notice. */
export class ActiveMessage extends Component {
  messageTitleNode!: Node;
  messageTitle!: Label;
  lines!: Node;
  message26!: () => Node;
  message22!: () => Node;
  messageDate!: () => Node;

  createMessagePlane({ data: { content } }: ReadPage): void {
    if (content.title) this.setMessageTitle(content.title);
    for (const { title, body } of paragraphs(content.head)) for (const text of [title, body]) this.addLine(this.message26, text);
    for (const { title, body } of paragraphs(content.body)) {
      this.addLine(this.message26, title);
      this.addLine(this.message22, body);
    }
    for (const text of [content.from, content.date]) this.addLine(this.messageDate, text);
  }

  setMessageTitle(text: string): void {
    this.messageTitle.text = text;
    this.messageTitleNode.active = true;
  }

  private addLine(template: () => Node, text?: string): void {
    if (!text) return;
    const line = template();
    line.get(Label)!.text = text;
    this.lines.add(line);
  }
}
