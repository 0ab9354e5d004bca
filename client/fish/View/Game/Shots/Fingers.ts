import { type Node, type TouchEvent, touch } from '#engine';

type Finger = Pick<TouchEvent, 'id' | 'point'>;

/** The fingers that are down on the sea. One of them aims: the one that has touched or moved last, or the first one. */
export class Fingers {
  private readonly down = new Map<number, Finger>();

  constructor(private readonly rule: 'last' | 'first') {}

  get aiming(): Finger | undefined {
    const all = [...this.down.values()];
    return this.rule === 'last' ? all.at(-1) : all[0];
  }

  /** Call this when a finger touches or moves. */
  place({ id, point }: Finger): void {
    if (this.rule === 'last') this.down.delete(id);
    this.down.set(id, { id, point });
  }
  lift({ id }: Pick<Finger, 'id'>): void {
    this.down.delete(id);
  }
  clear(): void {
    this.down.clear();
  }

  /** Adds the fingers that stayed down when the view that they had touched disappeared. Returns whether there were any. */
  adopt(sea: Node): boolean {
    const found = touch.adopt(sea);
    for (const finger of found) this.place(finger);
    return found.length > 0;
  }
}
