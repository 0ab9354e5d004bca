/*
 * Connects the sea god's fight to the room. Table hooks choose the sea, run the temple and turn
 * hits into damage, while the general tick and the closing hook end a fight that nobody has won.
 * The current fight comes from fightOf, which plans the next one once the aftermath is over.
 * Developer commands go through the same functions as real play, so their damage and chips count
 * for the rankings too.
 */
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { Feature } from '../feature.ts';
import { type Commands, number } from '../net/dev.ts';
import { atTables } from '../room/dev.ts';
import { roomById } from '../room/rooms.ts';
import { listeners, type Place, type Tables } from '../room/world.ts';
import { announceDraw, drawRequests } from './draw.ts';
import { DIVE, fightOf, HOME, isOn, lastFight, plan, STAY, secondsToGo } from './fight.ts';
import { claimStones, drop, finish, hitGod, strike } from './hits.ts';
import { settleDay } from './ranks.ts';
import { announce, claim, godOf, panelAt, runTable, seaAfter, showEnd } from './temple.ts';

const STONES = 2;
const DRAWN = 3;

/** Shows the result to a player who was disconnected at the end of the fight. */
function catchUp(world: Tables, at: Place): void {
  for (const fight of [lastFight(world), fightOf(world)]) {
    // Someone without a hit has no entry, so told is undefined and nothing is shown. showEnd
    // leaves told false while the player is away, so the next entry tries again.
    const missed = fight?.ended !== undefined && fight.fighters.get(at.seat.userId)?.told === false;
    if (missed && at.table.room.id === fight.room && !panelAt(world, at)) showEnd(world, fight, at);
  }
}

/** Creates a developer command for all players in the fight. */
const inFight = (
  does: string,
  args: Record<string, string>,
  run: (world: Tables, at: Place, args: Record<string, string>) => void,
) =>
  atTables(does, args, (world, given) => {
    if (!isOn(fightOf(world), world.ctx.now())) throw new Error('The sea god is not there.');
    // One player's run can end the fight, for example when strike takes the last life, so this is
    // checked again before each player.
    for (const table of world.tables.filter(godOf))
      for (const seat of listeners(table))
        if (isOn(fightOf(world), world.ctx.now())) run(world, { table, seat }, { ...args, ...given });
    return undefined;
  });

const commands: Commands = {
  boss: atTables(
    'Makes the sea god come to this room after some seconds',
    { seconds: '8', room: String(HOME) },
    (world, { seconds, room }) => {
      const now = world.ctx.now();
      // This also refuses during AFTERMATH, when fightOf still returns the ended fight.
      if (now >= fightOf(world).begins) throw new Error('The sea god is already there.');
      const where = roomById(number(room, HOME));
      if (!where) throw new Error(`There is no room ${room}.`);
      plan(world, now + number(seconds, 8, 0, 86_400) * 1000, where.id);
      return `The sea god comes to ${where.name} in ${secondsToGo(world)} s and stays ${STAY / 60_000} minutes, unless he is defeated.`;
    },
  ),
  'boss-damage': inFight(
    'Adds damage for all players. 250000 are needed for the ticket',
    { amount: '160000' },
    (world, at, { amount }) => strike(world, at, Math.floor(number(amount, 0, 0, 1e9))),
  ),
  'boss-life': inFight(
    'Sets the sea god’s remaining life in percent. A phase is a third',
    { left: '60' },
    (world, _, { left }) => {
      // 60 becomes 0.6, which phaseOf turns into phase 2, as 4 - ceil(1.8). The minimum is 1
      // percent because a 0 set here wouldn't call finish.
      fightOf(world).left = number(left, 60, 1, 100) / 100;
    },
  ),
  'boss-drop': inFight(
    'Gives all players a critical hit with this number of chips, and stones',
    { chips: '5000', stones: '3' },
    (world, at, { chips, stones }) => {
      const w = Object.entries({ c: Math.floor(number(chips, 0, 0, 1e9)), sjs: Math.floor(number(stones, 0, 0, 1000)) }).filter(
        ([, amount]) => amount > 0,
      );
      drop(world, at, godOf(at.table)!, Object.fromEntries(w), at.seat.multiple);
    },
  ),
  'boss-end': inFight('Ends the fight: the sea god is defeated (1) or escapes (0)', { beaten: '1' }, (world, _, { beaten }) => {
    // After finish, inFight skips the remaining players, so the tickets are given once.
    const fight = fightOf(world);
    if (beaten !== '0') fight.left = 0;
    finish(world, fight);
  }),
};

export const worldBoss: Feature = {
  name: 'World boss',
  requests: drawRequests,
  table: {
    messages: {
      [Id.MSGID_FISH_GAME_WORLD_BOSS](world, at, { a }) {
        if (a === STONES) claimStones(world, at);
        if (a === DRAWN) announceDraw(world, at);
      },
    },
    board: (world, at, full) => (full ? { wboss: panelAt(world, at) } : undefined),
    entered(world, at) {
      announce(world, at);
      // announce has called fightOf by now, so a fight whose aftermath is over has already become
      // lastFight.
      catchUp(world, at);
    },
    claims: claim,
    nextSea: seaAfter,
    tick: runTable,
    hit: hitGod,
  },
  tick({ rooms: { world }, now }) {
    const fight = fightOf(world);
    // The limit is 246 s after begins. A fight without players ends here too, and fightOf can't
    // plan the next one before that.
    if (fight.ended === undefined && now() >= fight.begins + DIVE + STAY) finish(world, fight);
  },
  hears: { day: settleDay },
  closes({ rooms: { world }, now }) {
    // Players with enough damage get their tickets now, although he isn't defeated.
    if (isOn(fightOf(world), now())) finish(world, fightOf(world));
  },
  commands,
};
