import { call, forever, now, type Point, sequence, type TouchEvent, touch, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_AUTO_FIRE_ACTION } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import type { GameLayer } from '../GameLayer.ts';
import type { Member } from '../RoomLayer.ts';
import { autoFireRests } from './autoFire.ts';
import { Fingers } from './Fingers.ts';
import { canFire } from './firing.ts';

/** Tag of the action that fires while a finger is down. */
const HELD = 1;
/** Auto fire first aims at a point at this distance in front of the turret. */
const AHEAD = 100;

/** Seconds until a finger that stays down fires. If the turret has just fired without a new touch, that rhythm continues. */
export function firstDelay(lastRepeat: number, interval: number): number {
  const rest = interval - (now() - lastRepeat) / 1000;
  return rest > 0 ? rest : interval;
}

/** Touches on the field, and auto fire. It decides when and where the player's turret fires. */
export class Trigger implements Member {
  /** Seconds between two shots. */
  private _bulletDelTime = 0.25;
  /** Time of the last touch that fired, in ms. */
  private _lastTouchTime = 0;
  /** Time of the last shot without a new touch, in ms. */
  private lastRepeat = 0;
  /** The point on the screen at which the player or auto fire is aiming. */
  private _touchLocation: Point | null = null;
  private readonly fingers = new Fingers('last');
  /** The fingers that have touched or moved while a harpoon is waiting. It belongs to the first one. */
  private readonly harpooners = new Fingers('first');
  /** Whether the harpoon was launched, but the server hasn't answered yet. Only a new touch can aim it again. */
  private launched = false;
  /** Whether the turret was stopped. A finger that stays down fires again as soon as the player can. */
  private rests = true;

  constructor(private field: GameLayer) {}

  load(): void {
    this.field.node.on('start', this.onTouchStart, this);
    this.field.node.on('move', this.onTouchMove, this);
    this.field.node.on('end', this.onTouchEnd, this);
    this.field.node.on('cancel', this.onTouchCancel, this);
  }
  enter(): void {
    this._bulletDelTime = GameConfig.bulletDelTime;
    this.field.schedule(this.watchFingers);
  }
  clear(): void {
    this.field.bgLayer.stop(HELD);
    this.harpooners.clear();
    this.rests = true;
    this._lastTouchTime = this.lastRepeat = 0;
  }

  // ---- touch

  private get harpoonWaits(): boolean {
    const seat = GameModel.myRealSeat;
    return ViewModel.getPlayerArms(seat) !== -1 && this.field.seats?.getArmsState(seat) === 0;
  }
  private get skillRuns(): boolean {
    return !!this.field.myLock?.node.active;
  }

