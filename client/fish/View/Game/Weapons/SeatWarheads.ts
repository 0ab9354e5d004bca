import { call, moveTo, type Point, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '../../../Common/prompt.ts';
import type { ENUM_WARHEAD_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { WarheadLaunch } from '../../../Core/Event/data.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { aimAngle, fieldToScreen, ownerToScreen, wireToField } from '../positions.ts';
import { SeatNodes } from '../Role/SeatNodes.ts';
import type { SeatTurrets } from '../Role/SeatTurrets.ts';
import type { Hears, Member, RoomLayer } from '../RoomLayer.ts';
import type { Warhead } from './Warhead.ts';

const WARHEAD = 'game/prefabVORN/prefab_N_bomb';
/** Seconds for the flight of a warhead, and for its explosion. */
const FLIES = 1.16;
const BURSTS = 0.91;

/**
 * The target on the screen. Players send it from their own view. Robots send field coordinates, because the client that controls
 * them can be on either side.
 */
const targetOf = ({ location, player, userId }: WarheadLaunch): Point =>
  GameModel.isRobotByUserId(userId) ? fieldToScreen(wireToField(location)) : ownerToScreen(player, location);

/** Warheads that replace turrets: selecting, throwing, and putting them away. */
export class SeatWarheads implements Member {
  readonly hears: Hears = {
    NTF_SWITH_WAR_HEAD_OR_TURRET: ({ state, player, whType }) =>
      this.onSwitchWarheadOrTurret(player, state === 1 ? whType : undefined),
    NTF_WAR_HEAD_LAUNCH: launch => this.onLaunchWarhead(launch),
  };

  private _warheads: SeatNodes;

  constructor(
    layer: RoomLayer,
    private turrets: SeatTurrets,
  ) {
    this._warheads = new SeatNodes(layer);
  }

  vacate(seat: number): void {
    this.removeWarhead(seat);
  }
  clear(): void {
    this._warheads.clear();
    ViewModel.clearPlayerEquipWarhead();
  }
  destroy(): void {
    ViewModel.clearPlayerEquipWarhead();
  }

  // don't import the class, so that its code is only loaded with the prefab
  private getWarhead = (seat: number) => this._warheads.get(seat)?.components[0] as Warhead | undefined;

  /** Replaces the turret with a warhead. Without a type, the turret returns. */
  private onSwitchWarheadOrTurret(seat: number, type?: ENUM_WARHEAD_TYPE): void {
    if (!type) return this.removeWarhead(seat);
    const own = seat === GameModel.myRealSeat;
    const show = (): void => {
      this.getWarhead(seat)?.changeWarhead(type);
      if (own) dispatchEvent(AppEvent.VIEW_OPEN_WAR_HEAD_AIM, type);
    };
    const shown = this.getWarhead(seat);
    if (!shown) {
      // if two warheads were selected one after another, only the second one is used
      this._warheads.remove(seat);
      ViewModel.setPlayerIsEquipWarhead(seat, true);
      this.turrets.showWeapon(seat);
      this._warheads.load(seat, WARHEAD, node => {
        this.turrets.insteadOfTurret(seat, node);
        if (own) prompt('已切换至弹头模式');
        show();
      });
    } else if (shown.type !== type) show();
    if (own) dispatchEvent(AppEvent.NTF_EQUIP_WAR_HEAD, type);
  }
  private removeWarhead(seat: number): void {
    const held = ViewModel.getPlayerIsEquipWarhead(seat);
    this._warheads.remove(seat);
    ViewModel.setPlayerIsEquipWarhead(seat, false);
    this.turrets.showWeapon(seat);
    if (held && seat === GameModel.myRealSeat) dispatchEvent(AppEvent.VIEW_CLOSE_WAR_HEAD_AIM);
  }

  private onLaunchWarhead(launch: WarheadLaunch): void {
    const { player: seat, userId, whType: t, robot } = launch;
    const warhead = this.getWarhead(seat);
    if (!warhead) return;
    const own = seat === GameModel.myRealSeat;
    const location = targetOf(launch);
    warhead.node.angle = -aimAngle(warhead.node, location);
    warhead.launch();
    if (own) {
      this.turrets.hideMyTurretLocation();
      dispatchEvent(AppEvent.NTF_WAR_HEAD_START_COOL);
    }
    if (GameModel.isRobotByUserId(userId)) RobotModel.setRobotWarheadFire(userId, true);

    const bursts = call(() => {
      warhead.boom();
      if (own) dispatchEvent(AppEvent.NTF_WAR_HEAD_BLINK_ACTION, 0);
      if (own || robot)
        dispatchEvent(own ? AppEvent.NTF_WAR_HEAD_BOOM : AppEvent.NTF_ROBOT_WAR_HEAD_BOOM, { ...launch, location });
    });
    const over = call(() => {
      if (own || robot) dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t, state: 2, ...(robot && { u: userId }) });
      RobotModel.setRobotWarheadFire(userId, false);
    });
    warhead.node.run(sequence(moveTo(FLIES, location.x, location.y), bursts, wait(BURSTS), over));
  }
}
