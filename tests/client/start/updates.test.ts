import { beforeEach, expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, find, key, tap } from '#engine/testing';
import { AppVersion } from '#main/Core/AppVersion';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { HotUpdate } from '#main/HotUpdate/HotUpdate';
import { BaseModel } from '#main/Models/BaseModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { ParseWebMsgHotUpdate } from '#main/Net/Web/ParseWebMsgHotUpdate';
import { hear } from '#main/testing';
import { settings, surroundings } from '#platform';
import { runCommand } from '#server/net/dev';
import { fill, opened, startAgain } from '../account/forms.ts';
import { startClient } from '../support/harness.ts';
import { inHall, press, sees, shown } from '../support/player.ts';

/** Tests the results of the check for updates, and the developer panel. The download itself is tested in a browser. */

let server: Awaited<ReturnType<typeof startClient>>;
beforeEach(async () => {
  server = await startClient();
  await inHall();
});

const dev = (name: string, args: Record<string, string> = {}) => runCommand(server.game.world, name, args);
async function coldStart(): Promise<void> {
  BaseModel.bFirstStart = true;
  await startAgain();
}

test.each([
  ['code', '获取游戏配置失败，错误ID=1'],
  ['refuse', '获取游戏配置失败，错误ID=-30'],
  ['text', '获取游戏配置失败，错误ID=-10'],
  ['empty', '获取游戏配置失败，错误ID=-10'],
])('if the check for updates fails (%s), the player gets a message and the game starts', async (kind, text) => {
  dev('fault', { path: '/app/update/fish/h5', kind });
  const heard = hear('NTF_SHOW_PROMPT');
  await coldStart();
  await inHall();
  expect(heard).toEqual([['NTF_SHOW_PROMPT', { text }]]);
});

test('a wrong environment stops the start, but missing manifests don’t', async () => {
  dev('wrong-environment');
  await coldStart();
  await shown('环境版本号错误');
  advance(20_000);
  expect(scene.name).toBe('start');
  const update_info = {
    packageUrl: 'http://a.example/http:',
    remoteManifestUrl: 'http://127.0.0.1:1/m',
    remoteVersionUrl: '',
    minUpdateVersion: '1.0.0',
  };
  const heard = hear('NTF_UPDATE_HOT_UPDATE_CONFIG');
  ParseWebMsgHotUpdate.hotUpdateConfig({ code: 0, update_info });
  expect(heard[0][1]).toMatchObject({ sPackageUrl: 'https://a.example/http:', sRemoteManifestUrl: 'http://127.0.0.1:1/m' });
  await inHall();
});

test('a new app that was postponed is offered again in the hall, and the gift follows', async () => {
  dev('new-app', { version: '1.9.0' });
  await coldStart();
  await shown('1.9.0 版本更新内容');
  key('back');
  press('下次再说');
  await inHall();
  await shown('下次再说');
  expect(find('prefab_new_player_gift_layer')).toBeNull();
  press('下次再说');
  await opened('prefab_new_player_gift_layer');
  dev('new-app');
});

test.each([
  ['1.8.2', '1.0.0', 8],
  ['1.10', '1.9', 1],
  ['1.8', '1.8.0', -1],
  ['1.8.0', '1.8', 0],
])('comparing the versions %s and %s returns %d', (a, b, difference) => {
  expect(new HotUpdate().versionCompateHandle(a, b)).toBe(difference);
});

test('the developer panel only exists in builds that allow it, and only accepts valid values', async () => {
  let restarts = 0;
  surroundings.reload = () => restarts++;
  const open = () => {
    dispatchEvent('NTF_OPEN_DEVELOP_PANEL');
    advance(300);
  };
  open();
  expect(sees('确认修改')).toBe(false);

  settings.developPanel = true;
  open();
  press('确认修改');
  expect(restarts).toBe(0);
  const agreed = BaseStorageModel.agreeProVersion;
  fill({ host: 'http://127.0.0.1:9000/', client_version: '2.0.0', private_version: 'v3' });
  fill({ host: 'javascript:alert(1)' });
  tap(find('review')!);
  press('确认修改');
  expect([restarts, BaseStorageModel.bRestart, BaseStorageModel.agreeProVersion]).toEqual([1, true, agreed]);
  expect(BaseStorageModel.developInfo).toMatchObject({ client_version: '2.0.0', channel: 'tamsu', review: true });
  expect(AppVersion.getEncryptServerHost()).toBe('http://127.0.0.1:9000/__enc');

  press('恢复默认');
  expect([restarts, AppVersion.getClientVersion(), AppVersion.getServerHost()]).toEqual([2, '1.8.2', settings.devServer]);
});
