import type { Place, Tables } from '../room/world.ts';
import { userOf } from '../room/world.ts';
import type { User } from '../world.ts';

/** The chips that a game can win, and the bet that has won them. */
export interface Stake {
  chips: number;
  unit: number;
}

/** One game at one seat. */
export abstract class Round {
  /** Base id of the player's messages. */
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
    // the record must be read again each time
    return userOf(this.world, this.at.seat)!;
  }
  protected get isGuest(): boolean {
    return !!this.at.seat.guest;
  }
  protected wait(ms: number): void {
    this.until = this.world.ctx.now() + ms;
  }

  abstract start(): void;
  /** Sends the state of the game to a player who enters the room or comes back. */
  abstract showTo(viewer: number): void;
  abstract act(data: Record<string, unknown>): void;
  /** Called at the time `until`: a player's time is over, or a guest makes the next move. */
  abstract due(): void;
  /** Pays the current win. If `isCut`, the player gets at least the stake, unless the game was already lost. */
  protected abstract settle(isCut: boolean): void;

  /** Ends the game. `isCut` means that the player couldn't finish it, for example because the connection was lost. */
  end(isCut = false): void {
    if (this.isOver) return;
    this.isOver = true;
    this.settle(isCut || this.at.seat.away > 0);
  }
}
