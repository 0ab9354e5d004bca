/*
 * Runs a double-or-nothing game for one seat, driven by messages and by the deadline that `wait`
 * sets. An accepted guess goes from `act` to `guess`, which changes the banked chips and either
 * opens the next round or fixes the outcome. With the outcome fixed, further guesses are refused,
 * and `due` ends the game unless the player stops it first. `settle` then pays the banked chips,
 * or nothing after a wrong guess.
 */
import { ENUM_FORTUNE_CAT_STATE as State } from '#fish/Core/Def/feature';
import type { CatGuess, CatNews, CatStakes } from '#fish/Net/Socket/miniGames/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { give } from '../account/money.ts';
import { tell } from '../room/world.ts';
import { Round } from './round.ts';

const ROUNDS = 5;
const STOP = 0;
/** Time for a decision in ms. After that, the player gets the current win. */
const THINKING = 45_000;
/** Delay of the result in ms. The box has opened by then, but the client hasn't started another round yet. */
const OPENING = 1800;

/** The fortune cat: double or nothing, with a chance of 50 %. */
export class Cat extends Round {
  readonly message = Id.MSGID_FISH_GAME_LUCKY_CAT;
  private round = 1;
  private banked = this.stake.chips;
  private outcome?: 'won' | 'lost';

  /**
   * `w` is what the next right guess would bring, or the final win once the outcome is 'won'.
   */
  private get stakes(): CatStakes {
    return { a: this.banked, w: this.outcome === 'won' ? this.banked : 2 * this.banked, r: this.round, t: ROUNDS };
  }
  private news(s: State): CatNews {
    return { u: this.userId, s, f: 0, ...this.stakes };
  }
  private think(): void {
    this.wait(this.isGuest ? 5000 : THINKING);
  }

  start(): void {
    this.think();
    tell(this.world, this.at.table, this.message, this.news(State.kStart));
  }
  showTo(viewer: number): void {
    if (viewer === this.userId && !this.outcome) this.think();
    this.world.ctx.wire.push(viewer, this.message, this.news(State.kReConnect));
  }

  /**
   * The reply calls `guess` before it spreads `stakes`, so the client gets the values after the
   * guess. In the opposite order it would get the old ones.
   */
  act({ o }: Record<string, unknown>): void {
    const { reply } = this.world.ctx.wire;
    if (o === STOP) this.end();
    else if (this.outcome || (o !== 1 && o !== 2)) reply(this.userId, this.message, { result_id: 1 });
    else reply(this.userId, this.message, { result_id: 0, ...({ b: this.guess(), ...this.stakes } satisfies CatGuess) });
  }
  /**
   * With a stake of 90, right guesses bank 180, 360, 720, 1440 and 2880, and the fifth one ends
   * the game as won.
   */
  private guess(): boolean {
    const isRight = this.world.ctx.random() < 0.5;
    if (isRight) this.banked *= 2;
    if (!isRight || this.round === ROUNDS) {
      this.outcome = isRight ? 'won' : 'lost';
      this.wait(OPENING);
    } else {
      this.round++;
      this.think();
      tell(this.world, this.at.table, this.message, this.news(State.kChoose), this.at.seat);
    }
    return isRight;
  }
  due(): void {
    if (this.isGuest && !this.outcome && this.world.ctx.random() < 0.6) this.guess();
    else this.end();
  }

  protected settle(): void {
    const ew = this.outcome === 'lost' ? 0 : this.banked;
    const { c: ef } = give(this.world.ctx, this.user, 'won', { c: ew });
    tell(this.world, this.at.table, this.message, { ...this.news(State.kEnd), ew, ef } satisfies CatNews);
  }
}
