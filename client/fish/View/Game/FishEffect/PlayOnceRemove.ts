import { type Armature, Component } from '#engine';

/** Destroys its node when the animation has ended. */
export class PlayOnceRemove extends Component {
  action!: Armature;

  override start(): void {
    super.start();
    this.action.listen('complete', () => this.node.destroy());
  }
}
