import { call, contains, moveTo, type Node, type Point, sequence } from '#engine';

const SECONDS = 0.3;

/** The panel of a side drawer: it slides out to the right by its width and `more`, and back to where it stood at first. */
export class Slide {
  /** Open, or on its way there. */
  curShowBg = false;
  isAction = false;
  private home: number;

  constructor(
    private panel: Node,
    private more = 0,
  ) {
    this.home = panel.x;
  }

  move(open: boolean, ended?: () => void): void {
    this.curShowBg = open;
    this.isAction = true;
    const end = call(() => {
      this.isAction = false;
      ended?.();
    });
    this.panel.stopAll();
    this.panel.run(sequence(moveTo(SECONDS, this.home + (open ? this.panel.width + this.more : 0), 0), end));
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
