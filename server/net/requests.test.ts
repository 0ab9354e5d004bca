import { expect, test } from 'vitest';
import { ENUM_GIFT_ID } from '#fish/Core/Def/goods';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { give } from '../account/money.ts';
import { call, enter } from '../caller.ts';
import { DAILY_PACKS } from '../shop/packs.ts';
import { testGame } from '../testing.ts';
import { runCommand } from './dev.ts';

/** Two players at the same table. */
function pair() {
  const { game } = testGame({ rooms: { company: false } });
  const [buyer, other] = ['one', 'two'].map(device => {
    const player = enter(game, device);
    player.line.send(ID.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 1100 });
    player.line.send(ID.MSGID_SMALL_GAME_QX_JOIN_TABLE, player.line.last('push', ID.MSGID_SMALL_GAME_QX_START_GAME));
    return player;
  });
  const { who, user, line } = buyer!;
  give(game.world, user, 'test', { d: 1000 });
  return {
    user,
    line,
    seen: other!.line.frames,
    ask: (verb: 'GET' | 'POST', path: string, keys = {}) => call(game, verb, path, { ...who, ...keys }),
    dev: (name: string, args: Record<string, string> = {}) => runCommand(game.world, name, { user: String(user.id), ...args }),
  };
}
type Buyer = ReturnType<typeof pair>;

const daily = { giftid: ENUM_GIFT_ID.everyDay, productid: DAILY_PACKS[0]!.productid };
test.each<[string, (buyer: Buyer) => unknown]>([
  ['a daily pack', ({ ask }) => ask('POST', '/smallgame/gift/purchase', daily)],
  ['the award of a sign-in', ({ ask }) => ask('POST', '/smallgame/sign30/claim')],
  [
    'beans for real money',
    ({ ask, dev }) => dev('order-paid', ask('GET', '/app/pay/xiaomi/get-order', { productId: 'naskohd_dou6' })),
  ],
  ['the award of a daily task', ({ line }) => line.send(ID.MSGID_SMALL_GAME_QX_TASK_AWARD, { ids: [301] })],
  [
    'the beans of a draw when its wheels have stopped',
    ({ ask, dev, line }) => {
      dev('money', { key: 'wbw', amount: '50' });
      while (!ask('POST', '/smallgame/world/boss/award/claim').award.b);
      line.send(ID.MSGID_FISH_GAME_WORLD_BOSS, { a: 3 });
    },
  ],
])('the others at a table see %s', (_what, buy) => {
  const buyer = pair();
  const { user, seen } = buyer;
  const { bean, conch } = user;
  seen.length = 0;
  buy(buyer);
  expect([user.bean, user.conch]).not.toEqual([bean, conch]);
  const event = seen.flatMap(({ data }) => data.event ?? []).at(-1);
  expect(event?.user_info).toMatchObject({ user_id: user.id, bean: user.bean, conch: user.conch });
});
