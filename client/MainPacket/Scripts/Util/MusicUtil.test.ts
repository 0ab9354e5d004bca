/*
 * Follows the music and effects through changes of scene, settings and loading time. The tests
 * share one MusicUtil and one audio engine, so music is stopped and the settings are read again
 * before each test. Loads finish only when time advances, which lets a course of steps put a scene
 * change or a switch between a request and its sound.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { audio } from '#engine';
import { advance } from '#engine/testing';
import { store } from '#platform';
import { bootMain } from '../testing.ts';
import { MusicUtil } from './MusicUtil.ts';

const HALL = 'music/bg_room';
const ROOM = 'music/bg_1';
const playing = () => (audio.isMusicPlaying ? audio.musicPath : '');

beforeEach(() => {
  bootMain();
  MusicUtil.stopBackgroundMusic();
  MusicUtil.initialize();
});

test('sound settings are stored at the first start and loaded at the next one', () => {
  const keys = ['KEY_MUSIC_ON', 'KEY_EFFECT_ON', 'KEY_SILENT_MODE'];
  expect(keys.map(store.get)).toEqual(['true', 'true', 'false']);
  store.set('KEY_MUSIC_ON', 'false');
  MusicUtil.initialize();
  expect([MusicUtil.getIsBackgroundMusicOn(), MusicUtil.getIsEffectMusicOn(), MusicUtil.getSilentMode()]).toEqual([
    false,
    true,
    false,
  ]);
});

/**
 * Nothing but `load` lets time pass, so steps before it happen while the requested music is still
 * loading.
 */
const steps = {
  hall: () => MusicUtil.playBackgroundMusic(HALL, true),
  room: () => MusicUtil.playBackgroundMusic(ROOM, true),
  leave: () => MusicUtil.stopBackgroundMusic(),
  off: () => MusicUtil.setIsBackgroundMusicOn(false),
  on: () => MusicUtil.setIsBackgroundMusicOn(true),
  silent: () => MusicUtil.setSilentMode(true),
  load: () => advance(100),
};

// In "hall, room, load" both clips are requested, but the later request makes the first one
// outdated. In "off, room, load, on" the room's clip is never loaded, so the hall's clip, the last
// one loaded, is heard again.
test.each<[(keyof typeof steps)[], string]>([
  [['hall', 'load'], HALL],
  [['hall', 'load', 'room', 'load'], ROOM],
  [['hall', 'room', 'load'], ROOM],
  [['hall', 'leave', 'load'], ''],
  [['hall', 'off', 'load'], ''],
  [['hall', 'load', 'off', 'room', 'load', 'on'], HALL],
  [['hall', 'load', 'off', 'leave', 'on'], ''],
  [['silent', 'hall', 'load'], ''],
  [['hall', 'load', 'off', 'silent', 'on'], ''],
])('after %j the music is "%s"', (course, expected) => {
  for (const step of course) steps[step]();
  expect(playing()).toBe(expected);
});

// The second "hall" finds its music playing and leaves it alone. The third follows a stop, so it
// is the second start.
test('music that is already playing does not start again', () => {
  const started = vi.spyOn(audio, 'playMusic');
  for (const step of ['hall', 'load', 'hall', 'load', 'leave', 'hall', 'load'] as const) steps[step]();
  expect(started).toHaveBeenCalledTimes(2);
  started.mockRestore();
});

test.each([
  [true, false, 1],
  [false, false, 0],
  [true, true, 0],
])('with effects on: %s and silent mode: %s, %d effects play', (on, silent, calls) => {
  MusicUtil.setIsEffectMusicOn(on);
  MusicUtil.setSilentMode(silent);
  const ids: number[] = [];
  MusicUtil.playEffectMusic('music/sfx_click', true, id => ids.push(id));
  advance(100);
  expect(ids).toHaveLength(calls);
  // The effects loop, so they would go on into later tests if they were not stopped.
  for (const id of ids) MusicUtil.stopEffect(id);
});
