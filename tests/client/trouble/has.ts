import type { Deed } from '#server/activities/deeds';
import type { Newcomer } from '../support/atTable.ts';

/** Prepares a player before the login. */
export type Ready = (player: Newcomer) => unknown;

/** Gives the player exactly these props. */
export const props =
  (amounts: Record<string, number>): Ready =>
  ({ record }) => {
    record.props = { ...amounts };
  };
/** Gives the player a turret that can still be forged, and the stones for it. */
export const turret =
  (multiple: number, power = 1): Ready =>
  ({ record }) =>
    Object.assign(record, { multiple, power, props: { st: 200 } });
export const nobility: Ready = ({ dev }) => dev('noble', { exp: 10_000 });
/** Starts an activity and sets the player's progress. */
export const activity =
  (id: number, deeds: Partial<Record<Deed, number>> = {}): Ready =>
  ({ dev }) => {
    dev('activity-start', { id });
    for (const [deed, count] of Object.entries(deeds)) dev('activity-deed', { deed, count });
  };
/** Combines several preparations. */
export const all =
  (...parts: Ready[]): Ready =>
  player => {
    for (const part of parts) part(player);
  };
