import { Component } from '#engine';

/** A number on a button, for click handlers that many buttons share. @unused */
export class ButtonTag extends Component {
  Tag = -1;
}
