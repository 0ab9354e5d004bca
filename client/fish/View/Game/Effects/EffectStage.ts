import {
  type Action,
  instantiate,
  Node,
  type Point,
  type Prefab,
  type Rect,
  removeSelf,
  resources,
  sequence,
  wait,
} from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Moment } from '../../../Common/Moment.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { inward, isAtTop } from '../positions.ts';
import type { RoleLayer } from '../RoleLayer.ts';
import type { RoomLayer } from '../RoomLayer.ts';
import { placesNear, Rank, Spot, times } from '../Spot.ts';

export interface Effect {
  /** Place on the screen; without it the effect stands where its prefab has it. */
  at?: Point;
  z?: ENUM_ZORDER;
  /** Factor on the size that fits the window. */
  size?: number;
  /** Whether the effect flies among the coins, under all that is read. */
  flies?: boolean;
  /** The box that other effects keep clear of, around its place and at its full size. */
  takes?: Rect;
  sound?: string;
  /** Dialogs that open by themselves wait for the effect, from the start of its load to its end. */
  watched?: boolean;
  /** Whether the effect is still wanted when its prefab has come. */
  wanted?: () => boolean;
  /** Gives the effect its data. */
  show?: (node: Node) => void;
  run?: Action;
}

/** Seconds for which dialogs wait at most for an effect that still loads. */
const PATIENCE = 10;
/** Size of what others win, which must not cover the own table. */
const OTHERS = 0.5;
/** From a player's avatar to the coin on his money plate, by place on the screen. */
const PURSE: Point[] = [
  { x: 46, y: 10 },
  { x: -164, y: 10 },
  { x: -164, y: 10 },
  { x: 46, y: 10 },
];
/** How far a win moves towards the middle, to stand beside open drawers, or away from it. */
const ASIDE = [0, 30, 60, 90, 120, -30, -60, -90, -120, -150, -175, 150, 180, 210];
/** Sizes to try: where there is no room for the whole win, a smaller one is better than one on the turret. */
const SMALLER = [1, 0.75, 0.55];
/** Room for a win on a turret, from its middle: what is left between its plate and the drawers. */
const ON_TURRET = { lower: { y: -24, height: 120 }, upper: { y: -58, height: 88 } };

/** Where effects play: what all members of the action layer share. Seats are the real ones. */
export class EffectStage {
  seats: RoleLayer | null = null;
  /** Holds coins, props and sparks. It lies on the field, under plates, drawers and amounts. */
  flights!: Node;
  /** Told when an own win takes the middle of the screen and what lies above it. */
  middleTaken: (() => void) | null = null;
  /** What effects have laid into the sea, by their nodes. */
  private under = new WeakMap<Node, Node>();

  constructor(readonly layer: RoomLayer) {}

  get node(): Node {
    return this.layer.node;
  }
  load(path: string, arrived: (prefab: Prefab) => void, failed?: () => void): void {
    this.layer.load(path, arrived, failed);
  }

