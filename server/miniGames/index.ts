/*
 * Connects the mini-games to the table: a caught fish puts a game into the queue of its seat, and
 * `play` starts, times and clears the games one by one. The state of a seat comes from `playing`,
 * which holds the running round, the waiting games and the time from which the next one may start.
 * `play` runs on each tick, and also after a player's message and after a payment, so a round that
 * has just ended is cleared without waiting for the next tick. `endGames` empties the same state
 * when somebody leaves.
 */
import { FISH, FISH_FAMILIES } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { give } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { atTables } from '../room/dev.ts';
import { inMemory, type TableRules } from '../room/rules.ts';
import { visitors } from '../room/visitors.ts';
import { type Place, type Tables, taken, userOf } from '../room/world.ts';
import { Cat } from './cat.ts';
import { Elves } from './elves.ts';
import { Riddle } from './riddle.ts';
import type { Round, Stake } from './round.ts';

/** Mini-games. Some fish pay a part of their value immediately, and the rest in a game. The turret can't fire meanwhile. */

type Game = new (world: Tables, at: Place, stake: Stake) => Round;
const { cats } = FISH_FAMILIES;
const GAMES: Record<number, Game | undefined> = {
  [FISH.ELF]: Elves,
  ...Object.fromEntries(cats.map(cat => [cat, Cat])),
  [FISH.MOON_CAKE]: Riddle,
  [FISH.RIDDLE]: Riddle,
};
const AT_ONCE = 0.25;
/** Time between two games in ms, in which the result is shown. */
const PAUSE = 4500;

/** The current game of a seat, and further games from bullets that were already flying. */
const playing = inMemory((): { round?: Round; waiting: [Game, Stake][]; free: number } => ({ waiting: [], free: 0 }));
const comeBy = visitors([FISH.ELF, FISH.ELF, FISH.ELF, FISH.FORTUNE_CAT, ...cats, FISH.MOON_CAKE, FISH.RIDDLE, FISH.RIDDLE], 45);

/** Updates the games of a seat. */
function play(world: Tables, at: Place): void {
  // The order of the next steps matters. `due` may end the round, and the check after it then
  // clears the round in the same call. That sets `free` to 4500 ms from now, so the next game
  // can't start before a later call.
  const now = world.ctx.now();
  const { seat } = at;
  const own = playing(seat);
  if (own.round && !own.round.isOver && now >= own.round.until) own.round.due();
  if (own.round?.isOver) Object.assign(own, { round: undefined, free: now + PAUSE });
  // don't start a game while the player is disconnected
  if (!own.round && now >= own.free && !seat.away && own.waiting.length > 0) {
    // The oldest catch is played first.
    const [Game, stake] = own.waiting.shift()!;
    seat.skill = undefined;
    own.round = new Game(world, at, stake);
    own.round.start();
  }
  if (!own.round || !seat.guest) return;
  // guests don't fire or leave during a game, and the client that controls a robot may be silent
  seat.guest.nextShot = now + 2000;
  // `Math.max` only ever extends the guest's stay, so a later end that was already planned is
  // kept.
  seat.guest.until = Math.max(seat.guest.until, now + PAUSE);
  if (seat.guest.robot) seat.guest.robot.heard = now;
}

/**
 * Makes the handler for one message id. Only the running round with the same id gets the data.
 * Otherwise the request is refused, except for a riddle's answer, which is dropped silently, for
 * example when it comes after the end.
 */
const act = (id: Id) => (world: Tables, at: Place, data: Record<string, unknown>) => {
  const { round } = playing(at.seat);
  if (at.seat.guest) return;
  if (round?.message === id) round.act(data);
  else if (id !== Id.MSGID_FISH_GAME_MA_RIDDLE_END) world.ctx.wire.reply(at.seat.userId, id, { result_id: 1 });
  play(world, at);
};

/**
 * The running round settles by its own rules, while each waiting game pays its full stake, because
 * the player never had a chance to play it. `splice(0)` also empties the queue, so a second call
 * pays nothing.
 */
function endGames(world: Tables, at: Place, isCut = false): void {
  const own = playing(at.seat);
  own.round?.end(isCut);
  own.round = undefined;
  // pay the games that haven't begun
  const chips = own.waiting.splice(0).reduce((sum, [, stake]) => sum + stake.chips, 0);
  if (chips > 0) give(world.ctx, userOf(world, at.seat)!, 'won', { c: chips });
}

const games: TableRules = {
  messages: Object.fromEntries(
    [Id.MSGID_FISH_GAME_LUCKY_CAT, Id.MSGID_FISH_GAME_THIEF_ELVES, Id.MSGID_FISH_GAME_MA_RIDDLE_END].map(id => [id, act(id)]),
  ),
  // Only a running round blocks the turret. Waiting games and the pause between two games don't.
  stops: (_world, { seat }) => !seat.guest && !!playing(seat).round,
  caught(_world, { seat }, fish, unit, row) {
    const game = GAMES[fish.type];
    if (!game) return;
    // The rest is computed by subtraction, so rounding loses nothing: of 10 chips, 3 are paid now
    // and 7 go into the game.
    const whole = row.w['c']!;
    row.w['c'] = Math.round(whole * AT_ONCE);
    playing(seat).waiting.push([game, { chips: whole - row.w['c'], unit }]);
  },
  paid: play,
  entry: (_world, { seat }) => ({ elf: playing(seat).round instanceof Elves, cat: playing(seat).round instanceof Cat }),
  entered(_world, { table, seat: viewer }) {
    for (const seat of taken(table)) playing(seat).round?.showTo(viewer.userId);
  },
  leaves: endGames,
  tick(world, table, now) {
    comeBy(world, table, now);
    for (const seat of taken(table)) play(world, { table, seat });
  },
};

/**
 * The game goes through the queue like a caught fish, so it waits if the seat is already playing.
 * The stake is 90 times the seat's multiple.
 */
const begin = (name: string, fish: string, game: Game) =>
  atTables(
    `Starts ${name}, like fish ${fish}, for the people at the tables or for the guests`,
    { guests: '0' },
    (world, { guests }) => {
      for (const table of world.tables)
        for (const seat of taken(table)) {
          if (!seat.joined || !!seat.guest !== (guests === '1')) continue;
          playing(seat).waiting.push([game, { chips: 90 * seat.multiple, unit: seat.multiple }]);
          play(world, { table, seat });
        }
    },
  );

export const miniGames: Feature = {
  name: 'Mini-games',
  table: games,
  commands: {
    cat: begin('the fortune cat', '325 to 327', Cat),
    elves: begin('the thief elves', '313', Elves),
    riddle: begin('a riddle', '330 or 331', Riddle),
    'games-end': atTables('Ends all mini-games and pays their current wins', {}, world => {
      for (const table of world.tables) for (const seat of taken(table)) endGames(world, { table, seat });
    }),
  },
};
