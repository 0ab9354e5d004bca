import { type Node, now, type Point } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ARMS_MAX_POINT } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import type { Leg } from '../../../Net/Socket/weapons/types.ts';
import { aimAngle, fieldToWire, seenFrom, wireToField } from '../positions.ts';
import { SeatNodes } from '../Role/SeatNodes.ts';
import type { SeatTurrets } from '../Role/SeatTurrets.ts';
import { atSeatOf } from '../Room/table.ts';
import type { Hears, Member, RoomLayer } from '../RoomLayer.ts';
import type { HarpoonArms } from './HarpoonArms.ts';

const HARPOON = 'game/prefabVORN/harpoon/prefab_game_harpoon';
const TIP = 'game/prefabVORN/harpoon/prefab_jiantou';
/** The aim is sent to the other players after this many ms, or immediately if it has changed by more than this angle. */
const TELLS = { ms: 100, degrees: 10 };

/** Harpoons that replace turrets. Targets are given from the view of the harpoon's owner. */
export class SeatHarpoons implements Member {
  readonly hears: Hears = {
    NTF_LOAD_ARMS: ({ u, t }) => atSeatOf(u, seat => this.onSwitchArms(seat, t)),
    NTF_ROTATE_ARMS: ({ u, p }) => {
      // the harpoon of this client was already rotated
      if (u !== AccountModel.myId && !RobotModel.isMyRobot(u)) atSeatOf(u, seat => this.rotateArms(seat, wireToField(p)));
    },
    NTF_LAUNCH_ARMS: ({ u, p, c }) => atSeatOf(u, seat => this.launchArms(seat, p, c)),
    NTF_REMOVE_ARMS: ({ u }) => {
      atSeatOf(u, seat => this.removeArms(seat, true));
      RobotModel.setRobotExitArms(u);
    },
  };

  private _arms: SeatNodes;
  private _armTip: SeatNodes;
  /** For each seat: the time at which the aim was last sent. */
  private _reqArmsTime = [0, 0, 0, 0];

  constructor(
    private layer: RoomLayer,
    private turrets: SeatTurrets,
  ) {
    this._arms = new SeatNodes(layer);
    this._armTip = new SeatNodes(layer);
  }

  vacate(seat: number): void {
    this.removeArms(seat);
  }
  clear(): void {
    this._arms.clear();
    this._armTip.clear();
    this._reqArmsTime.fill(0);
    ViewModel.clearPlayerArms();
  }

  // don't import the class, so that its code is only loaded with the prefab
  private getArms = (seat: number) => this._arms.get(seat)?.components[0] as HarpoonArms | undefined;
  getArmsState = (seat: number): number => this.getArms(seat)?.state ?? -1;
  private getArmsRotation = (seat: number): number => this.getArms(seat)?.getArmsRotate() ?? 0;

  onSwitchArms = (seat: number, type = 1): void => {
    RobotModel.setRobotUserArms(GameModel.getUserIdByRealSeat(seat));
    ViewModel.setPlayerArms(seat, type);
    this.turrets.showWeapon(seat);
    this._arms.load(seat, HARPOON, node => {
      this.turrets.insteadOfTurret(seat, node);
      if (seat === GameModel.myRealSeat) this._armTip.load(seat, TIP, tip => this.showTip(seat, tip));
    });
  };
  private showTip(seat: number, tip: Node): void {
    const { DEVICE_W, SCALE_FIT: fit } = WindowUtil;
    tip.setPosition(GameConfig.getTopoSeat(seat) === 0 ? 620 * fit : DEVICE_W - 620 * fit, 200 * fit);
    tip.scale = fit;
    this.layer.node.add(tip);
  }
  private removeArms(seat: number, animate = false): void {
    ViewModel.setPlayerArms(seat, -1);
    this.turrets.showWeapon(seat);
    if (animate) this.getArms(seat)?.remove();
    this._arms.remove(seat, animate);
    this._armTip.remove(seat);
    this._reqArmsTime[seat] = 0;
  }

  private rotateArms(seat: number, point: Point): void {
    const turret = this.turrets.getTurretPos(seat);
    if (turret && this.getArmsState(seat) !== 1) this.getArms(seat)?.armsRotate(-aimAngle(seenFrom(seat, turret), point));
  }
  rotateMyArms = (seat: number, point: Point): void => {
    const before = this.getArmsRotation(seat);
    this.rotateArms(seat, point);
    const jumped = Math.abs(this.getArmsRotation(seat) - before) > TELLS.degrees;
    if (!jumped && now() - this._reqArmsTime[seat] < TELLS.ms) return;
    this._reqArmsTime[seat] = now();
    const u = GameModel.getUserIdByRealSeat(seat);
    dispatchEvent(AppEvent.REQ_ROTATE_ARMS, { u, p: fieldToWire(point), t: ViewModel.getPlayerArms(seat) });
  };
  fireArms = (seat: number, target: Point): void => {
    const turret = this.turrets.getTurretPos(seat);
    if (turret) this.getArms(seat)?.fire(seat, turret, target);
    this._armTip.remove(seat);
  };

  /** Launches a harpoon. Players who join during a flight see it from its start, when the server sends the next bounce. */
  private launchArms(seat: number, points: Leg[], count?: number): void {
    const harpoon = this.getArms(seat);
    const own = seat === GameModel.myRealSeat;
    if (count === ARMS_MAX_POINT) return;
    if (!harpoon && !own) this.onSwitchArms(seat);
    if (harpoon?.state !== 0) return;
    harpoon.realSeat = seat;
    if (!own) harpoon.pos = points;
    harpoon.fly();
  }
}
