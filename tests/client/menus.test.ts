import { expect, test, vi } from 'vitest';
import { newPhone, type Phone } from './harness';

/** Settings and help, opened from the menus of hall and room. */

/** A start of the game with modules of its own, as after a reload of the page. */
async function visit(phone: Phone) {
  vi.resetModules();
  const [engine, { advance, expectFault, find, key, tap, texts, until }, { startClient }, { HallModel }, { GameEntityModel }] =
    await Promise.all([
      import('#engine'),
      import('#engine/testing'),
      import('./harness'),
      import('#fish/Models/HallModel'),
      import('#fish/Models/GameEntityModel'),
    ]);
  const { audio, scene } = engine;
  const { game } = await startClient({ phone });
  // a newcomer's gift would cover the hall
  game.world.faults.paths.set('/smallgame/welfare/register/info', { kind: 'code', value: 1, times: 99 });
  // dialogs that are still to come
  expectFault(/^resources: no/);
  await until(() => scene.name === 'hall' && HallModel.roomList.length, 20);
  advance(3000);

  const press = (name: string): void => tap(find(name)!);
  return {
    press,
    find,
    texts,
    back: () => key('back'),
    pass: advance,
    until,
    music: () => (audio.isMusicPlaying ? audio.musicPath : ''),
    effects: vi.spyOn(audio, 'playEffect'),
    /** Opens the menu, then a dialog from it. */
    async open(button: string, dialog: string): Promise<void> {
      if (!find(button)!.live || scene.name === 'hall') press('selectBtn');
      advance(1000);
      press(button);
      await until(() => find(dialog));
      advance(400);
    },
    switches: () => texts(find('prefab_set_view')!).filter(text => text.startsWith('已')),
    async enterRoom(): Promise<void> {
      press('room_1');
      await until(() => scene.name === 'game' && GameEntityModel.inScreenFishList.size > 5, 20);
    },
  };
}

test('a player silences the game in the hall; it stays silent in the room and after a restart, until he wants to hear it', async () => {
  const phone = newPhone();
  phone.own.set('consent', 'true');
  const first = await visit(phone);
  expect(first.music()).toBe('music/bg_room');
  await first.open('set', 'prefab_set_view');
  expect(first.switches()).toEqual(['已开', '已开']);
  first.press('music');
  expect([first.music(), first.effects.mock.calls.length > 0]).toEqual(['', true]);
  first.press('effect');
  first.effects.mockClear();
  first.back();
  await first.until(() => !first.find('prefab_set_view'));
  await first.enterRoom();
  first.pass(3000);
  expect([first.music(), first.effects.mock.calls]).toEqual(['', []]);

  const second = await visit(phone);
  expect([second.music(), second.effects.mock.calls]).toEqual(['', []]);
  await second.enterRoom();
  await second.open('btnSet', 'prefab_set_view');
  expect(second.switches()).toEqual(['已关', '已关']);
  second.press('music');
  second.pass(200);
  expect([second.music(), second.switches()]).toEqual(['music/bg_1', ['已开', '已关']]);
  second.back();

  await second.open('btnHelp', 'prefab_help_view');
  expect(second.texts()).toContain('瞄准卡');
});
