import type { ENUM_TASK_EVENT_TYPE } from '#fish/Core/Def/activity';
import type { TaskAward } from '#fish/Net/Socket/game/types';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import type { User, World } from '../world.ts';

/**
 * Prices of the multiples in shells, each for the step from the one before. The first step is paid by the first level-up; the
 * second room, from 100 on, takes about twenty minutes of play. With the gifts of each day, the shells for the third room are
 * there in a few days, and those for the fourth in a week or two.
 */
const PRICES: [multiple: number, shells: number][] = [
  [50, 0],
  [70, 45],
  [100, 95],
  [150, 100],
  [200, 110],
  [300, 120],
  [400, 130],
  [500, 140],
  [600, 150],
  [800, 170],
  [1000, 190],
  [1200, 210],
  [1400, 230],
  [1600, 250],
  [1800, 270],
  [2000, 300],
  [2500, 350],
  [3000, 400],
  [4000, 500],
  [5000, 600],
  [8000, 900],
  [10_000, 1200],
];
/** Beans that the player gets for each shell. They help to pay for the larger bets, but are worth less than the shells. */
const BEANS_BACK = 400;
/** The table for the client: multiple, shells for the step, beans that the player gets. */
export const MULTIPLES = PRICES.map(([multiple, shells]): [number, number, number] => [multiple, shells, BEANS_BACK * shells]);

/** The price in shells to unlock all steps up to a multiple. */
export const unlockPrice = (from: number, to: number): number =>
  PRICES.reduce((sum, [step, price]) => (step > from && step <= to ? sum + price : sum), 0);
/** The beans that come with these steps, also if the player doesn't pay for them with shells. */
export const unlockAward = (from: number, to: number): number => BEANS_BACK * unlockPrice(from, to);

/**
 * Tells the client about these beans, because the replies to its requests have no field for them. By their type, the client
 * recognises those of the forge, and shows them after its result.
 */
export function showUnlockAward({ wire }: World, user: User, beans: number, type?: ENUM_TASK_EVENT_TYPE): void {
  wire.push(user.id, ID.MSGID_SMALL_GAME_QX_TASK_AWARD, {
    ...(type && { detail: [{ type, area: 0 }] }),
    incr: { b: beans },
    final: { b: user.bean },
  } satisfies TaskAward);
}

/** Unlocks a multiple, and informs the table and the features. */
export function unlockMultiple(world: World, user: User, multiple: number): void {
  user.multiple = multiple;
  world.rooms.multipleChanged(user.id, multiple);
  world.happen('unlock', { user, multiple });
}
