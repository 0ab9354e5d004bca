import { Component, Graphics, Node, type Point, type TouchEvent } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { log, toJson } from '#platform';

const SEGMENTS = 8;
const { DESIGN_W: W, DESIGN_H: H } = WindowUtil;

/** The point where a ray hits the edge of the screen. The angle is in degrees, clockwise from straight up. */
function hitOf(from: Point, heading: number): Point {
  const down = Math.cos((heading * Math.PI) / 180) < 0;
  const slope = Math.tan(((90 - heading) * Math.PI) / 180);
  const y = down ? 0 : H;
  const x = from.x + (y - from.y) / slope;
  if (x >= 0 && x <= W) return { x, y };
  // a horizontal ray never hits the upper edge, so use its direction to choose the side
  const side = Math.sin((heading * Math.PI) / 180) > 0 ? W : 0;
  return { x: side, y: from.y + (side - from.x) * slope };
}

/** Returns the points where a bullet would bounce. */
export function bounces(start: Point, heading: number): Point[] {
  let [from, way] = [start, heading];
  return Array.from({ length: SEGMENTS }, () => {
    from = hitOf(from, way);
    way = from.x === 0 || from.x === W ? -way : 180 - way;
    return from;
  });
}

/** Draws the path of a bullet from a marker towards the finger. */
export class TouchTestScript extends Component {
  testNode!: Node;
  private pen = new Graphics();

  override onLoad(): void {
    this.pen.lineColor = 0xff0000;
    this.node.add(new Node()).addComponent(this.pen);
    for (const type of ['start', 'move', 'end'] as const) this.node.on(type, this.onTouch, this);
    this.draw({ x: 0, y: 0 }, [{ x: 500, y: 300 }]);
  }

  private onTouch({ point }: TouchEvent): void {
    const { x, y } = this.testNode;
    const heading = 90 - (Math.atan2(point.y - y, point.x - x) * 180) / Math.PI;
    this.testNode.angle = -heading;
    const hits = bounces({ x, y }, heading);
    log(`TouchTestScript >>> ${toJson(hits)}`);
    this.draw({ x, y }, hits);
  }
  private draw(from: Point, through: Point[]): void {
    this.pen.clear();
    this.pen.moveTo(from.x, from.y);
    for (const { x, y } of through) this.pen.lineTo(x, y);
    this.pen.stroke();
  }
}
