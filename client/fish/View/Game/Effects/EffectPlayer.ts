import { type Action, instantiate, type Node, type Point } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import type { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { EffectsDelegate } from '../layers.ts';
import { inward } from '../positions.ts';
import { RoomLayer } from '../RoomLayer.ts';

export interface Effect {
  /** On the screen; where the prefab has it otherwise. */
  at?: Point;
  z?: ENUM_ZORDER;
  /** Of what fits the window. */
  size?: number;
  sound?: string;
  /** Asked when the prefab has come. */
  wanted?: () => boolean;
  /** Gives it its data. */
  show?: (node: Node) => void;
  run?: Action;
}

/** Plays effects over the field. Seats are the real ones. */
export class EffectPlayer extends RoomLayer {
  _delegate: EffectsDelegate | null = null;

  setDelegate(room: EffectsDelegate): void {
    this._delegate = room;
  }

  spawnEffect(path: string, effect: Effect = {}): void {
    this.load(path, prefab => {
      if (effect.wanted?.() === false) return;
      if (effect.sound) MusicUtil.playEffectMusic(effect.sound);
      this.place(instantiate(prefab), effect);
    });
  }
  protected place(node: Node, { at, z, size = 1, show, run }: Effect): Node {
    node.scaleX *= size * WindowUtil.SCALE_FIT;
    node.scaleY *= size * WindowUtil.SCALE_FIT;
    if (at) node.setPosition(at.x, at.y);
    this.node.add(node, z ?? 0);
    show?.(node);
    if (run) node.run(run);
    return node;
  }

  protected isMine = (seat: number): boolean => seat === GameModel.myRealSeat;

  /** So far from a seat's turret towards the middle of the screen. */
  protected before(seat: number, distance: number): Point | null {
    const turret = this._delegate?.getTurretPos(seat);
    return turret ? { x: turret.x, y: turret.y + inward(seat, distance) } : null;
  }
  protected get middle(): Point {
    return { x: WindowUtil.DEVICE_W / 2, y: WindowUtil.DEVICE_H / 2 };
  }
}

/** Seconds of a flight over a distance; `pace` is given for a thousand units of the design's size. */
export const flightTime = (from: Point, to: Point, pace: number): number =>
  (Math.hypot(to.x - from.x, to.y - from.y) * pace) / 1000 / Math.hypot(WindowUtil.SCALE_X, WindowUtil.SCALE_Y);
