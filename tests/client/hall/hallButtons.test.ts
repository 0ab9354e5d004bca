/*
 * Presses the buttons of the hall one after the other and collects those that bring up neither a
 * dialog nor a message. The client is started once and both tests use the same hall, so each round
 * has to close its dialogs and the menu again. The second test ends the session on the server and
 * expects the offer of a new login where a button needs a web request.
 */
import { beforeAll, expect, test } from 'vitest';
import { Button, type Node, scene } from '#engine';
import { advance, find, key, tap, until } from '#engine/testing';
import { HallModel } from '#fish/Models/HallModel';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import type { Game } from '#server/game';
import { withoutGift, withoutGuides } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { hallWithRooms, press, shown } from '../support/player.ts';

/** Presses every button of the hall as a new player. */

/** These buttons leave the hall or only open the menu. */
const LEADS_ON = /^(room_1|return|selectBtn)$/;

const LOGIN = 'prefab_login_tip_dlg';

let game: Game;

/**
 * An inactive node cuts off its whole subtree, so hidden buttons are not collected.
 */
const buttons = (node: Node): Node[] =>
  node.active ? [...(node.get(Button) ? [node] : []), ...node.children.flatMap(buttons)] : [];
const way = (node: Node): string => (node.parent ? `${way(node.parent)}/${node.name}` : node.name);

beforeAll(async () => {
  ({ game } = await startClient());
  // The gift and the guides would cover the buttons.
  withoutGift(game);
  withoutGuides(game);
  await hallWithRooms();
  advance(3000);
});

/** Presses all buttons. Returns those that did nothing and those that offered a new login. */
async function pressThemAll() {
  const prompts = hear('NTF_SHOW_PROMPT');
  const logins: string[] = [];
  const layer = find('dialogs')!;
  const dialogs = () => layer.children.filter(node => node.name !== 'prefab_prompt_text_bar');
  const dead: string[] = [];
  expect(dialogs()).toEqual([]);
  const pressAll = async (nodes: Node[]): Promise<void> => {
    for (const node of nodes.filter(({ name }) => !LEADS_ON.test(name))) {
      prompts.length = 0;
      tap(node);
      // A button counts as dead if neither a prompt nor a dialog comes in time; the rejected wait
      // is caught, so the round goes on.
      await until(() => prompts.length || dialogs().length, 6).catch(() => dead.push(way(node)));
      advance(300);
      if (find(LOGIN)) {
        logins.push(node.name);
        tap({ x: 5, y: 5 });
      }
      // Dialogs can lie on top of each other. The limit of nine presses turns one that never
      // closes into an entry in the result instead of an endless loop.
      for (let i = 0; dialogs().length && i < 9; i++) key('back');
      if (dialogs().length) dead.push(`${way(node)} can't be closed`);
    }
  };
  const inMenu = buttons(find('selectBg')!);
  // The buttons of the menu are left for a second pass, after the menu has been opened.
  await pressAll(buttons(scene.root).filter(node => !inMenu.includes(node)));
  tap(find('selectBtn')!);
  advance(1000);
  await pressAll(inMenu);
  tap(find('selectBtn')!);
  advance(1000);
  return { dead, logins };
}

test('each button opens something or says why it can’t', async () => {
  const alarms = hear('VIEW_OPEN_COMMONERROR', 'VIEW_SHOW_LOGIN_TIP', 'NTF_SHOW_TIP', 'NTF_QUIT_GAME');
  expect([await pressThemAll(), alarms]).toEqual([{ dead: [], logins: [] }, []]);
});

test('if another login has ended the session, each button with a web request offers a new login', async () => {
  // The client still holds the old session, so the server no longer accepts it.
  game.world.accounts.get(AccountModel.myId)!.session = 'another';
  const { dead, logins } = await pressThemAll();
  expect([dead, logins]).toEqual([[], expect.arrayContaining(['shop', 'exchange', 'pack', 'mail', 'rank', 'sign'])]);
  tap(find('shop')!);
  await shown('重新登录试试吧');
  press('登录');
  await until(() => !find(LOGIN) && HallModel.roomList.length, 10);
  advance(3000);
  tap(find('shop')!);
  await until(() => find('prefab_shop_dlg'), 6);
});
