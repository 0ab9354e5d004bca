import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { audio, EditBox, type Node } from '#engine';
import { advance, find, tap, texts, type, until } from '#engine/testing';
import { KKROOMINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { AppProfile } from '#main/Core/AppProfile';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { DialogManager } from '#main/DialogManager';
import { BaseModel } from '#main/Models/BaseModel';
import { OnlineParams } from '#main/OnlineParams';
import { bootMain, hear } from '#main/testing';
import { MusicUtil } from '#main/Util/MusicUtil';
import { store, surroundings } from '#platform';
import type { ScriptedShell } from '#platform/scripted';
import { press } from '../support/player.ts';
import { loadPrefabs, openPrefab } from '../support/prefabs.ts';

/** Tests the settings dialog. */

let shell: ScriptedShell;

beforeAll(() => loadPrefabs(/^prefab\/set\//));
beforeEach(() => {
  ({ shell } = bootMain(({ url }) => (url.endsWith('/app-update.json') ? { text: 'null' } : 'silence')));
  DialogManager.reset();
  HallModel.reset();
  MusicUtil.stopBackgroundMusic();
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
  OnlineParams.inReview = false;
});
afterEach(() => void vi.restoreAllMocks());

async function open(path = 'prefab/set/prefab_set_view'): Promise<Node> {
  const dialog = await openPrefab(path);
  advance(300);
  return dialog;
}
const switches = () => texts().filter(text => /^已[开关]$/.test(text));

const KEYS = ['KEY_MUSIC_ON', 'KEY_EFFECT_ON', 'KEY_SILENT_MODE'];
test.each([
  // stored values of music, effects and silent mode; taps; visible switches; values stored afterwards
  [[true, true, false], ['music', 'effect'], '已关 已关', [false, false, true]],
  [[false, false, true], ['effect'], '已关 已开', [false, true, false]],
  [[false, false, true], ['music'], '已开 已关', [true, false, false]],
  [[true, true, true], [], '已关 已关', [true, true, true]],
  // silent mode shows both switches as off, and a tap on one must not turn the other on
  [[true, true, true], ['effect'], '已关 已开', [false, true, false]],
])('with the stored values %j, taps on %j lead to the switches %s', async (before, taps, shown, after) => {
  for (const [i, key] of KEYS.entries()) store.set(key, String(before[i]));
  MusicUtil.initialize();
  await open();
  for (const name of taps) tap(find(name)!);
  expect([switches().join(' '), KEYS.map(key => store.get(key) === 'true')]).toEqual([shown, after]);
});

test.each([
  ['hall', 0, 'music/bg_room'],
  ['game', 1103, 'music/bg_3'],
  // rooms for teams are not in the list
  ['game', 99, 'music/bg_1'],
] as const)('music that is turned on in the %s (room %d) is the right one for that place', async (place, room, music) => {
  MusicUtil.initialize();
  BaseModel.myLocation = ENUM_SELF_LOCATION[place];
  HallModel.roomList = [1100, 1101, 1103].map(room_id => Object.assign(new KKROOMINFO(), { room_id }));
  Object.assign(GameModel.startGameInfo, { room_id: room });
  await open();
  const ring = audio.playEffect({ path: 'music/ring', address: '', seconds: 1 }, true);
  const stopped = vi.spyOn(audio, 'stopEffect');
  tap(find('effect')!);
  tap(find('music')!);
  expect([audio.isMusicPlaying, stopped.mock.calls]).toEqual([false, [[ring]]]);
  tap(find('music')!);
  advance(100);
  expect([audio.isMusicPlaying, audio.musicPath]).toEqual([true, music]);
});

test('a tap checks for a new version, except while the app store reviews this one', async () => {
  const prompts = hear('NTF_SHOW_PROMPT');
  const dialog = await open();
  press('2.12.2版本>>');
  advance(100);
  expect(prompts).toEqual([['NTF_SHOW_PROMPT', { text: '当前已是最新版本！' }]]);
  dialog.destroy();

  OnlineParams.inReview = true;
  await open();
  shell.record.length = 0;
  press('2.12.2版本');
  expect(shell.record).toEqual([]);
});

test('each link opens its page', async () => {
  await open();
  for (const name of ['隐私保护指引', '用户服务协议', '未成年人隐私保护指引']) press(`<<Wexo游戏${name}>>`);
  expect(shell.shown).toEqual(['policy privacy', 'policy agreement', 'policy children']);
});

test.each([true, false])('either the official contacts or some advice is shown (contacts: %s)', async has => {
  vi.spyOn(AppProfile, 'isMoreContactWayEnabled').mockReturnValue(has);
  await open();
  expect(['点我扫码', '官方唯一公众号：Tamsu棋牌'].map(text => texts().includes(text))).toEqual([has, has]);
  expect(texts().some(text => text.startsWith('适度游戏益脑'))).toBe(!has);
});

test('every eleventh tap on the hidden button opens the developer panel', async () => {
  const heard = hear('NTF_OPEN_DEVELOP_PANEL');
  await open();
  const after = [10, 1, 10, 1].map(taps => {
    for (let i = 0; i < taps; i++) tap(find('hidden')!);
    return heard.length;
  });
  expect(after).toEqual([0, 1, 1, 2]);
});

test('a tap on a question opens its answer', async () => {
  const dialog = await open();
  press('意见反馈');
  const list = () => texts(find('questions', dialog)!);
  const title = () => texts(find('title', find('feedback', dialog)!)!)[0];
  expect([title(), list().length]).toEqual(['常见问题', 7]);
  press('充值问题');
  expect([title(), list()]).toEqual(['充值问题', ['充值成功后没有到账怎么办？']]);
  const heard = hear('VIEW_OPEN_SET_QA_DLG');
  press('充值成功后没有到账怎么办？');
  expect(texts(dialog)).not.toContain('废弃不用');

  const [[, data]] = heard;
  const details = await open('prefab/set/prefab_set_feedback_QA_dlg');
  (details.components.find(c => 'init' in c) as any).init(data);
  expect(texts(details)).toEqual(expect.arrayContaining([data.question, data.answer]));
});

test.each([
  ['prefab/set/prefab_set_view', '发送反馈', {}],
  ['prefab/set/prefab_feedback_view', '提 交', { contact: '' }],
])('%s sends what the player has written, and nothing else', async (path, send, more) => {
  const dialog = await open(path);
  if (send === '发送反馈') {
    press('意见反馈');
    press('建议反馈');
  }
  const heard = hear('NTF_SHOW_PROMPT', 'WEB_FEEDBACK');
  press(send);
  const boxes = (node: Node): EditBox[] => [...(node.get(EditBox) ? [node.get(EditBox)!] : []), ...node.children.flatMap(boxes)];
  type(boxes(dialog)[0], '第一行\n第二行');
  press(send);
  expect(heard).toEqual([
    ['NTF_SHOW_PROMPT', { text: '反馈内容不能为空！' }],
    ['WEB_FEEDBACK', { content: '第一行\n第二行', ...more }],
  ]);
});

test.each([
  [() => Promise.resolve(), '请打开微信关注 Tamsu棋牌。'],
  [() => Promise.reject(new Error('refused')), '复制失败，请在微信中搜索 Tamsu棋牌。'],
])('after copying the name of the official account, the player learns whether it has worked', async (copy, text) => {
  surroundings.copy = copy;
  await open('prefab/set/prefab_qrcode_ui');
  const heard = hear('NTF_SHOW_PROMPT');
  press('复制公众号>>');
  await until(() => heard.length);
  expect(heard).toEqual([['NTF_SHOW_PROMPT', { text }]]);
});
