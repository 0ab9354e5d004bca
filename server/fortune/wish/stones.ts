import { WORTH } from '../../account/worth.ts';
import type { TableRules } from '../../room/rules.ts';
import { userOf } from '../../room/world.ts';
import { personal } from '../../store/kept.ts';

/** Part of a fish's worth that it brings in wish stones. */
const SHARE = 0.005;

/** Stones that the catches have earned and not yet dropped, and how many the next drop waits for. */
const dust = personal('wishDust', () => ({ stones: 0, next: 1 }));

/** Catches drop a wish stone now and then. */
export const wishStones: TableRules = {
  worth: (_world, { seat }, fish) => (seat.guest ? 0 : fish.worth * SHARE),
  // only where the odds have counted them in: what a blast or a weapon takes along earns none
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
