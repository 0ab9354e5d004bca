import { Component, type Label } from '#engine';

/** The title of a section in the description of a room. */
export class HallRoomDesTitle extends Component {
  title: Label | null = null;

  setTitle(text: string): void {
    if (this.title) this.title.text = text;
  }
}
