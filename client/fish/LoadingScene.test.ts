import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Label, Node, resources, scene } from '#engine';
import { advance } from '#engine/testing';
import { bootMain, hear } from '#main/testing';
import { GameConfig } from './Config/GameConfig.ts';
import { PREFAB } from './Core/AppRes.ts';
import { LoadingScene } from './LoadingScene.ts';

let loading: LoadingScene;
/** Running loads, by path. */
let loads: Map<string, { done: (error: Error | null) => void; progress?: (done: number, total: number) => void }>;

beforeEach(() => {
  bootMain();
  loads = new Map();
  vi.spyOn(resources, 'load').mockImplementation((path, _, done, progress) => void loads.set(path, { done, progress }));
  GameConfig.fishConfig = { 119: { res: 119 }, 405: { res: 405 } } as never;
  loading = new LoadingScene();
  loading.percent = new Node().addComponent(new Label());
  for (const part of ['process', 'headNode', 'fill', 'proceUp', 'proceDown'] as const) loading[part] = new Node();
  loading.avatar = { refresh() {} } as never;
  loading.process.width = 600;
  loading.headNode.x = -300;
  const root = new Node();
  root.addComponent(loading);
  scene.show(root, 'loading');
  advance(50);
});
afterEach(() => void vi.restoreAllMocks());

const ROOM = PREFAB.GAME;
const SCENE = 'scene/game';
const finish = (path: string, error: Error | null = null) => loads.get(path)!.done(error);
/** Finishes all files that the room needs at first, except the room itself and the given ones. */
const finishOthers = (...but: string[]) => {
  for (const path of loads.keys()) if (![ROOM, SCENE, ...but].includes(path)) finish(path);
};
const shown = () => [loading.percent.text, loading.headNode.x];

test('the progress never runs ahead of the files, and the room opens when sea, fish and bullets have loaded, too', () => {
  const heard = hear('EVT_SCENE_CHANGE');
  advance(1000);
  expect(shown()).toEqual(['加载0%', -300]);
  loads.get(ROOM)!.progress!(1, 4);
  expect(shown()).toEqual(['加载8%', -252]);
  finish(ROOM);
  finish(SCENE);
  advance(3000);
  expect(shown()).toEqual(['加载33%', -102]);
  const last = 'game/prefabVORN/fishs/fish119';
  finishOthers(last);
  expect([...shown(), heard.length]).toEqual(['加载66%', 96, 0]);
  // the room loads failed files again
  finish(last, new Error('offline'));
  expect([...shown(), heard]).toEqual(['加载100%', 300, [['EVT_SCENE_CHANGE', 'game']]]);
  expect(loads.has('game/prefabVORN/fishs/fish405')).toBe(false);
});

test('a file that never arrives does not keep the player out of a room whose table is loaded', () => {
  const heard = hear('EVT_SCENE_CHANGE');
  advance(20_000);
  finish(ROOM);
  finish(SCENE);
  advance(9900);
  expect(heard).toEqual([]);
  advance(200);
  expect(heard).toEqual([['EVT_SCENE_CHANGE', 'game']]);
});

test('a fast load still takes 2 s', () => {
  const heard = hear('EVT_SCENE_CHANGE');
  finish(ROOM);
  finish(SCENE);
  finishOthers();
  advance(1900);
  expect(heard).toEqual([]);
  advance(200);
  expect(heard).toHaveLength(1);
});

test.each([ROOM, SCENE])('if %s fails to load, the player returns to the hall at once', path => {
  const heard = hear('EVT_SCENE_CHANGE');
  if (path === SCENE) finish(ROOM);
  finish(path, new Error('offline'));
  advance(3000);
  expect(heard).toEqual([['EVT_SCENE_CHANGE', 'hall']]);
});
