import type { Contract } from '#fish/Net/Web/contract';
import { purse } from '../account/money.ts';
import { matches } from '../account/secrets.ts';
import { showOthers } from '../room/tables.ts';
import type { Account, World } from '../world.ts';

export interface Refusal {
  code: number;
  reason: string;
}

/** The result of a request: data, to which `code` 0 is added, or an error. */
export type Answer<T = Record<string, unknown>> = T | Refusal;

/** `int` is a whole number from 0 up, `int?` is optional, and `signed` can be negative. */
const NUMBERS = { int: /^\d{1,15}$/, 'int?': /^\d{0,15}$/, signed: /^-?\d{1,15}$/ };

type Kind = keyof typeof NUMBERS | 'text';
export type Values<K> = { [P in keyof K]: K[P] extends 'text' ? string : K[P] extends 'int?' ? number | undefined : number };

/** An entry of the request table: its parameters and its function. */
export interface Request<T extends object = object> {
  keys: Record<string, Kind>;
  /** If true, the request needs no session. Used for logins and registration. */
  open: boolean;
  /** If true, the feature shows the others at the table itself what the player has won. */
  tells?: boolean;
  run(world: World, player: Account | undefined, values: never): T | Refusal;
}

/** Requests by method and path. The compiler checks that responses match the client's handlers. */
export type Requests = { [P in keyof Contract]?: Request<Contract[P] & object> } & Record<string, Request>;

export function request<K extends Record<string, Kind>, T extends object>(
  keys: K,
  run: (world: World, player: Account, values: Values<K>) => T | Refusal,
): Request<T> {
  return { keys, open: false, run: (world, player, values) => run(world, player!, values) };
}

export function openRequest<K extends Record<string, Kind>, T extends object>(
  keys: K,
  run: (world: World, values: Values<K>) => T | Refusal,
): Request<T> {
  return { keys, open: true, run: (world, _player, values) => run(world, values) };
}

export const refuse = (code: number, reason: string, more: object = {}): Refusal => ({ code, reason, ...more });

export const BAD_INPUT = refuse(400, '请求参数有误');

/** Runs a request. When it returns, all changes are stored. If it throws, nothing has changed. */
export const runRequest = (world: World, row: Request, keys: Map<string, string>): object =>
  world.store.atomically(() => runRule(world, row, keys));

function runRule(world: World, row: Request, keys: Map<string, string>): object {
  const player = row.open ? undefined : checkSession(world, keys.get('userid'), keys.get('session'));
  if (!row.open && !player) return refuse(401, '登录已失效，请重新登录');
  // Resets the player's daily counters if a new day has begun.
  if (player) world.user(player.user.id);
  const values: Record<string, string | number | undefined> = {};
  for (const [key, kind] of Object.entries(row.keys)) {
    const text = keys.get(key) ?? '';
    if (kind !== 'text' && !NUMBERS[kind].test(text)) return BAD_INPUT;
    values[key] = kind === 'text' ? text : text ? Number(text) : undefined;
  }
  const money = moneyOf(player);
  const answer = { code: 0, ...row.run(world, player, values as never) };
  if (player && !row.tells && moneyOf(player) !== money) showOthers(world.rooms.world, player.user.id);
  return answer;
}

/** The amounts that the others at a table see. */
const moneyOf = (player?: Account): string => (player ? `${purse(player.user)} ${player.user.conch}` : '');

/** The player of a session. */
export function checkSession(world: World, userId: unknown, session: unknown): Account | undefined {
  const player = typeof userId === 'string' || typeof userId === 'number' ? world.accounts.get(userId) : undefined;
  return player?.session && typeof session === 'string' && matches(session, player.session) ? player : undefined;
}
