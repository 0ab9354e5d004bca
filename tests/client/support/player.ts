import { type Node, scene } from '#engine';
import { advance, tap, texts, until } from '#engine/testing';
import { HallModel } from '#fish/Models/HallModel';
import { BaseDialog } from '#main/Common/BaseDialog';
import { surroundings } from '#platform/surroundings';
import type { Player } from './atTable.ts';

/** Functions to read the screen and tap captions. */

export const sees = (text: string): boolean => texts().some(t => t.includes(text));

/** Waits for a text, and until its dialog has opened completely. */
export async function shown(text: string, seconds = 20): Promise<void> {
  await until(() => sees(text), seconds, `"${text}"`);
  advance(300);
}

/** The same for one of several players. */
export async function shownTo(player: Player, text: string, seconds = 20): Promise<void> {
  await player.until(() => player.texts().some(one => one.includes(text)), seconds, `"${text}"`);
  player.pass(300);
}

/** Waits until the hall has its rooms. */
export const hallWithRooms = (): Promise<void> => until(() => scene.name === 'hall' && HallModel.roomList.length, 20);
export const inHall = (): Promise<void> => until(() => scene.name === 'hall', 20);

/** The topmost node with this caption. */
export function button(caption: string, below = scene.root): Node {
  const holder = below.children.findLast(child => texts(child).includes(caption));
  return holder ? button(caption, holder) : below;
}
export const press = (caption: string): void => tap(button(caption));

/** Signs in as a guest at the login screen. */
export async function loginAsGuest(): Promise<void> {
  await shown('游客登录');
  press('游客登录');
  await shown('继续游客登录');
  press('继续游客登录');
}

/** The tutorial's hand, if it is visible. */
export function hand(below = scene.root): Node | null {
  if (!below.visible) return null;
  if (below.name === 'handNode' && below.live) return below;
  for (const child of below.children) {
    const found = hand(child);
    if (found) return found;
  }
  return null;
}

/** Disconnects the network. The returned function restores it. */
export function unplug(): () => void {
  const { http, socket, after } = surroundings;
  surroundings.http = (_request, _answer, failed) => {
    failed();
    return () => {};
  };
  surroundings.socket = (_address, events) => {
    after(0, () => {
      events.error();
      events.close();
    });
    return { send() {}, close() {} };
  };
  return () => Object.assign(surroundings, { http, socket });
}

/** Closes all dialogs, also those that are still loading. */
export function closeDialogs(): void {
  const close = (node: Node): void => {
    const dialog = node.get(BaseDialog);
    if (dialog) dialog.onClose();
    else [...node.children].forEach(close);
  };
  advance(500);
  close(scene.root);
  // for a moment, taps still belong to the dialogs
  advance(400);
}
