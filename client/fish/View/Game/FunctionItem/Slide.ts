import { call, contains, moveTo, type Node, type Point, sequence } from '#engine';

const SECONDS = 0.3;

/** The panel of a side drawer: it slides out to the right by its width, and back to where it stood at first. */
export class Slide {
  /** Open, or on its way there. */
  curShowBg = false;
  isAction = false;
  private home: number;

  constructor(private panel: Node) {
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
    this.panel.run(sequence(moveTo(SECONDS, this.home + (open ? this.panel.width : 0), 0), end));
  }
  holds = (point: Point): boolean => contains(this.panel.worldBox(), point);
}
