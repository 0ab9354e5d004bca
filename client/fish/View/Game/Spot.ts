import { Component, type Node, type Point, type Rect } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';

/** Of two things that want one place, the one of the lower rank goes. */
export enum Rank {
  amount,
  prompt,
  win,
  fixed,
}

/** Nothing is placed so near to the edges of the window: it would lie on plates and buttons. */
const EDGE = 92;
/** Ways from a wanted place, the shortest first. */
const AROUND = Array.from({ length: 21 * 21 }, (_, i) => ({ x: 60 * ((i % 21) - 10), y: 28 * (Math.floor(i / 21) - 10) })).sort(
  (a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y),
);

const shown = new Set<Spot>();

export const centred = (width: number, height: number): Rect => ({ x: -width / 2, y: -height / 2, width, height });
export const times = ({ x, y, width, height }: Rect, scale: number): Rect => ({
  x: x * scale,
  y: y * scale,
  width: width * scale,
  height: height * scale,
});
const placed = (box: Rect, at: Point): Rect => ({ ...box, x: at.x + box.x, y: at.y + box.y });
/** Whether two boxes overlap; those that only touch don't. */
export const overlap = (a: Rect, b: Rect): boolean =>
  a.x + 1 < b.x + b.width && b.x + 1 < a.x + a.width && a.y + 1 < b.y + b.height && b.y + 1 < a.y + a.height;

/** Where a box stands whole in the window, the nearest to the wanted place first. */
export function placesNear(wanted: Point, box: Rect): Point[] {
  const fit = WindowUtil.SCALE_FIT;
  const edge = EDGE * fit;
  const within = (value: number, from: number, size: number, length: number): number =>
    Math.min(Math.max(value, edge - from), length - edge - from - size);
  return AROUND.map(({ x, y }) => ({
    x: within(wanted.x + x * fit, box.x, box.width, WindowUtil.DEVICE_W),
    y: within(wanted.y + y * fit, box.y, box.height, WindowUtil.DEVICE_H),
  }));
}

/** Marks something in the room that is being read. In a prefab it holds its node's box, and whatever comes keeps clear of it. */
export class Spot extends Component {
  rank = Rank.fixed;
  /** Around the node's place, in units of the screen. */
  box: Rect | null = null;
  /** Looks for another place, when something of a higher rank has come to this one. */
  private giveWay: (() => void) | null = null;

  static of(node: Node): Spot {
    return node.get(Spot) ?? node.addComponent(new Spot());
  }

  /** Makes wins and banners give way to a panel that has slid over them. */
  static makeRoom(): void {
    for (const spot of shown) if (spot.rank === Rank.fixed) spot.push();
  }

  override onEnable(): void {
    super.onEnable();
    shown.add(this);
    // it may have waited for its pictures while others came
    this.giveWay?.();
  }
  override onDisable(): void {
    super.onDisable();
    shown.delete(this);
  }

  get area(): Rect {
    return this.box ? placed(this.box, this.node) : this.node.worldBox();
  }
  private get others(): Spot[] {
    return [...shown].filter(other => other !== this && other.node.visible);
  }

  /** Takes the place where the node stands or, with `settle`, the one that this finds, now and whenever it has to give way. */
  take(box: Rect, rank = Rank.fixed, settle: (() => void) | null = null): void {
    Object.assign(this, { box, rank });
    this.giveWay = () => {
      settle?.();
      this.push();
    };
    this.giveWay();
  }
  private push(): void {
    if (this.rank === Rank.amount) return;
    const { area } = this;
    for (const other of this.others) if (other.rank < this.rank && overlap(area, other.area)) other.giveWay?.();
  }
  /** The first of these places where nothing of that rank or a higher one stands. */
  firstFree(places: Point[], box: Rect, rank = this.rank): Point | undefined {
    const taken = this.others.filter(other => other.rank >= rank).map(other => other.area);
    return places.find(at => {
      const area = placed(box, at);
      return !taken.some(other => overlap(area, other));
    });
  }
  /** Whether something of the same rank stands there. */
  meetsPeer(at: Point, box: Rect): boolean {
    return this.others.some(other => other.rank === this.rank && overlap(placed(box, at), other.area));
  }
  /** Stands whole in the window, at the free place nearest to the wanted one; in a crowd without any it is left out. */
  standNear(wanted: Point, box: Rect): void {
    this.take(box, Rank.amount, () => {
      const places = placesNear(wanted, box);
      const free = this.firstFree(places, box);
      const { x, y } = free ?? places[0];
      this.node.setPosition(x, y);
      this.node.visible = !!free;
    });
  }
}
