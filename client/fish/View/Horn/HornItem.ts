import { Component, type RichText } from '#engine';
import { log } from '#platform';
import type { HornLine } from '../../Models/HallModel.ts';
import { hornText } from './hornText.ts';

/** One line of the broadcast strip. */
export class HornItem extends Component {
  richTxt: RichText | null = null;

  /** False when there is nothing to show. */
  createLabelNode({ type, content }: HornLine): boolean {
    const text = hornText(type, content);
    if (text === null) log(`HornItem::createLabelNode >>> nothing to show for type ${type}`);
    else if (this.richTxt) this.richTxt.text = text;
    return text !== null;
  }
}
