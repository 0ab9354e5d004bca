import { FISH } from '#fish/Core/Def/fish';
import { ENUM_ROOM_ID as ID, ROOM_NAME } from '#fish/Core/Def/room';
import type { RoomView } from '#fish/Net/Socket/process/types';
import type { User } from '../world.ts';

export interface Room {
  id: number;
  name: ROOM_NAME;
  multiples: number[];
  powers: number[];
  /** Multiple that a player needs for the room. */
  from: number;
  /** Minimum amount of beans to enter. */
  assets: number;
  /** Maximum number of chips that a player can bring. */
  bring: number;
  /** Chips that players get when they have run out. 0 means that there is no relief. */
  relief: number;
  /** Whether there are golden fish. */
  gold: boolean;
  home: Home;
}

/** The sea of a room, and its typical fish. */
export interface Home {
  map: number;
  boss: number;
  fish: number[];
  /** Whether pirate ships pass, and pirates hide most of their loot here. */
  pirates?: boolean;
}
const HARBOUR: Home = { map: 1, boss: FISH.MERMAID, fish: [119, 121, 125, 127, 129, 130, 135, 141, 147, 213, 214] };
const WRECK: Home = {
  map: 2,
  boss: FISH.OCTOPUS_CAPTAIN,
  fish: [120, 122, 124, 131, 136, 139, 140, 142, 216, 218],
  pirates: true,
};
const RUINS: Home = { map: 3, boss: FISH.DRAGON, fish: [119, 125, 126, 129, 134, 135, 137, 141, 211, 212, 217] };
const ABYSS: Home = { map: 4, boss: FISH.GALLEON, fish: [123, 132, 133, 143, 138, 139, 144, 145, 146, 215, 219] };
const HOMES = [HARBOUR, WRECK, RUINS, ABYSS];
export const BOSSES = HOMES.map(home => home.boss);

/** With money for this many shots, most players can fire for twenty minutes and more. */
export const LASTING_SHOTS = 800;
export const GROUP = 1000;
/** Number of times that a player can get relief each day. */
export const RELIEFS = 3;

const SMALL = [50, 70, 100, 150, 200, 300, 400, 500, 600, 800, 1000];
/** The first multiple of a room is the one that opens it. */
const COAST = SMALL.slice(SMALL.indexOf(100));
const MIDDLE = [500, 600, 800, 1000, 1200, 1400, 1600, 1800, 2000, 2500, 3000];
const LARGE = [1000, 1200, 1400, 1600, 1800, 2000, 2500, 3000, 4000, 5000, 8000, 10000];
const POWERS = [1, 2, 3];

/** The rooms in the order of the hall. */
export const ROOMS: readonly Room[] = [
  { id: ID.VILLAGE_HAR_BOUR, name: ROOM_NAME.harbour, multiples: SMALL, from: 0, bring: 200_000, relief: 3000, gold: false },
  { id: ID.COASTAL_PORT, name: ROOM_NAME.pier, multiples: COAST, from: 100, bring: 500_000, relief: 3000, gold: false },
  { id: ID.DEEP_SEA_TEMPLE, name: ROOM_NAME.temple, multiples: MIDDLE, from: 500, bring: 2_000_000, relief: 0, gold: false },
  { id: ID.DEEP_SEA_ADVENTURE, name: ROOM_NAME.deepSea, multiples: LARGE, from: 1000, bring: 10_000_000, relief: 0, gold: true },
].map((room, card) => ({ ...room, assets: LASTING_SHOTS * room.from, powers: POWERS, home: HOMES[card]! }));

/** The first room for new players. They use it until the second room opens, and the client explains more there. */
export const NEWCOMERS: Room = { ...ROOMS[0]!, id: ID.NEW_PLAYER };

export const roomsFor = (user: User, sitsIn?: Room): Room[] =>
  user.multiple < ROOMS[1]!.from || sitsIn === NEWCOMERS ? [NEWCOMERS, ...ROOMS.slice(1)] : [...ROOMS];

export const roomById = (id: unknown): Room | undefined => [...ROOMS, NEWCOMERS].find(room => room.id === id);

/** A room for the hall's list. -1 means that there is no upper limit for money. */
export const view = (room: Room): RoomView => ({
  room_id: room.id,
  room_name: room.name,
  max_bring: room.bring,
  multiply: room.multiples,
  condition: [room.from || room.multiples[0]!, room.multiples.at(-1)!],
  power: room.powers,
  off: 0,
  asset: [room.assets, -1],
});

/** Multiples that a player can use in a room. The lowest one is always available. */
export const openMultiples = (room: Room, user: User): number[] =>
  room.multiples.filter((multiple, i) => i === 0 || multiple <= user.multiple);
