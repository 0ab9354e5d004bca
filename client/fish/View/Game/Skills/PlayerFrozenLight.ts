import { type Armature, Component } from '#engine';

/** Light at the turret of a player who freezes the sea; it goes when it has shone. */
export class PlayerFrozenLight extends Component {
  dragLight!: Armature;
  actionName = '';

  play(): void {
    this.dragLight.listen('complete', () => this.node.destroy());
    this.dragLight.play(this.actionName, 1);
  }
}
