import type { Deed } from '#server/activities/deeds';
import type { Visitor } from '../support/visitor.ts';

/** What somebody has before he logs in. */

/** These props, and no others. */
export const props = (amounts: Record<string, number>) => (me: Visitor) => {
  me.record.props = { ...amounts };
};
/** Something left to forge, and the stones for it. */
export const turret =
  (multiple: number, power = 1) =>
  (me: Visitor) => {
    Object.assign(me.record, { multiple, power, props: { st: 200 } });
  };
export const nobility = (me: Visitor): void => me.dev('noble', { exp: 10_000 });
/** An activity that runs, and what he has done in it. */
export const activity =
  (id: number, deeds: Partial<Record<Deed, number>> = {}) =>
  (me: Visitor): void => {
    me.dev('activity-start', { id });
    for (const [deed, count] of Object.entries(deeds)) me.dev('activity-deed', { deed, count });
  };
