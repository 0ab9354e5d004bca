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
import type { Effect, EffectStage } from './EffectStage.ts';

const { BINGGO } = ENUM_ZORDER;
/** What others win doesn't cover the own table. */
const OTHERS = 0.7;
/** Where words and amount of a celebration stand. */
const IN_MIDDLE = { width: 380, height: 400 };
const AT_TURRET = { width: 240, height: 150 };

export const prefab = (name: string): string => `game/prefabVORN/${name}`;
export const fill =
  <T extends Component>(type: ComponentType<T>, act: (panel: T) => void) =>
  (node: Node): void => {
    const panel = node.get(type);
    if (panel) act(panel);
  };
export const goesAfter = (seconds: number): Action => sequence(wait(seconds), removeSelf());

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
  private takeTurret(seat: number, node: Node): void {
    const old = this.atTurrets[seat];
    this.atTurrets[seat] = node;
    if (!old?.valid) return;
    old.stopAll();
    const aside = parallel(moveBy(0.25, 0, inward(seat, 210)), scaleTo(0.25, 0.5 * old.scale));
    old.run(sequence(aside, wait(0.8), fadeOut(0.25), removeSelf()));
  }
  celebrateAt(seat: number, path: string, { show, ...effect }: Effect): void {
    const at = this.stage.before(seat, 150);
    const arrived = (node: Node): void => {
      this.takeTurret(seat, node);
      show?.(node);
    };
    if (at)
      this.stage.spawnEffect(prefab(path), {
        at,
        z: BINGGO,
        size: this.stage.isMine(seat) ? 1 : OTHERS,
        takes: AT_TURRET,
        show: arrived,
        ...effect,
      });
  }
}
