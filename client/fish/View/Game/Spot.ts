import { Component, type Node, type Point, type Rect } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';

/** If two things need the same space, the one with the lower rank moves. */
export enum Rank {
  amount,
  prompt,
  win,
  fixed,
}

/** Minimum distance from the edges of the window, where plates and buttons are. */
export const edge = (): number => 92 * WindowUtil.SCALE_FIT;
/** Offsets from the wanted position, starting with the shortest. */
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
export const placed = (box: Rect, at: Point): Rect => ({ ...box, x: at.x + box.x, y: at.y + box.y });
/** Whether two boxes overlap. Touching edges don't count. */
export const overlap = (a: Rect, b: Rect): boolean =>
  a.x + 1 < b.x + b.width && b.x + 1 < a.x + a.width && a.y + 1 < b.y + b.height && b.y + 1 < a.y + a.height;

/** Positions at which a box is completely inside the window. The first one is nearest to the wanted position. */
export function placesNear(wanted: Point, box: Rect): Point[] {
  const fit = WindowUtil.SCALE_FIT;
  const within = (value: number, from: number, size: number, length: number): number =>
    Math.min(Math.max(value, edge() - from), length - edge() - from - size);
  return AROUND.map(({ x, y }) => ({
    x: within(wanted.x + x * fit, box.x, box.width, WindowUtil.DEVICE_W),
    y: within(wanted.y + y * fit, box.y, box.height, WindowUtil.DEVICE_H),
  }));
}

/**
 * Reserves space for something that players read. Other things in the room avoid it. In a prefab, it reserves the box of its
 * node.
 */
export class Spot extends Component {
  rank = Rank.fixed;
  /** The reserved area, relative to the position of the node, in screen units. */
  box: Rect | null = null;
  /** Finds a new position when something with a higher rank needs the space. */
  private giveWay: (() => void) | null = null;

  static of(node: Node): Spot {
    return node.get(Spot) ?? node.addComponent(new Spot());
  }

  /** Moves wins and banners away from panels that have just opened. */
  static makeRoom(): void {
    for (const spot of shown) if (spot.rank === Rank.fixed) spot.push();
  }

  /** The areas of all open panels. */
  static fixedAreas(): Rect[] {
    return [...shown].filter(spot => spot.rank === Rank.fixed && spot.node.visible).map(spot => spot.area);
  }

  override onEnable(): void {
    super.onEnable();
    shown.add(this);
    // other things may have appeared while its pictures were loading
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

  /** Reserves space for the node. `settle` can move the node. It is called now, and whenever something else needs the space. */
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
  /** The first position without anything of the same or a higher rank. `rank` is optional. */
  firstFree(places: Point[], box: Rect, rank = this.rank): Point | undefined {
    const taken = this.others.filter(other => other.rank >= rank).map(other => other.area);
    return places.find(at => {
      const area = placed(box, at);
      return !taken.some(other => overlap(area, other));
    });
  }
  /** Whether something of the same rank is already there. */
  meetsPeer(at: Point, box: Rect): boolean {
    return this.others.some(other => other.rank === this.rank && overlap(placed(box, at), other.area));
  }
  /** Moves the node to the nearest free position inside the window. If there is none, the node is hidden. */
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
