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
/** Amounts below this scale are hard to read on a phone. */
const SMALLEST = 0.42;
/** The area of a celebration in the centre, with its text and amount. */
export const IN_MIDDLE = { x: -330, y: -112, width: 660, height: 166 };
const AT_TURRET = { x: -150, y: -34, width: 300, height: 206 };

export const prefab = (name: string): string => `game/prefabVORN/${name}`;
export const fill =
  <T extends Component>(type: ComponentType<T>, act: (panel: T) => void) =>
  (node: Node): void => {
    const panel = node.get(type);
    if (panel) act(panel);
  };

/** Duration of a flight, in seconds. Short distances take half a second. */
export function glideTime(from: Point, to: Point): number {
  const unit = 70 * WindowUtil.SCALE_FIT;
  return 0.5 + 0.03 * Math.max(0, Math.hypot(to.x - from.x, to.y - from.y) / unit - 1);
}

/** Removes a part of a celebration. Parts that are still loading are removed without an animation. */
function leave(part: Node, way: Action): void {
  if (!part.active) return part.destroy();
  part.stopAll();
  part.run(sequence(way, removeSelf()));
}

/** Shows celebrations in front of each turret and in the centre of the screen. */
export class Podium {
  private inMiddle: Node | null = null;
  private isOwn = false;
  /** The part of the celebration in the centre that darkens the sea. */
  private behind: Node | null = null;
  /**
   * The result of the fight with the sea god. It isn't replaced by other wins, because the game only continues after its
   * animation.
   */
  private verdict: Node | null = null;
  /** The celebration in front of the turret of each seat. */
  private atTurrets: (Node | undefined)[] = [];

  constructor(private stage: EffectStage) {}

  /** Shows a celebration in the centre. Only one fits there, so the previous one leaves. */
  private takeMiddle(node: Node, isOwn: boolean): void {
    const old = this.inMiddle;
    Object.assign(this, { inMiddle: node, isOwn });
    if (this.behind?.valid) leave(this.behind, fadeOut(0.25));
    this.behind = null;
    if (old?.valid) leave(old, parallel(moveBy(0.25, 0, 160 * WindowUtil.SCALE_FIT), fadeOut(0.25)));
  }
  /**
   * Shows a celebration in the centre. Only wins of this player darken the sea. Wins of other players are smaller, and are shown
   * at their turret if the centre is occupied by this player.
   */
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
      if (mine) this.stage.middleTaken();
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
  /** Shows the result of the fight with the sea god. */
  judge(verdict: Node): void {
    this.takeMiddle(verdict, true);
    this.verdict = verdict;
    const behind = verdict.child('behind');
    if (behind) this.stage.layUnder(behind, verdict);
    this.stage.middleTaken();
  }
  /** Whether something of this player is in the centre. */
  get holdsOwn(): boolean {
    return !!this.verdict?.valid || (this.isOwn && !!this.inMiddle?.valid);
  }
  /** Moves a celebration from the centre to the winner. */
  toWinner(seat: number, distance: number, after: number): Action | undefined {
    const to = this.stage.before(seat, distance);
    if (!to) return undefined;
    const leaves = call(node => {
      if (node === this.inMiddle) this.inMiddle = null;
    });
    return sequence(wait(after), leaves, parallel(moveTo(0.7, to.x, to.y), scaleTo(0.7, 0.25 * WindowUtil.SCALE_FIT)));
  }
  /**
   * Makes space in front of a turret. The previous win is made smaller and moves behind the new one, until players have read its
   * amount.
   */
  private leaveTurret(seat: number): void {
    const old = this.atTurrets[seat];
    if (!old?.valid) return;
    const spot = Spot.of(old);
    old.stopAll();
    // wins that cover the turret are already small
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
    // only a win in the centre darkens the sea and moves other wins away
    for (const part of ['behind', 'clear']) node.child(part)?.destroy();
    this.leaveTurret(seat);
    this.atTurrets[seat] = node;
    this.stage.standBefore(seat, node, takes);
  }
}
