import { Component, isValid, type Node, type Point, type Shape, Wave } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from './Config/GameConfig.ts';
import type { FishRow, FishTypeRow } from './Config/rows.ts';
import { ENUM_FISH_KIND, FISH } from './Core/AppDef.ts';
import { GameEntityModel } from './Models/GameEntityModel.ts';
import { GameModel } from './Models/GameModel.ts';
import { harpoonHits, shotHits, touch } from './View/Game/Catch/hits.ts';
import { bossActor, holdBoss } from './View/Game/Fish/boss.ts';
import { playDeath } from './View/Game/Fish/deaths.ts';
import type { Entrance } from './View/Game/Fish/Entrance.ts';
import { flash, LARGE } from './View/Game/Fish/flash.ts';
import type { Path, PathPoint } from './View/Game/Fish/paths.ts';
import { mayTalk } from './View/Game/Fish/speech.ts';
import type { GameLayer } from './View/Game/GameLayer.ts';
import { climb, isTurned, opposite, rightward, uprightAngle } from './View/Game/positions.ts';

/** Change of heading from which on a fish swims back. */
const ABOUT = 150;
/** Path points in a step for those that leave in a hurry, and how they beat their fins. */
const HURRY = 5;
const HURRIED_PACE = 1.8;
/** Degrees that an upright animal leans into its way. */
const LEAN = 12;
/** A fish that swims straight up or down keeps its side; else it rolls its back up in a few steps. */
const STEEP = 0.15;
const ROLL = 0.4;
/** Offsets up to this are parts of the fish's own size. */
const FRACTION = 5;
/** A large fish turns to ice itself; around a small one stands a block. */
const FROST = 0.62;
/** Where the shadow falls, in parts of the fish's size. */
const SHADOW = { x: 0.09, y: -0.2 };

/** One fish. Its place depends on the room clock alone, so all players see it at the same spot. */
export class FishEntity extends Component {
  fishNode: Node | null = null;
  fishShadow: Node | null = null;
  /** Ice over the body. */
  frezenNode: Node | null = null;
  speakNode: Node | null = null;
  /** The entrance of a boss, while it plays. */
  entrance: Entrance | null = null;
  /** Places for the fish of a group. */
  posNode: Node[] = [];
  /** Fish that ride along, each with a component of this class. */
  fishList: Node[] = [];
  /** What stands upright and leans instead of turning with the way. */
  upright: Node[] = [];

  path: Path | null = null;
  startUpdate = false;
  quickOut = false;
  /** Time on the room clock at which the fish set out, in tenths of a second. */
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
  /** Seat to which a dying harpoon fish flies. */
  flyTo = -1;
  /** The fish holds still, whatever the clock says. */
  notMove = false;

  private _type = -1;
  private _speed = 100;
  private _flipY = false;
  private _offset: Point = { x: 0, y: 0 };
  private _fishData: FishRow | null = null;
  private _bDie = false;
  private index = 0;
  private untilTalk = -1;
  /** What it has rolled to on the screen: 1 looks to the right. */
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

  /** Shown when it swims to the right, and to the left. */
  get faces(): Node[] | null {
    return this._fishData?.res === FISH.TICKET && this.fishList.length === 2 ? this.fishList : null;
  }
  /** The node that is tested for touches. */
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

  /** Points of the path that lie behind the fish. */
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
    // between two headings the body eases over
    const bend = to[2] - from[2];
    if (this.fishNode) this.fishNode.angle = Math.abs(bend) < ABOUT ? bend * part * (this._flipY ? 1 : -1) : 0;
    this.rollOver();
    this.keepUpright();
    this.castShadow();
  }

  /** Whatever turns the path takes, the back of the body stays up on the screen. */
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

  /** The fish has reached the end of its path and goes. */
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
  /** How fast the fins beat. */
  private beat(pace: number): void {
    for (const part of [this.fishNode, this.fishShadow]) {
      const wave = part?.get(Wave);
      if (wave) wave.pace = this.quickOut ? pace * HURRIED_PACE : pace;
    }
  }

  /** Something that sits on the body: a crown, a bubble. */
  carry(thing: FishEntity): void {
    (this.fishNode ?? this.node).add(thing.node, 1);
  }
  /** Something behind the fish that does not turn with it. */
  standOn(thing: FishEntity): void {
    this.node.add(thing.node, -1);
    if (thing.fishNode) this.upright.push(thing.fishNode);
  }

  /** Adds the fish's shadow; fish that ride along throw none. */
  dropShadow(): void {
    this.fishShadow?.destroy();
    this.fishShadow = null;
  }
  setShadowVisible(visible: boolean): void {
    if (this.fishShadow) this.fishShadow.active = visible;
    for (const rider of this.riders()) rider.setShadowVisible(visible);
  }

  /** The whole group flashes, whichever of its fish was hit at that place of the window. */
  playHitEffect(at?: Point): void {
    if (this._fishData?.res === FISH.SEA_GOD) return bossActor(this)?.flash();
    flash(this.fishNode, at);
    const group = GameEntityModel.getFishById(this.id)?.get(FishEntity);
    for (const rider of group?.riders() ?? []) flash(rider.fishNode, at);
  }

  /** Plays the death of a fish that was marked as dying before. */
  die(special: boolean): void {
    this.noFrozen();
    playDeath(this, special);
  }

  onCollisionEnter(other: Shape): void {
    touch(this, other);
  }
  armsHitFish(harpoon: Node): void {
    harpoonHits(this, harpoon);
  }
  hitFish(bullet: Node): void {
    shotHits(this, bullet);
  }
}
