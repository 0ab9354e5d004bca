import { beforeEach, expect, test, vi } from 'vitest';
import { AppProfile } from '#main/Core/AppProfile';
import { bootMain, hear } from '#main/testing';
import { HallModel } from '../../../Models/HallModel.ts';
import { ParseWebMsgMail } from './answers.ts';
import type { MailDetail } from './types.ts';

beforeEach(() => void bootMain());

test.each([
  [{ unread: 0, unattach: 0 }, false],
  [{ unread: 0, unattach: 1 }, true],
  [{ unread: 0 }, true],
])('with the numbers %o there is a red dot: %s', (counts, isShow) => {
  const dots = hear('NTF_UPDATE_RED_ROT');
  ParseWebMsgMail.onGetMailListInfo({ code: 0, ...counts });
  expect(dots).toMatchObject([['NTF_UPDATE_RED_ROT', { isShow }]]);
});

test('if phone top-ups are disabled, mails with them are neither listed nor opened', () => {
  vi.spyOn(AppProfile, 'isMobileFeeEnabled').mockReturnValue(false);
  const opened = hear('VIEW_OPEN_MAIL_DIALOG');
  const list = [10, 1].map(id => ({
    id,
    brief: { category: id, senddate: 0, title: '', type_name: '' },
    status: { a: 1, s: 0, o: 0 },
  }));
  ParseWebMsgMail.onGetMailListInfo({ code: 0, list, mail: { mailid: 10, category: 10 } as MailDetail }, true);
  expect([HallModel.mailListInfo.map(({ id }) => id), opened]).toEqual([[1], [['VIEW_OPEN_MAIL_DIALOG', null]]]);
});

test.each([
  [0, ['NTF_SHOW_PROMPT']],
  [1, []],
  [2, ['VIEW_OPEN_PLAYER_CONFIRM']],
])('a search that finds %i players stores them and raises %j', (count, events) => {
  const heard = hear('NTF_SHOW_PROMPT', 'VIEW_OPEN_PLAYER_CONFIRM');
  const users = Array(count).fill({ nick: '阿宝' });
  ParseWebMsgMail.onGetTamsuIdInfo({ code: 0, date: 5, users });
  expect([HallModel.presentInfo, heard.map(([name]) => name)]).toEqual([{ date: 5, users }, events]);
});
