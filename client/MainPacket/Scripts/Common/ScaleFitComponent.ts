import { Component, type Node } from '#engine';
import { WindowUtil } from '../Util/WindowUtil.ts';

/** Scales nodes from the design size to the size of the window. */
export class ScaleFitComponent extends Component {
  fitNodes: (Node | null)[] = [];

  override start(): void {
    for (const node of this.fitNodes) {
      if (!node) continue;
      node.scaleX *= WindowUtil.SCALE_FIT;
      node.scaleY *= WindowUtil.SCALE_FIT;
    }
  }
}