  onTouchStart(event: TouchEvent): void {
    event.stopPropagation();
    const { point } = event;
    this.rests = false;
    this.place(event);
    this.launched = false;
    if (this.harpoonWaits) return this.aimHarpoon(event);
    if (this.skillRuns && this.field.aiming.aimBarrel(point)) return;
    this.field.seats?.rotateMyTurret(point);
    const lastShot = Math.max(this._lastTouchTime, this.lastRepeat);
    if (!GameModel.isAutoFire && !this.skillRuns && now() - lastShot >= 1000 * this._bulletDelTime) {
      this.onAutoFire(this._bulletDelTime);
      this._lastTouchTime = now();
      this.fingers.unanswered = null;
      this.field._fire([point]);
    }
    dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_START, event);
  }
  onTouchMove(event: TouchEvent): void {
    event.stopPropagation();
    this.place(event);
    if (this.harpoonWaits) return this.aimHarpoon(event);
    if (!this.skillRuns && this.fingers.aiming?.id === event.id) this.field.seats?.rotateMyTurret(event.point);
    dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_MOVE, event);
  }
  onTouchEnd(event: TouchEvent): void {
    const { harpoonWaits } = this;
    const launches = harpoonWaits && this.holdsHarpoon(event.id);
    if (launches) this.aimHarpoon(event);
    this.lift(event);
    if (!harpoonWaits) return dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_END, event);
    if (!launches) return;
    this.harpooners.clear();
    this.launched = true;
    this.field.seats?.fireArms(GameModel.myRealSeat, event.point);
  }
  onTouchCancel(event: TouchEvent): void {
    this.lift(event);
    dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_CANCEL, event);
  }

  private place(event: TouchEvent): void {
    this.fingers.place(event);
    this._touchLocation = this.fingers.target ?? event.point;
    this.keepFiring();
  }
  /** Called at the end of a touch. If another finger is still down, the turret continues there. */
  private lift(event: TouchEvent): void {
    event.stopPropagation();
    this.fingers.lift(event);
    this.harpooners.lift(event);
    const { target } = this.fingers;
    this._touchLocation = target ?? event.point;
    if (!target) this.field.bgLayer.stop(HELD);
    else if (!this.harpoonWaits && !this.skillRuns) this.field.seats?.rotateMyTurret(target);
  }
  private aimHarpoon(event: TouchEvent): void {
    if (this.launched) return;
    this.harpooners.place(event);
    if (this.holdsHarpoon(event.id)) this.field.seats?.rotateMyArms(GameModel.myRealSeat, event.point);
  }
  /** A player who hasn't aimed yet launches the harpoon with the finger that was firing when it came. */
  private holdsHarpoon(id: number): boolean {
    return !this.launched && (this.harpooners.aiming ?? this.fingers.aiming)?.id === id;
  }

  /** Finds the fingers that stayed down when a dialog or a mini-game closed. */
  private watchFingers = (): void => {
    const { node } = this.field;
    // a mini-game has its own sea
    if (GameModel.isInMiniGame()) return touch.release(node);
    if (!this.harpoonWaits) {
      this.launched = false;
      this.fingers.adopt(node);
    }
    const { target } = this.fingers;
    if (!target) return;
    this._touchLocation = target;
    this.keepFiring();
  };

  // ---- continuous fire

  private keepFiring(): void {
    if (!this.field.bgLayer.isRunning(HELD)) this.onAutoFire(firstDelay(this.lastRepeat, this._bulletDelTime));
  }
  /** Fires as long as a finger is down. The first shot comes after the delay. */
  onAutoFire(delay: number): void {
    this.field.bgLayer.stop(HELD);
    const shot = call(() => this.autoFire());
    this.field.bgLayer.run(sequence(wait(delay), shot, forever(sequence(wait(this._bulletDelTime), shot))), HELD);
  }
  autoFire(): void {
    this.fingers.unanswered = null;
    if (GameModel.isAutoFire || this.skillRuns || !this._touchLocation) return;
    if (this.rests && !canFire(this.field)) return;
    this.rests = false;
    this.repeat(this._touchLocation);
  }
  onInitiativeStopFire = (): void => {
    this.rests = true;
  };

  /** Called when the player has turned auto fire on or off. */
  handleAutoFire = (): void => {
    if (GameModel.isAutoFire) this.startAutoFire();
    else this.stopAutoFire();
  };
  setAutoFire = (action: ENUM_AUTO_FIRE_ACTION): void => {
    if (action === ENUM_AUTO_FIRE_ACTION.kAutoFireStop) this.stopAutoFire();
    else this.startAutoFire();
  };
  startAutoFire(): void {
    this.field.schedule(this.updateAutoFire, this._bulletDelTime);
  }
  stopAutoFire(): void {
    this.field.unschedule(this.updateAutoFire);
    // a finger that is down starts again, in the rhythm of auto fire
    this.field.bgLayer.stop(HELD);
  }
  updateAutoFire = (): void => {
    if (!GameModel.isAutoFire || this.skillRuns || autoFireRests()) return;
    if (!this._touchLocation) {
      const turret = this.field.seats?.getTurretPos(GameModel.myRealSeat);
      if (!turret) return;
      this._touchLocation = { x: turret.x, y: turret.y + AHEAD };
    }
    this.repeat(this._touchLocation);
  };
  private repeat(at: Point): void {
    this.lastRepeat = now();
    this.field._fire([at]);
  }
}
