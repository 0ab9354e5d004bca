/*
 * Runs the players' skills on the fish field. A lock or speed skill starts in `beginAiming`, which
 * fills the seat's `PlayerLockLayer` and sets a repeating clock check going, and for the own seat
 * also a shooting loop. Targets reach that layer through `lockFish`, and a scheduled step follows
 * them for the own seat. The clock and `clearAllSkill` both end a skill through `closeSkill`,
 * which turns off what the start turned on. Freeze and summon have no such loop: they show
 * effects, send events and queue fish.
 */
import { call, fadeIn, forever, instantiate, isValid, type Node, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import {
  ENUM_LOCK_SKILL_ACTION,
  ENUM_LOCK_SKILL_TYPE,
  type KKCALLFISHDATA,
  type KKFISHINFO,
  SKILL_ID,
} from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameEntityModel } from '../../Models/GameEntityModel.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { FishField } from './FishField.ts';
import { PlayerFrozenLight } from './Frozen/PlayerFrozenLight.ts';
import type { Target } from './firing.ts';
import type { PlayerLockLayer } from './Lock/PlayerLockLayer.ts';
import * as locking from './locking.ts';
import { LAST_LANE, type Path } from './paths.ts';
import { aimAngle, fieldToScreen, fieldToScreenAim, screenToField, wireToField } from './positions.ts';
import { isMyRobot, robots } from './robots.ts';
import { skillInterval } from './skins.ts';

const { kAimCardSkill, kSpeedCardSkill, kUnknownSkill } = ENUM_LOCK_SKILL_TYPE;
const FROZEN_LIGHT = 'game/prefabVORN/frozen/prefab_game_player_frozen_light';

/** Seconds between two looks at a skill's clock. */
const CLOCK = 0.1;
/** ms after which a skill did not start just now: the player came back to it. */
const FRESH = 20;

/** A lock or speed skill as the server tells it, in ms on the room clock. */
interface Start {
  /**
   * The seat, used as the index into `playerLockLayer`.
   */
  player: number;
  userId: number;
  time: number;
  total: number;
  remain: number;
  /** What a shot costs more. */
  mc: number;
  /**
   * `skillFactor` computes `mc * (ghost + 1)`, so 0 leaves the price at `mc` and 2 triples it.
   */
  ghost: number;
}

/** The skills of the players. Lock and speed aim and fire by themselves; freeze and summon are over at once. */
export abstract class SkillField extends FishField {
  /** By seat. */
  playerLockLayer: PlayerLockLayer[] = [];
  /** Ice at the edges of the window. */
  sceneFrozen: Node | null = null;

  /** The own skill that runs. */
  _locktype = kUnknownSkill;
  /** By seat: a mini-game wants the skill to stop. */
  _pauseAciton = [false, false, false, false];
  /** The barrel that the next touch aims, and the fish that the player chose for each. */
  _controlIndex = 0;
  _lockFishInfo = new Map<number, number>();

  abstract _fire(targets: Target[]): void;
  /** For the players that this client drives. */
  robotLockFish?(userId: number): void;

  get myLock(): PlayerLockLayer | undefined {
    return this.playerLockLayer[GameModel.myRealSeat];
  }
  /** Barrels that aim at a fish of their own. */
  get barrels(): number {
    // Only the speed skill has extra barrels. With 2 turret shadows this gives 3, and without a
    // delegate it falls back to 1.
    if (this._locktype !== kSpeedCardSkill) return 1;
    return (this.delegate?.getTurretShadowCount(GameModel.myRealSeat) ?? 0) + 1;
  }

  /**
   * The flag lives in `ViewModel`, not in this component, so it would stay set after the field is
   * gone.
   */
  override onDestroy(): void {
    super.onDestroy();
    ViewModel.isSkillAimOrSpeed = false;
  }
  /**
   * Closing the skills leaves the pause marks and the barrel index alone, so they are reset here.
   */
  override onClear(): void {
    this.clearAllSkill();
    super.onClear();
    this._pauseAciton.fill(false);
    this._controlIndex = 0;
  }
  override onSwitchScene(map: number): void {
    super.onSwitchScene(map);
    this.clearAllSkill();
  }

