import type { MessageHandler, ServerContext, User } from '../types.ts';

export interface Rooms {
  handlers: Record<number, MessageHandler>;
  /** Moves the world on; call it about ten times a second. */
  tick(now: number): void;
  connected(userId: number): void;
  disconnected(userId: number): void;
  /** Where the player holds a seat, as the room list names it. */
  location(userId: number): object | undefined;
  /** The rooms as this player's hall shows them. */
  views(user: User): object[];
  /** Tells the others at the table that a player unlocked a multiple. */
  multipleChanged?(userId: number, multiple: number): void;
  dev?(command: string, args: Record<string, string>): string;
}

export function createRooms(_ctx: ServerContext): Rooms {
  return {
    handlers: {},
    tick() {},
    connected() {},
    disconnected() {},
    location: () => undefined,
    views: () => [],
    multipleChanged() {},
  };
}
