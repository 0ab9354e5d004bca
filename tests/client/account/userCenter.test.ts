import { beforeEach, expect, test } from 'vitest';
import { Toggle } from '#engine';
import { advance, find, tap, texts, until } from '#engine/testing';
import { FACES } from '#main/Config/Faces';
import { type Player, startPlayer } from '../support/atTable.ts';
import { press, sees, shown } from '../support/player.ts';
import { fill, opened, openUserCenter } from './forms.ts';

/** The user centre of the shipped build. */

let player: Player;
beforeEach(async () => {
  player = await startPlayer();
  await openUserCenter();
});

const page = () => find('prefab_general_infomation')!;
const gender = () => ['0', '1', '2'].filter(name => find(name, page())!.get(Toggle)!.checked);

test('it shows the player’s data, but nothing for the game’s own accounts', () => {
  expect(texts(page())).toEqual(expect.arrayContaining([`Tamsu号:${player.id}`, player.record.nick, '10万', '1000倍', '已满级']));
  for (const absent of ['账号安全', '切换账号', '升级账号', '实 名:']) expect(sees(absent), absent).toBe(false);
  const { nick } = player.record;
  fill({ nick: '别的名字' });
  expect(player.record.nick).toBe(nick);
});

test('the gender changes only after the server has confirmed it', async () => {
  player.dev('fault', { path: '/app/user-info/modify/gender', kind: 'code' });
  press('女');
  await shown('服务器开小差');
  expect(gender()).toEqual(['2']);
  press('女');
  await shown('设置成功!');
  expect([gender(), player.record.gender]).toEqual([['1'], 1]);
});

test('selecting another portrait saves it and closes the list', async () => {
  const pick = FACES.indexOf(player.record.avatar) === 4 ? 5 : 4;
  const choose = async () => {
    press('点击更换头像');
    const faces = find('face', await opened('prefab_set_face_view'))!.parent!.children;
    expect(faces).toHaveLength(15);
    tap(faces[pick]);
  };
  await choose();
  await until(() => !find('prefab_set_face_view'));
  expect(player.record.avatar).toBe(FACES[pick]);
  advance(300);
  await choose();
  await shown('头像没有更换，无须保存!');
});
