import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { codesFor } from '../account/tickets.ts';
import { give } from '../awards.ts';
import { sendMail } from '../services/mail.ts';
import { addNobleExp } from '../services/nobility.ts';
import { payOrder } from '../shop/pay.ts';
import type { Account, World } from '../world.ts';
import { FAULTS } from './faults.ts';

type Args = Record<string, string>;

interface Command {
  does: string;
  /** Arguments with an example each. */
  args: Args;
  run(world: World, args: Args): string;
}

const number = (text: string | undefined, standard: number) =>
  Number.isFinite(Number(text || Number.NaN)) ? Number(text) : standard;

/** The player that `user` names, or the one who connected last. */
function choose(world: World, { user }: Args): Account {
  const id = number(user, [...world.links.keys()].at(-1) ?? 0);
  const player = world.saved.accounts[id];
  if (!player) throw new Error('No such player; give user=<id>.');
  return player;
}

export const COMMANDS: Record<string, Command> = {
  players: {
    does: 'Lists all players',
    args: {},
    run: world =>
      Object.values(world.saved.accounts)
        .map(({ user }) => `${user.id} ${user.nick} ${user.bean} beans${world.links.has(user.id) ? ', connected' : ''}`)
        .join('\n'),
  },
  money: {
    does: 'Gives a player something by prop key: b beans, d premium coins, o shells, ac …',
    args: { user: '', key: 'b', amount: '100000' },
    run(world, args) {
      const { user } = choose(world, args);
      const amount = number(args.amount, 100_000);
      if (args.key === 'd') user.coin += amount;
      else give(user, { [args.key || 'b']: amount });
      world.save(user);
      return `${user.nick} has been given ${amount}; the next refresh shows it.`;
    },
  },
  multiple: {
    does: 'Unlocks a multiple for a player',
    args: { user: '', multiple: '1000' },
    run(world, args) {
      const { user } = choose(world, args);
      user.multiple = number(args.multiple, 1000);
      world.save(user);
      return `${user.nick} can fire at ${user.multiple}.`;
    },
  },
  noble: {
    does: 'Gives a player noble experience',
    args: { user: '', exp: '1000' },
    run(world, args) {
      const { user } = choose(world, args);
      addNobleExp(world, user, number(args.exp, 1000));
      return `${user.nick} is noble of level ${user.noble.l}.`;
    },
  },
  'order-paid': {
    does: 'Reports an order as paid',
    args: { orderid: '' },
    run(world, { orderid }) {
      if (!payOrder(world, orderid ?? '')) throw new Error('There is no such order.');
      return 'Credited.';
    },
  },
  code: {
    does: 'Shows the verification codes on their way to a phone or mail address',
    args: { to: '13800138000' },
    run: (world, { to }) => codesFor(world.tickets, to ?? '').join('\n'),
  },
  day: {
    does: 'Moves the calendar on',
    args: { days: '1' },
    run(world, { days }) {
      world.daysAhead += number(days, 1);
      return `It is ${world.today()}.`;
    },
  },
  realname: {
    does: 'Real-name level of the next logins: 0 none … 4 experience mode',
    args: { level: '4' },
    run(world, { level }) {
      world.realNameLevel = number(level, 4);
      return `Level ${world.realNameLevel}.`;
    },
  },
  freeze: {
    does: 'Freezes an account, or thaws it with on=0',
    args: { user: '', on: '1' },
    run(world, args) {
      const player = choose(world, args);
      player.frozen = args.on !== '0';
      world.save(player.user);
      return `${player.user.nick} is ${player.frozen ? 'frozen' : 'free'}.`;
    },
  },
  mail: {
    does: 'Sends a player a mail with beans',
    args: { user: '', title: '船长的礼物', beans: '5000' },
    run(world, args) {
      const player = choose(world, args);
      const award = { b: number(args.beans, 5000) };
      sendMail(world, player, { title: args.title || '船长的礼物', content: '请收下这份心意。', award });
      world.save(player.user);
      return 'Sent.';
    },
  },
  news: {
    does: 'Shows everybody a notice',
    args: { text: '大海今天风平浪静。' },
    run(world, { text }) {
      const notice = { type: 1, loop: 1, interval: 1, content: { news: text || '大海今天风平浪静。' } };
      for (const userId of world.links.keys()) world.wire.push(userId, ID.MSGID_BROADCAST, notice);
      return 'Shown.';
    },
  },
  push: {
    does: 'Sends a player any push: base id and JSON',
    args: { user: '', id: '131621', data: '{"type":1,"activityid_list":[]}' },
    run(world, args) {
      world.wire.push(choose(world, args).user.id, number(args.id, 0), JSON.parse(args.data || '{}'));
      return 'Pushed.';
    },
  },
  cut: {
    does: 'Cuts a player’s socket',
    args: { user: '' },
    run(world, args) {
      const { user } = choose(world, args);
      world.links.get(user.id)?.drop();
      return 'Cut.';
    },
  },
  block: {
    does: 'Cuts all sockets and takes no login for some seconds',
    args: { seconds: '15' },
    run(world, { seconds }) {
      world.faults.blockedUntil = world.now() + number(seconds, 15) * 1000;
      for (const link of [...world.links.values()]) link.drop();
      return 'Blocked.';
    },
  },
  mute: {
    does: 'Keeps the sockets open but says nothing for some seconds',
    args: { seconds: '15' },
    run(world, { seconds }) {
      world.faults.mutedUntil = world.now() + number(seconds, 15) * 1000;
      return 'Silent.';
    },
  },
  fault: {
    does: `Spoils the next answers of a path: ${FAULTS.join(', ')}; value is ms, status or code`,
    args: { path: '/smallgame/refresh', kind: 'slow', value: '6000', times: '1' },
    run(world, { path, kind, value, times }) {
      const known = FAULTS.find(one => one === kind);
      if (!known || !path) throw new Error(`Give path and kind: ${FAULTS.join(', ')}.`);
      const standard = { slow: 6000, status: 500, code: 1 }[known as 'slow'] ?? 0;
      world.faults.paths.set(path, { kind: known, value: number(value, standard), times: number(times, 1) });
      return `${path} will fail: ${known}.`;
    },
  },
  mend: {
    does: 'Ends all ordered failures',
    args: {},
    run(world) {
      world.faults.paths.clear();
      world.faults.blockedUntil = world.faults.mutedUntil = 0;
      return 'All well.';
    },
  },
};

/** Runs a developer's command; what is not known here is the rooms' business. */
export function runCommand(world: World, name: string, args: Args): { ok: boolean; text: string } {
  try {
    const command = Object.hasOwn(COMMANDS, name) ? COMMANDS[name] : undefined;
    const text = command ? command.run(world, args) : world.rooms.dev?.(name, args);
    return text === undefined ? { ok: false, text: `There is no command ${name}.` } : { ok: true, text };
  } catch (error) {
    return { ok: false, text: (error as Error).message };
  }
}
