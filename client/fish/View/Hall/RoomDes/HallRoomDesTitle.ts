import { Component, type Label } from '#engine';

/** Heads a section of the room description. */
export class HallRoomDesTitle extends Component {
  title: Label | null = null;

  setTitle(text: string): void {
    if (this.title) this.title.text = text;
  }
}
