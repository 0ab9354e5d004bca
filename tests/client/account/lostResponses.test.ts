import { beforeEach, expect, test } from 'vitest';
import { find, tap, until } from '#engine/testing';
import { ENUM_ID_DIALOG } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { settings } from '#platform';
import type { Game } from '#server/game';
import { spoil, withoutGift } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { inHall, loginAsGuest, press, shown } from '../support/player.ts';
import { ADULT, fill, giveName, opened, startAgain, typeCode } from './forms.ts';

/** A guest takes an account, while responses of the server are lost. */

const MOBILE = '13800138000';
const LOST = '网络连接错误';

let game: Game;
let guest: number;

beforeEach(async () => {
  settings.logins = 'guests';
  ({ game } = await startClient());
  withoutGift(game);
  await loginAsGuest();
  await inHall();
  guest = AccountModel.myId;
  dispatchEvent('NTF_LOGIN_DIALOG', ENUM_ID_DIALOG.UDGRAGE);
  await opened('prefab_login_upgrage_dlg');
  fill({ phone: MOBILE, password: 'secret1' });
  await typeCode(game, MOBILE);
  tap(find('agree')!);
});

test.each([
  ['the account was created', '/app/account/upgrade/commit'],
  ['the password was right', '/app/login'],
])('a guest who never learns that %s finds everything again after a restart', async (_, path) => {
  press('下一步');
  await opened('prefab_account_real_name_dlg');
  spoil(game, path, 'lost');
  giveName(ADULT);
  await shown(LOST);
  expect(game.world.accounts.peek(guest)!.mobile).toBe(MOBILE);
  // forget the failed login, like a page that was reloaded
  dispatchEvent('EVT_AUTO_LOGIN');
  await startAgain();
  await loginAsGuest();
  await inHall();
  expect(AccountModel.myId).toBe(guest);
});

test('a guest can send each form again until its response arrives', async () => {
  spoil(game, '/app/account/upgrade/verify', 'lost');
  press('下一步');
  await shown(LOST);
  press('下一步');
  await opened('prefab_account_real_name_dlg');
  spoil(game, '/app/account/upgrade/commit', 'lost');
  giveName(ADULT);
  await shown(LOST);
  press('提交信息');
  await until(() => BaseModel.isCommonLogin() && !find('prefab_account_real_name_dlg'));
  expect(AccountModel.myId).toBe(guest);
});
