import { FISH } from '#fish/Core/Def/fish';
import { give } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { REASONS } from '../happenings.ts';
import { choose, number } from '../net/dev.ts';
import { atTables } from '../room/dev.ts';
import { clock, onScreen } from '../room/sea/sea.ts';
import { countDeed } from '../room/tasks.ts';
import { listeners, type Place, type Tables } from '../room/world.ts';
import { armour, breakArmour } from './armour.ts';
import { harpoon, winHarpoon } from './harpoon.ts';
import { energyFor, FRAGMENTS, METALS } from './metals.ts';
import { sharks } from './sharks.ts';
import { synthesis } from './synthesis.ts';
import { tricks } from './tricks.ts';
import { warheads } from './warheads.ts';

const people = (world: Tables): Place[] => world.tables.flatMap(table => listeners(table).map(seat => ({ table, seat })));

export const weapons: Feature = {
  name: 'Weapons',
  requests: synthesis,
  table: [warheads, sharks, harpoon, tricks, armour],
  hears: {
    warhead: (world, { user }) => countDeed(world.rooms.world, user, 'throw'),
    trade: (world, { user, reason }) => reason === REASONS.synthesis && countDeed(world.rooms.world, user, 'make'),
  },
  commands: {
    warheads: {
      does: 'Gives a player warheads of each metal, and fragments and energy to make more. Fish 320 to 322 also drop them',
      args: { user: '', count: '3' },
      run(world, args) {
        const count = Math.floor(number(args['count'], 3, 0, 1e6));
        const award = METALS.flatMap(({ key, fragment }) => [
          [key, count],
          [fragment, count * FRAGMENTS],
        ]);
        give(world, choose(world, args).user, 'developer', { ...Object.fromEntries(award), whe: count * energyFor(METALS[1]!) });
        return 'Done. Enter a room again to see them.';
      },
    },
    harpoon: atTables('Gives a harpoon to all players at the tables, like fish 312', {}, world => {
      for (const at of people(world)) winHarpoon(world, at, 200, at.seat.multiple);
    }),
    armour: atTables('All players break the armour of the octopus captain (fish 402), if he is visible', {}, world => {
      for (const at of people(world))
        for (const fish of at.table.sea.fish.values())
          if (fish.type === FISH.OCTOPUS_CAPTAIN && onScreen(world.data, fish, clock(at.table.sea, world.ctx.now())))
            breakArmour(world, at, fish, 20 * at.seat.multiple);
    }),
    'lucky-bet': {
      does: 'Selects a turret with a special effect during the speed skill: 6 lucky bets, 12 gold points, 3 freezing shots',
      args: { user: '', skin: '6' },
      run(world, args) {
        choose(world, args).user.battery = Math.floor(number(args['skin'], 6, 1, 12));
        return 'Done. Enter a room again to see it.';
      },
    },
  },
};
