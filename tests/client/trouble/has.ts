import type { Deed } from '#server/activities/deeds';
import type { Newcomer } from '../support/atTable.ts';

/** Gives a player what the way into a trouble needs, before the login. */
export type Ready = (player: Newcomer) => unknown;

/** The player owns these props, and no others. */
export const props =
  (amounts: Record<string, number>): Ready =>
  ({ record }) => {
    record.props = { ...amounts };
  };
/** A turret that can still be forged, and the stones for it. */
export const turret =
  (multiple: number, power = 1): Ready =>
  ({ record }) =>
    Object.assign(record, { multiple, power, props: { st: 200 } });
export const nobility: Ready = ({ dev }) => dev('noble', { exp: 10_000 });
/** An activity that runs, and what the player has done in it. */
export const activity =
  (id: number, deeds: Partial<Record<Deed, number>> = {}): Ready =>
  ({ dev }) => {
    dev('activity-start', { id });
    for (const [deed, count] of Object.entries(deeds)) dev('activity-deed', { deed, count });
  };
/** Joins several of these. */
export const all =
  (...parts: Ready[]): Ready =>
  player => {
    for (const part of parts) part(player);
  };
