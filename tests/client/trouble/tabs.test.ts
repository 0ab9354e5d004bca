import { expect, onTestFinished, test, vi } from 'vitest';
import { audio } from '#engine';
import { LABEL_BUTTON_STATE, LabelButton } from '#fish/Common/Controls/LabelButton';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { settings } from '#platform';
import { spoil } from '../support/backstage.ts';
import { type Phone, startPhone } from './phone.ts';

const marked = ({ me }: Phone): string[] =>
  me.all(LabelButton).flatMap(({ node, state }) => (node.live && state === LABEL_BUTTON_STATE.PRESS ? me.texts(node) : []));

const TABS = [
  ['rank > 收获榜', '/smallgame/rank/list'],
  ['luckDraw > 弹头召唤', '/smallgame/roulette/info'],
  ['noble > 福 利', '/smallgame/noble/welfare/cfg'],
  ['pack > 分 解', '/smallgame/recycle/prop/list/v1'],
  ['forge > 威力锻造', '/smallgame/forgecfg'],
  ['wealth > 钓 鱼', '/smallgame/angle/garden'],
  ['wealth > 许 愿 > 3万游戏豆 > 往期揭晓', '/smallgame/wish/playback'],
  ['active > 周年许愿', '/smallgame/activity/annual-wish/info'],
  ['head > 账号安全', '/app/real-name/info'],
] as const;

/** Opens a dialog, and returns the last step, which taps another tab. */
async function openDialog(phone: Phone, taps: string): Promise<string> {
  // one of the tabs is only there if the game has its own accounts
  const { logins } = settings;
  settings.logins = 'guests';
  onTestFinished(() => void (settings.logins = logins));
  const steps = taps.split(' > ');
  const last = steps.pop()!;
  for (const step of steps) await phone.go(step);
  await phone.find(last);
  return last;
}

test.each(TABS)('%s: if the server refuses the new page, the tab of the visible one is selected again', async (taps, path) => {
  const phone = await startPhone();
  const last = await openDialog(phone, taps);
  const before = marked(phone);
  spoil(phone.me.game, path, 'code', 9);
  await phone.go(last);
  await phone.me.wait(1);
  expect(marked(phone)).toEqual(before);
});

test.each(TABS)('%s: a dialog that is closed before its new page arrives stays closed', async (taps, path) => {
  const phone = await startPhone();
  const last = await openDialog(phone, taps);
  spoil(phone.me.game, path, 'slow', 500);
  await phone.go(last);
  await phone.me.back();
  const open = phone.dialogs().length;
  await phone.me.wait(2);
  expect(phone.dialogs()).toHaveLength(open);
});

test.each([...TABS.map(([taps]) => taps), 'prefab_hall_prize_pool > 概率公示'])(
  '%s: a tap makes one click, and another one on the same tab none',
  async taps => {
    const phone = await startPhone();
    const tab = phone.reach(await openDialog(phone, taps))!;
    const sounds = vi.spyOn(audio, 'playEffect');
    const clicks: number[] = [];
    for (let i = 0; i < 2; i++) {
      sounds.mockClear();
      phone.press(tab);
      await phone.me.wait(1.5);
      clicks.push(sounds.mock.calls.filter(([sound]) => sound.path === 'music/sfx_click').length);
    }
    expect(clicks).toEqual([1, 0]);
  },
);

test('a title in the activity centre stays selected if another request is refused, and its page opens', async () => {
  const phone = await startPhone();
  const { me } = phone;
  await phone.go('active');
  await phone.find('周年许愿');
  spoil(me.game, '/smallgame/activity/annual-wish/info', 'slow', 1000);
  spoil(me.game, '/smallgame/mail/list', 'code', 9);
  await phone.go('周年许愿');
  dispatchEvent('WEB_GET_MAIL_LIST_INFO');
  await me.wait(0.5);
  expect(marked(phone)).toContain('周年许愿');
  await me.until(() => me.find('prefab_active_annual_wish'), 2);
});
