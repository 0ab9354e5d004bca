import { Component, isValid, type Node, type Point, type Shape, Wave } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from './Config/GameConfig.ts';
import type { FishRow, FishTypeRow } from './Config/rows.ts';
import { ENUM_FISH_KIND, FISH } from './Core/AppDef.ts';
import { GameEntityModel } from './Models/GameEntityModel.ts';
import { GameModel } from './Models/GameModel.ts';
import { harpoonHits, meet, shotHits } from './View/Game/Catch/hits.ts';
import { bossActor, holdBoss } from './View/Game/Fish/boss.ts';
import { playDeath } from './View/Game/Fish/deaths.ts';
import type { Entrance } from './View/Game/Fish/Entrance.ts';
import { flash, LARGE } from './View/Game/Fish/flash.ts';
import type { Path, PathPoint } from './View/Game/Fish/paths.ts';
import { mayTalk } from './View/Game/Fish/speech.ts';
import type { GameLayer } from './View/Game/GameLayer.ts';
import { climb, isTurned, opposite, rightward, uprightAngle } from './View/Game/positions.ts';

/** A fish whose direction has changed by more than this, in degrees, is swimming back. */
const ABOUT = 150;
/** Path points per step for fish that leave quickly, and the speed of their fins. */
const HURRY = 5;
const HURRIED_PACE = 1.8;
/** Maximum tilt, in degrees, of animals that stay upright. */
const LEAN = 12;
/** A fish that swims almost straight up or down isn't mirrored. Otherwise it turns its back up within a few steps. */
const STEEP = 0.15;
const ROLL = 0.4;
/** Offsets up to this value are relative to the size of the fish. */
const FRACTION = 5;
/** How much a large frozen fish changes its colour. A small one is covered by a block of ice instead. */
const FROST = 0.62;
/** Position of the shadow, relative to the size of the fish. */
const SHADOW = { x: 0.09, y: -0.2 };

/** A fish. Its position depends only on the room clock, so that all players see it in the same place. */
export class FishEntity extends Component {
  fishNode: Node | null = null;
  fishShadow: Node | null = null;
  /** The ice over a frozen fish. */
  frezenNode: Node | null = null;
  speakNode: Node | null = null;
  /** The entrance animation of a boss, while it plays. */
  entrance: Entrance | null = null;
  /** Positions for the fish of a group. */
  posNode: Node[] = [];
  /** Other fish that this one carries. Each of them has its own `FishEntity`. */
  fishList: Node[] = [];
  /** Nodes that stay upright and only tilt, instead of rotating with the path. */
  upright: Node[] = [];

  path: Path | null = null;
  startUpdate = false;
  quickOut = false;
  /** Time on the room clock at which the fish starts, in tenths of a second. */
  startTime = 0;
  id = -1;
  subType = -1;
  kind = ENUM_FISH_KIND.normal;
  fishTypeData: FishTypeRow | null = null;
  delegate: GameLayer | null = null;
  /** True until the fish turns back on its path. */
  bFirstFlip = true;
  bFrozen = false;
  inScreen = false;
  /** The seat to which a harpoon fish flies when it is caught. */
  flyTo = -1;
  /** Stops the fish, regardless of the clock. */
  notMove = false;

  private _type = -1;
  private _speed = 100;
  private _flipY = false;
  private _offset: Point = { x: 0, y: 0 };
  private _fishData: FishRow | null = null;
  private _bDie = false;
  private index = 0;
  private untilTalk = -1;
  /** Current mirroring, from −1 (looks to the left) to 1 (looks to the right). */
  private rolled = 0;

  get type(): number {
    return this._type;
  }
  set type(type: number) {
    this._type = type;
    this.kind = GameConfig.getFishKindByType(type);
  }
  get fishData(): FishRow | null {
    return this._fishData;
  }
  set fishData(row: FishRow | null) {
    this._fishData = row;
    if (row?.spconfig) this.untilTalk = row.spconfig[0];
    this.speed = row?.speed ?? 0;
  }
  get speed(): number {
    return this._speed;
  }
  set speed(speed: number) {
    this._speed = speed || 100;
  }
  get offset(): Point {
    return this._offset;
  }
  set offset({ x, y }: Point) {
    const ofSize = x <= FRACTION && y <= FRACTION;
    this._offset = ofSize ? { x: x * this.node.width, y: y * this.node.height } : { x, y };
  }
  get bDie(): boolean {
    return this._bDie;
  }
  set bDie(dying: boolean) {
    this._bDie = dying;
    GameEntityModel.deleteInScreenFish(this.id);
    for (const rider of this.riders()) rider.bDie = dying;
  }

