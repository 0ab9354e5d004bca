import { Component } from '#engine';

/** A number on a button, for a click handler that is shared by several buttons. @unused */
export class ButtonTag extends Component {
  Tag = -1;
}
