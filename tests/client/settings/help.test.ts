import { beforeAll, beforeEach, expect, test } from 'vitest';
import { resources } from '#engine';
import { advance, drag, find, tap, texts } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { isPlainFish } from '#fish/Core/AppDef';
import { HelpIllustratedHandBook } from '#fish/View/Game/Help/HelpIllustratedHandBook';
import { bookRows } from '#fish/View/Game/Help/handbook';
import { DialogManager } from '#main/DialogManager';
import { bootMain } from '#main/testing';
import { button, press, sees } from '../support/player.ts';
import { loadPrefabs, openPrefab } from '../support/prefabs.ts';

/** Tests the help dialog. */

let book: HelpIllustratedHandBook;

beforeAll(() => loadPrefabs(/^prefab\/help\//));
beforeEach(async () => {
  bootMain();
  DialogManager.reset();
  await openPrefab('prefab/help/prefab_help_view');
  advance(300);
  expect(sees('瞄准卡')).toBe(true);
  press('图鉴');
  book = find('prefab_help_illustrated_handbook')!.get(HelpIllustratedHandBook)!;
  advance(50);
});

test('the fish book lists each section in rows of five, the cheapest fish first', () => {
  const sections: string[][] = [];
  for (const { tip, data } of book.oListInfo)
    if (tip) sections.push([tip]);
    else sections.at(-1)!.push(data!.map(({ name, score }) => `${name}${score ?? ''}`).join(' '));
  const [[title, ...plain], ...others] = sections;
  // fish with the same price are sorted by type
  const cheapestFirst = Object.values(GameConfig.fishConfig)
    .filter(({ type }) => isPlainFish(type))
    .sort((a, b) => a.score - b.score || a.type - b.type);
  expect([title, plain.join(' ')]).toEqual(['普通鱼', cheapestFirst.map(({ name, score }) => `${name}${score}`).join(' ')]);
  expect(plain[0].split(' ')).toHaveLength(5);
  expect(others.map(([title, ...rows]) => [title, rows.length])).toEqual([
    ['boss', 1],
    ['世界boss', 1],
    ['特殊鱼', 3],
    ['武器', 1],
    ['大黄金鱼', 2],
    ['小黄金鱼', 2],
    ['黄金鱼王', 2],
  ]);
  expect(sections[1][1]).toBe('美人鱼200 杰克章300 小青龙400 海盗船500');
  expect(sections[3][1]).toBe('大三元 大四喜 皇冠 倍率气泡 冰冻鱼');
  expect(sections[7][1]).toBe('黄金鲨鱼王 黄金魔鬼鱼王 黄金海豚王 黄金海龟王 黄金鲸鱼王');
});

test('a fish that was added to the fish table is in the fish book, with its picture', () => {
  const { fishConfig } = GameConfig;
  const row = { ...fishConfig[124], type: 199, res: 199, name: '新来的鱼' };
  GameConfig.initConfig([{ name: 'fish', json: { ...fishConfig, 199: row } }]);
  const fish = bookRows(() => {}).flatMap(({ data }) => data ?? []);
  GameConfig.initConfig([{ name: 'fish', json: fishConfig }]);
  expect(fish.filter(({ name }) => name === row.name)).toEqual([
    { name: row.name, score: row.score, icon: '/common/taskVORN/iconVORN/task_icon_fish199_vorn' },
  ]);
});

test('a row shows the right fish at every scroll position, with a price if there is one', () => {
  const { oListInfo } = book;
  expect(oListInfo.flatMap(({ data }) => data ?? []).filter(({ icon }) => !resources.has(icon!, 'picture'))).toEqual([]);
  const seen: string[][] = [];
  for (let part = 0; part <= 1; part += 0.05) {
    book.list.scrollTo(part);
    for (const [i, row] of book.list.rows) seen[i] = texts(row);
  }
  const wanted = ({ tip, data }: (typeof oListInfo)[0]) =>
    data ? data.flatMap(({ name, score }) => (score ? [name, `${score}`, '倍'] : [name])) : [tip];
  expect(seen).toEqual(oListInfo.map(wanted));
});

test('the title of a section opens an explanation, which the next touch closes without scrolling', () => {
  const LINE = '盗·系列的鱼儿捕获时有几率掉落船舵道具';
  const title = button('普通鱼');
  tap(title);
  expect(sees(LINE)).toBe(false);
  advance(100);
  expect(texts()).toEqual(expect.arrayContaining(['例:', '10', '倍炮打小丑鱼，得', '10x3=30', '鱼币', LINE]));
  tap(title);
  advance(200);
  expect(texts().filter(text => text === LINE)).toHaveLength(1);

  const swipe = () =>
    drag([
      { x: 700, y: 240 },
      { x: 700, y: 260 },
      { x: 700, y: 340 },
    ]);
  swipe();
  expect([book.list.at, sees(LINE)]).toEqual([0, false]);
  swipe();
  expect(book.list.at).toBeGreaterThan(0);
});
