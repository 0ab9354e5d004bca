import { call, forever, now, type Point, sequence, type TouchEvent, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_AUTO_FIRE_ACTION } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import type { GameLayer } from '../GameLayer.ts';
import type { Member } from '../RoomLayer.ts';
import { autoFireRests } from './autoFire.ts';

/** Tag of the action that fires while a finger is down. */
const HELD = 1;
/** Auto fire first aims at a point at this distance in front of the turret. */
const AHEAD = 100;

/** Touches on the field, and auto fire. It decides when and where the player's turret fires. */
export class Trigger implements Member {
  /** Seconds between two shots. */
  private _bulletDelTime = 0.25;
  /** Time of the last touch that fired, in ms. */
  private _lastTouchTime = 0;
  /** The point on the screen at which the player or auto fire is aiming. */
  private _touchLocation: Point | null = null;

  constructor(private field: GameLayer) {}

  load(): void {
    this.field.node.on('start', this.onTouchStart, this);
    this.field.node.on('move', this.onTouchMove, this);
    this.field.node.on('end', this.onTouchEnd, this);
    this.field.node.on('cancel', this.onTouchCancel, this);
  }
  enter(): void {
    this._bulletDelTime = GameConfig.bulletDelTime;
  }
  clear(): void {
    this.onInitiativeStopFire();
    this._lastTouchTime = 0;
    this._touchLocation = null;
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
    this._touchLocation = point;
    if (this.harpoonWaits) return this.field.seats?.rotateMyArms(GameModel.myRealSeat, point);
    if (this.skillRuns && this.field.aiming.aimBarrel(point)) return;
    this.field.seats?.rotateMyTurret(point);
    if (!GameModel.isAutoFire && !this.skillRuns) {
      this.onAutoFire(this._bulletDelTime);
      if (now() - this._lastTouchTime >= 1000 * this._bulletDelTime) {
        this._lastTouchTime = now();
        this.field._fire([point]);
      }
    }
    dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_START, event);
  }
  onTouchMove(event: TouchEvent): void {
    event.stopPropagation();
    const { point } = event;
    this._touchLocation = point;
    if (this.harpoonWaits) return this.field.seats?.rotateMyArms(GameModel.myRealSeat, point);
    if (!this.skillRuns) this.field.seats?.rotateMyTurret(point);
    dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_MOVE, event);
  }
  onTouchEnd(event: TouchEvent): void {
    if (!this.release(event)) return dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_END, event);
    this.field.seats?.fireArms(GameModel.myRealSeat, event.point);
  }
  onTouchCancel(event: TouchEvent): void {
    this.release(event);
    dispatchEvent(AppEvent.NTF_GAME_LAYER_TOUCH_CANCEL, event);
  }
  /** Called at the end of a touch. Returns true if the player was aiming a harpoon. */
  private release(event: TouchEvent): boolean {
    event.stopPropagation();
    this.onInitiativeStopFire();
    this._touchLocation = event.point;
    const aimed = this.harpoonWaits;
    if (aimed) this.field.seats?.rotateMyArms(GameModel.myRealSeat, event.point);
    return aimed;
  }

  // ---- continuous fire

  /** Fires as long as the finger is down. The first shot comes after the delay. */
  onAutoFire(delay: number): void {
    this.onInitiativeStopFire();
    const shot = call(() => this.autoFire());
    this.field.bgLayer.run(sequence(wait(delay), shot, forever(sequence(wait(this._bulletDelTime), shot))), HELD);
  }
  autoFire(): void {
    if (!GameModel.isAutoFire && !this.skillRuns && this._touchLocation) this.field._fire([this._touchLocation]);
  }
  onInitiativeStopFire = (): void => {
    this.field.bgLayer.stop(HELD);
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
  }
  updateAutoFire = (): void => {
    if (!GameModel.isAutoFire || this.skillRuns || autoFireRests()) return;
    if (!this._touchLocation) {
      const turret = this.field.seats?.getTurretPos(GameModel.myRealSeat);
      if (!turret) return;
      this._touchLocation = { x: turret.x, y: turret.y + AHEAD };
    }
    this.field._fire([this._touchLocation]);
  };
}
