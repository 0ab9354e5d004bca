import type { Node } from '#engine';
import { AccountModel } from '#main/Models/AccountModel';
import { Model } from '#main/Models/Model';
import { GameConfig } from '../Config/GameConfig.ts';
import { NobilityConfig } from '../Config/NobilityConfig.ts';
import { ENUM_GET_TEAM_CFG_FROM, type KKGAMENAVIITEMPOSINFO } from '../Core/AppDef.ts';
import { FishStorageModel } from './FishStorageModel.ts';
import { withFields } from './fields.ts';

/** Flags that are shared by several views. */
class Views extends withFields(Model, () => ({
  /** Whether the player's lock-on or speed skill is active. */
  isSkillAimOrSpeed: false,
  isShowBankruptIcon: false,
  showMyTurretLocation: false,
  /** Whether the marker of the player's seat has to be shown after chips were exchanged. */
  chgChipShowTurLocation: false,

  // by seat
  _warheads: new Map<number, boolean>(),
  _arms: new Map<number, number>(),
  _shadowBarrels: new Map<number, boolean>(),
  _sideBarrels: new Map<number, boolean>(),
})) {
  /** The chips that are displayed at the player's seat. */
  myCurShowChip = 0;
  /** −180 if the play field is rotated for a player at the top. */
  fishBgLayerAngle = 0;
  gameNaviItemPos: KKGAMENAVIITEMPOSINFO[] = [];
  /** Seconds of auto fire that are left today. Negative numbers mean unlimited. */
  autoFireTime = -1;
  /** Whether the novice gift may still be offered when the player leaves the room. */
  exitShowNoviceGift = true;
  getTeamInfoFrom = ENUM_GET_TEAM_CFG_FROM.click;
  /** Whether the hall has to show an exchange recommendation. */
  showExRecommend = false;

  resetGameData(): void {
    this.reset();
  }

  /** The crosshair of the player's warhead. It is open as long as it is valid. */
  warheadAim: Node | null = null;
  setPlayerIsEquipWarhead(seat: number, equipped: boolean): void {
    this._warheads.set(seat, equipped);
  }
  getPlayerIsEquipWarhead = (seat: number): boolean => this._warheads.get(seat) ?? false;
  clearPlayerEquipWarhead(): void {
    this._warheads.clear();
  }

  setPlayerArms(seat: number, type: number): void {
    this._arms.set(seat, type);
  }
  getPlayerArms = (seat: number): number => this._arms.get(seat) ?? -1;
  /** Whether a harpoon or a warhead has replaced the turret. */
  hasWeapon = (seat: number): boolean => this.getPlayerIsEquipWarhead(seat) || this.getPlayerArms(seat) !== -1;
  clearPlayerArms(): void {
    this._arms.clear();
  }

  setBatteryShadowVisible(seat: number, visible: boolean): void {
    this._shadowBarrels.set(seat, visible);
  }
  getBatteryShadowVisible = (seat: number): boolean | undefined => this._shadowBarrels.get(seat);
  setBatteryOthersVisible(seat: number, visible: boolean): void {
    this._sideBarrels.set(seat, visible);
  }
  getBatteryOthersVisible = (seat: number): boolean | undefined => this._sideBarrels.get(seat);

  getGameNaviItemPosByName = (name: string) => this.gameNaviItemPos.find(item => item.name === name)?.pos ?? null;

  /** Seconds of auto fire per day. −1 means unlimited. */
  getAutoFireAllowance(frozen = AccountModel.myUserInfo.nobleInfo.status !== 0): number {
    const { level } = AccountModel.myUserInfo.nobleInfo;
    return level > 0 && !frozen ? NobilityConfig.getAutoFireTimeByLevel(level) : GameConfig.autoFireFreetime;
  }
  /** Resets the free time of auto fire, for a new day or a new noble status. */
  resetAutoFireStorageTime(frozen?: boolean): void {
    this.autoFireTime = this.getAutoFireAllowance(frozen);
    FishStorageModel.autoFireLeftTime = this.autoFireTime;
  }
}

export const ViewModel = new Views();
