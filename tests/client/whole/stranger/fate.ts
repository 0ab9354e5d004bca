import { now, scene } from '#engine';
import { after } from '#engine/testing';
import { HallModel } from '#fish/Models/HallModel';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { line } from '#main/Net/Web/unanswered';
import { settings } from '#platform';
import { PROPS, total } from '#server/account/money';
import { call, plug as connect } from '#server/caller';
import type { Game } from '#server/game';
import { type Args, runCommand } from '#server/net/dev';
import { FAULTS } from '#server/net/faults';
import type { Chance } from './chance.ts';
import type { Network } from './network.ts';

/** Random events: developer commands, gifts, losses and a bad network. */

/** Features whose commands are not used, because they would end the account or are not part of the game. */
const NOT_BY_CHANCE = ['Logins', 'Updates', 'Failures', 'Payment'];
const NEVER = ['tell', 'prompt', 'ratio', 'players', 'state', 'activities'];
const AT_TABLES = ['Rooms', 'Weapons', 'Point lottery', 'Prize pool', 'Time-limited task', 'World boss', 'Pirates', 'Mini-games'];

/** Additional arguments for commands. */
const VARIED: Record<string, Record<string, (string | number)[]>> = {
  multiple: { multiple: [30, 100, 1000, 10_000] },
  idle: { seconds: [545, 575, 595] },
  trial: { seconds: [5, 125, 605] },
  day: { days: [1, 1, 7, 31] },
  catch: { count: [1, 5, 30] },
  company: { on: [0, 1, 1] },
  fish: { type: [150, 305, 308, 309, 310, 311, 312, 313, 314, 320, 325, 330, 350, 360, 370, 402, 405, 407, 408, 501] },
  'lucky-bet': { skin: [3, 6, 12] },
  'pool-prize': { level: [1, 2, 3] },
  'boss-damage': { amount: [160_000, 300_000] },
  'boss-end': { beaten: [0, 1] },
  cat: { guests: [0, 0, 1] },
  elves: { guests: [0, 0, 1] },
  riddle: { guests: [0, 0, 1] },
  tickets: { amount: [20_000, 2_000_000] },
  'prize-order': { status: ['', '', 4] },
  'sign-days': { days: [2, 13, 29] },
  mail: { beans: [0, 5000] },
  turret: { skin: [2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12], days: [1, -1] },
  noble: { exp: [10, 1000, 20_000] },
  rank: { type: [2, 3, 4, 5] },
  'wish-win': { gid: [1, 5, 6] },
  power: { power: [1, 2, 3] },
  'activity-deed': { deed: ['won', 'fish', 'big', 'golden', 'boss', 'shots', 'skills', 'coinsSpent'] },
  realname: { level: [0, 0, 1, 2, 3, 4] },
  'realname-verdict': { verdict: ['passed', 'passed', 'submitted', 'failed'] },
  loss: { amount: [1_000_000, 80_000_000, 100_000_000] },
  played: { hours: [0, 3, 5, 8] },
};
const VENDOR_LOGIN = '/app/login/xiaomi';
const SKILL_CARDS = ['fc', 'ac', 'sc', 'cc'];
const MONEY = ['b', 'o', 'd', 'ec'];
/** What players can own in the hall. Chips only exist at a table. */
const GIFTS = [...PROPS.keys()].filter(key => key !== 'c');
const TOLD = ['bean', 'coin', 'conch', 'exchange_card', 'multiple'] as const;

