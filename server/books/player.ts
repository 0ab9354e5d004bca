import type { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { total } from '../account/money.ts';
import { call, enter, type Keys } from '../caller.ts';
import { createGame, type Game, type GameOptions } from '../game.ts';
import { seeded } from '../room/fixture.ts';
import type { User } from '../world.ts';

/** Starts the whole server with fixed random numbers. Any log line fails the test. */
export function openGame(start: Date, seed: number, options: GameOptions = {}) {
  let now = start.getTime();
  const log = (line: string) => {
    throw new Error(line);
  };
  const game = createGame({ now: () => now, random: seeded(seed), log, ...options });
  function pass(ms: number): void {
    now += ms;
    game.tick();
  }
  return { game, pass };
}

/** A simulated player. It can read the server's state, but only acts through requests and messages. */
export class Player {
  private visit: ReturnType<typeof enter>;

  constructor(
    readonly game: Game,
    private device: string,
  ) {
    this.visit = enter(game, device);
  }

  comeBack(): void {
    this.visit = enter(this.game, this.device);
  }

  get line() {
    return this.visit.line;
  }

  get user(): Readonly<User> {
    return this.visit.user;
  }

  has = (key: string): number => total(this.user, key);
  get = (path: string, keys: Keys = {}) => call(this.game, 'GET', `/smallgame/${path}`, { ...this.visit.who, ...keys });
  post = (path: string, keys: Keys = {}) => call(this.game, 'POST', `/smallgame/${path}`, { ...this.visit.who, ...keys });

  /** Sends a socket message and returns the reply. */
  ask(id: Id, data: object = {}) {
    this.line.send(id, data);
    return this.line.last('reply', id);
  }

  /** Pays real money. */
  buy(productId: string): void {
    const { orderid } = call(this.game, 'GET', '/app/universal/getorder', { ...this.visit.who, productId });
    this.game.http('/dev/order-paid', 'POST', '', JSON.stringify({ orderid }));
    call(this.game, 'POST', '/app/pay/deliver', this.visit.who);
  }
}
