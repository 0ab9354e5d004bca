import type { BossDraw, BossWheels } from '#fish/Net/Web/worldBoss/types';
import { type Amounts, times, trade } from '../account/money.ts';
import { indexByWeight } from '../chance.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { showOthers } from '../room/tables.ts';
import { listeners, type Place, type Tables, userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';
import type { World } from '../world.ts';
import { TICKET } from './hits.ts';
import { countWin } from './ranks.ts';
import { news } from './temple.ts';

/** The sectors of both wheels, clockwise, with their weights. On average, they pay back the part of the bets that was kept for the ticket. */
export const MULTIPLES: [times: number, weight: number][] = [
  [1000, 0.2],
  [3, 22],
  [10, 12],
  [5, 24],
  [100, 1.3],
  [2, 18],
  [20, 6.5],
  [8, 16],
];
export const BASES: [award: Amounts, weight: number][] = [
  [{ b: 10_000 }, 10],
  [{ o: 4 }, 8],
  [{ b: 3000 }, 22],
  [{ b: 8000 }, 12],
  [{ ac: 2 }, 6],
  [{ b: 2000 }, 18],
  [{ b: 5000 }, 20],
  [{ sc: 1 }, 4],
];

/** A draw that the other players haven't seen yet. */
const unannounced = personal('bossDraw', (): { draw: { w: Amounts; f: Amounts } | null } => ({ draw: null }));

const spin = (world: World, wheel: [unknown, number][]): number =>
  indexByWeight(
    world,
    wheel.map(([, weight]) => weight),
  );

export const drawRequests: Requests = {
  'GET /smallgame/world/boss/award/cfg': request(
    {},
    (): Answer<BossWheels> => ({ multi: MULTIPLES.map(([multiple]) => multiple), base: BASES.map(([award]) => award) }),
  ),
  'POST /smallgame/world/boss/award/claim': {
    ...request({}, (world, { user }): Answer<BossDraw> => {
      const pot: BossDraw['pot'] = [spin(world, MULTIPLES), spin(world, BASES)];
      const award = times(BASES[pot[1]]![0], MULTIPLES[pot[0]]![0]);
      const final = trade(world, user, 'sea god', { wbw: 1 }, award);
      if (!final) return refuse(1, `没有抽奖机会，对海神造成${TICKET / 10_000}万点伤害即可获得`);
      // only beans are announced
      if (award['b']) unannounced(user).draw = { w: award, f: final };
      else showOthers(world.rooms.world, user.id);
      countWin(world, user, award['b'] ?? 0);
      return { pot, award, final };
    }),
    tells: true,
  },
};

/** The client reports when its wheels have stopped. Then the other players see the win. */
export function announceDraw(world: Tables, { table, seat }: Place): void {
  const kept = unannounced(userOf(world, seat)!);
  const { draw } = kept;
  kept.draw = null;
  if (!draw) return;
  for (const one of listeners(table)) news(world, one, { a: 3, u: seat.userId, ...draw });
  showOthers(world, seat.userId);
}