export function fateOf(game: Game, network: Network, { random, pick, weighted }: Chance) {
  const { world } = game;
  const commands = world.features
    .filter(({ name }) => !NOT_BY_CHANCE.includes(name))
    .flatMap(({ name: feature, commands = {} }) => Object.entries(commands).map(([name, { args }]) => ({ feature, name, args })))
    .filter(({ name }) => !NEVER.includes(name));

  /** Runs a developer command. The client gets the new amounts immediately, so that only real errors cause a wrong balance. */
  function order(name: string, args: Record<string, string | number> = {}): string {
    const texts: Args = Object.fromEntries(Object.entries(args).map(([key, value]) => [key, String(value)]));
    const user = world.user(AccountModel.myId);
    const before = { ...user, props: { ...user?.props } };
    const { text } = runCommand(world, name, texts);
    if (user) for (const key of TOLD) AccountModel.myUserInfo[key] += user[key] - before[key]!;
    for (const [key, count] of Object.entries(user?.props ?? {})) {
      // the game loads most counts only when it shows them
      const known = HallModel.getMyPropNum(key);
      if (known) HallModel.setPlayerProp(AccountModel.myId, key, known + count - (before.props[key] ?? 0));
    }
    dispatchEvent('NTF_UPDATE_USER_COIN', AccountModel.myId);
    return `${name} ${Object.values(texts).join(' ')}: ${text}`;
  }

  /** Breaks the connections of a server that was silent, because a real connection never loses single messages. */
  function endSilence(): void {
    if (!world.faults.mutedUntil) return;
    world.faults.mutedUntil = 0;
    network.lose(0);
  }

  const fate = {
    order,
    /** Until this time, the server may not answer. */
    deafUntil: 0,

    command(): string {
      const inRoom = scene.name === 'game';
      const { name, args } = weighted(commands, ({ feature }) => (AT_TABLES.includes(feature) ? (inRoom ? 4 : 0.1) : 1))!;
      // multiples never decrease in the real game, so a pending response would raise it again
      if (name === 'multiple' && line.held) return 'no other multiple, since the game catches up';
      // a response on its way would still contain the old amounts
      if (/money|tickets/.test(name) && !network.isQuiet()) return `no ${name} during a request`;
      const varied = Object.entries(VARIED[name] ?? {}).map(([key, values]) => [key, pick(values)]);
      return order(name, { ...args, ...Object.fromEntries(varied) });
    },

    gift: (): string =>
      random() < 0.5
        ? order('money', { key: pick(MONEY), amount: pick([50, 5000, 2_000_000]) })
        : order('money', { key: pick(GIFTS), amount: pick([1, 9, 500]) }),

    loss(key = pick([...MONEY, ...SKILL_CARDS])): string {
      const user = world.user(AccountModel.myId);
      return order('money', { key, amount: user ? -total(user, key) : 0 });
    },

    /** Makes the next request of many paths fail in the same way. */
    spoilRequests(): string {
      const kind = pick(FAULTS);
      const value = { slow: pick([1500, 4000, 6000]), status: 502, code: pick([1, 99, 500]) }[kind as 'slow'] ?? 0;
      for (const request of Object.keys(world.requests)) {
        if (random() < 0.15) world.faults.paths.set(request.split(' ')[1]!, { kind, value, times: 1 });
      }
      return `requests fail: ${kind} ${value}`;
    },

    spoilLink(): string {
      const [how, seconds] = [pick(['cut', 'mute', 'block', 'no network']), pick([3, 12, 40])];
      fate.deafUntil = Math.max(fate.deafUntil, now() + seconds * 1000);
      if (how === 'mute') after(seconds * 1000, endSilence);
      if (how !== 'no network') return order(how, { seconds });
      network.lose(seconds);
      return `no network for ${seconds} s`;
    },

    /** Signs in to the player's account on another phone. */
    secondPhone(): string {
      world.faults.paths.delete(VENDOR_LOGIN);
      const { user_info, session } = call(game, 'POST', VENDOR_LOGIN, { miuId: settings.account, miSession: 'other' });
      const line = connect(game);
      line.send(ProtocolDef.MSGID_LOGIN, { userid: user_info?.user_id, session });
      line.close();
      return 'a second phone';
    },

    mend(): void {
      endSilence();
      network.mend();
      order('mend');
    },
  };
  return fate;
}
