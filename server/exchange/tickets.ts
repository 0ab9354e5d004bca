import { FISH } from '#fish/Core/Def/fish';
import { WORTH } from '../account/worth.ts';
import type { TableRules } from '../room/rules.ts';
import type { Fish } from '../room/sea.ts';
import { userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';

/** Part of a fish's worth that falls as tickets, except for the fish that carry them. */
const SHARE = 0.01;
/** They are celebrated, so they gather to a handful; the celebration has three wheels. */
const [HANDFUL, MOST] = [10, 999];

/** Tickets that the catches have earned and not yet dropped. */
const earned = personal('tickets earned', () => ({ tickets: 0 }));

/** The ticket fish brings its chips once more in tickets, and never none. */
const ticketsOf = ({ type, worth }: Fish, unit: number): number =>
  type === FISH.TICKET ? Math.min(MOST, Math.ceil((worth * unit) / WORTH.ec)) : (worth * unit * SHARE) / WORTH.ec;

/** Tickets are a part of the pay-out: a fish is as much harder to catch as its tickets are worth. */
export const tickets: TableRules = {
  worth: (_world, { seat }, fish, unit) => (seat.guest ? 0 : (ticketsOf(fish, unit) * WORTH.ec) / unit),
  won(world, { seat }, fish, unit) {
    const user = !seat.guest && userOf(world, seat);
    if (user) earned(user).tickets += ticketsOf(fish, unit);
  },
  caught(world, { seat }, fish, unit, { w }) {
    const user = !seat.guest && userOf(world, seat);
    if (!user) return;
    const due = Math.min(MOST, Math.floor(earned(user).tickets));
    // at high multiples a handful comes too quickly to be an event
    if (due < (fish.type === FISH.TICKET ? 1 : Math.min(MOST, Math.max(HANDFUL, unit / HANDFUL)))) return;
    w.ec = due;
    earned(user).tickets -= due;
  },
};
