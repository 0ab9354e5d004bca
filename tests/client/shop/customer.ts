import { advance, until } from '#engine/testing';
import { type Amounts, give, pay, total } from '#server/account/money';
import type { Player } from '../support/atTable.ts';
import { press, sees, shown } from '../support/player.ts';

/** The player owns just so much of these; the client learns it with its next catalogue. */
export function own({ game, record }: Pick<Player, 'game' | 'record'>, amounts: Amounts): void {
  pay(game.world, record, 'test', Object.fromEntries(Object.keys(amounts).map(key => [key, total(record, key)])));
  give(game.world, record, 'test', amounts);
}

/** Presses one caption after the other, each as soon as it is there. */
export async function goThrough(...captions: string[]): Promise<void> {
  for (const caption of captions) {
    await shown(caption, 5);
    press(caption);
    advance(100);
  }
}

/** Taps the award pop-up away. */
export async function takeAward(player: Player): Promise<void> {
  await until(() => player.find('prefab_get_award_view'));
  advance(2000);
  player.press({ x: 640, y: 40 });
  await until(() => !player.find('prefab_get_award_view'));
}

export const gone = (text: string): Promise<void> => until(() => !sees(text));
