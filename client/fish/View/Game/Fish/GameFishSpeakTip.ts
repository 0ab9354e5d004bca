import { Component, type Label, type Node } from '#engine';

/** Room to both sides of the text. */
const MARGIN = 22;

/** The speech bubble of a fish; it is as wide as what is said. */
export class GameFishSpeakTip extends Component {
  txt: Label | null = null;
  bubble: Node | null = null;

  setSpeakString(text: string): void {
    if (!this.txt) return;
    this.txt.text = text;
    if (this.bubble) this.bubble.width = this.txt.node.width + 2 * MARGIN;
  }
  /** @unused */
  getTxtLabel = (): Label | null => this.txt;
}
