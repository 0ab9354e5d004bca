/*
 * Commands that let a developer move activities in time, add deeds and bring back pop-ups.
 * Starting and ending don't touch the programme: they store an order with `start`, `end` and
 * `until` for each row, and the answer then describes the rows again. Deeds take the same way as
 * those from the game, through `note`.
 */
import { dayName, daysBetween, midnight } from '../dates.ts';
import { type Args, type Commands, choose, number } from '../net/dev.ts';
import type { World } from '../world.ts';
import { today } from './center.ts';
import { DEEDS, note } from './deeds.ts';
import { type Activity, PROGRAMME } from './programme/index.ts';
import { closeIssues } from './templates/ranks.ts';
import { ordered, orderOf, runOf } from './visits.ts';

/** Activities by id or by kind. */
function named({ id }: Args): Activity[] {
  // An id selects one row, a kind such as "rank" all rows of that kind. "all" leaves out the
  // carnival, whose rows must be named by id or kind.
  const rows = PROGRAMME.filter(row => id === String(row.id) || id === row.kind || (id === 'all' && !row.carnival));
  if (!rows.length) throw new Error('No such activity; `activities` lists them.');
  return rows;
}

const runNow = (world: World, row: Activity) => runOf(world, row, world.time());

function describe(world: World, row: Activity): string {
  const { start, end } = runNow(world, row);
  const state = world.time() < start ? 'to come' : world.time() < end ? 'RUNS' : 'over';
  // The end is exclusive. A run that ends at midnight at the start of the 8th has the 7th as its
  // last day, hence the subtraction of a millisecond.
  return `${row.id} ${row.kind} ${row.title}: ${row.carnival ? 'carnival, ' : ''}${dayName(start)} to ${dayName(end - 1)}, ${state}`;
}

export const commands: Commands = {
  activities: {
    does: 'Lists all activities',
    args: {},
    run: world => PROGRAMME.map(row => describe(world, row)).join('\n'),
  },
  'activity-start': {
    does: 'Starts an activity today, or in a number of days. The id can also be a kind, or "all"',
    args: { id: 'all', days: '0' },
    run(world, args) {
      const start = midnight(world.time(), number(args.days, 0, 0, 366));
      for (const row of named(args)) {
        // Only a start today spares a running activity. With `days` set to 3, it is moved.
        const present = runNow(world, row);
        // a running activity keeps its progress
        if (!row.carnival && start <= world.time() && present.start <= world.time() && world.time() < present.end) continue;
        // The length comes from the programme, not from an earlier order, so repeated starts don't
        // change it. If the usual run spans 7 days, the new one ends at the midnight 7 days after
        // its start.
        const usual = row.when(world.time(), world.time());
        const end = midnight(start, daysBetween(usual.start, usual.end));
        ordered(world)[row.id] = { start, end, until: midnight(end, row.after ?? 0) };
      }
      return named(args)
        .map(row => describe(world, row))
        .join('\n');
    },
  },
  'activity-end': {
    does: 'Ends an activity now',
    args: { id: '103' },
    run(world, args) {
      for (const row of named(args)) {
        // The planned end is needed again below as `until`, after the order has replaced it with
        // the present time.
        const { end } = runNow(world, row);
        if (end <= world.time()) continue;
        // runs that begin individually for each player are shortened and keep their progress
        ordered(world)[row.id] = { ...orderOf(world, row), end: world.time(), until: end };
        // Must follow the order, so that the run has already ended when its issues are closed.
        closeIssues(world, [row], true);
      }
      return named(args)
        .map(row => describe(world, row))
        .join('\n');
    },
  },
  'activity-deed': {
    does: 'Adds an action of a player to all running activities: fish, big, golden, boss, won, shots, skills, coinsSpent, solved …',
    args: { user: '', deed: 'won', count: '1000000' },
    run(world, args) {
      // An empty name means "won". Other names must be in DEEDS, because they become keys of the
      // player's record.
      const deed = DEEDS.find(one => one === (args.deed || 'won'));
      if (!deed) throw new Error(`The actions are: ${DEEDS.join(', ')}.`);
      // This only stores the deed. The activities get it with the next tick or request of the
      // player.
      note(world, choose(world, args).user, { [deed]: Math.floor(number(args.count, 1_000_000)) });
      return 'Counted.';
    },
  },
  'pop-ups': {
    does: 'Shows the pop-ups of the day again at a player’s next login',
    args: { user: '' },
    run(world, args) {
      // "due" would not be enough, since popUps returns nothing for it on a player's first day.
      today(choose(world, args).user).popUps = 'ordered';
      return 'They are shown at the next login.';
    },
  },
};
