import { Component, type Label } from '#engine';

/** The title of a section in the fish book. */
export class HelpBookItemTitle extends Component {
  title!: Label;
  callBack: (() => void) | null = null;

  onClick(): void {
    this.callBack?.();
  }
}
