import { call, contains, moveTo, type Node, type Point, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { Spot } from '../Spot.ts';

const SECONDS = 0.3;
/** Seconds for which a drawer that nobody has asked for stays open. */
const STAYS = 8;
const FOLD = 11;
/** The countdown to a boss ends so far below the upper edge. */
const COUNTDOWN = 205;
/** Of the drawers that share a place, the one that opened last. */
let sharing: Slide | null = null;
/** Open panels that lie on the countdown to a boss. */
const covering = new Set<Node>();

/** Panels are higher than their tabs are apart: the one that was opened last is seen whole. */
export function toFront(drawer: Node): void {
  drawer.z = Math.max(0, ...(drawer.parent?.children.filter(other => other !== drawer).map(({ z }) => z + 1) ?? []));
}

/** The countdown to a boss is hidden while a panel lies on it. */
export function coverCountdown(panel: Node, covers: boolean): void {
  if (covers) covering.add(panel);
  else covering.delete(panel);
  // a room was left with its drawers open
  for (const other of covering) if (!other.valid) covering.delete(other);
  dispatchEvent(AppEvent.NTF_SET_BOSS_TIME_VISIBLE, !covering.size);
}
function reachesCountdown(panel: Node): boolean {
  const { y, height } = panel.worldBox();
  return y + height > WindowUtil.DEVICE_H - COUNTDOWN * WindowUtil.SCALE_Y;
}

/** Folds a drawer that has opened by itself, as soon as no guide leads to it. */
export function foldLater(drawer: Node, fold: () => void, isGuided = () => false): void {
  drawer.stop(FOLD);
  const end = call(() => (isGuided() ? foldLater(drawer, fold, isGuided) : fold()));
  drawer.run(sequence(wait(STAYS), end), FOLD);
}
export const stayOpen = (drawer: Node): void => drawer.stop(FOLD);

/** The panel of a side drawer: it slides out to the right by its width and `more`, and back to where it stood at first. */
export class Slide {
  /** Open, or on its way there. */
  curShowBg = false;
  isAction = false;
  private home: number;

  constructor(
    private drawer: Node,
    private panel: Node,
    private more = 0,
    /** The lowest drawers share the place above the turret: this closes one when the other opens. */
    private giveWay?: () => void,
  ) {
    this.home = panel.x;
  }

  move(open: boolean, ended?: () => void): void {
    if (open) toFront(this.drawer);
    if (open && this.giveWay) this.takePlace();
    this.curShowBg = open;
    this.isAction = true;
    stayOpen(this.drawer);
    if (open && reachesCountdown(this.panel)) coverCountdown(this.panel, true);
    const end = call(() => {
      this.isAction = false;
      if (!open && this.coversCountdown) coverCountdown(this.panel, false);
      Spot.makeRoom();
      ended?.();
    });
    this.panel.stopAll();
    this.panel.run(sequence(moveTo(SECONDS, this.home + (open ? this.panel.width + this.more : 0), 0), end));
  }
  /** Closes whichever of the lowest drawers is open: the turret's own buttons come to the same place. */
  static clearTurret(): void {
    if (sharing?.curShowBg && sharing.panel.valid) sharing.giveWay?.();
  }
  private takePlace(): void {
    if (sharing !== this) Slide.clearTurret();
    sharing = this;
    dispatchEvent(AppEvent.NTF_CLOSE_CHANGE_BATTERY_ITEM);
  }
  /** What a tap on the tab does. */
  toggle(drawer: { showBg(): void; hideBg(): void }): void {
    if (this.isAction) return;
    if (this.curShowBg) drawer.hideBg();
    else drawer.showBg();
  }
  snapShut(): void {
    this.panel.stopAll();
    this.curShowBg = this.isAction = false;
    this.panel.x = this.home;
  }
  get coversCountdown(): boolean {
    return covering.has(this.panel);
  }
  holds = (point: Point): boolean => contains(this.panel.worldBox(), point);
}
