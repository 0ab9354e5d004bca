import { beforeAll, expect, test } from 'vitest';
import { Button, type Node, scene } from '#engine';
import { advance, find, key, tap, until } from '#engine/testing';
import { hear } from '#main/testing';
import { withoutGift, withoutGuides } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { hallWithRooms } from '../support/player.ts';

/** Every button of the hall, pressed once by a newcomer. */

/** Those that lead out of the hall, or only move the menu. */
const LEADS_ON = /^(room_1|return|selectBtn)$/;

const buttons = (node: Node): Node[] =>
  node.active ? [...(node.get(Button) ? [node] : []), ...node.children.flatMap(buttons)] : [];
const way = (node: Node): string => (node.parent ? `${way(node.parent)}/${node.name}` : node.name);

beforeAll(async () => {
  const { game } = await startClient();
  withoutGift(game);
  withoutGuides(game);
  await hallWithRooms();
  advance(3000);
});

test('each opens something or says why not', async () => {
  const prompts = hear('NTF_SHOW_PROMPT');
  const alarms = hear('VIEW_OPEN_COMMONERROR', 'VIEW_SHOW_LOGIN_TIP', 'NTF_SHOW_TIP', 'NTF_QUIT_GAME');
  const layer = find('dialogs')!;
  const dialogs = () => layer.children.filter(node => node.name !== 'prefab_prompt_text_bar');
  const dead: string[] = [];
  expect(dialogs()).toEqual([]);
  const pressAll = async (nodes: Node[]): Promise<void> => {
    for (const node of nodes.filter(({ name }) => !LEADS_ON.test(name))) {
      prompts.length = 0;
      tap(node);
      await until(() => prompts.length || dialogs().length, 6).catch(() => dead.push(way(node)));
      advance(300);
      for (let i = 0; dialogs().length && i < 9; i++) key('back');
      if (dialogs().length) dead.push(`${way(node)} can't be closed`);
    }
  };
  const inMenu = buttons(find('selectBg')!);
  await pressAll(buttons(scene.root).filter(node => !inMenu.includes(node)));
  tap(find('selectBtn')!);
  advance(1000);
  await pressAll(inMenu);
  expect([dead, alarms]).toEqual([[], []]);
});
