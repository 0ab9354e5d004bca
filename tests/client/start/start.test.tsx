import { beforeEach, expect, test, vi } from 'vitest';
import { now, registerPackage, resources, scene } from '#engine';
import { advance, after, find, key, tap, texts, until } from '#engine/testing';
import { BaseEvent } from '#main/Core/BaseEvent';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MainDelegate } from '#main/MainDelegate';
import { bootMain, hear } from '#main/testing';
import type { ScriptedShell } from '#platform/scripted';

const DOWNLOAD = '资源下载失败，请检查您的网络后重新启动游戏';

/** Simulates the loading of the game's packages. */
let packageLoads: () => Promise<unknown>;
let hall: () => void;
let begin: () => void;
let shell: ScriptedShell;

const stand = {
  'scene/start': () => import('#res/scene/start'),
  'scene/hall': async () => ({
    default: () => {
      hall();
      return <node />;
    },
  }),
  'prefab/prefab_game_init': async () => ({
    default: () => {
      begin();
      return <node />;
    },
  }),
  'start/prefabVORN/login/prefab_no_privacy_login_dlg': async () => ({ default: () => <node /> }),
  'start/prefabVORN/prefab_waitingLayer': () => import('#res/start/prefabVORN/prefab_waitingLayer'),
  'start/prefabVORN/prefab_prompt_text_bar': () => import('#res/start/prefabVORN/prefab_prompt_text_bar'),
};

beforeEach(async () => {
  ({ shell } = bootMain());
  // the phone never answers the login, because these tests don't need it
  shell.script('MiSdkUtil.doSdkLogin', {});
  resources.add({ modules: stand });
  await resources.importAll(path => path in stand);
  resources.release(Object.keys(stand));
  registerPackage('fish', () => packageLoads());
  DialogManager.reset();
  packageLoads = async () => {};
  hall = () => {};
  begin = () => dispatchEvent(BaseEvent.NTF_LOAD_FINISH);
});

async function start(): Promise<void> {
  scene.load('start');
  await until(() => scene.name === 'start');
}
const panel = () => find('prefab_load_error');
const broken = () => {
  throw new Error('broken');
};

test('the login follows when the packages have loaded', async () => {
  const heard = hear('NTF_AUTO_LOGIN');
  await start();
  expect(texts()).toContain('正在加载资源, 请稍后（此过程不消耗流量）');
  await until(() => heard.length);
  expect([find('progress')!.active, find('status')!.active, panel()]).toEqual([false, false, null]);
});

test.each([
  ['the exit button', () => tap(find('exit')!)],
  ['the back key', () => key('back')],
])('after a failed download, %s ends the game', async (_, leave) => {
  packageLoads = () => Promise.reject(new Error('offline'));
  await start();
  await until(panel);
  leave();
  expect(shell.record.at(-1)?.call).toBe('MiSdkUtil.exit');
});

test('a package that failed to load can be requested again', async () => {
  const heard = hear('NTF_AUTO_LOGIN');
  packageLoads = () => Promise.reject(new Error('offline'));
  await start();
  await until(panel);
  expect(texts(panel()!)).toContain(DOWNLOAD);
  packageLoads = async () => {};
  tap(find('retry')!);
  await until(() => heard.length);
  expect(panel()).toBeNull();
});

test('the game tries to load the hall for more than 10 s before it asks the player', async () => {
  const heard = hear('NTF_AUTO_LOGIN');
  hall = broken;
  await start();
  await until(() => find('progress'));
  advance(9900);
  expect(panel()).toBeNull();
  advance(1500);
  expect(panel()).not.toBeNull();
  hall = () => {};
  tap(find('retry')!);
  await until(() => heard.length);
});

test('missing game data can be loaded again', async () => {
  const heard = hear('NTF_AUTO_LOGIN');
  begin = () => MainDelegate.loadFailed(() => dispatchEvent(BaseEvent.NTF_LOAD_FINISH));
  await start();
  await until(panel);
  expect(heard).toEqual([]);
  tap(find('retry')!);
  await until(() => heard.length);
  expect(panel()).toBeNull();
});

test.each([
  ['the package never arrives', 40, () => (packageLoads = () => new Promise(() => {}))],
  ['the package never reports that it is ready', 40, () => (begin = () => {})],
  [
    'the hall makes no progress after 30 s of loading',
    70,
    () => vi.spyOn(scene, 'preload').mockImplementationOnce((_, progress) => void after(30_000, () => progress!(1, 2))),
  ],
])('if %s, the player is asked after %d s', async (_, seconds, befall) => {
  befall();
  await start();
  const began = now();
  await until(panel, 100);
  expect((now() - began) / 1000).toBeCloseTo(seconds, 0);
});

test.each([
  ['', '未知错误发生了，请切换网络重试'],
  ['服务器维护中', '服务器维护中'],
])('a login that is refused with the reason "%s" shows a message and can be repeated', async (reason, told) => {
  const heard = hear('NTF_AUTO_LOGIN');
  await start();
  await until(() => heard.length);
  dispatchEvent(BaseEvent.VIEW_OPEN_COMMONERROR_START, reason);
  advance(100);
  expect(texts(panel()!)).toContain(told);
  tap(find('retry')!);
  expect(heard).toHaveLength(2);
  tap(find('exit')!);
  expect(panel()).toBeNull();
  const prompts = hear('NTF_SHOW_PROMPT');
  key('back');
  expect(prompts).toHaveLength(1);
});

test('nothing below the error panel can be touched', async () => {
  const heard = hear('NTF_OPEN_DEVELOP_PANEL');
  packageLoads = () => Promise.reject(new Error('offline'));
  await start();
  await until(panel);
  for (let i = 0; i < 11; i++) tap(find('develop')!);
  expect(heard).toEqual([]);
});

test.each([
  [1500, true],
  [2500, false],
])('pressing back a second time after %d ms closes the game: %s', async (ms, leaves) => {
  await start();
  key('back');
  advance(ms);
  key('back');
  expect(shell.record.some(({ call }) => call === 'MiSdkUtil.exit')).toBe(leaves);
});

test('the developer panel opens with the eleventh tap', async () => {
  await start();
  const heard = hear('NTF_OPEN_DEVELOP_PANEL');
  for (let i = 0; i < 10; i++) tap(find('develop')!);
  expect(heard).toHaveLength(0);
  for (let i = 0; i < 12; i++) tap(find('develop')!);
  expect(heard).toHaveLength(2);
});
