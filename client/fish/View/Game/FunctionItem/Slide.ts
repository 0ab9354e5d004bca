import { call, contains, moveTo, type Node, type Point, sequence } from '#engine';
import { Spot } from '../Spot.ts';

const SECONDS = 0.3;
/** Of the drawers that share a place, the one that opened last. */
let sharing: Slide | null = null;

/** Panels are higher than their tabs are apart: the one that was opened last is seen whole. */
export function toFront(drawer: Node): void {
  drawer.z = Math.max(0, ...(drawer.parent?.children.filter(other => other !== drawer).map(({ z }) => z + 1) ?? []));
}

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
    const end = call(() => {
      this.isAction = false;
      Spot.makeRoom();
      ended?.();
    });
    this.panel.stopAll();
    this.panel.run(sequence(moveTo(SECONDS, this.home + (open ? this.panel.width + this.more : 0), 0), end));
  }
  private takePlace(): void {
    if (sharing !== this && sharing?.curShowBg && sharing.panel.valid) sharing.giveWay?.();
    sharing = this;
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
  holds = (point: Point): boolean => contains(this.panel.worldBox(), point);
}
