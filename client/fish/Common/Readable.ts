import { Component } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';

/** Minimum scale at which a text is still readable on the screen. */
const LEAST = 0.85;

/** Keeps a text readable when the panel around it is scaled down. */
export class Readable extends Component {
  override start(): void {
    super.start();
    let shown = 1;
    for (let { parent } = this.node; parent; parent = parent.parent) shown *= parent.scaleX;
    this.node.scale = Math.max(1, (LEAST * WindowUtil.SCALE_FIT) / shown);
  }
}
