import { Component, type RichText } from '#engine';
import { log } from '#platform';
import type { HornLine } from '../../Models/HallModel.ts';
import { hornText } from './hornText.ts';

/** A message in the news strip. */
export class HornItem extends Component {
  richTxt!: RichText;

  /** Creates the text. Returns false if there is nothing to show. */
  createLabelNode({ type, content }: HornLine): boolean {
    if (!content || Object.keys(content).length === 0) {
      log('如此重要的信息都没有 返回了 HornItem::createLabelNode  oInfo === nil');
      return false;
    }
    const text = hornText(type, typeof content === 'string' ? {} : content);
    if (text !== null) this.richTxt.text = text;
    return text !== null;
  }
}
