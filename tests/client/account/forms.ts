import { EditBox, type Node, scene } from '#engine';
import { advance, find, tap, type, until } from '#engine/testing';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Game } from '#server/game';
import { runCommand } from '#server/net/dev';
import { inHall, press, shown } from '../support/player.ts';

export const ADULT = '11010519491231002X';
export const MINOR = '110105202001010015';

/** Fills text fields by name. */
export function fill(fields: Record<string, string>): void {
  for (const [name, text] of Object.entries(fields)) {
    const field = find(name)!;
    type(field.get(EditBox) ?? field.children[0].get(EditBox)!, text);
  }
}

/** Waits until a dialog has opened completely. */
export async function opened(name: string): Promise<Node> {
  await until(() => find(name), 10);
  advance(300);
  return find(name)!;
}

/** Requests a code, reads it from the server and types it. */
export async function typeCode(game: Game, to: string): Promise<void> {
  press('获取验证码');
  await shown('重新获取(59)');
  fill({ code: runCommand(game.world, 'code', { to }).text.split('\n').at(-1)! });
}

export function giveName(id: string): void {
  fill({ realName: '王小海', idCard: id });
  press('提交信息');
}

export async function openUserCenter(): Promise<void> {
  await inHall();
  advance(1500);
  tap({ x: 52, y: 674 });
  await opened('prefab_user_center_view');
}

/** Returns to the start scene, like a new start of the app. */
export async function startAgain(): Promise<void> {
  dispatchEvent('NTF_CLOSE_CONNECT');
  advance(100);
  const before = scene.root;
  dispatchEvent('EVT_SCENE_CHANGE', 'start');
  await until(() => scene.root !== before);
}
