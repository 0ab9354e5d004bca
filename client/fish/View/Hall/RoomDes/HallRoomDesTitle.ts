import { Component, type Label } from '#engine';

/** The title of a section in the description of a room. */
export class HallRoomDesTitle extends Component {
  title!: Label;

  setTitle(text: string): void {
    this.title.text = text;
  }
}
