import type { Node, Point } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Battery, shadowBarrels, sideBarrels } from '../../../Battery.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { cannonPath } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { aimAngle, holderAim, isAtTop } from '../positions.ts';
import type { Member, RoomLayer } from '../RoomLayer.ts';
import { loadBullet } from '../Shots/bullets.ts';
import { shotSize } from '../Shots/strength.ts';
import type { TurretLocationTip } from '../Tips/TurretLocationTip.ts';
import { SeatNodes } from './SeatNodes.ts';

/** The turrets of the table. Seats are the real ones. The nodes are in the order of the positions on the screen. */
export class SeatTurrets implements Member {
  /** Contain the turrets. Those at the top are upside down. */
  holders: Node[] = [];
  spotlight!: TurretLocationTip;

  private _cannons: SeatNodes;
  /** The skin that was requested last, for each seat. */
  private _cannonType = new Map<number, number>();

  constructor(private layer: RoomLayer) {
    this._cannons = new SeatNodes(layer);
  }

  clear(): void {
    this._cannons.clear();
    for (const holder of this.holders) holder.destroyChildren();
  }

  getTurretPos = (seat: number): Point | null => {
    const at = GameConfig.posTurrets[GameConfig.getTopoSeat(seat)];
    return at ? { ...at } : null;
  };
  /** Adds a node at the position of a turret. */
  atTurret(seat: number, node: Node, z?: number): void {
    const at = this.getTurretPos(seat);
    if (at) node.setPosition(at.x, at.y);
    node.scaleX *= WindowUtil.SCALE_FIT;
    node.scaleY *= WindowUtil.SCALE_FIT;
    this.layer.node.add(node, z);
  }
  /** Replaces the turret with a harpoon or a warhead that points into the field. */
  insteadOfTurret(seat: number, weapon: Node): void {
    weapon.angle = isAtTop(seat) ? -180 : 0;
    this.atTurret(seat, weapon);
  }
  /** Hides the turret while the player has another weapon. */
  showWeapon(seat: number): void {
    const turret = this.getTurret(seat);
    if (turret) turret.active = !ViewModel.hasWeapon(seat);
  }
  holderOf = (seat: number): Node | undefined => this.holders[GameConfig.getTopoSeat(seat)];
  getTurret = (seat: number): Node | null => this._cannons.get(seat);
  private skin = (seat: number): Battery | null => this.getTurret(seat)?.get(Battery) ?? null;

  getTurretRotation = (seat: number): number => this.skin(seat)?.getTurretRotation() ?? 0;
  getTurretShadowCount = (seat: number): number =>
    this.skin(seat)?.getTurretShdowCount() ?? shadowBarrels(this._cannonType.get(seat));
  getTurretOtherCount = (seat: number): number =>
    this.skin(seat)?.getTurretOtherCount() ?? sideBarrels(this._cannonType.get(seat));
  setTurretShadowVisible = (seat: number, visible: boolean): void => {
    this.skin(seat)?.setShadowVisible(visible);
  };
  setTurretOtherVisible = (seat: number, visible: boolean): void => {
    this.skin(seat)?.setOthersVisible(visible);
  };

  /** Rotates a barrel to an angle on the screen, and fires it if `fire` is true. */
  turretFire = (seat: number, angle: number, fire = false, barrel = 0): void => {
    const skin = this.skin(seat);
    if (!skin) return;
    skin.cannonRotation(holderAim(seat, angle), barrel);
    // if the turret has loaded during a speed skill, its extra barrels are still hidden
    const shadows = ViewModel.getBatteryShadowVisible(seat) ?? false;
    const others = ViewModel.getBatteryOthersVisible(seat) ?? false;
    if (skin.shadowVisible !== shadows) skin.setShadowVisible(shadows);
    if (skin.otherVisible !== others) skin.setOthersVisible(others);
    if (fire) skin.fire(barrel, shotSize(seat));
  };
  rotateMyTurret = (point: Point): void => {
    const seat = GameModel.myRealSeat;
    const turret = this.getTurretPos(seat);
    if (turret) this.turretFire(seat, aimAngle(turret, point));
  };

  updateTurret = (seat: number, type: number): void => {
    this._cannonType.set(seat, type);
    const skin = this.skin(seat);
    if (skin?.turretType === type) return;
    if (skin) this._cannons.remove(seat);
    this._cannons.load(seat, cannonPath(type), node => {
      this.holderOf(seat)?.add(node);
      this.showWeapon(seat);
      loadBullet(type, node);
      if (seat === GameModel.myRealSeat && ViewModel.showMyTurretLocation) this.showMyTurretLocation();
    });
  };

  /** Shows the player's turret with a spotlight, as soon as it is there. */
  showMyTurretLocation(): void {
    ViewModel.showMyTurretLocation = true;
    const turret = this.getTurretPos(GameModel.myRealSeat);
    if (!turret) return;
    this.spotlight.node.active = true;
    this.spotlight.updateView(turret, () => this.hideMyTurretLocation());
    ViewModel.showMyTurretLocation = false;
  }
  hideMyTurretLocation(): void {
    this.spotlight.node.active = false;
  }
}
