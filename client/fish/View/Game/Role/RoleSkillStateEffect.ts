import { type Armature, Component } from '#engine';

/** Shows at a turret which skill the player has used. */
export class RoleSkillStateEffect extends Component {
  dragState!: Armature;

  play(name: string): void {
    this.dragState.node.stopAll();
    this.dragState.play(name);
  }
  stop(): void {
    this.dragState.node.stopAll();
    this.dragState.node.active = false;
  }
}
