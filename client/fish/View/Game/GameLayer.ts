import { collisions, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { offerDailyPack } from '../../Common/entrances.ts';
import {
  type AwardMap,
  type KKCATCHFISHINFO,
  type KKRECEICEBULLETINFO,
  type KKSHOTBULLETINFO,
  SKILL_ID,
} from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { WarheadLaunch } from '../../Core/Event/data.ts';
import { GameEntityModel } from '../../Models/GameEntityModel.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import type { ActionLayer } from './ActionLayer.ts';
import { dropProps, removeBoss, showCatch } from './Catch/catches.ts';
import { reportCompanions } from './Catch/hits.ts';
import { NoviceGift } from './Catch/NoviceGift.ts';
import { Sparks } from './Catch/Sparks.ts';
import { FishField } from './Fish/FishField.ts';
import { getCircleFish, getFishByPos, getFishPos } from './Fish/finding.ts';
import { fieldAngle, isTurned, screenToField } from './positions.ts';
import { RobotDriver } from './Robot/RobotDriver.ts';
import type { RoleLayer } from './RoleLayer.ts';
import type { RoomDelegate } from './Room/layers.ts';
import { RoomLayer } from './RoomLayer.ts';
import { createBullet, loadBullet, type Order, PLAIN } from './Shots/bullets.ts';
import { fire, showShot, type Target } from './Shots/firing.ts';
import { IdleWatch } from './Shots/IdleWatch.ts';
import { Magazine } from './Shots/Magazine.ts';
import { fireNotEnough, offerHelp } from './Shots/shortage.ts';
import { Trigger } from './Shots/Trigger.ts';
import { Aiming } from './Skills/Aiming.ts';
import { Freeze } from './Skills/Freeze.ts';
import type { PlayerLockLayer } from './Skills/PlayerLockLayer.ts';
import { Summon } from './Skills/Summon.ts';

/** Maximum length of a step, in seconds. Bullets must not jump after the app was in the background. */
const LONGEST_STEP = 1 / 45;

/** The play field, with fish, bullets and skills. */
export class GameLayer extends RoomLayer {
  /** Contains fish, nets and bullets. It is rotated for players at the top. */
  bgLayer!: Node;
  bulletLayer!: Node;
  /** Shown when the multiple or the power was lowered because the player didn't have enough chips. */
  imgHint!: Node;
  imgHintPow!: Node;
  /** The layers around the field. They don't exist in the swim-path editor. */
  seats: RoleLayer | null = null;
  effects: ActionLayer | null = null;
  /** True in the swim-path editor, where fish swim without any players. */
  toolsModel = false;

  readonly aiming = this.hold(new Aiming(this));
  readonly freeze = this.hold(new Freeze(this));
  private summon = new Summon(this);
  readonly fish = this.hold(new FishField(this));
  readonly gift = new NoviceGift(this);
  readonly sparks = new Sparks(this);
  private trigger = this.hold(new Trigger(this));
  readonly magazine = this.hold(new Magazine());
  private robots = this.hold(new RobotDriver(this));
  readonly idle = this.hold(new IdleWatch());

  setDelegate({ seats, effects }: RoomDelegate): void {
    this.seats = seats;
    this.effects = effects;
  }

  override onLoad(): void {
    if (this.toolsModel) return;
    super.onLoad();
    GameEntityModel.reset();
    collisions.enabled = true;
    loadBullet(PLAIN, this.node);
    this.refreshView();
  }
  override onDestroy(): void {
    super.onDestroy();
    GameEntityModel.reset();
    collisions.enabled = false;
  }
  override refreshView(): void {
    const { DEVICE_W, DEVICE_H } = WindowUtil;
    this.bgLayer.setPosition(isTurned() ? DEVICE_W : 0, isTurned() ? DEVICE_H : 0);
    this.bgLayer.angle = ViewModel.fishBgLayerAngle = fieldAngle();
    super.refreshView();
    this.schedule(this.updateBullet);
  }
  override onClear(): void {
    super.onClear();
    for (const hint of [this.imgHint, this.imgHintPow]) hint.active = false;
  }
  onSwitchScene(map: number): void {
    this.fish.onSwitchScene(map);
    const cut = [SKILL_ID.ac, SKILL_ID.sc].filter(GameModel.getSkillIsRunning);
    this.clearAllSkill();
    // otherwise the skill buttons would count down although the skill has ended
    dispatchEvent(AppEvent.NTF_CLEAR_SKILL, cut);
    this.trigger.stopAutoFire();
  }
  stopAllSchedule(): void {
    for (const task of [this.updateBullet, this.aiming.fishLocking, this.trigger.updateAutoFire]) this.unschedule(task);
  }
  updateBullet(dt: number): void {
    this._updateBullet(Math.min(dt, LONGEST_STEP));
    this.idle._offPlayer();
  }

  // ---- fish

  onCreateScene = this.fish.onCreateScene;
  createFish = this.fish.createFish;
  createFishArray = this.fish.createFishArray;
  createToolsFish = this.fish.createToolsFish;
  addFish = this.fish.addFish;
  showTaskFish = this.fish.showTaskFish;
  hideTaskFish = this.fish.hideTaskFish;

  playBulletThroEffect = this.sparks.playBulletThroEffect;
  playArmsHitEffet = this.sparks.playArmsHitEffet;
  getFishPos = getFishPos;
  getFishByPos = getFishByPos;
  hitSpeFish = reportCompanions;
  onPlayerCatchFish = (caught: KKCATCHFISHINFO): void => showCatch(this, caught);
  removeFishById = (id: number): void => removeBoss(this, id);
  onHitFishDropPropWithoutDie = (userId: number, fishId: number, award: AwardMap): void => dropProps(this, userId, fishId, award);

  /** Catches the fish around a ship that has reached a station. */
  shipHitFish(station: number): void {
    const reach = 256 * WindowUtil.SCALE_X;
    const f = getCircleFish({ x: reach * (station - 0.5), y: WindowUtil.DEVICE_H / 2 }, reach);
    dispatchEvent(AppEvent.REQ_PIRATE_SHIP, { a: 2, id: GameModel.curSelPirateInfo.id, t: station, f });
  }

  // ---- shots

  onInitiativeStopFire = this.trigger.onInitiativeStopFire;
  handleAutoFire = this.trigger.handleAutoFire;
  setAutoFire = this.trigger.setAutoFire;

  setPlayerBoard = this.magazine.setPlayerBoard;
  _updateBullet = this.magazine._updateBullet;
  putBullet = this.magazine.putBullet;
  _createBullet = (order: Order): boolean => createBullet(this, order);
  _fire = (targets: Target[]): void => fire(this, targets);
  onPlayerShot = (shot: KKRECEICEBULLETINFO): void => showShot(this, shot);
  fireNotEnough = (explicit: boolean): void => fireNotEnough(this, explicit);
  showAmslOrPlay = (explicit: boolean): void => offerHelp(this, explicit);
  _beanNotEnoughDeal = offerDailyPack;
  reqShotBullet(shots: { u: number; bullets: KKSHOTBULLETINFO[] }[]): void {
    dispatchEvent(AppEvent.REQ_SHOT_BULLET, shots);
  }
  onWarheadBoom({ location, s, n, whType: t, robot, userId }: WarheadLaunch): void {
    const f = getCircleFish(screenToField(location), s * WindowUtil.DEVICE_H);
    dispatchEvent(AppEvent.REQ_FIRE_WAR_HEAD, { t, n, f, ...(robot && { u: userId }) });
  }

  onCloseRobotSchedule = this.robots.onCloseRobotSchedule;
  robotLockFish = this.robots.robotLockFish;

  // ---- skills

  lockSkill = this.aiming.lockSkill;
  speedSkill = this.aiming.speedSkill;
  setPaseAction = this.aiming.setPaseAction;
  closeSkill = this.aiming.closeSkill;
  lockFish = this.aiming.lockFish;

  frozenSkill = this.freeze.frozenSkill;
  allScreenFrozen = this.freeze.allScreenFrozen;
  skillSystemScheduleEnd = this.freeze.skillSystemScheduleEnd;

  summonSkill = this.summon.summonSkill;
  bossSummonSkill = this.summon.bossSummonSkill;
  get myLock(): PlayerLockLayer | undefined {
    return this.aiming.myLock;
  }
  clearAllSkill(): void {
    this.aiming.closeAll();
    this.freeze.closeFrozenEffect();
  }
}
