import { type Point, type TouchEvent, touch } from '#engine';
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
import { Rhythm } from './Rhythm.ts';

/** Auto fire first aims at a point at this distance in front of the turret. */
const AHEAD = 100;

/** Touches on the field, and auto fire. It decides when and where the player's turret fires. */
export class Trigger implements Member {
  private rhythm!: Rhythm;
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
    this.rhythm = new Rhythm(this.field.bgLayer, GameConfig.bulletDelTime, () => this.autoFire());
    this.field.schedule(this.watchFingers);
  }
  clear(): void {
    this.rhythm.stop();
    this.harpooners.clear();
    this.rests = true;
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
    this.rests = false;
    this.place(event);
    this.launched = false;
    if (this.harpoonWaits) return this.aimHarpoon(event);
    if (this.skillRuns && this.field.aiming.aimBarrel(point)) return;
    this.field.seats?.rotateMyTurret(point);
    if (!GameModel.isAutoFire && !this.skillRuns && this.rhythm.touch()) {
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
    this.rhythm.hold();
  }
  /** Called at the end of a touch. If another finger is still down, the turret continues there. */
  private lift(event: TouchEvent): void {
    event.stopPropagation();
    this.fingers.lift(event);
    this.harpooners.lift(event);
    const { target } = this.fingers;
    this._touchLocation = target ?? event.point;
    if (!target) this.rhythm.stop();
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
    this.rhythm.hold();
  };

  // ---- continuous fire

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
    this.field.schedule(this.updateAutoFire, this.rhythm.interval);
  }
  stopAutoFire(): void {
    this.field.unschedule(this.updateAutoFire);
    // a finger that is down starts again, in the rhythm of auto fire
    this.rhythm.stop();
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
    this.rhythm.repeat();
    this.field._fire([at]);
  }
}
