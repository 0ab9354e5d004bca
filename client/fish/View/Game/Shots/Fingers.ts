import { type Node, type Point, type TouchEvent, tapSlip, touch } from '#engine';

type Finger = Pick<TouchEvent, 'id' | 'point'>;

/** The fingers that are down on the sea. One of them aims: the one that has touched or moved last, or the first one. */
export class Fingers {
  private readonly down = new Map<number, Finger>();
  /** Where fingers that don't aim were resting before they trembled. From there, slow movements add up to a real one. */
  private readonly rests = new Map<number, Point>();
  /** The last touch, until it gets its shot. The next shot goes there, even if only another finger is still down. */
  unanswered: Finger | null = null;

  constructor(private readonly rule: 'last' | 'first') {}

  get aiming(): Finger | undefined {
    const all = [...this.down.values()];
    return this.rule === 'last' ? all.at(-1) : all[0];
  }
  /** Where the next shot goes. */
  get target(): Point | undefined {
    return (this.unanswered ?? this.aiming)?.point;
  }

  /** Call this when a finger touches or moves. */
  place(event: TouchEvent): void {
    const { id, point } = event;
    if (!this.trembles(event)) this.take(event);
    else if (this.down.has(id)) this.down.set(id, { id, point });
    if (event.type === 'start' || this.unanswered?.id === id) this.unanswered = { id, point };
  }
  private trembles({ id, type, point, previousPoint }: TouchEvent): boolean {
    if (type !== 'move' || this.aiming?.id === id) return false;
    const rest = this.rests.get(id) ?? previousPoint;
    this.rests.set(id, rest);
    return Math.hypot(point.x - rest.x, point.y - rest.y) < tapSlip();
  }
  private take({ id, point }: Finger): void {
    this.rests.delete(id);
    if (this.rule === 'last') this.down.delete(id);
    this.down.set(id, { id, point });
  }
  lift({ id }: Pick<Finger, 'id'>): void {
    this.down.delete(id);
    this.rests.delete(id);
    if (!this.down.size) this.unanswered = null;
  }
  clear(): void {
    this.down.clear();
    this.rests.clear();
  }

  /** Adds the fingers that stayed down when the view that they had touched disappeared. Returns whether there were any. */
  adopt(sea: Node): boolean {
    const found = touch.adopt(sea);
    for (const finger of found) this.take(finger);
    return found.length > 0;
  }
}
