import { type Node, scene } from '#engine';
import { advance, tap, texts, until } from '#engine/testing';
import { HallModel } from '#fish/Models/HallModel';
import { BaseDialog } from '#main/Common/BaseDialog';
import { surroundings } from '#platform/surroundings';
import type { Player } from './atTable.ts';

/** Reads and presses what is on the screen by its captions. */

export const sees = (text: string): boolean => texts().some(t => t.includes(text));

/** Waits for a text, and for its dialog to have grown to its size. */
export async function shown(text: string, seconds = 20): Promise<void> {
  await until(() => sees(text), seconds, `"${text}"`);
  advance(300);
}

/** Does the same for one of several players with clients apart. */
export async function shownTo(player: Player, text: string, seconds = 20): Promise<void> {
  await player.until(() => player.texts().some(one => one.includes(text)), seconds, `"${text}"`);
  player.pass(300);
}

/** Waits for the hall, with its rooms. */
export const hallWithRooms = (): Promise<void> => until(() => scene.name === 'hall' && HallModel.roomList.length, 20);
export const inHall = (): Promise<void> => until(() => scene.name === 'hall', 20);

/** The topmost node with this caption. */
export function button(caption: string, below = scene.root): Node {
  const holder = below.children.findLast(child => texts(child).includes(caption));
  return holder ? button(caption, holder) : below;
}
export const press = (caption: string): void => tap(button(caption));

/** The guide's hand, while the player sees one. */
export function hand(below = scene.root): Node | null {
  if (below.name === 'handNode' && below.live) return below;
  for (const child of below.children) {
    const found = hand(child);
    if (found) return found;
  }
  return null;
}

/** Takes the network away; what it returns gives it back. */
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

/** Closes all that has opened, also what is still on its way. */
export function closeDialogs(): void {
  const close = (node: Node): void => {
    const dialog = node.get(BaseDialog);
    if (dialog) dialog.onClose();
    else [...node.children].forEach(close);
  };
  advance(500);
  close(scene.root);
  advance(100);
}
