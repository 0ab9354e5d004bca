import type { RecordsAnswer, WinRecord } from '#fish/Net/Web/records/types';
import { request } from '../net/requests.ts';
import { personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';

const PAGE = 10;
const MOST = 100;

/** A player's latest wins at one game of chance, and the request that pages through them. */
export function winLog(name: string) {
  const log = personal(`${name}Wins`, () => ({ rows: [] as WinRecord[] }));
  return {
    add(world: World, user: User, wins: Omit<WinRecord, 'time'>[]): void {
      const kept = log(user);
      kept.rows = [...wins.map(win => ({ ...win, time: world.time() })), ...kept.rows].slice(0, MOST);
    },
    request: request({ page: 'int' }, (_world, { user }, { page }): RecordsAnswer => {
      const from = Math.max(page - 1, 0) * PAGE;
      return { lists: log(user).rows.slice(from, from + PAGE) };
    }),
  };
}
