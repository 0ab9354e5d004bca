import type { TableRules } from '../../room/rules.ts';
import { userOf } from '../../room/world.ts';
import { personal } from '../../store/kept.ts';
import { worthOf } from '../worth.ts';

/** Part of a fish's worth that it brings in wish stones. */
const SHARE = 0.005;

/** Stones that the catches have earned and not yet dropped, and how many the next drop waits for. */
const dust = personal('wishDust', () => ({ stones: 0, next: 1 }));

/** Catches drop a wish stone now and then. */
export const wishStones: TableRules = {
  worth: (_world, { seat }, fish) => (seat.guest ? 0 : fish.worth * SHARE),
  caught(world, { seat }, fish, unit, { w }) {
    const user = !seat.guest && userOf(world, seat);
    if (!user) return;
    const earned = dust(user);
    earned.stones += (fish.worth * unit * SHARE) / worthOf({ ws: 1 });
    if (earned.stones < earned.next) return;
    w.ws = Math.floor(earned.stones);
    earned.stones -= w.ws;
    earned.next = 1 + world.ctx.random();
  },
};
