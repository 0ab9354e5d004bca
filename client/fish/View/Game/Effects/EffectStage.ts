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
  /** Position on the screen. By default the position in the prefab is used. */
  at?: Point;
  z?: ENUM_ZORDER;
  /** Scale, in addition to the scale for the size of the window. */
  size?: number;
  /** Whether the effect is drawn in the layer of the flying coins, below all texts. */
  flies?: boolean;
  /** The area that other effects avoid, relative to the position and at full size. */
  takes?: Rect;
  sound?: string;
  /** Whether dialogs that open by themselves wait until the effect has loaded and ended. */
  watched?: boolean;
  /** Called when the prefab has loaded. If it returns false, the effect is skipped. */
  wanted?: () => boolean;
  /** Passes the data to the effect. */
  show?: (node: Node) => void;
  run?: Action;
}

/** Maximum time for which dialogs wait until an effect has loaded, in seconds. */
const PATIENCE = 10;
/** Scale of other players' wins, so that they don't cover this player's table. */
const OTHERS = 0.5;
/** Position of the coin on the money plate, relative to the portrait, for each position on the screen. */
const PURSE: Point[] = [
  { x: 46, y: 10 },
  { x: -164, y: 10 },
  { x: -164, y: 10 },
  { x: 46, y: 10 },
];
/** Distances that are tried to move a win away from open drawers: positive towards the centre, negative away from it. */
const ASIDE = [0, 30, 60, 90, 120, -30, -60, -90, -120, -150, -175, 150, 180, 210];
/** Scales that are tried. If there isn't enough space, a smaller win is better than one that covers the turret. */
const SMALLER = [1, 0.75, 0.55];
/** The space for a win on a turret, between the plate and the drawers, relative to the centre of the turret. */
const ON_TURRET = { lower: { y: -24, height: 120 }, upper: { y: -58, height: 88 } };

/** Creates and positions effects. All members of the action layer share it. Seats are the real ones. */
export class EffectStage {
  seats: RoleLayer | null = null;
  /** Contains coins, props and sparks. It is above the field, but below plates, drawers and amounts. */
  flights!: Node;
  /** Called when a win of this player is shown in the centre. */
  middleTaken!: () => void;
  /** The parts of effects that are drawn below the coins, by the node of the effect. */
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
  /** Keeps dialogs waiting while an effect is loading. */
  private await(): Node {
    const awaited = new Node();
    awaited.addComponent(new Moment());
    awaited.run(sequence(wait(PATIENCE), removeSelf()));
    return this.node.add(awaited);
  }
  /** Adds an effect. It starts when all pictures that it needs have loaded. */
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
  /** Moves a part of an effect below the coins and turrets. */
  layUnder(part: Node, of: Node): Node {
    part.scale = of.scale;
    part.setPosition(of.x, of.y);
    this.under.set(of, part);
    return this.flights.add(part, -1);
  }
  /**
   * Positions a win in front of its turret. If there isn't enough space, it is moved to the side or made smaller. If that doesn't
   * help, it covers the turret, or is shown near it if there already is a win. `further` are more distances to try before that.
   */
  standBefore(seat: number, node: Node, takes: Rect, ...further: number[]): void {
    const { x, y, scale } = node;
    const fit = WindowUtil.SCALE_FIT;
    const places = [...ASIDE, ...further].map(way => ({ x: x + Math.sign(this.middle.x - x) * way * fit, y }));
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
  /** Returns 1 for the gold coins of this player, and 2 for the silver coins of the others. */
  _getGoldOrSliver = (seat: number): 1 | 2 => (this.isMine(seat) ? 1 : 2);

  /** The point in front of a turret, at this distance towards the centre of the screen. */
  before(seat: number, distance: number): Point | null {
    const turret = this.seats?.getTurretPos(seat);
    return turret ? { x: turret.x, y: turret.y + inward(seat, distance) } : null;
  }
  /** Position of the coin on the player's money plate. If there is no plate, it is a position behind the turret. */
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

/** Duration of a flight, in seconds. `pace` is the number of seconds for 1000 design units. */
export const flightTime = (from: Point, to: Point, pace: number): number =>
  (Math.hypot(to.x - from.x, to.y - from.y) * pace) / 1000 / Math.hypot(WindowUtil.SCALE_X, WindowUtil.SCALE_Y);
