import { expect, test, vi } from 'vitest';
import { feedback } from '#server/hall/hall';
import { withoutGift, withoutGuides } from '../support/backstage.ts';
import { newPhone, type Phone } from '../support/phone.ts';

/** Tests the settings and the help from the menus of the hall and the room. */

/** Starts the game with new modules, like after a reload of the page. */
async function visit(phone: Phone) {
  vi.resetModules();
  const [{ audio, EditBox, scene }, testing, { startClient }, { press }, { HallModel }, { GameEntityModel }] = await Promise.all([
    import('#engine'),
    import('#engine/testing'),
    import('../support/harness.ts'),
    import('../support/player.ts'),
    import('#fish/Models/HallModel'),
    import('#fish/Models/GameEntityModel'),
  ]);
  const { advance, find, key, tap, texts, type, until } = testing;
  const { game } = await startClient({ phone });
  withoutGift(game);
  withoutGuides(game);
  await until(() => scene.name === 'hall' && HallModel.roomList.length, 20);
  advance(3000);

  const open = async (button: string, dialog: string): Promise<void> => {
    if (!find(button)!.live || scene.name === 'hall') tap(find('selectBtn')!);
    advance(1000);
    tap(find(button)!);
    await until(() => find(dialog));
    advance(400);
  };
  return {
    press,
    pass: advance,
    texts,
    sounds: vi.spyOn(audio, 'playEffect'),
    music: () => (audio.isMusicPlaying ? audio.musicPath : ''),
    feedback: () => feedback(game.world).notes.map(({ content }) => content),
    openSettings: () => open(scene.name === 'hall' ? 'set' : 'btnSet', 'prefab_set_view'),
    openHelp: () => open('btnHelp', 'prefab_help_view'),
    switches: () => texts(find('prefab_set_view')!).filter(text => /^已[开关]$/.test(text)),
    flip: (name: string) => tap(find(name, find('prefab_set_view')!)!),
    write: (text: string) => type(find('suggestion')!.child('box')!.children[0].get(EditBox)!, text),
    closed: () => until(() => !find('prefab_set_view')),
    back: () => key('back'),
    async enterRoom(): Promise<void> {
      tap(find('room_1')!);
      await until(() => scene.name === 'game' && GameEntityModel.inScreenFishList.size > 5, 20);
    },
  };
}

test('sound that was turned off in the hall is also off in the room and after a restart, until it is turned on again', async () => {
  const phone = newPhone();
  phone.own.set('consent', 'true');
  const first = await visit(phone);
  expect(first.music()).toBe('music/bg_room');
  await first.openSettings();
  expect(first.switches()).toEqual(['已开', '已开']);
  first.flip('music');
  expect([first.music(), first.sounds.mock.calls.length > 0]).toEqual(['', true]);
  first.sounds.mockClear();
  first.flip('effect');
  first.back();
  await first.closed();
  await first.enterRoom();
  first.pass(3000);
  expect([first.music(), first.sounds.mock.calls]).toEqual(['', []]);

  const second = await visit(phone);
  await second.enterRoom();
  expect([second.music(), second.sounds.mock.calls]).toEqual(['', []]);
  await second.openSettings();
  expect(second.switches()).toEqual(['已关', '已关']);
  second.flip('music');
  second.pass(200);
  expect([second.music(), second.switches()]).toEqual(['music/bg_1', ['已开', '已关']]);

  // the player's feedback is sent to the server, and the dialog closes
  second.press('意见反馈');
  second.press('建议反馈');
  second.write('鱼太聪明了');
  second.press('发送反馈');
  await second.closed();
  expect(second.feedback()).toEqual(['鱼太聪明了']);

  await second.openHelp();
  expect(second.texts()).toContain('瞄准卡');
  second.press('图鉴');
  second.pass(100);
  expect(second.texts()).toContain('小黄鱼');
});
