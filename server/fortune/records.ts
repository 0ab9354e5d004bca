import type { RecordsAnswer, WinRecord } from '#fish/Net/Web/records/types';
import { request } from '../net/requests.ts';
import { personal } from '../store/kept.ts';
import { pageOf, remember } from '../store/records.ts';
import type { User, World } from '../world.ts';

/** Records a player's wins in a game of chance, and answers the request for them. */
export function winLog(name: string) {
  const log = personal(`${name}Wins`, () => ({ rows: [] as WinRecord[] }));
  return {
    add(world: World, user: User, wins: Omit<WinRecord, 'time'>[]): void {
      const timed = wins.map(win => ({ ...win, time: world.time() }));
      remember(log(user).rows, timed);
    },
    request: request({ page: 'int' }, (_world, { user }, { page }): RecordsAnswer => ({ lists: pageOf(log(user).rows, page) })),
  };
}
