import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import type { Lucky, PastDraw, WishWinner } from '#fish/Net/Web/fortune/types';
import { FACES } from '#main/Config/Faces';
import { avatarAddress } from '../../account/players.ts';
import { between } from '../../chance.ts';
import { inSeconds, MINUTE } from '../../dates.ts';
import { NICKS } from '../../room/guests.ts';
import { personal, shared } from '../../store/kept.ts';
import { remember } from '../../store/records.ts';
import type { User, World } from '../../world.ts';
import { PRIZES, type Prize } from './prizes.ts';

/** The current round of each prize: its entries and its draw. */

/** Opening hours of the pool, in minutes since midnight. */
const HOURS = [30, 23 * 60 + 30];
const FIRST_CODE = 10_000_001;
/** Ids of guests begin here. There is one for each name. */
const FIRST_GUEST = 79_000_000;
const PAST_DRAWS = 10;

/** A draw as it is stored, without the winner's portrait. */
interface Draw extends Omit<PastDraw, 'lucky'> {
  lucky: Omit<Lucky, 'avatarurl'>;
}

interface Round {
  issue: number;
  /** Players with the number of their entries, in the order of the codes. */
  entries: [userId: number, count: number][];
  /** Time of the draw, for timed prizes. */
  due: number;
  /** Entries of guests have been added up to this time. */
  seen: number;
  past: Draw[];
}

/** A player's entries in one round. */
export interface Wish {
  wid: number;
  gid: number;
  issue: number;
  codes: string[];
  /** The draw, with the number of all entries. */
  drawn?: Draw & { all: number };
  claimed?: boolean;
}

const pool = shared('wishPool', () => ({ rounds: {} as Record<number, Round> }));
/** A player's wishes, the newest first. */
export const wishesOf = personal('wishes', () => ({ last: 0, list: [] as Wish[] }));

/** Opening and closing time of today. */
export const hoursOf = (world: World): number[] => HOURS.map(minutes => new Date(world.time()).setHours(0, minutes, 0, 0));

export function isOpen(world: World): boolean {
  const [begin, end] = hoursOf(world);
  return world.time() >= begin && world.time() < end;
}

const nextDue = (world: World, { minutes = 0 }: Prize): number => world.time() + minutes * MINUTE;

export const roundOf = (world: World, prize: Prize): Round =>
  (pool(world).rounds[prize.gid] ??= { issue: 1, entries: [], due: nextDue(world, prize), seen: world.time(), past: [] });

/** The number of entries of all players, or of one player. */
export const entriesIn = ({ entries }: Round, userId?: number): number =>
  entries.reduce((sum, [id, count]) => sum + (userId === undefined || id === userId ? count : 0), 0);

function noteCodes(user: User, gid: number, round: Round, count: number): void {
  const mine = wishesOf(user);
  const { issue } = round;
  let wish = mine.list.find(one => one.gid === gid && one.issue === issue);
  if (!wish) mine.list.unshift((wish = { wid: ++mine.last, gid, issue, codes: [] }));
  const first = FIRST_CODE + entriesIn(round);
  wish.codes.push(...Array.from({ length: count }, (_, i) => String(first + i)));
}

/** Adds entries. If the round is full, the remaining ones go into the next round. */
export function enter(world: World, prize: Prize, userId: number, count: number): void {
  const round = roundOf(world, prize);
  const user = world.user(userId);
  for (let left = count; left > 0; ) {
    const taken = prize.minutes ? left : Math.min(left, prize.target - entriesIn(round));
    if (user) noteCodes(user, prize.gid, round, taken);
    round.entries.push([userId, taken]);
    left -= taken;
    if (!prize.minutes && entriesIn(round) >= prize.target) draw(world, prize);
  }
}

function personOf(world: World, userid: number): Pick<Readonly<User>, 'nick' | 'avatar'> {
  const guest = Math.abs(userid - FIRST_GUEST) % NICKS.length;
  return world.accounts.peek(userid)?.user ?? { nick: NICKS[guest], avatar: FACES[guest] };
}

/** A draw in the form of the messages. */
export const shown = (world: World, { lucky, ...draw }: Draw): PastDraw => ({
  ...draw,
  lucky: { ...lucky, avatarurl: avatarAddress(world, personOf(world, lucky.userid).avatar) },
});

/** Draws the winner of a round. Every code has the same chance. */
function draw(world: World, prize: Prize): void {
  const round = roundOf(world, prize);
  const { gid } = prize;
  const { issue, entries } = round;
  const all = entriesIn(round);
  const place = between(world, 0, all - 1);
  let passed = 0;
  const [winner] = entries.find(([, count]) => (passed += count) > place)!;
  const { nick } = personOf(world, winner);
  const [times, code] = [entriesIn(round, winner), String(FIRST_CODE + place)];
  const drawn = { issue, time: inSeconds(world.time()), lucky: { userid: winner, nick, times, code } };

  for (const id of new Set(entries.map(([id]) => id))) {
    const user = world.user(id);
    const wish = user && wishesOf(user).list.find(one => one.gid === gid && one.issue === issue);
    if (wish) wish.drawn = { ...drawn, all };
  }
  remember(round.past, [drawn], PAST_DRAWS);
  Object.assign(round, { issue: issue + 1, entries: [], due: nextDue(world, prize) });

  const wa: WishWinner = { gid, issue, uid: winner, aurl: shown(world, drawn).lucky.avatarurl, nick, times, code };
  for (const [id, link] of world.links)
    if (link.watchesWishes || id === winner) world.wire.push(id, ID.MSGID_GROUP_NOTICE, { m: 1, wa });
}

export function guestsEnter(world: World, prize: Prize, entries: number): void {
  for (let left = entries; left > 0; ) {
    const count = Math.min(left, 1 + Math.floor((world.random() * prize.limit) / 4));
    enter(world, prize, FIRST_GUEST + between(world, 0, NICKS.length - 1), count);
    left -= count;
  }
}

/** Draws a timed prize. If there are too few entries, the round is extended. */
export function drawIfDue(world: World, prize: Prize): void {
  const round = roundOf(world, prize);
  if (!prize.minutes || world.time() < round.due) return;
  if (entriesIn(round) >= prize.target) draw(world, prize);
  else round.due = nextDue(world, prize);
}

/** Updates the pool to the current time. Guests fill at most one round for the time in which nobody has looked. */
export function catchUp(world: World): void {
  if (!isOpen(world)) return;
  for (const prize of PRIZES) {
    const round = roundOf(world, prize);
    const each = (prize.fills * MINUTE) / prize.target;
    const entries = Math.floor((world.time() - round.seen) / each);
    if (entries > 0) round.seen += entries * each;
    guestsEnter(world, prize, Math.min(entries, prize.target));
    drawIfDue(world, prize);
  }
}

/** Whether a player watches the pool or waits for a draw, so that it has to be updated. */
export const isWanted = (world: World): boolean =>
  [...world.links].some(
    ([id, link]) => link.watchesWishes || Object.values(pool(world).rounds).some(round => entriesIn(round, id) > 0),
  );
