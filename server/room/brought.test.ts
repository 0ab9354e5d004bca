import { expect, test, vi } from 'vitest';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { sendMail } from '../account/mails.ts';
import { call, enter } from '../caller.ts';
import { NO_FILE } from '../store/file.ts';
import { testGame } from '../testing.ts';

test('what players buy or are given at a table isn’t counted as caught, and its price isn’t counted as lost', () => {
  const { game } = testGame();
  const { who, user, line } = enter(game);
  const post = (path: string, keys = {}) => call(game, 'POST', `/smallgame/${path}`, { ...who, ...keys });
  Object.assign(user, { bean: 100_000, coin: 600, multiple: 100 });
  line.send(ID.MSGID_SMALL_GAME_QX_CREATE_TEAM, { room_id: 2101 });
  line.send(ID.MSGID_SMALL_GAME_QX_JOIN_TABLE, line.last('push', ID.MSGID_SMALL_GAME_QX_START_GAME));
  function results() {
    for (const id of [ID.MSGID_FISH_GAME_FISH_METRIC, ID.MSGID_FISH_GAME_TEAM_DETAIL]) line.send(id);
    const { change } = line.last('reply', ID.MSGID_FISH_GAME_FISH_METRIC);
    return [
      change.chip_inc,
      change.conch_inc,
      change.excard_inc,
      line.last('reply', ID.MSGID_FISH_GAME_TEAM_DETAIL).members[0].c,
    ];
  }

  const { orderid } = call(game, 'GET', '/app/universal/getorder', { ...who, productId: 'naskohd_dou6' });
  game.http('/dev/order-paid', 'POST', '', JSON.stringify({ orderid }));
  sendMail(game.world, game.world.accounts.get(user.id)!, { title: '信', content: '', award: { b: 7000, ec: 500 } });
  const errands = {
    beans: () => user.bean > 200_000,
    gift: () => post('gift/purchase', { giftid: 14, productid: 1402 }).code === 0,
    shells: () => post('buyconchbybean', { productid: 1002, amount: 1 }).code === 0,
    cards: () => post('buyprop', { productid: 2001, amount: 1 }).code === 0,
    'cards, while the disk is full'() {
      vi.spyOn(NO_FILE, 'write').mockImplementationOnce(() => {
        throw new Error('disk full');
      });
      return post('buyprop', { productid: 2001, amount: 1 }).code === 500;
    },
    mail: () => post('mail/attach', { mailid: 2 }).code === 0,
    exchange: () => post('exchangeobj/v1', { productid: 4401, amount: 1 }).code === 0,
    multiple() {
      line.send(ID.MSGID_FISH_GAME_UNLOCK_MULTIPLE, { multiple: 150 });
      return user.multiple === 150;
    },
  };
  for (const [name, done] of Object.entries(errands)) expect([name, done(), ...results()]).toEqual([name, true, 0, 0, 0, 0]);
});
