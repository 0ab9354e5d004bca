import { beforeAll, beforeEach, expect, test } from 'vitest';
import { openShop } from '#fish/Common/entrances';
import { ENUM_SHOP_TYPE } from '#fish/Core/AppDef';
import { AccountModel } from '#main/Models/AccountModel';
import { line } from '#main/Net/Web/unanswered';
import { spoil } from '../support/backstage.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';

/** An answer that doesn't come: the server may have acted all the same. */

let me: Visitor;
beforeAll(async () => {
  me = await startVisitor();
});
beforeEach(() => me.closeAll());

const caughtUp = () => me.until(() => !line.held, 10);

test.each([
  ['lost', '网络连接错误, 请切换网络重试'],
  ['garbled', '奇怪的错误发生了'],
] as const)(
  'a purchase whose answer is %s: the line is blamed, the balance follows, and nothing is paid twice',
  async (kind, told) => {
    const buy = async (): Promise<void> => {
      await me.tap('20贝壳');
      await me.tap('兑换');
    };
    me.own({ b: 50_000, o: 0 });
    openShop(ENUM_SHOP_TYPE.shell);
    await me.see('商 城');
    spoil(me.game, '/smallgame/buyconchbybean', kind);
    spoil(me.game, '/smallgame/refresh', 'lost', 0, 2);
    await buy();
    await me.see(told);
    expect([me.has('b'), me.has('o'), AccountModel.myUserInfo.conch]).toEqual([40_000, 20, 0]);
    // before that is caught up with, another tap costs nothing
    await buy();
    expect(me.has('o')).toBe(20);
    await caughtUp();
    expect([AccountModel.myUserInfo.bean, AccountModel.myUserInfo.conch]).toEqual([40_000, 20]);
    await buy();
    await me.see('兑换成功');
    expect(me.has('o')).toBe(40);
  },
);