  /** Two nodes that show the fish while it swims to the right and to the left. Only some fish have them. */
  get faces(): Node[] | null {
    return this._fishData?.res === FISH.TICKET && this.fishList.length === 2 ? this.fishList : null;
  }
  /** The node that is used for hit tests. */
  get curNode(): Node {
    return this.faces?.[this._flipY ? 1 : 0] ?? this.node;
  }
  get flipY(): boolean {
    return this._flipY;
  }
  set flipY(flipped: boolean) {
    const { faces } = this;
    if (faces) for (const [i, face] of faces.entries()) face.active = flipped === (i === 1);
    else if (flipped !== this._flipY) this.node.scaleY *= -1;
    const boss = this._fishData?.res === FISH.SEA_GOD && bossActor(this);
    if (boss) boss.bFlipY = flipped;
    this._flipY = flipped;
    this.keepUpright();
  }

  override start(): void {
    this.startAction();
  }
  override onDestroy(): void {
    super.onDestroy();
    this.fishShadow?.destroy();
  }

  override update(dt: number): void {
    if (this.notMove) return;
    this.talk(dt);
    const { path } = this;
    if (!path || !this.startUpdate || this._bDie) return;
    if (GameModel.getFishIsFrozen(this.id)) this.frozen();
    else this.noFrozen();
    const along = this.progress(path.length);
    this.index = Math.floor(along);
    const point = path[this.index];
    if (!point) return this.leave();
    this.turnOver(Math.abs(point[2] - path[0][2]));
    this.swim(point, path[this.index + 1] ?? point, along - this.index);
    if (!this.quickOut) this.watchScreen();
    if (this._fishData?.res === FISH.SEA_GOD && !this.quickOut) holdBoss(this);
  }

  /** Number of path points that the fish has already passed. */
  private progress(length: number): number {
    if (this.quickOut) return this.index + HURRY;
    const ms = GameModel.passTime - 100 * this.startTime - GameModel.getFishFrozenTime(this.id);
    const along = (Math.max(0, ms) * this._speed) / (100_000 * GameConfig.moveTime);
    return this._fishData?.res === FISH.SEA_GOD ? along % length : along;
  }

  private turnOver(turned: number): void {
    if (this.bFirstFlip ? turned < ABOUT : turned > ABOUT) return;
    this.bFirstFlip = !this.bFirstFlip;
    this.flipY = !this._flipY;
  }

  private swim(from: PathPoint, to: PathPoint, part: number): void {
    const { node, _offset: offset } = this;
    const x = from[0] + (to[0] - from[0]) * part + offset.x;
    const y = from[1] + (to[1] - from[1]) * part + offset.y;
    node.setPosition(x * WindowUtil.SCALE_X, y * WindowUtil.SCALE_Y);
    const heading = from[2] > 360 ? from[2] - 360 : from[2];
    node.angle = -(this._flipY && this.faces ? opposite(heading) : heading);
    // rotate the body smoothly from one direction to the next
    const bend = to[2] - from[2];
    if (this.fishNode) this.fishNode.angle = Math.abs(bend) < ABOUT ? bend * part * (this._flipY ? 1 : -1) : 0;
    this.rollOver();
    this.keepUpright();
    this.castShadow();
  }

  /** Keeps the back of the fish up on the screen, whatever the direction of the path. */
  private rollOver(): void {
    const { node, fishNode: body } = this;
    if (!body) return;
    const ahead = rightward(node.angle);
    const side = Math.abs(ahead) < STEEP ? Math.sign(this.rolled) : Math.sign(ahead);
    this.rolled = this.rolled ? Math.max(-1, Math.min(1, this.rolled + ROLL * side)) : side || 1;
    const scale = node.scaleY < 0 ? -this.rolled : this.rolled;
    if (this.upright.includes(body)) body.scaleX = scale;
    else body.scaleY = scale;
  }

  private watchScreen(): void {
    const { x, y } = this.node;
    this.inScreen = x >= 0 && x <= WindowUtil.DEVICE_W && y >= 0 && y <= WindowUtil.DEVICE_H;
    if (this.inScreen) GameEntityModel.pushInScreenFishList(this.id);
    else GameEntityModel.deleteInScreenFish(this.id);
  }