  // ---- lock and speed

  lockSkill(player: number, time: number, total: number, remain: number, userId: number): void {
    this.beginAiming(SKILL_ID.ac, { player, time, total, remain, userId, mc: 1, ghost: 0 }, GameConfig.bulletDelTime);
  }
  speedSkill(start: Start): void {
    // A user who isn't in the list counts as skin -1.
    const skin = GameModel.userList.get(start.userId)?.userInfo.battery ?? -1;
    this.beginAiming(SKILL_ID.sc, start, skillInterval(skin));
  }

  /**
   * Starts a skill at a seat, or replaces the one that runs there; a seat without a layer is
   * ignored. `interval` is the number of seconds between two shots.
   */
  private beginAiming(skill: SKILL_ID, start: Start, interval: number): void {
    const { player: seat, userId, total, remain } = start;
    const lock = this.playerLockLayer[seat];
    if (!lock) return;
    // A mark left from an earlier pause would make `watchClock` close the new skill at its first
    // look.
    this._pauseAciton[seat] = false;
    // Must come before the fields are filled below, because it resets them together with the old
    // actions and targets.
    lock.endLock();
    this.delegate?.removeSkillAction(seat, skill);
    this.delegate?.playSkillState(seat, skill);
    this.delegate?.playSkillAction(seat, skill);

    lock.time = start.time;
    lock.remain = remain;
    lock.mc = start.mc;
    lock.ghost = start.ghost;
    // The active node marks the skill as running: `lockFish` ignores a seat without it.
    lock.node.active = true;
    this.showBarrels(seat, skill === SKILL_ID.sc);
    this.markRobot(userId, skill, interval);
    // Runs for every seat, so that the skills of other players end here too. The wait comes first,
    // so a skill can outlast its time by about 0.1 s.
    lock.skillNode.run(
      forever(
        sequence(
          wait(CLOCK),
          call(() => this.watchClock(seat, skill, userId)),
        ),
      ),
    );

    if (seat === GameModel.myRealSeat) {
      this._locktype = skill === SKILL_ID.ac ? kAimCardSkill : kSpeedCardSkill;
      ViewModel.isSkillAimOrSpeed = true;
      GameModel.setSkillIsRunning(skill, true);
      dispatchEvent(AppEvent.NTF_USE_SKILL, { id: skill, total, remain });
      // The call comes before the wait, so the first attempt to shoot is made at once and not
      // after one interval.
      lock.node.run(
        forever(
          sequence(
            call(() => locking.shoot(this, lock)),
            wait(interval),
          ),
        ),
      );
      // With a total of 15000, a remainder of 14990 means 10 ms have passed and targets are chosen
      // with animation. A remainder of 9000 means 6000 ms, so the skill only resumes following.
      if (total - remain <= FRESH) this.autoLockFish(true);
      else this.setLocking(ENUM_LOCK_SKILL_ACTION.kSkillResume);
    }
    if (isMyRobot(userId)) this.robotLockFish?.(userId);
  }
  /** Whoever drives a robot keeps to its skill; without an interval it is over. */
  private markRobot(userId: number, skill: SKILL_ID, interval?: number): void {
    if (!GameModel.isRobotByUserId(userId)) return;
    const runs = interval !== undefined;
    // A lock skill leaves the shot speed alone, hence the early return. A speed skill sets it
    // below, and its end puts it back to `bulletDelTime`.
    if (skill === SKILL_ID.ac) return robots().setRobotLockSkillFish?.(userId, runs);
    robots().setRobotSpeedSkillFish?.(userId, runs);
    robots().setShotSpeed?.(userId, interval ?? GameConfig.bulletDelTime);
  }
  private showBarrels(seat: number, visible: boolean): void {
    ViewModel.setBatteryShadowVisible(seat, visible);
    ViewModel.setBatteryOthersVisible(seat, visible);
    this.delegate?.setTurretShadowVisible(seat, visible);
    this.delegate?.setTurretOtherVisible(seat, visible);
  }

