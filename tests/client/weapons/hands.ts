import type { Point } from '#engine';
import { type Player, SEA } from '../support/atTable.ts';

/** Functions for the drawer with warheads. They also work for players with separate modules. */

export async function openDrawer(player: Player): Promise<void> {
  await player.until(() => player.find('whBg'));
  if (player.find('whBg')!.x < 0) player.press(player.find('prefab_game_warhead_item')!.child('tab')!);
  player.pass(500);
}

export async function takeUp(player: Player, key: string): Promise<void> {
  // a tap on the field also closes an open drawer
  player.press(SEA);
  player.pass(400);
  await openDrawer(player);
  player.press(key);
  await player.until(() => player.find('aimIcon'));
}

export function drag(player: Player, from: Point, to: Point): void {
  player.touch.start(0, from);
  player.pass(150);
  player.touch.move(0, to);
  player.pass(150);
  player.touch.end(0, to);
}

export const throwAt = (player: Player, point: Point): void => drag(player, player.find('aimIcon')!.toWorld(), point);
