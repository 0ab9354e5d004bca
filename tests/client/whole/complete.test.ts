import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { beforeAll, expect, test } from 'vitest';
import { Button, instantiate, Label, type Node, normalise, type Prefab, resources, Tab, Toggle } from '#engine';
import { advance } from '#engine/testing';
import { AppEvent } from '#fish/Core/AppEvent';
import { PREFAB } from '#fish/Core/AppRes';
import { type Message, messages } from '#fish/Net/Socket/messages';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import { BaseDialog } from '#main/Common/BaseDialog';
import { BaseEvent } from '#main/Core/BaseEvent';
import { enter } from '#server/caller';
import { testGame } from '#server/testing';
import { startPlayer } from '../support/atTable.ts';

/** Checks connections by name that the compiler can't check. Web requests are tested in `link/requests.test.ts`. */

const ROOT = join(import.meta.dirname, '../../..');

/** The code in a folder, by file. */
const sources = (folder: string): [file: string, text: string][] =>
  readdirSync(join(ROOT, folder), { recursive: true, withFileTypes: true })
    .map(entry => join(entry.parentPath, entry.name))
    .filter(file => /(?<!\.test)\.tsx?$/.test(file) && !file.includes('/client/gallery/'))
    .map(file => [relative(ROOT, file), readFileSync(file, 'utf8')]);
const client = sources('client');
const found = (files: typeof client, pattern: RegExp): string[] =>
  files.flatMap(([, text]) => [...text.matchAll(pattern)].map(match => match[1]!));

/** Reserved keys that have no prefab and are never opened. */
const RESERVED = ['OPEN_SHELL', 'RECOMMEND_TIP', 'SIGN_AWARD_VIEW', 'SIGN_RETROACT'] as const;

/** Events without a listener. */
const UNHEARD = [
  'EVT_COMMON_ERROR',
  'EVT_MODIFY_NICK_COMPLETE',
  'NATIVE_CHECK_UPDATA_RESULT_WITH_UPDATA',
  'NTF_ACTIVE_CLICK_PICTURE',
  'NTF_ACTIVE_STAUST_CHANGE',
  'NTF_REST_BROKE_FLAG',
  'NTF_SHOW_RED_PACKER_LIGHT',
  'NTF_UPDATA_RED_DOT_IN_GAME',
  'NTF_UPDATA_SIGN_HORN',
  'NTF_UPDATE_RP_NUM',
  'NTF_UPDATE_TIME_RED_PACKET',
  'VIEW_OPEN_LIMIT_FUNC',
  'VIEW_OPEN_PLAYER_CONFIRM',
  'VIEW_OPEN_SIGN_AWARD_DIALOG',
];

beforeAll(() => startPlayer().then(() => {}));

test('every prefab in the code exists', () => {
  const modules = [...resources.modulePaths(), ...RESERVED.map(key => normalise(PREFAB[key]))].map(path => `/${path}`);
  const views = client.filter(([file]) => !file.startsWith('client/resources/'));
  // effects are written without their common folder
  const named = [...Object.values(PREFAB), ...found(views, /'((?:[\w/]*\/)?prefab_[\w ]*[^\W_])'/g)].map(normalise);
  expect(named.filter(name => !modules.some(path => path.endsWith(`/${name}`)))).toEqual([]);
});

const all = (node: Node): Node[] => [node, ...node.children.flatMap(all)];
/** How far some buttons stand below their panel on purpose. */
const BELOW = 60;

/** Buttons of a prefab that do nothing, or that the player would not find. Tabs and check boxes get their actions from their group. */
function lostButtons(root: Node): string[] {
  const panel = root.get(BaseDialog)?.container;
  return all(root).flatMap(node => {
    const button = node.get(Button);
    if (!button || button instanceof Tab || button instanceof Toggle) return [];
    const name = node.name || all(node).flatMap(part => part.get(Label)?.text ?? [])[0];
    const problems = button.onClick.length || !button.interactable ? [] : [`${name} has no action`];
    if (panel) {
      const { y } = panel.toLocal(node.toWorld());
      const box = panel.content();
      if (y < box.y - BELOW || y > box.y + box.height + BELOW) problems.push(`${name} is outside the panel`);
    }
    return problems;
  });
}

test('every prefab can be created with all its pictures, and its buttons are in their panel and do something', () => {
  const paths = resources
    .modulePaths()
    .filter(path => /\/(prefab_\w+|fish\d+\w*|bullet_\d+|sea\d)$/.test(path) && !path.includes('dataVORN'));
  const made: string[] = [];
  const lost: string[] = [];
  for (const path of paths) {
    resources.load<Prefab>(path, 'prefab', (error, prefab) => {
      if (error) return;
      const root = instantiate(prefab!);
      lost.push(...lostButtons(root).map(problem => `${path}: ${problem}`));
      root.destroy();
      made.push(path);
    });
  }
  advance(200);
  expect(made.sort()).toEqual(paths.sort());
  expect(lost).toEqual([]);
});

test('reserved keys are not used', () => {
  expect(found(client, new RegExp(`(?<!closeDialog\\()PREFAB\\.(${RESERVED.join('|')})\\b`, 'g'))).toEqual([]);
});

test('the server handles every socket message of the client', () => {
  const isKnown = (id: number): boolean => {
    const { line } = enter(testGame().game);
    line.send(id);
    return line.last('reply', id)?.message !== '未知的请求';
  };
  const requests = Object.entries<Message>(messages).flatMap(([name, { request }]) =>
    request ? [name as keyof typeof messages] : [],
  );
  expect(requests.filter(name => !isKnown(ProtocolDef[name]))).toEqual([]);
  expect(isKnown(ProtocolDef.MSGID_FISH_GAME_TRUST_ROBOT)).toBe(false);
});

test('the client and the server know the same socket messages', () => {
  const spoken = new Set(found(sources('server'), /\b(MSGID_(?!ACK\b|NTF\b)\w+)/g));
  expect([...spoken].sort()).toEqual(Object.keys(messages).sort());
});

test('every event that is raised has a listener', () => {
  const code = client.filter(([file]) => !/Core\/(Event\/|BaseEvent)/.test(file));
  const words = found(code, /(?<!Events\[')\b([A-Z]+_\w+)/g);
  const raised = found(code, /dispatchEvent\(\s*(?:\w+\.|')(\w+)/g);
  const count = (list: string[], name: string) => list.filter(word => word === name).length;
  const onlyRaised = Object.keys({ ...BaseEvent, ...AppEvent }).filter(
    name => raised.includes(name) && count(raised, name) === count(words, name),
  );
  expect(onlyRaised.sort()).toEqual(UNHEARD);
});
