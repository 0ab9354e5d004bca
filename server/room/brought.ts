import { sumOf } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { PLAY } from '../happenings.ts';
import { placeOf } from './world.ts';

/**
 * The summary of a stay and the team's list compare what players own with what they have brought to the table. Purchases, gifts
 * and exchanges during the stay were not won there, so they count as brought, too.
 */
export const brought: Feature = {
  name: 'Brought',
  hears: {
    trade({ rooms, store }, { user, reason, change: { b = 0, ...change } }) {
      const seat = PLAY.includes(reason) ? undefined : placeOf(rooms.world, user.id)?.seat;
      // a purchase that can't be stored is undone
      if (seat) store.afterwards(() => (seat.brought = sumOf(seat.brought, change, { c: b })));
    },
  },
};