  /**
   * Ends the skill when it is paused or its time is up: with `time` 40000 and `remain` 15000, that
   * is once the room clock reaches 55000. The own skill also ends if its running flag was cleared
   * elsewhere.
   */
  private watchClock(seat: number, skill: SKILL_ID, userId: number): void {
    const { time, remain } = this.playerLockLayer[seat];
    const own = seat === GameModel.myRealSeat;
    const paused = this._pauseAciton[seat];
    if (paused || GameModel.passTime - time >= remain) {
      this.closeSkill(seat, skill);
      // Sent after the `NTF_STOP_SKILL` from `closeSkill`, so listeners get both events for a
      // paused skill.
      if (own && paused) dispatchEvent(AppEvent.NTF_PAUSE_SKILL, { id: skill });
      this.markRobot(userId, skill);
    } else if (own && !GameModel.getSkillIsRunning(skill)) this.closeSkill(seat, skill);
  }
  /**
   * Only leaves a mark. The skill closes at the next look at its clock, and the mark stays until
   * the next start or `onClear`.
   */
  setPaseAction(seat: number): void {
    this._pauseAciton[seat] = true;
  }

  /**
   * Also works for a seat where nothing runs: only the lock itself is skipped then. The own seat
   * still gets its state reset and the stop event.
   */
  closeSkill(seat: number, skill: SKILL_ID): void {
    const lock = this.playerLockLayer[seat];
    if (lock?.node.active) {
      lock.endLock();
      lock.node.active = false;
    }
    this.showBarrels(seat, false);
    this.delegate?.removeSkillAction(seat, skill);
    if (seat !== GameModel.myRealSeat) return;
    this.setLocking(ENUM_LOCK_SKILL_ACTION.kSkillStop);
    this._locktype = kUnknownSkill;
    GameModel.setSkillIsRunning(skill, false);
    ViewModel.isSkillAimOrSpeed = false;
    dispatchEvent(AppEvent.NTF_STOP_SKILL, { id: skill });
  }
  clearAllSkill(): void {
    this._lockFishInfo.clear();
    // Both skills are closed at each seat without asking which one runs, so the own seat sends a
    // stop event for each id.
    for (const seat of this.playerLockLayer.keys()) for (const skill of [SKILL_ID.ac, SKILL_ID.sc]) this.closeSkill(seat, skill);
    this.closeFrozenEffect();
  }

  // ---- targets

  getLockFish = locking.getLockFish;
  autoLockFish(animate: boolean): void {
    locking.chooseTargets(this, animate);
  }
  fishLocking(): void {
    locking.followTargets(this);
  }
  /** Follows the targets in every step, or no more. */
  setLocking(action: ENUM_LOCK_SKILL_ACTION): void {
    // Scheduling and unscheduling must get the same function reference, or the following would not
    // stop. Every action other than `kSkillStop` starts it.
    if (action === ENUM_LOCK_SKILL_ACTION.kSkillStop) this.unschedule(this.fishLocking);
    else this.schedule(this.fishLocking);
  }

