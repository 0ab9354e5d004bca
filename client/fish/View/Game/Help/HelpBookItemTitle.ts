import { Component, type Label } from '#engine';

/** Heads a section of the handbook. */
export class HelpBookItemTitle extends Component {
  title: Label | null = null;
  callBack: (() => void) | null = null;

  onClick(): void {
    this.callBack?.();
  }
}
