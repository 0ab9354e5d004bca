import { type Armature, Component } from '#engine';

/** The light at the turret of a player who freezes the fish. It disappears by itself. */
export class PlayerFrozenLight extends Component {
  dragLight!: Armature;
  actionName = '';

  play(): void {
    this.dragLight.listen('complete', () => this.node.destroy());
    this.dragLight.play(this.actionName, 1);
  }
}
