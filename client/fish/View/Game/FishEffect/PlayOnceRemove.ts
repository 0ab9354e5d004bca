import { Armature, Component } from '#engine';

/** Destroys its node when the animation has ended. */
export class PlayOnceRemove extends Component {
  /** The animation. By default it is the one on the same node. */
  action: Armature | null = null;

  override start(): void {
    super.start();
    (this.action ?? this.get(Armature))?.listen('complete', () => this.node.destroy());
  }
}
