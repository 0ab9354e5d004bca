import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Node, now, resources, scene } from '#engine';
import { advance, until } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { AppDelegate } from '#fish/index';
import { FAILURE_VIEWS } from '#fish/Mediators/failureViews';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { TcpManager } from '#fish/Net/Socket/TcpManager';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MainDelegate } from '#main/MainDelegate';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { bootMain, hear } from '#main/testing';
import { surroundings } from '#platform/surroundings';
import { call, transports } from '#server/caller';
import { testGame } from '#server/testing';
import { modules } from '../../../client/resources/index.ts';
import { oneStory } from '../support/story.ts';

/** One story: the game package from its start to the hall, with the real server in the same process. */
oneStory();

const { game } = testGame({ now });
beforeEach(() => {
  bootMain();
  Object.assign(surroundings, transports(game));
});

/** Modules for the start. They are imported first, because the scripted clock doesn't wait for files. */
const parts = ['common/dataVORN/', 'scene/loading', ...FAILURE_VIEWS];
const needed = Object.entries(modules).filter(([name]) => parts.some(part => name.includes(part)));
beforeAll(() => Promise.all(needed.map(([, load]) => load())));

test('game data that failed to load can be requested again, and the package starts once', async () => {
  const heard = hear('NTF_LOAD_FINISH');
  const failures: (() => void)[] = [];
  MainDelegate.onLoadFailed = retry => void failures.push(retry);
  AppDelegate.init();
  await until(() => failures.length);
  expect(heard).toEqual([]);

  resources.add({ modules });
  failures[0]();
  AppDelegate.init();
  await until(() => heard.length);
  advance(1000);
  AppDelegate.init();
  expect([heard.length, GameConfig.getFishConfigByType(119).name]).toEqual([2, expect.any(String)]);
});

test('after the login, the hall opens, the connection is made and the tutorial is loaded', async () => {
  resources.add({ modules: { 'scene/hall': async () => ({ default: () => new Node() }) } });
  resources.release(['scene/hall']);
  AccountModel.loginInfo = call(game, 'POST', '/app/login/guest', { deviceId: 'device' });
  dispatchEvent('EVT_LOGIN_COMPLETE');
  await until(() => scene.name === 'hall' && TcpManager.getInstance().loggedIn);
  expect(BaseModel.myLocation).toBe(ENUM_SELF_LOCATION.hall);
  expect(AccountModel.myUserInfo.bean).toBe(AccountModel.loginInfo!.user_info!.bean);
  expect(NewPlayerGuideModel.getGuideById(201)).toMatchObject({ force: true, dostage: 0 });
  TcpManager.getInstance().close();
});
