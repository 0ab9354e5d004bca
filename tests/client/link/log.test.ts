/*
 * Plays a long session with known private values, from registration to a second login, and
 * searches the log for them. Lines are collected by wrapping the log's write function, and values
 * that arise during the session are added to the set of secrets once they are known. The search
 * comes last, so a secret is also found in lines written before it was added.
 */
import { expect, test, vi } from 'vitest';
import { until } from '#engine/testing';
import { AppProfile } from '#main/Core/AppProfile';
import type { EventName, Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { log } from '#platform';
import { startClient } from '../support/harness.ts';
import { hallWithRooms, shown } from '../support/player.ts';

/** Tests that the log of a long session contains no private data. */

const mobile = '13800138000';
const email = 'hai@example.com';
const password = 'secret&1';
const name = '王小海';
const id = '11010519491231002X';
const address = '幸福路8号';

test('nothing private is ever logged', async () => {
  vi.spyOn(AppProfile, 'isAccountEnabled').mockReturnValue(true);
  const { game } = await startClient();
  const lines: string[] = [];
  const { write } = log;
  // Collects each line and still passes it on to the previous writer.
  log.write = line => {
    lines.push(line);
    write(line);
  };
  // The password contains an &, so a logged URL would show it as secret%261. Both forms have to be
  // searched for.
  const secrets = new Set<string>([mobile, email, password, encodeURIComponent(password), name, id, address]);
  const code = () => game.http('/dev/code', 'POST', `to=${mobile}`, '').text.split('\n').at(-1)!;
  /** Raises an event and gives the server time to answer. */
  const tell = async <E extends EventName>(event: E, data: Events[E]): Promise<void> => {
    (dispatchEvent as (name: E, data: Events[E]) => void)(event, data);
    // The condition never holds, so this just uses up the time limit; the catch swallows the
    // resulting error.
    await until(() => false, 1).catch(() => {});
  };

  await shown('通行证登录');
  await tell('EVT_REGISTER_VERIFYCODR', mobile);
  const verifycode = code();
  await tell('EVT_REGISTER_VERIFY', { mobile, password, verifycode });
  // Exists only after the server has answered the verification, and is needed for the commit
  // below.
  const { authcode } = AccountModel.accountInfo;
  AccountModel.registAccountInfo = { userName: mobile, password };
  await tell('EVT_REGISTER_COMMIT', { telNum: mobile, authcode, id, name });
  await hallWithRooms();
  for (const secret of [verifycode, authcode, AccountModel.session, AccountModel.myUserInfo.access_token]) secrets.add(secret);

  await tell('REQ_SET_ADDRESS', { name, mobile, address, other: '' } as never);
  await tell('REQ_ADDRESS_INFO', null as never);
  await tell('REQ_EXCHANGE_PRODUCT', { product_id: 1, telePhoneNum: mobile });
  await tell('EVT_MOBILE_BIND_VERIFYCODE', mobile);
  await tell('EVT_EMAILBOX_BIND_VERIFYCODE', email);
  await tell('EVT_MOBILE_FINDPWD_VERIFYCODE', mobile);
  await tell('EVT_REALNAME', { id, name });
  await tell('EVT_MODIFY_NICK', name);
  await tell('WEB_FEEDBACK', { content: address, contact: mobile });
  await tell('WEB_MI_ORDER', { productId: 'naskohd_dou6' });
  await tell('EVT_GET_USER_INFO', null as never);
  game.world.links.get(AccountModel.myId)!.drop();
  await tell('EVT_COMMON_LOGIN', { userName: mobile, password });
  secrets.add(AccountModel.session);
  for (const order of game.world.orders.all().map(({ id }) => id)) secrets.add(order);

  const text = lines.join('\n');
  // An empty secret counts as a failure too, since it means that a step didn't deliver its value.
  expect([...secrets].filter(secret => !secret || text.includes(secret))).toEqual([]);
  // The 7 fixed values and 4 from registration and login make 11. A new session and at least one
  // order lead to 13, while duplicates don't count in a set.
  expect(secrets.size).toBeGreaterThan(12);
  expect(text).not.toContain('error code = 0');
  // Proves that lines were collected, as an empty log would pass the checks above.
  expect(text).toContain('/app/account/register/commit');
});