  /** The server has told everybody at what a seat aims. */
  lockFish(seat: number, fishIds: number[], _time: number, type: ENUM_LOCK_SKILL_TYPE, _userId: number): void {
    const lock = this.playerLockLayer[seat];
    if (!lock?.node.active) return;
    // A copy, so that later changes to the lock's targets don't reach the caller's array.
    lock.fid = [...fishIds];
    // the mark still flies in: it gives the word when it has arrived
    if (!locking.isArriving(lock)) lock.fire = true;
    const turret = this.delegate?.getTurretPos(seat);
    for (const [barrel, id] of fishIds.entries()) {
      // A skipped fish keeps its place in the list, so the index still fits the barrels after it.
      if (!turret || !GameEntityModel.checkFishValid(id)) continue;
      const angle = aimAngle(screenToField(turret), this.getFishPos(id));
      this.delegate?.turretFire(seat, fieldToScreenAim(angle), false, barrel);
    }
    if (seat !== GameModel.myRealSeat) return;
    this._locktype = type;
    this.setLocking(ENUM_LOCK_SKILL_ACTION.kSkillResume);
  }

  // ---- freeze

  frozenSkill(seat: number, _time: number, total: number, remain: number): void {
    CommonUtil.loadPrefab(FROZEN_LIGHT, prefab => {
      const turret = this.delegate?.getTurretPos(seat);
      // The prefab can arrive late, when the layer is destroyed or the seat has no turret any
      // more.
      if (!isValid(this.bgLayer) || !turret) return;
      const light = instantiate(prefab);
      const { x, y } = screenToField(turret);
      light.setPosition(x, y);
      this.bgLayer.add(light);
      light.get(PlayerFrozenLight)?.play();
    });
    if (seat === GameModel.myRealSeat) dispatchEvent(AppEvent.NTF_USE_SKILL, { id: SKILL_ID.fc, total, remain });
    this.delegate?.playSkillState(seat, SKILL_ID.fc);
  }
  allScreenFrozen(): void {
    const ice = this.sceneFrozen;
    // Ice that is already visible stays as it is; otherwise a second freeze would make it fade in
    // again from nothing.
    if (!ice || ice.active) return;
    ice.active = true;
    ice.opacity = 0;
    ice.run(fadeIn(0.2));
  }
  skillSystemScheduleEnd(skill: SKILL_ID): void {
    if (skill === SKILL_ID.fc) this.closeFrozenEffect();
  }
  closeFrozenEffect(): void {
    // Stops a fade that is still running. The flag below is cleared even if there is no ice node.
    this.sceneFrozen?.stopAll();
    if (this.sceneFrozen) this.sceneFrozen.active = false;
    GameModel.setSkillIsRunning(SKILL_ID.fc, false);
  }

  // ---- summon

  summonSkill({ realSeat: seat, total, remain, fishs }: KKCALLFISHDATA): void {
    if (seat === GameModel.myRealSeat) dispatchEvent(AppEvent.NTF_USE_SKILL, { id: SKILL_ID.cc, total, remain });
    this.delegate?.playSkillState(seat, SKILL_ID.cc);
    // Takes one fish at most; an empty list queues nothing and shows nothing.
    this.summon(fishs.slice(0, 1), (x, y) => this.delegate?.playSummonAction(seat, { x, y }));
  }
  bossSummonSkill(boss: number, fishs: KKFISHINFO[]): void {
    // Without the boss in the list, the fish are not queued either.
    if (!GameEntityModel.checkFishInList(boss)) return;
    this.summon(fishs, (x, y) => this.scheduleOnce(() => this.delegate?.playBossSummonAction({ x, y }), 0.5));
  }
  /** The schedule brings them; `show` tells where on the screen they come in. */
  private summon(fishs: KKFISHINFO[], show: (x: number, y: number) => void): void {
    for (const fish of fishs) {
      fish.isSummon = true;
      GameModel.fishMapExt.push(fish);
      // These fish are already queued; they just get no effect, since no path file is loaded for
      // them.
      if (fish.path <= LAST_LANE) continue;
      CommonUtil.loadJson(this.getPathRes(fish.path), (path: Path) => {
        // The first point of the path is where the fish comes in.
        const { x, y } = fieldToScreen(wireToField({ x: path[0][0], y: path[0][1] }));
        if (isValid(this)) show(x, y);
      });
    }
  }
}
