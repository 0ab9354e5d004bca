import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import type { User, World } from '../world.ts';

/** Experience that each noble level needs, and the percentage it adds to bought beans. */
const LEVELS = [
  { exp: 100, beans: 2 },
  { exp: 1000, beans: 3 },
  { exp: 5000, beans: 5 },
  { exp: 20_000, beans: 10 },
  { exp: 50_000, beans: 15 },
  { exp: 100_000, beans: 20 },
  { exp: 500_000, beans: 25 },
  { exp: 1_000_000, beans: 30 },
];

export const beanBonus = ({ noble }: User) => (noble.l > 0 && noble.s === 0 ? LEVELS[noble.l - 1].beans : 0);

export function addNobleExp(world: World, user: User, exp: number): void {
  const { noble } = user;
  const before = noble.l;
  noble.v += exp;
  noble.l = LEVELS.filter(level => noble.v >= level.exp).length;
  if (noble.l > before) world.wire.push(user.id, ProtocolDef.MSGID_FISH_GAME_NOBLE_CHANGE, { u: user.id, ...noble, t: 1 });
}

export const nobility: Feature = {
  name: 'Nobility',
  commands: {
    noble: {
      does: 'Gives a player noble experience',
      args: { user: '', exp: '1000' },
      run(world, args) {
        const { user } = choose(world, args);
        addNobleExp(world, user, number(args.exp, 1000));
        return `${user.nick} is noble of level ${user.noble.l}.`;
      },
    },
  },
};
