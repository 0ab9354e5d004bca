/*
 * Plays the shots of a turret skin and shows or hides its extra barrels. `fire` and
 * `cannonRotation` take a barrel number: 0 is the main cannon, and n stands for entry n − 1 of the
 * lists. How many extra barrels a skin has is read from its attributes in `GameConfig`, not from
 * these lists.
 */
import { type Armature, Clips, Component, type Node } from '#engine';
import { GameConfig } from './Config/GameConfig.ts';
import type { TurretSkin } from './Config/rows.ts';

/** Types of skin attributes that add barrels. */
const SHADOW_BARRELS = 5;
const SIDE_BARRELS = 9;

/**
 * The first attribute of this kind counts, so several don't add up. An unknown skin, or one
 * without such an attribute, has 0 extra barrels.
 */
const barrels = (skin: TurretSkin | undefined, kind: number): number => {
  const attribute = skin?.battery_attr.map(at => GameConfig.turretSkillInfo[at]).find(row => row?.attr_type === kind);
  return Number(attribute?.attr_param ?? 0);
};
export const shadowBarrels = (turret: number | undefined): number =>
  barrels(GameConfig.getTurretSkinDataByType(turret), SHADOW_BARRELS);
export const sideBarrels = (turret: number | undefined): number =>
  barrels(GameConfig.getTurretSkinDataByType(turret), SIDE_BARRELS);

function playEffect(node: Node | null, on: boolean): void {
  if (!node) return;
  node.active = on;
  const clips = node.get(Clips);
  if (on) clips?.play();
  else clips?.stop();
}

/** A turret skin. Barrel 0 is the main one. The others are visible only while a speed skill is active. */
export class Battery extends Component {
  cannon!: Armature;
  animation: Clips | null = null;
  cannonNode!: Node;
  shadowNode: Node[] = [];
  startNode: Node | null = null;
  fireNode: Node | null = null;
  shadows: Armature[] = [];
  others: Armature[] = [];
  fireActionName = '';
  /** Animation of a shot while the shadow barrels are visible. */
  fireShadowExName = '';
  fireShadowName = '';
  startName = '';
  fireAnimationName = '';
  turretType = 1;
  private shadowShown = false;
  private othersShown = false;

  override onLoad(): void {
    super.onLoad();
    playEffect(this.startNode, true);
    playEffect(this.fireNode, false);
  }

  /** Fires a barrel. Larger shots have a larger muzzle flash. */
  fire(barrel = 0, size = 1): void {
    for (const gun of [this.cannon, ...this.shadows, ...this.others]) gun.resize('muzzle', size);
    // Without a `fireShadowExName`, the main cannon keeps its normal shot. Barrel 2 fires entry 1
    // of both `shadows` and `others`, and a list that is too short is skipped.
    if (barrel === 0) this.cannon.play((this.shadowShown && this.fireShadowExName) || this.fireActionName, 1);
    else for (const extra of [this.shadows, this.others]) extra[barrel - 1]?.play(this.fireShadowName, 1);
    playEffect(this.startNode, false);
    playEffect(this.fireNode, true);
    if (this.fireActionName) this.animation?.play(this.fireActionName, 1);
  }

  /** Rotates a barrel. The angle is measured clockwise from straight up. */
  cannonRotation(angle: number, barrel = 0): void {
    const node = barrel === 0 ? this.cannonNode : this.shadowNode[barrel - 1];
    if (node) node.angle = -angle;
  }
  /**
   * Reverses the sign from `cannonRotation`: after a call with 30, the node has −30 and this
   * returns 30. Subtracting from 0 avoids a result of −0.
   */
  getTurretRotation = (): number => 0 - this.cannonNode.angle;

  get shadowVisible(): boolean {
    return this.shadowShown;
  }
  set shadowVisible(visible: boolean) {
    this.shadowShown = visible;
    for (const node of this.shadowNode) node.active = visible;
    // Takes the cannon out of the shot animation for visible shadow barrels. Skins without shadow
    // nodes are left alone, so their current shot isn't cut off.
    if (!visible && this.shadowNode.length) this.cannon.play(this.startName, 1);
  }
  setShadowVisible(visible: boolean): void {
    this.shadowVisible = visible;
  }

  get otherVisible(): boolean {
    return this.othersShown;
  }
  set otherVisible(visible: boolean) {
    this.othersShown = visible;
    for (const { node } of this.others) node.active = visible;
  }
  setOthersVisible(visible: boolean): void {
    this.otherVisible = visible;
  }

  getTurretShdowCount = (): number => shadowBarrels(this.turretType);
  getTurretOtherCount = (): number => sideBarrels(this.turretType);
}
