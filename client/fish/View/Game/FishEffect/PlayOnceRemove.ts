import { Armature, Component } from '#engine';

/** Goes when its figure has played once. */
export class PlayOnceRemove extends Component {
  /** The figure; by default the one on the own node. */
  action: Armature | null = null;

  override start(): void {
    super.start();
    (this.action ?? this.get(Armature))?.listen('complete', () => this.node.destroy());
  }
}
