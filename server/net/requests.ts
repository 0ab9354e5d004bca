import { matches } from '../account/secrets.ts';
import type { Account, World } from '../world.ts';

export const NOT_OPEN = '该功能暂未开放，敬请期待！';

export type Answer = Record<string, unknown>;

type Kind = 'int' | 'text';
type Values<K> = { [P in keyof K]: K[P] extends 'int' ? number : string };

/** One row of the request table: the keys it reads besides the identity, and its rule. */
export interface Request {
  keys: Record<string, Kind>;
  /** Without a session: logins and what comes before them. */
  open: boolean;
  run(world: World, player: Account | undefined, values: any): Answer;
}

/** Request table: verb and path → row. */
export type Requests = Record<string, Request>;

export function request<K extends Record<string, Kind>>(
  keys: K,
  run: (world: World, player: Account, values: Values<K>) => Answer,
): Request {
  return { keys, open: false, run: (world, player, values) => run(world, player!, values) };
}

export function openRequest<K extends Record<string, Kind>>(keys: K, run: (world: World, values: Values<K>) => Answer): Request {
  return { keys, open: true, run: (world, _player, values) => run(world, values) };
}

export const refuse = (code: number, reason: string, more: Answer = {}): Answer => ({ code, reason, ...more });

/** Runs one request of the table with the keys as they came in. */
export function runRequest(world: World, row: Request, keys: Map<string, string>): Answer {
  const player = row.open ? undefined : checkSession(world, keys.get('userid'), keys.get('session'));
  if (!row.open && !player) return refuse(401, '登录已失效，请重新登录');
  // Begins the player's new day before any rule looks at the counters.
  if (player) world.user(player.user.id);
  const values: Record<string, string | number> = {};
  for (const [key, kind] of Object.entries(row.keys)) {
    const text = keys.get(key) ?? '';
    if (kind === 'int' && !/^-?\d{1,15}$/.test(text)) return refuse(400, '请求参数有误');
    values[key] = kind === 'int' ? Number(text) : text;
  }
  const answer = { code: 0, ...row.run(world, player, values) };
  world.change();
  return answer;
}

/** The player whose session this is. */
export function checkSession(world: World, userId: unknown, session: unknown): Account | undefined {
  const player = Object.hasOwn(world.saved.accounts, String(userId)) ? world.saved.accounts[Number(userId)] : undefined;
  return player?.session && typeof session === 'string' && matches(session, player.session) ? player : undefined;
}
