import { type Action, instantiate, type Node, type Point, type Prefab, type Rect } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import type { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { inward } from '../positions.ts';
import type { EffectsDelegate } from '../Room/layers.ts';
import type { RoomLayer } from '../RoomLayer.ts';
import { Spot, times } from '../Spot.ts';

export interface Effect {
  /** On the screen; where the prefab has it otherwise. */
  at?: Point;
  z?: ENUM_ZORDER;
  /** Of what fits the window. */
  size?: number;
  /** Among the coins, under all that is read. */
  flies?: boolean;
  /** What others keep clear of, around its place and at its full size. */
  takes?: Rect;
  sound?: string;
  /** Asked when the prefab has come. */
  wanted?: () => boolean;
  /** Gives it its data. */
  show?: (node: Node) => void;
  run?: Action;
}

/** Where effects play: what all members of the action layer share. Seats are the real ones. */
export class EffectStage {
  seats: EffectsDelegate | null = null;
  /** Holds coins, props and sparks. It lies on the field, under plates, drawers and amounts. */
  flights!: Node;

  constructor(readonly layer: RoomLayer) {}

  get node(): Node {
    return this.layer.node;
  }
  load(path: string, arrived: (prefab: Prefab) => void): void {
    this.layer.load(path, arrived);
  }

  spawnEffect(path: string, effect: Effect = {}): void {
    this.load(path, prefab => {
      if (effect.wanted?.() === false) return;
      if (effect.sound) MusicUtil.playEffectMusic(effect.sound);
      this.place(instantiate(prefab), effect);
    });
  }
  place(node: Node, { at, z, flies, size = 1, takes, show, run }: Effect): Node {
    const scale = size * WindowUtil.SCALE_FIT;
    node.scaleX *= scale;
    node.scaleY *= scale;
    if (at) node.setPosition(at.x, at.y);
    (flies ? this.flights : this.node).add(node, z ?? 0);
    if (takes) Spot.of(node).take(times(takes, scale));
    show?.(node);
    if (run) node.run(run);
    return node;
  }

  isMine = (seat: number): boolean => seat === GameModel.myRealSeat;
  /** 1 is gold, 2 is silver. */
  _getGoldOrSliver = (seat: number): 1 | 2 => (this.isMine(seat) ? 1 : 2);

  /** So far from a seat's turret towards the middle of the screen. */
  before(seat: number, distance: number): Point | null {
    const turret = this.seats?.getTurretPos(seat);
    return turret ? { x: turret.x, y: turret.y + inward(seat, distance) } : null;
  }
  get middle(): Point {
    return { x: WindowUtil.DEVICE_W / 2, y: WindowUtil.DEVICE_H / 2 };
  }
}

/** Seconds of a flight over a distance; `pace` is given for a thousand units of the design's size. */
export const flightTime = (from: Point, to: Point, pace: number): number =>
  (Math.hypot(to.x - from.x, to.y - from.y) * pace) / 1000 / Math.hypot(WindowUtil.SCALE_X, WindowUtil.SCALE_Y);
