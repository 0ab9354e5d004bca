/*
 * Connects the activities to the server: requests, table rules, events, ticks and shutdown. Events
 * leave deeds in a store and mark the player as busy, and a tick or a request hands them to the
 * activities.
 */
import { type Feature, merged } from '../feature.ts';
import { REASONS } from '../happenings.ts';
import type { Request } from '../net/requests.ts';
import type { World } from '../world.ts';
import { catchUp, lists, rankGuests, TEMPLATES, tellOfAwards } from './center.ts';
import { busy, hearDeeds, note } from './deeds.ts';
import { commands } from './dev.ts';
import { drops } from './drops.ts';
import { PROGRAMME } from './programme/index.ts';
import { holdDuels } from './templates/duel.ts';
import { closeIssues, doubleScores } from './templates/ranks.ts';

/** Passes on the player's latest actions before a request is answered. New awards are announced with the next tick. */
const upToDate = (row: Request): Request => ({
  ...row,
  run(world, player, values) {
    catchUp(world, player!.user);
    // catchUp has removed the player from `busy`. Empty deeds put them back, so that the next tick
    // calls tellOfAwards.
    note(world, player!.user, {});
    return row.run(world, player, values);
  },
});

function handOver(world: World, userId: number): void {
  const user = world.user(userId);
  // An id without a user would otherwise stay in `busy` and be tried at each tick.
  if (!user) return void busy(world).delete(userId);
  catchUp(world, user);
  tellOfAwards(world, user);
}

const requests = merged([lists, ...Object.values(TEMPLATES).map(template => template.requests)]);

export const activities: Feature = {
  name: 'Activities',
  requests: Object.fromEntries(Object.entries(requests).map(([path, row]) => [path, upToDate(row)])),
  table: drops,
  hears: {
    ...hearDeeds,
    // Replaces the listener from the spread above, so it has to call that one itself.
    trade(world, what) {
      hearDeeds.trade!(world, what);
      const { user, reason, change } = what;
      if (reason === REASONS.used && change.dc < 0) doubleScores(world, user, -change.dc);
    },
    day(world) {
      // Marks connected players as busy, so the new day counts without any action of theirs.
      for (const id of world.links.keys()) note(world, world.user(id)!, {});
    },
  },
  tick(world) {
    // Connected players are left to tickPlayer. The copy keeps ids added meanwhile out of this
    // loop.
    for (const id of [...busy(world)]) if (!world.links.has(id)) handOver(world, id);
    rankGuests(world);
    holdDuels(world);
    closeIssues(world, PROGRAMME);
  },
  tickPlayer(world, { userId }) {
    if (busy(world).has(userId)) handOver(world, userId);
  },
  closes(world) {
    for (const id of [...busy(world)]) handOver(world, id);
  },
  commands,
};
