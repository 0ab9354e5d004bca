/*
 * Splits a stake into boxes and adds up the ones that the player reports as hit. `pack` fixes the
 * contents at the beginning, `take` moves one box at a time into `won`, and `settle` pays that
 * sum. The game ends when the client reports that the time is up, or at the deadline set in
 * `start`. For a guest, `due` plays all the boxes at once before it ends the game.
 */
import { ENUM_THIEF_ITEM_TYPE as Kind, ENUM_THIEF_ELVES_STATE as State } from '#fish/Core/Def/feature';
import { type ElvesBox, type ElvesNews, ElvesReport } from '#fish/Net/Socket/miniGames/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { type Amounts, give, sumOf } from '../account/money.ts';
import { WORTH } from '../account/worth.ts';
import { hasPirates, lootFor } from '../pirates/loot.ts';
import { tell } from '../room/world.ts';
import { Round } from './round.ts';

const SECONDS = 30;
/** Maximum duration of the game in ms, including the hint and the last report. */
const LONGEST = 40_000;

/** Kind, required hits, number, and fraction of the chips. */
const COINS: [kind: Kind, hp: number, num: number, part: number][] = [
  [Kind.smallCoin, 1, 40, 0.3],
  [Kind.bigCoin, 2, 10, 0.3],
  [Kind.giftBoxCoin, 4, 4, 0.4],
  [Kind.boom, 1, 12, -0.24],
];
/** Boxes with props for the pirates. They only appear in the room with pirates. */
const LOOT = [
  [Kind.giftBoxMap, 'cbp', 0.15],
  [Kind.giftBoxDrive, 'sr', 0.1],
] as const;

/** The thief elves: the player's win falls down in parts. Players who hit all of them and no bomb get everything. */
export class Elves extends Round {
  readonly message = Id.MSGID_FISH_GAME_THIEF_ELVES;
  private began = this.world.ctx.now();
  private boxes = this.pack();
  private won: Amounts = {};

  /**
   * The positive coin parts add up to 1, and truncation keeps their sum within the chips: with
   * 1000 chips, a small coin is worth 7 instead of 7.5, so all 40 bring 280. A bomb then costs 20.
   * With pirates, the loot's parts come off first, which leaves 75 % of the stake for coins. A
   * prop box holds its whole count, so there is one box or none.
   */
  private pack(): ElvesBox[] {
    const loot = hasPirates(this.at.table) ? LOOT : [];
    const chips = this.stake.chips * loot.reduce((left, [, , part]) => left - part, 1);
    return [
      ...COINS.map(([id, hp, num, part]) => {
        const c = Math.trunc((chips * part) / num);
        return { id, hp, num, award: { c }, value: c };
      }),
      ...loot.map(([id, key, part]) => {
        const count = lootFor(this.world, key, this.stake.chips * part);
        return { id, hp: 4, num: Math.min(count, 1), award: { [key]: count }, value: count * WORTH[key] };
      }),
    ];
  }
  private news(a: State, n: number): ElvesNews {
    // `take` lowers `num` in the boxes later, so the message gets copies. Boxes that are used up
    // are left out, so a returning viewer only sees the remaining ones.
    const box = a === State.kStart ? this.boxes.filter(({ num }) => num > 0).map(one => ({ ...one })) : undefined;
    return { u: this.userId, a, b: this.began, n, cd: SECONDS, m: this.stake.unit, w: this.won, box };
  }

  start(): void {
    this.wait(this.isGuest ? LONGEST / 2 : LONGEST);
    tell(this.world, this.at.table, this.message, this.news(State.kStart, this.began));
  }
  showTo(viewer: number): void {
    this.world.ctx.wire.push(viewer, this.message, this.news(State.kStart, this.world.ctx.now()));
  }

  act({ a, id }: Record<string, unknown>): void {
    if (a === ElvesReport.timeUp) return this.end();
    const box = a === ElvesReport.hit && this.boxes.find(one => one.id === id && one.num > 0);
    if (box) this.take(box);
    this.world.ctx.wire.reply(this.userId, this.message, { result_id: box ? 0 : 1, w: this.won });
  }
  /**
   * The sum is cut off at 0 after each box, so the order matters: a bomb of 20 after a win of 7
   * leaves 0, and the next coin counts in full.
   */
  private take(box: ElvesBox): void {
    box.num--;
    this.won = sumOf(this.won, box.award);
    if (this.won['c']! < 0) this.won['c'] = 0;
  }
  due(): void {
    for (const box of this.isGuest ? this.boxes : []) {
      const skill = box.id === Kind.boom ? 0.1 : 0.9;
      // `left` counts on its own because `take` changes `box.num` during the loop.
      for (let left = box.num; left > 0; left--) if (this.world.ctx.random() < skill) this.take(box);
    }
    this.end();
  }

  protected settle(isCut: boolean): void {
    // A cut game pays the whole stake in chips instead of what was collected so far, not in
    // addition to it.
    if (isCut) this.won = { c: this.stake.chips };
    this.won = Object.fromEntries(Object.entries(this.won).filter(([, amount]) => amount > 0));
    const f = give(this.world.ctx, this.user, 'won', this.won);
    tell(this.world, this.at.table, this.message, { ...this.news(State.kEnd, this.world.ctx.now()), f } satisfies ElvesNews);
  }
}
