import { Clips, Component } from '#engine';

/** Starts and stops the animation of a pooled node. */
export class NodePoolChild extends Component {
  reuse(): void {
    this.get(Clips)?.play();
  }
  unuse(): void {
    this.get(Clips)?.stop();
    this.node.setPosition(0, 0);
    this.node.stopAll();
  }
}
