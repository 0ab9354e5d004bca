import { FISH } from '#fish/Core/Def/fish';
import { type BossNews, PromptType, type TablePrompt } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { total } from '../account/money.ts';
import type { Room } from '../room/rooms.ts';
import { inMemory } from '../room/rules.ts';
import { addFish, CLOSING, quietSea, sourceOf, summon } from '../room/sea/schedule.ts';
import { type Fish, fishRow, type Sea } from '../room/sea/sea.ts';
import { endScene } from '../room/tables.ts';
import { listeners, type Place, type Seat, type Table, type Tables, taken, userOf } from '../room/world.ts';
import { AFTERMATH, DIVE, type Fight, fightOf, isOn, NOTICE, panelOf, phaseOf, STAY, secondsToGo } from './fight.ts';

/** Moves a table to the sea above the temple, into the temple, and back. */

const PATH = 409;
const ABOVE = 4;
const TEMPLE = 5;
/** There are fewer fish in the temple, so that bullets reach the sea god. */
const CROWD = 16;
const CALL = { first: 12_000, every: 24_000, fish: 4 };
const PANEL = 1000;

/** The part of a sea in the fight. */
const part = inMemory((): { fight?: Fight; god?: Fish; nextCall: number; nextPanel: number } => ({ nextCall: 0, nextPanel: 0 }));

export const godOf = (table: Table): Fish | undefined => part(table.sea).god;
export const news = (world: Tables, seat: Seat, what: BossNews): void =>
  world.ctx.wire.push(seat.userId, Id.MSGID_FISH_GAME_WORLD_BOSS, what);

/** The map that a table needs for the current state of the fight. */
function wanted(fight: Fight, table: Table, now: number): number | undefined {
  if (table.room.id !== fight.room || fight.ended !== undefined || now < fight.begins - NOTICE) return undefined;
  return now < fight.begins ? ABOVE : TEMPLE;
}

function temple(world: Tables, fight: Fight, last: Sea, now: number): Sea {
  const source = sourceOf(world);
  const sea = quietSea(source, last, TEMPLE, now, fight.begins + DIVE + STAY + AFTERMATH, CROWD);
  const at = Math.max(0, Math.ceil((fight.begins + DIVE - now) / 100) * 100);
  sea.next = ABOVE;
  // the sea god is the first to appear
  sea.fish.clear();
  sea.planned = at;
  const god = addFish(source, sea, { type: FISH.SEA_GOD, at, path: PATH })!;
  const [path, lap] = [world.data.path(PATH)!, god.life];
  god.life = Number.POSITIVE_INFINITY;
  god.place = age => {
    const [x, y] = phaseOf(fight) > 1 ? path[0]! : path[Math.floor(((age % lap) / lap) * path.length)]!;
    return [x!, y!];
  };
  Object.assign(part(sea), { fight, god, nextCall: now + at + CALL.first });
  return sea;
}

/** All tables of the room go to the sea above the temple when the countdown begins. */
export function claim(world: Tables, room: Room, now: number): number | undefined {
  const fight = fightOf(world);
  const countdown = fight.begins - NOTICE;
  return fight.room === room.id && now < countdown ? countdown : undefined;
}

export function seaAfter(world: Tables, table: Table, now: number): Sea | undefined {
  const fight = fightOf(world);
  // also check the next seconds, to avoid a very short sea
  const map = wanted(fight, table, now) ?? wanted(fight, table, now + CLOSING);
  if (map === TEMPLE) return temple(world, fight, table.sea, now);
  return map === ABOVE ? quietSea(sourceOf(world), table.sea, ABOVE, now, fight.begins) : undefined;
}

export function announce(world: Tables, { table, seat }: Place): void {
  if (wanted(fightOf(world), table, world.ctx.now()) !== ABOVE) return;
  const prompt: TablePrompt[] = [{ type: PromptType.seaGodTime, boss: { countdown: secondsToGo(world) } }];
  world.ctx.wire.push(seat.userId, Id.MSGID_FISH_GAME_TABLE_PROMPT, { prompt });
}

export function panelAt(world: Tables, { table, seat }: Place) {
  const { fight } = part(table.sea);
  return fight && isOn(fight, world.ctx.now()) ? panelOf(fight, seat.userId, total(userOf(world, seat)!, 'sjs')) : undefined;
}

function callFish(world: Tables, table: Table, god: Fish, now: number): void {
  const called = Array.from({ length: CALL.fish }, () => summon(sourceOf(world), table.sea, now) ?? []).flat();
  const fs = called.map(fishRow);
  for (const seat of listeners(table)) news(world, seat, { a: 5, u: seat.userId, f: god.id, fs });
}

export function runTable(world: Tables, table: Table, now: number): void {
  const fight = fightOf(world);
  const map = wanted(fight, table, now);
  const here = part(table.sea);
  if (!map) {
    // a command can call the sea god earlier than planned. Then end the sea early enough to block skills first
    if (wanted(fight, table, now + CLOSING) && table.sea.map !== ABOVE)
      table.sea.end = Math.min(table.sea.end, fight.begins - NOTICE);
  } else if (table.sea.map !== map) {
    endScene(world, table);
  } else if (map === ABOVE) {
    table.sea.end = fight.begins;
    if (here.fight !== fight) for (const seat of listeners(table)) announce(world, { table, seat });
    here.fight = fight;
  } else if (here.god && isOn(fight, now)) {
    if (now >= here.nextCall) {
      here.nextCall = now + CALL.every;
      callFish(world, table, here.god, now);
    }
    if (now < here.nextPanel) return;
    here.nextPanel = now + PANEL;
    for (const seat of listeners(table)) news(world, seat, panelAt(world, { table, seat })!);
    for (const { guest } of taken(table)) if (guest) guest.target = here.god.id;
  }
}

/** Shows a player the result of the fight. */
export function showEnd(world: Tables, fight: Fight, { table, seat }: Place): void {
  const fighter = fight.fighters.get(seat.userId);
  if (fighter) fighter.told = seat.away === 0;
  const w = fighter?.tickets ? { wbw: fighter.tickets } : undefined;
  news(world, seat, { a: 4, u: seat.userId, f: godOf(table)?.id ?? 0, s: fighter?.damage ?? 0, ...(w && { w }) });
}

export function clearTemples(world: Tables, fight: Fight): void {
  for (const table of world.tables) {
    const god = godOf(table);
    if (!god) continue;
    table.sea.fish.delete(god.id);
    table.sea.end = world.ctx.now() + AFTERMATH;
    for (const seat of listeners(table)) {
      // update the life bars
      news(world, seat, panelOf(fight, seat.userId, total(userOf(world, seat)!, 'sjs')));
      showEnd(world, fight, { table, seat });
    }
  }
}
