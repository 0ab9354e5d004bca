/*
 * Defines two groups of developer commands: one changes players and the calendar, the other
 * simulates failures. Each `run` gets its arguments as strings, parses them with `choose` and
 * `number`, changes the world directly and returns a text. Errors may simply be thrown, because
 * `runCommand` turns them into the text of a failed result. Most of the failure commands just
 * write to `world.faults`, and `mend` resets that state.
 */
import { give, pay } from '../account/money.ts';
import { moveOn } from '../calendar.ts';
import { DAY, MINUTE } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { ROOMS } from '../room/rooms.ts';
import { choose, number } from './dev.ts';
import { AFTER, BEFORE, FAULTS } from './faults.ts';

/** Maximum number of days for one command, because the calendar can't go back. */
const A_YEAR = 366;

export const basics: Feature = {
  name: 'Players and time',
  commands: {
    players: {
      does: 'Lists all players',
      args: {},
      run: world =>
        world.accounts
          .all()
          .map(({ user }) => `${user.id} ${user.nick} ${user.bean} beans${world.links.has(user.id) ? ', connected' : ''}`)
          .join('\n'),
    },
    money: {
      does: 'Gives a player beans (b), premium coins (d), shells (o) or any prop by its key. A negative amount takes them away',
      args: { user: '', key: 'b', amount: '1000000' },
      // The sign of the amount selects the function, and `change` holds the absolute value. With
      // key `d` and amount `-500`, `pay` gets `{ d: 500 }`. A blank key means `b`, and a blank
      // amount means 1,000,000. A falsy result of the call becomes an error.
      run(world, args) {
        const { user } = choose(world, args);
        const amount = number(args.amount, 1_000_000, -1e12);
        const change = { [args.key || 'b']: Math.abs(amount) };
        if (!(amount < 0 ? pay : give)(world, user, 'developer', change)) throw new Error(`${user.nick} doesn’t have that much.`);
        return `${user.nick} has been given ${amount}; the next refresh shows it.`;
      },
    },
    multiple: {
      does: 'Unlocks a multiple for a player',
      args: { user: '', multiple: '1000' },
      run(world, args) {
        const { user } = choose(world, args);
        const multiple = number(args.multiple, 1000);
        // Accepts a multiple that at least one room lists. It is then set directly, without the
        // shells that a player pays to unlock it.
        if (!ROOMS.some(({ multiples }) => multiples.includes(multiple))) throw new Error('No turret has that multiple.');
        user.multiple = multiple;
        return `${user.nick} can fire at ${user.multiple}.`;
      },
    },
    day: {
      does: 'Advances the calendar by some days',
      args: { days: '1' },
      run(world, { days }) {
        // The lower limit of 0 keeps the calendar from being asked to go back, and `400` is
        // refused because it exceeds 366.
        moveOn(world, number(days, 1, 0, A_YEAR) * DAY);
        return `It is ${world.today()}.`;
      },
    },
    wait: {
      does: 'Advances the calendar by some minutes',
      args: { minutes: '60' },
      run(world, { minutes }) {
        // The same limit of one year, converted to minutes: 366 days of 1440 minutes are 527,040.
        moveOn(world, number(minutes, 60, 0, (A_YEAR * DAY) / MINUTE) * MINUTE);
        return `It is ${new Date(world.time()).toLocaleString()}.`;
      },
    },
  },
};

export const failures: Feature = {
  name: 'Failures',
  commands: {
    push: {
      does: 'Sends any message to a player: base id and JSON',
      args: { user: '', id: '131621', data: '{"type":1,"activityid_list":[]}' },
      run(world, args) {
        // The arguments are evaluated first, so an unknown player, a bad id or malformed JSON
        // throws before anything is pushed.
        world.wire.push(choose(world, args).user.id, number(args.id, 0), JSON.parse(args.data || '{}'));
        return 'Pushed.';
      },
    },
    cut: {
      does: 'Closes a player’s connection',
      args: { user: '' },
      run(world, args) {
        const { user } = choose(world, args);
        world.links.get(user.id)?.drop();
        return 'Cut.';
      },
    },
    block: {
      does: 'Closes all connections and accepts no logins for some seconds',
      args: { seconds: '15' },
      run(world, { seconds }) {
        // The deadline is set before the links are dropped, so a client that reconnects at once
        // already meets the block.
        world.faults.blockedUntil = world.now() + number(seconds, 15) * 1000;
        // Copying the links into an array keeps the loop independent of changes that `drop` may
        // make to the map.
        for (const link of [...world.links.values()]) link.drop();
        return 'Blocked.';
      },
    },
    mute: {
      does: 'Sends nothing for some seconds, but keeps the connections open',
      args: { seconds: '15' },
      run(world, { seconds }) {
        world.faults.mutedUntil = world.now() + number(seconds, 15) * 1000;
        return 'Silent.';
      },
    },
    fault: {
      does: `Makes the next requests of a path fail: ${BEFORE.join(', ')} without processing them, ${AFTER.join(', ')} after that. The value is a delay in ms, a status or a code`,
      args: { path: '/smallgame/mail/list', kind: 'slow', value: '6000', times: '1' },
      run(world, { path, kind, value, times }) {
        const known = FAULTS.find(one => one === kind);
        if (!known || !path) throw new Error(`Give path and kind: ${FAULTS.join(', ')}.`);
        // The cast just satisfies the type checker. For a kind without an entry, such as `lost`,
        // the lookup gives undefined and the standard becomes 0.
        const standard = { slow: 6000, status: 500, code: 1 }[known as 'slow'] ?? 0;
        const wanted = number(value, standard, -1e9);
        // Testing the text of the number also refuses fractions: 200.5 is within the range but
        // doesn't match.
        if (known === 'status' && !/^[2-5]\d\d$/.test(String(wanted))) throw new Error('A status is a number from 200 to 599.');
        // The path is the key, so a new fault replaces the one already set for that path. It must
        // be given without the prefix `/__enc`, which is removed before the lookup.
        world.faults.paths.set(path, { kind: known, value: wanted, times: number(times, 1) });
        return `${path} will fail: ${known}.`;
      },
    },
    mend: {
      does: 'Ends all simulated failures',
      args: {},
      run(world) {
        world.faults.paths.clear();
        // Zero lies before the current time, so both periods count as over.
        world.faults.blockedUntil = world.faults.mutedUntil = 0;
        return 'All well.';
      },
    },
  },
};
