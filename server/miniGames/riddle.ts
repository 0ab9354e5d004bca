/*
 * Asks one question per game and pays for a right answer, with a chance of an extra prize from a
 * pool that all riddles share. The question and its options are drawn when the round is created,
 * and `start` sends them to the table. An answer, or the deadline, leads through `end` to
 * `settle`, which updates the pool before it pays and announces the verdict.
 */
import type { Riddle as Question, RiddleVerdict } from '#fish/Net/Socket/miniGames/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { give } from '../account/money.ts';
import { indexByChance, pick, shuffled } from '../chance.ts';
import { tell } from '../room/world.ts';
import { shared } from '../store/kept.ts';
import { RIDDLES } from './riddles.ts';
import { Round } from './round.ts';

const SECONDS = 15;
/** Time before the question and for the answer's transfer, in ms. */
const LEAD_IN = 7000;
const GRACE = 2000;
/** Fraction that a right answer always wins. The rest goes into the pool. */
const SURE = 0.8;
/** First to third prize: chance, fraction of the pool, and maximum as a factor of the bet. */
const PRIZES = [
  { chance: 0.01, part: 0.5, most: 20 },
  { chance: 0.04, part: 0.2, most: 6 },
  { chance: 0.1, part: 0.05, most: 2 },
];

export const riddles = shared('riddles', () => ({ pool: 200_000, asked: 0 }));

export class Riddle extends Round {
  readonly message = Id.MSGID_FISH_GAME_MA_RIDDLE_END;
  /**
   * The counter gives each question its own number. `act` compares it with the client's `m`, so an
   * answer to an earlier question is ignored.
   */
  private mark = ++riddles(this.world.ctx).asked;
  private award = Math.round(this.stake.chips * SURE);
  private riddle = pick(this.world.ctx, RIDDLES);
  private options = shuffled(this.world.ctx, this.riddle.slice(1));
  /**
   * The right answer must directly follow the question in the source row. The client counts
   * options from 1.
   */
  private solution = this.options.indexOf(this.riddle[1]) + 1;
  private ends = this.world.ctx.now() + LEAD_IN + SECONDS * 1000;
  private isRight = false;

  private question(re: boolean): Question {
    // The lead-in is hidden: at the start 22 s remain, but 15 are sent. With 5.9 s left it is 5,
    // and never less than 1.
    const t = Math.min(Math.max(Math.floor((this.ends - this.world.ctx.now()) / 1000), 1), SECONDS);
    const { pool } = riddles(this.world.ctx);
    return {
      u: this.userId,
      a: this.award,
      p: pool,
      c: re ? 2 : 1,
      l: t,
      t,
      m: this.mark,
      q: this.riddle[0],
      o: this.options,
      r: 3,
      re,
    };
  }

  start(): void {
    // A guest answers 14 s after the start. A player has until 24 s, which includes the time for
    // the transfer.
    this.until = this.isGuest ? this.ends - 8000 : this.ends + GRACE;
    tell(this.world, this.at.table, Id.MSGID_FISH_GAME_MA_RIDDLE_BEGIN, this.question(false));
  }
  showTo(viewer: number): void {
    this.world.ctx.wire.push(viewer, Id.MSGID_FISH_GAME_MA_RIDDLE_BEGIN, this.question(true));
  }

  /**
   * Anything but exactly one option ends the game without a right answer, so sending all the
   * options wins nothing.
   */
  act({ a, m }: Record<string, unknown>): void {
    if (m !== this.mark) return;
    if (Array.isArray(a) && a.length === 1) this.answer(a[0] === this.solution);
    else this.end();
  }
  due(): void {
    if (this.isGuest) this.answer(this.world.ctx.random() < 0.75);
    else this.end();
  }
  /**
   * `isRight` must be set before `end`, because `settle` reads it there.
   */
  private answer(right: boolean): void {
    this.isRight = right;
    this.end();
    this.world.ctx.happen('riddle', { user: this.user, right });
  }

  /** Draws a prize from the pool. Guests don't pay into the pool and win nothing from it. */
  private drawPrize(sure: number): { level: number; prize: number } {
    if (this.isGuest) return { level: 0, prize: 0 };
    const held = riddles(this.world.ctx);
    // Of a stake of 100, a right answer adds 20 to the pool and a wrong one 100. The prize is
    // drawn after that, so it comes from the increased pool. With about 200,000 in it, the second
    // prize would be some 40,000, but it is limited to 6 × 100 = 600.
    held.pool += this.stake.chips - sure;
    const chances = PRIZES.map(({ chance }) => chance);
    const index = this.isRight ? indexByChance(this.world.ctx, chances) : -1;
    const terms = PRIZES[index];
    const prize = terms ? Math.min(Math.floor(held.pool * terms.part), this.stake.chips * terms.most) : 0;
    held.pool -= prize;
    return { level: index + 1, prize };
  }
  protected settle(isCut: boolean): void {
    // A cut game returns the whole stake, which leaves nothing for the pool.
    const b = isCut ? this.stake.chips : this.isRight ? this.award : 0;
    const { level, prize } = this.drawPrize(b);
    const f = give(this.world.ctx, this.user, 'won', { c: b + prize })['c']!;
    const p = riddles(this.world.ctx).pool;
    const verdict: RiddleVerdict = { u: this.userId, r: this.isRight, a: [this.solution], w: b + prize, b, f, i: level, p };
    tell(this.world, this.at.table, this.message, verdict);
  }
}
