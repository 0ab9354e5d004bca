import { WORTH } from '../../account/worth.ts';
import type { TableRules } from '../../room/rules.ts';
import { userOf } from '../../room/world.ts';
import { personal } from '../../store/kept.ts';

/** Fraction of a fish's value that is paid in wish stones. */
const SHARE = 0.005;

/** Stones that a player has earned but not received yet, and the size of the next drop. */
const dust = personal('wishDust', () => ({ stones: 0, next: 1 }));

/** Catches sometimes drop wish stones. */
export const wishStones: TableRules = {
  worth: (_world, { seat }, fish) => (seat.guest ? 0 : fish.worth * SHARE),
  // only for fish whose odds include the stones, not for those that an explosion or a weapon catches
  won(world, { seat }, fish, unit) {
    const user = !seat.guest && userOf(world, seat);
    if (user) dust(user).stones += (fish.worth * unit * SHARE) / WORTH.ws;
  },
  caught(world, { seat }, _fish, _unit, { w }) {
    const user = !seat.guest && userOf(world, seat);
    if (!user) return;
    const earned = dust(user);
    if (earned.stones < earned.next) return;
    w.ws = Math.floor(earned.stones);
    earned.stones -= w.ws;
    earned.next = 1 + world.ctx.random();
  },
};
