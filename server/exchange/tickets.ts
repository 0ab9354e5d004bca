import { FISH } from '#fish/Core/Def/fish';
import { WORTH } from '../account/worth.ts';
import type { TableRules } from '../room/rules.ts';
import type { Fish } from '../room/sea/sea.ts';
import { userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';

/** Fraction of a fish's value that is paid in tickets. Ticket fish have their own rule. */
const SHARE = 0.01;
/** Minimum and maximum number of tickets in one drop. The celebration shows at most three digits. */
const [HANDFUL, MOST] = [10, 999];

/** Tickets that a player has earned but not received yet. */
const earned = personal('tickets earned', () => ({ tickets: 0 }));

/** A ticket fish gives tickets with the value of its chips, and at least one. */
const ticketsOf = ({ type, worth }: Fish, unit: number): number =>
  type === FISH.TICKET ? Math.min(MOST, Math.ceil((worth * unit) / WORTH.ec)) : (worth * unit * SHARE) / WORTH.ec;

/** Tickets are part of the pay-out: the more a fish gives, the harder it is to catch. */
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
    // with a high multiple, wait for more tickets, so that they don't drop all the time
    if (due < (fish.type === FISH.TICKET ? 1 : Math.min(MOST, Math.max(HANDFUL, unit / HANDFUL)))) return;
    w.ec = due;
    earned(user).tickets -= due;
  },
};
