import { Component } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';

/** Smallest scale on the screen at which a line can still be read. */
const LEAST = 0.85;

/** A line that stays as large as one can read it when the panel around it is shown small. */
export class Readable extends Component {
  override start(): void {
    super.start();
    let shown = 1;
    for (let { parent } = this.node; parent; parent = parent.parent) shown *= parent.scaleX;
    this.node.scale = Math.max(1, (LEAST * WindowUtil.SCALE_FIT) / shown);
  }
}
