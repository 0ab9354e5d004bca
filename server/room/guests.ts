import { FACES } from '#main/Config/Faces';
import { purse } from '../account/money.ts';
import { blankUser } from '../account/players.ts';
import { between, pick } from '../chance.ts';
import type { User } from '../world.ts';
import { hit } from './catches.ts';
import { findDriver, mendFortune } from './robots.ts';
import { clock, type Fish, onScreen, position } from './sea/sea.ts';
import { fire } from './shots.ts';
import { announce, leave, sit } from './tables.ts';
import { type Guest, isUnattended, type Place, type Table, type Tables, taken } from './world.ts';

/** Guests: players that the server adds to tables with few people. They follow the same rules and have their own money. */

export const NICKS = [
  '浪里小白龙',
  '爱吃鱼的猫',
  '海边的阿宝',
  '夜航船',
  '小虾米不哭',
  '椰子糖',
  '老李钓鱼',
  '泡泡茶壶',
  '蓝鲸晚安',
  '柠檬海盐',
  '阿海今天也在',
  '珊瑚小岛',
];
const FIRST_ID = 80_000_000;
/** Order in which guests take seats. It is the reverse of the order for people. */
const SEATS = [1, 3, 0, 2];
/** Guests fill a table up to this number of players. */
const COMPANY = 3;
const TURRETS: [x: number, y: number][] = [
  [350, 60],
  [930, 60],
  [930, 660],
  [350, 660],
];
const BULLET_SPEED = 1000;

function newUser(world: Tables, multiple: number): User {
  const { random } = world.ctx;
  const present = world.tables.flatMap(taken);
  let id = FIRST_ID + Math.floor(random() * 9_000_000);
  while (present.some(seat => seat.userId === id)) id++;
  const nicks = NICKS.filter(nick => !present.some(seat => seat.guest?.user.nick === nick));
  const nick = pick(world.ctx, nicks) ?? `玩家${id}`;
  const anyFace = pick(world.ctx, FACES);
  const avatar = FACES[NICKS.indexOf(nick)] ?? anyFace;
  const chip = multiple * (300 + Math.floor(random() * 1500));
  const exp = Math.floor(random() ** 3 * 50_000);
  return {
    ...blankUser(id),
    guest: true,
    nick,
    gender: random() < 0.5 ? 0 : 1,
    avatar,
    exp,
    chip,
    conch: Math.floor(random() * 60),
    score: exp,
    multiple: 10_000,
    battery: between(world.ctx, 1, 6),
    props: { ac: 10, sc: 5, whb: 2, whs: 2, ...(multiple >= 500 && { whg: 1, whd: 1 }) },
  };
}

export function invite(world: Tables, table: Table): void {
  const now = world.ctx.now();
  const no = SEATS.find(one => !table.seats[one]);
  if (no === undefined) return;
  const { multiples } = table.room;
  const multiple = multiples[Math.floor(world.ctx.random() ** 2 * multiples.length)]!;
  const user = newUser(world, multiple);
  const seat = sit(world, table, no, user);
  const minutes = 3 + world.ctx.random() * 7;
  seat.guest = { user, until: now + minutes * 60_000, nextShot: now + 1000, target: 0, shots: [] };
  if (world.ctx.random() < world.robots) seat.guest.robot = { owner: 0, heard: now, brokeSince: 0, refilled: false };
  Object.assign(seat, { joined: true, away: 0, multiple });
  announce(world, { table, seat });
}

/** Selects a fish that will still be on the field when the bullet arrives. */
function choose(world: Tables, table: Table, at: number): Fish | undefined {
  const there = [...table.sea.fish.values()].filter(fish => !fish.dying && onScreen(world.data, fish, at + 1500));
  return pick(world.ctx, there);
}

function shoot(world: Tables, place: Place, guest: Guest): void {
  const { table, seat } = place;
  const now = world.ctx.now();
  const at = clock(table.sea, now);
  let fish = table.sea.fish.get(guest.target);
  if (!fish || fish.dying || !onScreen(world.data, fish, at + 500)) fish = choose(world, table, at);
  guest.nextShot = now + (world.ctx.random() < 0.06 ? 2000 + world.ctx.random() * 4000 : 300 + world.ctx.random() * 250);
  if (!fish) return;
  guest.target = fish.id;
  const [x, y] = TURRETS[seat.no]!;
  const reach = (to: [number, number]) => (Math.hypot(to[0] - x, to[1] - y) / BULLET_SPEED) * 1000;
  const there = position(world.data, fish, at);
  if (!there) return;
  const [fx, fy] = position(world.data, fish, at + reach(there)) ?? there;
  const bullet = seat.nextBullet;
  const a = 90 - (Math.atan2(fy - y, fx - x) * 180) / Math.PI;
  if (!fire(world, place, [{ a, b: bullet, i: -1, x: fx - x, y: fy - y, s: BULLET_SPEED }])) {
    guest.until = now;
    return;
  }
  guest.shots.push({ bullet, fish: fish.id, lands: now + reach([fx, fy]) });
}

function play(world: Tables, place: Place, guest: Guest): void {
  const now = world.ctx.now();
  const { robot } = guest;
  if (robot) {
    findDriver(world, place, robot);
    mendFortune(world, place, guest, robot);
  }
  const landed = guest.shots.filter(shot => shot.lands <= now);
  guest.shots = guest.shots.filter(shot => shot.lands > now);
  for (const { bullet, fish } of landed) hit(world, place, bullet, fish, []);
  const plays = isUnattended(place.seat);
  if (now >= guest.until || (plays && purse(guest.user) < place.seat.multiple * 10)) leave(world, place);
  else if (plays && now >= guest.nextShot) shoot(world, place, guest);
}

export function playGuests(world: Tables, table: Table): void {
  const now = world.ctx.now();
  for (const seat of taken(table)) if (seat.guest) play(world, { table, seat }, seat.guest);
  // The first guest is there immediately, others come later.
  if (!world.company || table.team || taken(table).length >= COMPANY || now < table.nextGuest) return;
  invite(world, table);
  table.nextGuest = now + 5000 + Math.floor(world.ctx.random() * 30_000);
}