  spawnEffect(path: string, effect: Effect = {}): void {
    const awaited = effect.watched ? this.await() : null;
    const settled = (): void => awaited?.destroy();
    const arrived = (prefab: Prefab): void => {
      if (effect.wanted?.() === false) return settled();
      const node = instantiate(prefab);
      this.place(node, effect, () => {
        if (effect.sound && node.valid) MusicUtil.playEffectMusic(effect.sound);
        settled();
      });
    };
    this.load(path, arrived, settled);
  }
  /** Stands for a watched effect while it loads. */
  private await(): Node {
    const awaited = new Node();
    awaited.addComponent(new Moment());
    awaited.run(sequence(wait(PATIENCE), removeSelf()));
    return this.node.add(awaited);
  }
  /** An effect begins, with all its parts, when the pictures that its data names are loaded. */
  place(node: Node, effect: Effect, begins?: () => void): Node {
    const show = (shown: boolean): void => {
      for (const part of [node, this.under.get(node)]) if (part?.valid) part.active = shown;
    };
    const ready = resources.withPictures(
      () => this.put(node, effect),
      () => {
        show(true);
        begins?.();
      },
    );
    if (!ready) show(false);
    return node;
  }
  private put(node: Node, { at, z, flies, size = 1, takes, watched, show, run }: Effect): void {
    const scale = size * WindowUtil.SCALE_FIT;
    node.scaleX *= scale;
    node.scaleY *= scale;
    if (at) node.setPosition(at.x, at.y);
    (flies ? this.flights : this.node).add(node, z ?? 0);
    if (takes) Spot.of(node).take(times(takes, scale));
    if (watched) node.addComponent(new Moment());
    show?.(node);
    if (run) node.run(run);
  }
  /** Moves a part of an effect to the sea, under coins and turrets. */
  layUnder(part: Node, of: Node): Node {
    part.scale = of.scale;
    part.setPosition(of.x, of.y);
    this.under.set(of, part);
    return this.flights.add(part, -1);
  }
  /** Leaves it before its turret, or moves it beside what lies there, or makes it smaller; where there is no room at all, on the turret, or near it if a win is there. */
  standBefore(seat: number, node: Node, takes: Rect): void {
    const { x, y, scale } = node;
    const fit = WindowUtil.SCALE_FIT;
    const places = ASIDE.map(way => ({ x: x + Math.sign(this.middle.x - x) * way * fit, y }));
    const turret = this.before(seat, 0) ?? { x, y };
    const room = ON_TURRET[isAtTop(seat) ? 'upper' : 'lower'];
    const small = Math.min(scale, (room.height * fit) / takes.height);
    const smallBox = times(takes, small);
    const onTurret = { x: turret.x, y: turret.y + room.y * fit - smallBox.y };
    const spot = Spot.of(node);
    const smallPlace = (): Point =>
      (spot.meetsPeer(onTurret, smallBox) && spot.firstFree(placesNear(onTurret, smallBox), smallBox)) || onTurret;
    spot.take(times(takes, scale), Rank.win, () => {
      const size = SMALLER.map(part => part * scale).find(part => spot.firstFree(places, times(takes, part)));
      const at = (size && spot.firstFree(places, times(takes, size))) || smallPlace();
      node.setPosition(at.x, at.y);
      node.scale = size ?? small;
      spot.box = times(takes, node.scale);
    });
  }

  isMine = (seat: number): boolean => seat === GameModel.myRealSeat;
  winSize = (seat: number): number => (this.isMine(seat) ? 1 : OTHERS);
  /** Coins of the own seat are of gold (1), those of others of silver (2). */
  _getGoldOrSliver = (seat: number): 1 | 2 => (this.isMine(seat) ? 1 : 2);

  /** The point so far from a seat's turret towards the middle of the screen. */
  before(seat: number, distance: number): Point | null {
    const turret = this.seats?.getTurretPos(seat);
    return turret ? { x: turret.x, y: turret.y + inward(seat, distance) } : null;
  }
  /** The coin on the seat's money plate, or the foot of its turret. */
  purseOf(seat: number): Point | null {
    const turret = this.seats?.getTurretPos(seat);
    const head = this.seats?.getHeadWordPos(seat);
    if (!head) return turret ? { x: turret.x, y: turret.y + (isAtTop(seat) ? 60 : -60) } : null;
    const { x, y } = this.node.toLocal(head);
    const plate = PURSE[GameConfig.getTopoSeat(seat)];
    return { x: x + plate.x * WindowUtil.SCALE_FIT, y: y + plate.y * WindowUtil.SCALE_FIT };
  }
  get middle(): Point {
    return { x: WindowUtil.DEVICE_W / 2, y: WindowUtil.DEVICE_H / 2 };
  }
}

/** Seconds of a flight over a distance; `pace` is given for a thousand units of the design's size. */
export const flightTime = (from: Point, to: Point, pace: number): number =>
  (Math.hypot(to.x - from.x, to.y - from.y) * pace) / 1000 / Math.hypot(WindowUtil.SCALE_X, WindowUtil.SCALE_Y);
