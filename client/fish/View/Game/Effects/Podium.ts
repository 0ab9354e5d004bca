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
  type Rect,
  removeSelf,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { FishBinggo } from '../Binggo/FishBinggo.ts';
import { inward } from '../positions.ts';
import { Spot, times } from '../Spot.ts';
import type { Effect, EffectStage } from './EffectStage.ts';

const { BINGGO } = ENUM_ZORDER;
/** Below this size an amount is hard to read on a phone. */
const SMALLEST = 0.42;
/** Where words and amount of a celebration stand. */
export const IN_MIDDLE = { x: -330, y: -112, width: 660, height: 166 };
const AT_TURRET = { x: -150, y: -34, width: 300, height: 206 };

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

/** Takes a part of a celebration away; one whose pictures still load was never seen. */
function leave(part: Node, way: Action): void {
  if (!part.active) return part.destroy();
  part.stopAll();
  part.run(sequence(way, removeSelf()));
}

/** The places where wins are celebrated: before each turret, and the middle of the screen. */
export class Podium {
  private inMiddle: Node | null = null;
  private isOwn = false;
  /** What the celebration in the middle does to the sea. */
  private behind: Node | null = null;
  /** How the fight with the sea god has ended. The game goes on when it has played, so nothing takes its place. */
  private verdict: Node | null = null;
  /** The celebration before the turret of each seat. */
  private atTurrets: (Node | undefined)[] = [];

  constructor(private stage: EffectStage) {}

  /** Gives the middle to a celebration. There is one at a time: an older one makes room. */
  private takeMiddle(node: Node, isOwn: boolean): void {
    const old = this.inMiddle;
    Object.assign(this, { inMiddle: node, isOwn });
    if (this.behind?.valid) leave(this.behind, fadeOut(0.25));
    this.behind = null;
    if (old?.valid) leave(old, parallel(moveBy(0.25, 0, 160 * WindowUtil.SCALE_FIT), fadeOut(0.25)));
  }
  /** Only the own win darkens the sea. Another's stands small, and before its turret while an own one is in the middle. */
  celebrateInMiddle(seat: number, path: string, { show, takes = IN_MIDDLE, ...effect }: Effect): void {
    const mine = this.stage.isMine(seat);
    const arrived = (node: Node): void => {
      const behind = node.child('behind');
      const isFree = !this.verdict?.valid && (mine || !this.holdsOwn);
      if (isFree) this.takeMiddle(node, mine);
      else {
        const at = this.stage.before(seat, 150)!;
        node.setPosition(at.x, at.y);
        this.standAt(seat, node, takes);
      }
      if (mine && isFree && behind) this.behind = this.stage.layUnder(behind, node);
      else behind?.destroy();
      if (mine) this.stage.middleTaken?.();
      Spot.makeRoom();
      this.showPurse(seat, node);
      show?.(node);
    };
    const size = this.stage.winSize(seat);
    const at = this.stage.middle;
    this.stage.spawnEffect(prefab(path), { at, z: BINGGO, size, takes, watched: mine, show: arrived, ...effect });
  }
  private showPurse(seat: number, node: Node): void {
    fill(FishBinggo, panel => {
      panel.purse = this.stage.purseOf(seat);
    })(node);
  }
  /** Shows the end of the fight with the sea god. */
  judge(verdict: Node): void {
    this.takeMiddle(verdict, true);
    this.verdict = verdict;
    const behind = verdict.child('behind');
    if (behind) this.stage.layUnder(behind, verdict);
    this.stage.middleTaken?.();
  }
  /** Something of the player's own is in the middle. */
  get holdsOwn(): boolean {
    return !!this.verdict?.valid || (this.isOwn && !!this.inMiddle?.valid);
  }
  /** Takes a celebration from the middle to the winner. */
  toWinner(seat: number, distance: number, after: number): Action | undefined {
    const to = this.stage.before(seat, distance);
    if (!to) return undefined;
    const leaves = call(node => {
      if (node === this.inMiddle) this.inMiddle = null;
    });
    return sequence(wait(after), leaves, parallel(moveTo(0.7, to.x, to.y), scaleTo(0.7, 0.25 * WindowUtil.SCALE_FIT)));
  }
  /** Makes room before a turret: an older win stands small behind the new one until its amount has been read. */
  private leaveTurret(seat: number): void {
    const old = this.atTurrets[seat];
    if (!old?.valid) return;
    const spot = Spot.of(old);
    old.stopAll();
    // a win that stands on the turret is small already
    const shrinks = Math.min(1, Math.max(0.5, (SMALLEST * WindowUtil.SCALE_FIT) / old.scale));
    old.scale *= shrinks;
    spot.standNear({ x: old.x, y: old.y + inward(seat, 210) }, times(spot.box!, shrinks));
    old.run(sequence(wait(1.05), fadeOut(0.25), removeSelf()));
  }
  celebrateAt(seat: number, path: string, { show, takes = AT_TURRET, ...effect }: Effect): void {
    const at = this.stage.before(seat, 150);
    const watched = this.stage.isMine(seat);
    const arrived = (node: Node): void => {
      this.standAt(seat, node, takes);
      this.showPurse(seat, node);
      show?.(node);
    };
    const size = this.stage.winSize(seat);
    if (at) this.stage.spawnEffect(prefab(path), { at, z: BINGGO, size, watched, show: arrived, ...effect });
  }
  private standAt(seat: number, node: Node, takes: Rect): void {
    // the mark in its own prefab would drive it away from here
    node.child('clear')?.destroy();
    this.leaveTurret(seat);
    this.atTurrets[seat] = node;
    this.stage.standBefore(seat, node, takes);
  }
}
