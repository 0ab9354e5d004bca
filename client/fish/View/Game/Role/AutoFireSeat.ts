/*
 * Loads the control panel on demand and runs a countdown in seconds while automatic fire is on.
 * The remaining seconds live in ViewModel, so the countdown goes on without a panel, and a panel
 * opened later takes its state from there. Stopping the countdown writes the rest to storage.
 */
import { instantiate, type Node, now } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { GameBatteryItem } from '../Battery/GameBatteryItem.ts';
import { endGuide, GUIDE_HAND, RoomPanels } from './RoomPanels.ts';

const CONTROLS = 'game/prefabVORN/prefab_game_change_battery';

function switchOff(): void {
  // Set before the event, so that handlers already read the new value.
  GameModel.isAutoFire = false;
  dispatchEvent(AppEvent.NTF_AUTO_FIRE);
}

/** The control panel at the own turret, and the seconds a day that the turret may fire by itself. */
export class AutoFireSeat extends RoomPanels {
  _changeBatteryItem: Node | null = null;
  /**
   * True while the countdown runs. It also tells whether there is a rest to save.
   */
  _bAutoTimeRun = false;

  override onDestroy(): void {
    super.onDestroy();
    this.stopAutoFireTime();
  }

  // ---- control panel

  private get controls(): GameBatteryItem | null {
    return this._changeBatteryItem?.get(GameBatteryItem) ?? null;
  }
  onShowChangeBatteryItem(): void {
    if (!this.mayControl()) return;
    if (this.node.child(GUIDE_HAND)) endGuide(ENUM_NEW_PLAYER_GUIDE_ID.autoFire);
    this.load(CONTROLS, prefab => {
      const turret = this.getTurretPos(GameModel.myRealSeat);
      // Checked again because loading takes time: meanwhile another call may have added a panel,
      // or the seat may no longer allow one.
      if (!turret || !this.mayControl()) return;
      this._changeBatteryItem = instantiate(prefab);
      this.node.add(this._changeBatteryItem);
      this.controls?.refreshView(turret);
      if (GameModel.isAutoFire) this.controls?.setAutoFireOpen(true);
      if (this._bAutoTimeRun) this.showAllowance();
    });
  }
  private mayControl = (): boolean => !this._changeBatteryItem && !!this._bShowChangeBatteryItem[GameModel.myRealSeat];
  onCloseChangeBatteryItem(): void {
    this._changeBatteryItem?.destroy();
    // Without this, mayControl would refuse to open the next panel.
    this._changeBatteryItem = null;
  }
  override onPlayerPower(seat: number, power: number, animate: boolean): void {
    if (this._changeBatteryItem?.active && seat === GameModel.myRealSeat) this.controls?.setPow(power);
    super.onPlayerPower(seat, power, animate);
  }

  // ---- allowance

  private showAllowance(): void {
    const seconds = ViewModel.autoFireTime;
    this.controls?.showAutoFireTime(seconds > 0);
    if (seconds > 0) this.controls?.setAutoTimeNum(seconds);
  }
  handleAutoFire(): void {
    this.controls?.setAutoFireOpen(GameModel.isAutoFire);
    if (!GameModel.isAutoFire) {
      this.controls?.showAutoFireTime(false);
      // Only a positive number of seconds starts a countdown. With zero or less, automatic fire
      // stays on here without one.
      this.stopAutoFireTime();
    } else if (ViewModel.autoFireTime > 0) {
      this.showAllowance();
      this._bAutoTimeRun = true;
      this.schedule(this.updateAutoFireTime, 1);
    }
  }
  updateAutoFireTime(elapsed: number): void {
    // Rounding up hides small delays of the timer: 60 - 1.02 = 58.98 becomes 59. The result is
    // never below 0.
    ViewModel.autoFireTime = Math.max(0, Math.ceil(ViewModel.autoFireTime - elapsed));
    this.showAllowance();
    if (ViewModel.autoFireTime > 0) return;
    // Stops first, while the flag is still set, so that the 0 is stored.
    this.stopAutoFireTime();
    GameModel.isAutoFire = false;
    this.controls?.setAutoFireOpen(false);
  }
  /** What is left waits for the next time. */
  stopAutoFireTime(): void {
    this.unschedule(this.updateAutoFireTime);
    // The flag makes repeated calls harmless: a second one, for example from onDestroy, doesn't
    // write to storage again.
    if (this._bAutoTimeRun) FishStorageModel.autoFireLeftTime = ViewModel.autoFireTime;
    this._bAutoTimeRun = false;
  }
  stopAutoFireLeftTime(): void {
    this.stopAutoFireTime();
  }

  onOneDayEnd(): void {
    FishStorageModel.goToGameTime = now();
    ViewModel.resetAutoFireStorageTime();
    // Looks at the time after the reset, so automatic fire goes on if that is zero or less.
    if (GameModel.isAutoFire && ViewModel.autoFireTime > 0) switchOff();
  }
  onMonthCardTimeEnd(): void {
    dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: '您的月卡已过期' });
    if (GameModel.isAutoFire) switchOff();
  }
  updateNoble(): void {
    if (AccountModel.myUserInfo.nobleInfo.status !== 0) switchOff();
    else if (ViewModel.autoFireTime < 0) {
      this.controls?.showAutoFireTime(false);
      this.stopAutoFireTime();
    }
  }
}
