import {
  type Action,
  type Component,
  type ComponentType,
  call,
  fadeOut,
  moveBy,
  moveTo,
  type Node,
  type Point,
  parallel,
  removeSelf,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { inward } from '../positions.ts';
import { Spot, times } from '../Spot.ts';
import type { Effect, EffectStage } from './EffectStage.ts';

const { BINGGO } = ENUM_ZORDER;
/** Below this size an amount is hard to read on a phone. */
const SMALLEST = 0.42;
/** Where words and amount of a celebration stand. */
export const IN_MIDDLE = { x: -170, y: -202, width: 340, height: 332 };
const AT_TURRET = { x: -118, y: -30, width: 236, height: 208 };

export const prefab = (name: string): string => `game/prefabVORN/${name}`;
export const fill =
  <T extends Component>(type: ComponentType<T>, act: (panel: T) => void) =>
  (node: Node): void => {
    const panel = node.get(type);
    if (panel) act(panel);
  };

/** Seconds of a flight that takes half a second for the first bit of way. */
export function glideTime(from: Point, to: Point): number {
  const unit = 70 * WindowUtil.SCALE_FIT;
  return 0.5 + 0.03 * Math.max(0, Math.hypot(to.x - from.x, to.y - from.y) / unit - 1);
}

/** The places where wins are celebrated: before each turret, and the middle of the screen. */
export class Podium {
  private inMiddle: Node | null = null;
  /** By seat. */
  private atTurrets: (Node | undefined)[] = [];

  constructor(private stage: EffectStage) {}

  /** There is one at a time: an older one makes room. */
  private takeMiddle(node: Node): void {
    const old = this.inMiddle;
    this.inMiddle = node;
    if (!old?.valid) return;
    old.stopAll();
    old.run(sequence(parallel(moveBy(0.25, 0, 160 * WindowUtil.SCALE_FIT), fadeOut(0.25)), removeSelf()));
  }
  celebrateInMiddle(path: string, { show, ...effect }: Effect): void {
    const arrived = (node: Node): void => {
      this.takeMiddle(node);
      show?.(node);
    };
    this.stage.spawnEffect(prefab(path), { at: this.stage.middle, z: BINGGO, takes: IN_MIDDLE, show: arrived, ...effect });
  }
  /** From the middle to the winner. */
  toWinner(seat: number, distance: number, after: number): Action | undefined {
    const to = this.stage.before(seat, distance);
    if (!to) return undefined;
    const leaves = call(() => {
      this.inMiddle = null;
    });
    return sequence(wait(after), leaves, parallel(moveTo(0.7, to.x, to.y), scaleTo(0.7, 0.25 * WindowUtil.SCALE_FIT)));
  }
  /** An older one stands small behind the new one until its amount has been read. */
  private leaveTurret(seat: number): void {
    const old = this.atTurrets[seat];
    if (!old?.valid) return;
    const spot = Spot.of(old);
    old.stopAll();
    // on the turret it is small already
    const shrinks = Math.min(1, Math.max(0.5, (SMALLEST * WindowUtil.SCALE_FIT) / old.scale));
    old.scale *= shrinks;
    spot.standNear({ x: old.x, y: old.y + inward(seat, 210) }, times(spot.box!, shrinks));
    old.run(sequence(wait(1.05), fadeOut(0.25), removeSelf()));
  }
  celebrateAt(seat: number, path: string, { show, takes = AT_TURRET, ...effect }: Effect): void {
    const at = this.stage.before(seat, 150);
    const arrived = (node: Node): void => {
      this.leaveTurret(seat);
      this.atTurrets[seat] = node;
      this.stage.standBefore(seat, node, takes);
      show?.(node);
    };
    const size = this.stage.winSize(seat);
    if (at) this.stage.spawnEffect(prefab(path), { at, z: BINGGO, size, show: arrived, ...effect });
  }
}
