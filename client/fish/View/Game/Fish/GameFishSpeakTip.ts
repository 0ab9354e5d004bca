import { Component, type Label } from '#engine';

/** The speech bubble of a fish. */
export class GameFishSpeakTip extends Component {
  txt: Label | null = null;

  setSpeakString(text: string): void {
    if (this.txt) this.txt.text = text;
  }
  getTxtLabel = (): Label | null => this.txt;
}
