/*
 * Checks how the mail list answer sets the red dot, and how it treats phone charge mail where such
 * charges are off.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AppProfile } from '#main/Core/AppProfile';
import { bootMain, hear } from '#main/testing';
import { HallModel } from '../../Models/HallModel.ts';
import type { MailDetail } from './mail/types.ts';
import { ParseWebMsgMail } from './ParseWebMsgMail.ts';

beforeEach(() => void bootMain());

// The last row shows that a missing count isn't taken for 0: the dot stays lit unless both counts
// are known to be zero.
test.each([
  [{ unread: 0, unattach: 0 }, false],
  [{ unread: 0, unattach: 1 }, true],
  [{ unread: 0 }, true],
])('the counts %o light the dot: %s', (counts, isShow) => {
  const dots = hear('NTF_UPDATE_RED_ROT');
  ParseWebMsgMail.onGetMailListInfo({ code: 0, ...counts });
  expect(dots).toMatchObject([['NTF_UPDATE_RED_ROT', { isShow }]]);
});

test('where phone charges are off, their mail is neither listed nor opened', () => {
  vi.spyOn(AppProfile, 'isMobileFeeEnabled').mockReturnValue(false);
  const opened = hear('VIEW_OPEN_MAIL_DIALOG');
  // Each id doubles as the category, so the expected `[1]` means that category 10 was filtered
  // out. The dialog still opens, but with null instead of that mail.
  const list = [10, 1].map(id => ({
    id,
    brief: { category: id, senddate: 0, title: '', type_name: '' },
    status: { a: 1, s: 0, o: 0 },
  }));
  ParseWebMsgMail.onGetMailListInfo({ code: 0, list, mail: { mailid: 10, category: 10 } as MailDetail }, true);
  expect([HallModel.mailListInfo.map(({ id }) => id), opened]).toEqual([[1], [['VIEW_OPEN_MAIL_DIALOG', null]]]);
});
