import { type Armature, Component } from '#engine';

/** The light below a turret while its lock-on or speed skill is active. */
export class RoleSkillEffect extends Component {
  dragLock!: Armature;
  dragSpeed!: Armature;

  playLockEffect(): void {
    this.dragLock.node.stopAll();
    this.dragLock.play('Animation1', 0);
  }
  playSpeedEffect(): void {
    this.dragSpeed.node.stopAll();
    this.dragSpeed.play('vorn_power_bomb', 0);
  }
  stop(): void {
    for (const light of [this.dragLock, this.dragSpeed]) light.node.stopAll();
  }
  /** @unused */
  hideEffect(): void {
    this.stop();
    for (const light of [this.dragLock, this.dragSpeed]) light.node.active = false;
  }
}