  private keepUpright(): void {
    const { node, upright, speakNode } = this;
    const flipped = node.scaleY < 0;
    if (upright.length) {
      const side = this.rolled < 0 === flipped ? 1 : -1;
      const angle = uprightAngle(node.angle, flipped) + side * LEAN * climb(node.angle);
      for (const one of upright) one.angle = angle;
    }
    if (!speakNode?.active) return;
    speakNode.angle = uprightAngle(node.angle, flipped);
    speakNode.scaleX = Math.abs(speakNode.scaleX) * (flipped ? -1 : 1);
  }

  private castShadow(): void {
    const { node, fishShadow: shadow, fishNode } = this;
    if (!shadow?.active) return;
    const mirrored = node.scaleY < 0 ? -1 : 1;
    const size = shadow.width * node.scaleX * (isTurned() ? -1 : 1);
    shadow.setPosition(node.x + SHADOW.x * size, node.y + SHADOW.y * size);
    shadow.angle = node.angle + (fishNode?.angle ?? 0) * mirrored;
    shadow.scaleX = node.scaleX * (fishNode?.scaleX ?? (this._flipY ? -1 : 1));
    shadow.scaleY = node.scaleY * (fishNode?.scaleY ?? 1);
  }

  /** Called when the fish has reached the end of its path. */
  private leave(): void {
    if (this.quickOut) this.node.destroy();
    else GameEntityModel.removeFish(this.id);
  }

  private talk(dt: number): void {
    if (this.untilTalk === -1) return;
    this.untilTalk -= dt;
    if (this.untilTalk > 0) return;
    this.untilTalk = this._fishData!.spconfig![0];
    if (this.speakNode) mayTalk(this.speakNode, this._fishData!);
    this.keepUpright();
  }

  private riders(): FishEntity[] {
    return this.fishList.flatMap(node => (isValid(node) && node.get(FishEntity)) || []);
  }

  frozen(): void {
    if (this.bFrozen) return;
    this.setFrozen(true);
    for (const rider of this.riders()) rider.frozen();
  }
  noFrozen(): void {
    if (!this.bFrozen) return;
    this.setFrozen(false);
    for (const rider of this.riders()) rider.noFrozen();
  }
  private setFrozen(frozen: boolean): void {
    this.bFrozen = frozen;
    if (this.frezenNode) this.frezenNode.active = frozen;
    const body = this.fishNode?.get(Wave);
    if (body?.rig && this.fishNode!.width > LARGE) body.frost = frozen ? FROST : 0;
    this.beat(frozen ? 0 : 1);
  }

  startAction(): void {
    this.beat(1);
    for (const rider of this.riders()) rider.startAction();
  }
  stopAction(): void {
    this.beat(0);
    for (const rider of this.riders()) rider.stopAction();
  }
  /** Sets the speed of the fins. */
  private beat(pace: number): void {
    for (const part of [this.fishNode, this.fishShadow]) {
      const wave = part?.get(Wave);
      if (wave) wave.pace = this.quickOut ? pace * HURRIED_PACE : pace;
    }
  }

  /** Adds something that is attached to the body, like a crown or a bubble. */
  carry(thing: FishEntity): void {
    (this.fishNode ?? this.node).add(thing.node, 1);
  }
  /** Adds something behind the fish that doesn't rotate with it. */
  standOn(thing: FishEntity): void {
    this.node.add(thing.node, -1);
    if (thing.fishNode) this.upright.push(thing.fishNode);
  }

  /** Removes the shadow. */
  dropShadow(): void {
    this.fishShadow?.destroy();
    this.fishShadow = null;
  }
  setShadowVisible(visible: boolean): void {
    if (this.fishShadow) this.fishShadow.active = visible;
    for (const rider of this.riders()) rider.setShadowVisible(visible);
  }

  /** Lets the whole group flash, no matter which of its fish was hit. `at` is the position of the hit in the window. */
  playHitEffect(at?: Point): void {
    if (this._fishData?.res === FISH.SEA_GOD) return bossActor(this)?.flash();
    flash(this.fishNode, at);
    const group = GameEntityModel.getFishById(this.id)?.get(FishEntity);
    for (const rider of group?.riders() ?? []) flash(rider.fishNode, at);
  }

  /** Plays the animation of a caught fish. Set `bDie` before. */
  die(special: boolean): void {
    this.noFrozen();
    playDeath(this, special);
  }

  onCollisionEnter(other: Shape): void {
    meet(this, other);
  }
  armsHitFish(harpoon: Node): void {
    harpoonHits(this, harpoon);
  }
  hitFish(bullet: Node): void {
    shotHits(this, bullet);
  }
}
