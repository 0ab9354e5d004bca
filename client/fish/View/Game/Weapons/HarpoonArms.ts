import { Component, call, moveTo, type Node, type Point, parallel, removeSelf, rotateTo, scaleTo, sequence } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { ARMS_STATE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_ARM_1 } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import type { Leg } from '../../../Net/Socket/weapons/types.ts';
import { aimAngle, holderAim, ownerToScreen, seenFrom } from '../positions.ts';
import { wallPoints } from './harpoonPath.ts';

const RISES = 0.5;
const LEAVES = 0.8;

/** The harpoon of a seat. All clients show its flight, and the client that controls it reports the hits to the server. */
export class HarpoonArms extends Component {
  /** The body, with the collision shape. */
  sp!: Node;
  /** Visible during the flight. */
  tail!: Node;
  moveEffect!: Node;
  actionLoad!: Node;
  /** Visible until the launch: lights below and above the body, and an arrow that rotates with it. */
  actionDown!: Node;
  actionUp!: Node;
  actionArr!: Node;

  /** −1 while it appears or disappears, 0 loaded, 1 flying. */
  state = -1;
  realSeat = -1;
  pos: Leg[] = [];
  private fish: number[] = [];

  override onLoad(): void {
    super.onLoad();
    this.showFlight(false);
    const ready = call(() => {
      this.state = 0;
    });
    this.sp.run(sequence(moveTo(RISES, 0, 0), ready));
  }
  private showFlight(flies: boolean): void {
    for (const node of [this.tail, this.moveEffect, this.actionLoad]) node.active = flies;
    for (const node of [this.actionDown, this.actionUp, this.actionArr]) node.active = !flies;
  }

  /** Returns false if the harpoon has already hit this fish since the last report. */
  pushFish(id: number): boolean {
    if (this.fish.includes(id)) return false;
    this.fish.push(id);
    return true;
  }
  clearFish(): void {
    this.fish = [];
  }
  armsRotate(angle: number): void {
    this.sp.angle = this.actionArr.angle = angle;
  }
  getArmsRotate(): number {
    return this.sp.angle;
  }

  /**
   * Launches the harpoon. `turret` is a position on this player's screen, and `target` one from the view of the harpoon's owner.
   */
  fire(seat: number, turret: Point, target: Point): void {
    this.clearFish();
    this.realSeat = seat;
    this.pos = wallPoints(seenFrom(seat, turret), target);
    dispatchEvent(AppEvent.REQ_LAUNCH_ARMS, { u: GameModel.getUserIdByRealSeat(seat), a: ARMS_STATE.launch, f: [], p: this.pos });
  }

  fly(): void {
    this.showFlight(true);
    this.sp.stopAll();
    this.sp.setPosition(0, 0);
    this.state = 1;
    if (!this.pos.length) return;
    const legs = this.pos.flatMap(([x, y, seconds]) => {
      const to = ownerToScreen(this.realSeat, { x, y });
      return [call(() => this.headFor(to)), moveTo(seconds, to.x, to.y), call(() => this.report())];
    });
    this.node.run(
      sequence(
        ...legs,
        call(() => this.report()),
      ),
    );
  }
  private headFor(point: Point): void {
    MusicUtil.playEffectMusic(FISH_ARM_1);
    this.armsRotate(-holderAim(this.realSeat, aimAngle(this.node, point)));
  }
  private report(): void {
    const u = GameModel.getUserIdByRealSeat(this.realSeat);
    if (this.realSeat === GameModel.myRealSeat || RobotModel.isMyRobot(u))
      dispatchEvent(AppEvent.REQ_LAUNCH_ARMS, { u, a: ARMS_STATE.bounce, f: this.fish });
    this.clearFish();
  }

  /** Removes the harpoon. It spins towards the centre of the screen. */
  remove(): void {
    this.state = -1;
    this.node.stopAll();
    this.sp.stopAll();
    const middle = moveTo(LEAVES, WindowUtil.DEVICE_W / 2, WindowUtil.DEVICE_H / 2);
    this.node.run(sequence(parallel(middle, scaleTo(LEAVES, 0.1), rotateTo(LEAVES, 1500)), removeSelf()));
  }
}
