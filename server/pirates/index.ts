import type { PirateRanking } from '#fish/Net/Socket/pirates/types';
import { give } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, request } from '../net/requests.ts';
import { showBoard } from '../room/tables.ts';
import { placeOf } from '../room/world.ts';
import { loot } from './loot.ts';
import { ranking, settleDay } from './ranking.ts';
import { ships } from './ships.ts';
import { PIECES, treasure } from './treasure.ts';

export const pirates: Feature = {
  name: 'Pirates',
  requests: {
    'GET /smallgame/rank/pirate': request({}, (world, { user }): Answer<PirateRanking> => ranking(world, user)),
  },
  table: [loot, ships, treasure],
  hears: { day: settleDay },
  commands: {
    pirates: {
      does: 'Gives a player rudders and map pieces, for ships and treasures in 沿海码头. Fish 150 to 152 and 408 also drop them there',
      args: { user: '', rudders: '120', pieces: String(PIECES) },
      run(world, args) {
        const { user } = choose(world, args);
        give(world, user, 'developer', { sr: number(args['rudders'], 120), cbp: number(args['pieces'], PIECES) });
        const at = placeOf(world.rooms.world, user.id);
        if (at?.seat.joined) showBoard(world.rooms.world, at);
        return 'given';
      },
    },
  },
};
