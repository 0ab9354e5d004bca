import { advance, until } from '#engine/testing';
import { type Amounts, give, pay, total } from '#server/account/money';
import type { Player } from '../support/atTable.ts';
import { press, sees, shown } from '../support/player.ts';

/** Sets what the player owns. The client learns it with the next response. */
export function own({ game, record }: Pick<Player, 'game' | 'record'>, amounts: Amounts): void {
  pay(game.world, record, 'test', Object.fromEntries(Object.keys(amounts).map(key => [key, total(record, key)])));
  give(game.world, record, 'test', amounts);
}

/** Presses several captions one after another, each as soon as it is visible. */
export async function goThrough(...captions: string[]): Promise<void> {
  for (const caption of captions) {
    await shown(caption, 5);
    press(caption);
    advance(100);
  }
}

/** Closes the award pop-up. */
export async function takeAward(player: Player): Promise<void> {
  await until(() => player.find('prefab_get_award_view'));
  advance(2000);
  player.press({ x: 640, y: 40 });
  await until(() => !player.find('prefab_get_award_view'));
}

export const gone = (text: string): Promise<void> => until(() => !sees(text));
