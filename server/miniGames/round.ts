import type { Place, Tables } from '../room/world.ts';
import { userOf } from '../room/world.ts';
import type { User } from '../world.ts';

/** What a catch has put at stake: chips, and the bet that won them. */
export interface Stake {
  chips: number;
  unit: number;
}

/** One game at one seat. */
export abstract class Round {
  /** The base id under which its player acts. */
  abstract readonly message: number;
  /** Time at which `due` is called. */
  until = 0;
  isOver = false;
  protected readonly userId: number;

  constructor(
    protected world: Tables,
    protected at: Place,
    protected stake: Stake,
  ) {
    this.userId = at.seat.userId;
  }

  protected get user(): User {
    // a record is taken anew in each turn
    return userOf(this.world, this.at.seat)!;
  }
  protected get isGuest(): boolean {
    return !!this.at.seat.guest;
  }
  protected wait(ms: number): void {
    this.until = this.world.ctx.now() + ms;
  }

  abstract start(): void;
  /** Tells somebody who comes in or back how the game stands. */
  abstract showTo(viewer: number): void;
  abstract act(data: Record<string, unknown>): void;
  /** A person's time is up; a guest makes his next move. */
  abstract due(): void;
  /** Pays what has been won so far; or, when `isCut`, no less than the stake, unless that is lost. */
  protected abstract settle(isCut: boolean): void;

  /** `isCut` when the house doesn't let the player finish. Nor could who has lost the link. */
  end(isCut = false): void {
    if (this.isOver) return;
    this.isOver = true;
    this.settle(isCut || this.at.seat.away > 0);
  }
}
