import { call, forever, type Node, now, type Point, sequence, type TouchEvent, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { BulletPools } from '../../BulletPools.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_AUTO_FIRE_ACTION, type KKRECEICEBULLETINFO, type KKSHOTBULLETINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { WarheadLaunch } from '../../Core/Event/data.ts';
import { GameEntityModel } from '../../Models/GameEntityModel.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { createBullet, moveBullet, type Order, shotSound } from './bullets.ts';
import { fire, showShot, type Target } from './firing.ts';
import { warnIdle } from './idle.ts';
import { screenToField } from './positions.ts';
import { shotCost } from './prices.ts';
import { SkillField } from './SkillField.ts';
import { fireNotEnough, offerDailyPack, offerHelp } from './shortage.ts';

/** Tag of the action that fires while a finger is down. */
const HELD = 1;
/** Time in which the app was away is no flight time. */
const LONGEST_STEP = 1 / 45;
/** Auto fire begins upwards. */
const AHEAD = 100;

/** The play field: its fish, and the shots and skills of the players. */
export class GameLayer extends SkillField {
  bulletLayer!: Node;
  /** Shown when the multiple or the power was lowered for a player short of chips. */
  imgHint: Node | null = null;
  imgHintPow: Node | null = null;

  /** Seconds between two shots. */
  _bulletDelTime = 0.25;
  /** ms of the last touch that fired, and of the last own shot. */
  _lastTouchTime = 0;
  _offTime = now();
  /** The next own bullet. */
  _bulletIndex = 0;
  /** On the screen. */
  _touchLocation: Point | null = null;
  _bLongTimeNoFire = false;
  /** Seconds left that the idle warning shows. */
  idleSecond = 0;

  override onLoad(): void {
    super.onLoad();
    this.node.on('start', this.onTouchStart, this);
    this.node.on('move', this.onTouchMove, this);
    this.node.on('end', this.onTouchEnd, this);
    this.node.on('cancel', this.onTouchCancel, this);
  }
  override onDestroy(): void {
    super.onDestroy();
    BulletPools.clear();
  }
  override refreshView(): void {
    super.refreshView();
    this._bulletDelTime = GameConfig.bulletDelTime;
    this.schedule(this.updateBullet);
  }
  override onClear(): void {
    super.onClear();
    this.bgLayer.stop(HELD);
    GameEntityModel.removeAllBullet();
    for (const hint of [this.imgHint, this.imgHintPow]) if (hint) hint.active = false;
    this._lastTouchTime = this._bulletIndex = this.idleSecond = 0;
    this._offTime = now();
    this._touchLocation = null;
    this._bLongTimeNoFire = false;
  }
  override onSwitchScene(map: number): void {
    super.onSwitchScene(map);
    this.stopAutoFire();
  }
  stopAllSchedule(): void {
    for (const task of [this.updateBullet, this.fishLocking, this.updateAutoFire]) this.unschedule(task);
  }

  // ---- bullets

  updateBullet(dt: number): void {
    this._updateBullet(Math.min(dt, LONGEST_STEP));
    this._offPlayer();
  }
  _updateBullet(dt: number): void {
    GameEntityModel.bulletList.forEach(node => {
      moveBullet(node, dt);
    });
  }
  _createBullet = (order: Order): boolean => createBullet(this, order);
  override putBullet(node: Node): void {
    BulletPools.putBullet(node);
  }

  // ---- shots

  _fire(targets: Target[]): void {
    fire(this, targets);
  }
  reqShotBullet(shots: { u: number; bullets: KKSHOTBULLETINFO[] }[]): void {
    dispatchEvent(AppEvent.REQ_SHOT_BULLET, shots);
  }
  onPlayerShot(shot: KKRECEICEBULLETINFO): void {
    showShot(this, shot);
  }
  setPlayerBoard(seat: number, bullets: number): void {
    if (seat !== GameModel.myRealSeat) return;
    this._bulletIndex = Math.max(0, bullets);
    const skin = GameModel.userList.get(AccountModel.myId)?.userInfo.battery;
    if (skin) MusicUtil.preloadEffect(shotSound(skin));
  }
  fireNotEnough(explicit: boolean): void {
    fireNotEnough(this, explicit);
  }
  showAmslOrPlay(explicit: boolean): void {
    offerHelp(this, explicit);
  }
  _beanNotEnoughDeal(): void {
    offerDailyPack();
  }
  _offPlayer(): void {
    warnIdle(this);
  }
  onWarheadBoom({ location, s, n, whType: t }: WarheadLaunch): void {
    const f = this._getCircleFish(screenToField(location), s * WindowUtil.DEVICE_H);
    dispatchEvent(AppEvent.REQ_FIRE_WAR_HEAD, { t, n, f });
  }

  // for the players that this client drives
  onStartRobotSchedule?(): void;
  onCloseRobotSchedule?(): void;
  onRobotWarheadBoom?(blast: WarheadLaunch): void;

  // ---- touch

  private get harpoonWaits(): boolean {
    const seat = GameModel.myRealSeat;
    return ViewModel.getPlayerArms(seat) !== -1 && this.delegate?.getArmsState(seat) === 0;
  }
  private get skillRuns(): boolean {
    return !!this.myLock?.node.active;
  }

  onTouchStart(event: TouchEvent): void {
    event.stopPropagation();
    const { point } = event;
    this._touchLocation = point;
    if (this.harpoonWaits) return this.delegate?.rotateMyArms(GameModel.myRealSeat, point);
    if (this.skillRuns && this.aimBarrel(point)) return;
    this.delegate?.rotateMyTurret(point);
    if (!GameModel.isAutoFire && !this.skillRuns) {
      this.onAutoFire(this._bulletDelTime);
      if (now() - this._lastTouchTime >= 1000 * this._bulletDelTime) {
        this._lastTouchTime = now();
        this._fire([point]);
      }
    }
    dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_START, event);
  }
  onTouchMove(event: TouchEvent): void {
    event.stopPropagation();
    const { point } = event;
    this._touchLocation = point;
    if (this.harpoonWaits) return this.delegate?.rotateMyArms(GameModel.myRealSeat, point);
    if (!this.skillRuns) this.delegate?.rotateMyTurret(point);
    dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_MOVE, event);
  }
  onTouchEnd(event: TouchEvent): void {
    if (!this.release(event)) return dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_END, event);
    this.delegate?.fireArms(GameModel.myRealSeat, event.point);
  }
  onTouchCancel(event: TouchEvent): void {
    this.release(event);
    dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_CANCEL, event);
  }
  /** Tells whether a harpoon was aimed. */
  private release(event: TouchEvent): boolean {
    event.stopPropagation();
    this.onInitiativeStopFire();
    this._touchLocation = event.point;
    const aimed = this.harpoonWaits;
    if (aimed) this.delegate?.rotateMyArms(GameModel.myRealSeat, event.point);
    return aimed;
  }

  /** During a skill a touch on a fish aims the barrels in turn. False when the touch may turn the turret. */
  private aimBarrel(point: Point): boolean {
    const lock = this.myLock!;
    if (this._controlIndex >= this.barrels) this._controlIndex = 0;
    if (shotCost(GameModel.myBoardInfo, lock) > ViewModel.myCurShowChip) {
      this.fireNotEnough(true);
      return true;
    }
    if (ViewModel.isShowBankruptIcon) dispatchEvent(AppEvent.REQ_BANKRUPT_MSG, false);
    const fish = this.getFishByPos(point);
    if (fish === null) return lock.haveFishId();
    const fishIds = [...lock.fid] as number[];
    fishIds[this._controlIndex] = fish;
    this._lockFishInfo.set(this._controlIndex, fish);
    dispatchEvent(AppEvent.REQ_LOCK_FISH, { fishIds, ty: this._locktype, u: AccountModel.myId });
    this._controlIndex++;
    return true;
  }

  // ---- firing on

  /** Fires as long as the finger is down, the first time after the delay. */
  onAutoFire(delay: number): void {
    this.onInitiativeStopFire();
    const shot = call(() => this.autoFire());
    this.bgLayer.run(sequence(wait(delay), shot, forever(sequence(wait(this._bulletDelTime), shot))), HELD);
  }
  autoFire(): void {
    if (!GameModel.isAutoFire && !this.skillRuns && this._touchLocation) this._fire([this._touchLocation]);
  }
  onInitiativeStopFire(): void {
    this.bgLayer.stop(HELD);
  }

  /** The switch of the turret panel has changed. */
  handleAutoFire(): void {
    if (GameModel.isAutoFire) this.startAutoFire();
    else this.stopAutoFire();
  }
  setAutoFire(action: ENUM_AUTO_FIRE_ACTION): void {
    if (action === ENUM_AUTO_FIRE_ACTION.kAutoFireStop) this.stopAutoFire();
    else this.startAutoFire();
  }
  startAutoFire(): void {
    this.schedule(this.updateAutoFire, this._bulletDelTime);
  }
  stopAutoFire(): void {
    this.unschedule(this.updateAutoFire);
  }
  updateAutoFire(): void {
    if (!GameModel.isAutoFire || this.skillRuns) return;
    if (!this._touchLocation) {
      const turret = this.delegate?.getTurretPos(GameModel.myRealSeat);
      if (!turret) return;
      this._touchLocation = { x: turret.x, y: turret.y + AHEAD };
    }
    this._fire([this._touchLocation]);
  }
}
