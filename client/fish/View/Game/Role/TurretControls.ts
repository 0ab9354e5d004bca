import { instantiate, type Node, now } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { Slide } from '../FunctionItem/Slide.ts';
import { overRoom } from '../Room/layers.ts';
import type { Member, RoomLayer } from '../RoomLayer.ts';
import { autoFireRests, endAutoFire } from '../Shots/autoFire.ts';
import { GameBatteryItem } from './GameBatteryItem.ts';
import { endGuide, GUIDE_HAND } from './GuideHands.ts';
import type { SeatTurrets } from './SeatTurrets.ts';

const CONTROLS = 'game/prefabVORN/prefab_game_change_battery';

/** Whether a month card or a noble status makes auto fire unlimited. */
const isUnlimited = (): boolean => HallModel.getAutoFireLeftTime() < 0;

/** The buttons at the player's turret, and the daily time for auto fire. */
export class TurretControls implements Member {
  private _changeBatteryItem: Node | null = null;
  private _bAutoTimeRun = false;

  constructor(
    private layer: RoomLayer,
    private turrets: SeatTurrets,
  ) {}

  clear(): void {
    this.stopAutoFireTime();
    this.onCloseChangeBatteryItem();
  }
  vacate(seat: number): void {
    if (seat === GameModel.myRealSeat) endAutoFire();
  }
  destroy(): void {
    this.stopAutoFireTime();
  }

  // ---- control panel

  private get controls(): GameBatteryItem | null {
    return this._changeBatteryItem?.get(GameBatteryItem) ?? null;
  }
  onShowChangeBatteryItem = (): void => {
    if (!this.mayControl()) return;
    if (this.layer.node.child(GUIDE_HAND)) endGuide(ENUM_NEW_PLAYER_GUIDE_ID.autoFire);
    this.layer.load(CONTROLS, prefab => {
      const turret = this.turrets.getTurretPos(GameModel.myRealSeat);
      if (!turret || !this.mayControl()) return;
      Slide.clearTurret();
      this._changeBatteryItem = instantiate(prefab);
      overRoom(this.layer.node, this._changeBatteryItem);
      this.controls?.refreshView(turret);
      if (GameModel.isAutoFire) this.controls?.setAutoFireOpen(true);
      if (this._bAutoTimeRun) this.showAllowance();
    });
  };
  private mayControl = (): boolean => !this._changeBatteryItem && !ViewModel.hasWeapon(GameModel.myRealSeat);
  onCloseChangeBatteryItem = (): void => {
    this._changeBatteryItem?.destroy();
    this._changeBatteryItem = null;
  };
  showPower(seat: number, power: number): void {
    if (this._changeBatteryItem?.active && seat === GameModel.myRealSeat) this.controls?.setPow(power);
  }

  // ---- time for auto fire

  private showAllowance(): void {
    const seconds = ViewModel.autoFireTime;
    this.controls?.showAutoFireTime(seconds > 0);
    if (seconds > 0) this.controls?.setAutoTimeNum(seconds);
  }
  handleAutoFire = (): void => {
    const { isAutoFire } = GameModel;
    this.controls?.setAutoFireOpen(isAutoFire);
    if (isUnlimited()) ViewModel.autoFireTime = -1;
    if (isAutoFire && ViewModel.autoFireTime > 0) {
      this.showAllowance();
      this._bAutoTimeRun = true;
      this.layer.schedule(this.updateAutoFireTime, 1);
    } else {
      this.controls?.showAutoFireTime(false);
      this.stopAutoFireTime();
    }
  };
  /** Called once per second, except while the app is in the background, because the turret doesn't fire then. */
  updateAutoFireTime = (): void => {
    if (autoFireRests()) return;
    // the player may have bought a month card at the table
    if (isUnlimited()) return this.handleAutoFire();
    ViewModel.autoFireTime--;
    // the page can be closed at any time
    FishStorageModel.autoFireLeftTime = ViewModel.autoFireTime;
    this.showAllowance();
    if (ViewModel.autoFireTime > 0) return;
    this.stopAutoFireTime();
    GameModel.isAutoFire = false;
    this.controls?.setAutoFireOpen(false);
    dispatchEvent(AppEvent.VIEW_OPEN_AUTO_FIRE_TIME_TIP);
  };
  stopAutoFireTime(): void {
    this.layer.unschedule(this.updateAutoFireTime);
    this._bAutoTimeRun = false;
  }
  stopAutoFireLeftTime = (): void => {
    this.stopAutoFireTime();
  };

  private endLimitedFire(): void {
    if (isUnlimited()) this.handleAutoFire();
    else endAutoFire();
  }
  onOneDayEnd = (): void => {
    FishStorageModel.goToGameTime = now();
    ViewModel.resetAutoFireStorageTime();
    this.endLimitedFire();
  };
  onMonthCardTimeEnd = (): void => {
    prompt('您的月卡已过期');
    this.endLimitedFire();
  };
  updateNoble = (): void => {
    if (AccountModel.myUserInfo.nobleInfo.status !== 0) this.endLimitedFire();
    else this.handleAutoFire();
  };
}
