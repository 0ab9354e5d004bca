import { beforeAll, beforeEach, test } from 'vitest';
import * as Def from '#fish/Core/AppDef';
import { exchangeRecords } from '#fish/Models/exchangeRecords';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { OrderStatus } from '#fish/Net/Web/exchange/types';
import { Attachment } from '#fish/Net/Web/mail/types';
import { NobleClaim } from '#fish/Net/Web/noble/types';
import type { RankEntry, RankPrize } from '#fish/Net/Web/rank/types';
import { GameUpgradeItem } from '#fish/View/Game/FunctionItem/GameUpgradeItem';
import { FishTurretUseDialog } from '#fish/View/Turret/FishTurretUseDialog';
import { TurretUseItem } from '#fish/View/Turret/TurretUseItem';
import { ShopConfig } from '#main/Config/ShopConfig';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { expectLines, openDialog, type Reading, richPlayer } from '../support/figures.ts';
import { loadPrefabs, openPrefab } from '../support/prefabs.ts';

/** Checks that prices, balances and purchases are shown beside the right captions. */

beforeAll(() => loadPrefabs(/prefab/));
beforeEach(richPlayer);

const { assign } = Object;
const packs = ShopConfig.getShopMoneyConfig();
const gift = <T>(item: T) => ({ id: 1, type: 1, list: [{ productid: 5, ...item }] });

const steps = () =>
  [
    [1000, 5, 100],
    [1500, 11, 210],
    [2000, 23, 320],
    [3000, 54, 430],
  ].map(([multiple, conch, awardBean]) => assign(new Def.KKUNLOCKMULINFO(), { multiple, conch, awardBean }));

const shop: Reading[] = [
  [
    'shells for coins, with both bonuses',
    () => {
      const offer = { product_amount: 130, first_add: 17, product_price: '1234' };
      return openDialog('VIEW_OPEN_SHOP_BATCH_INFO_DLG', assign(new Def.KKSHOPCONCHINFO(), offer));
    },
    ['基础贝壳 130 <shell>', '贵族加赠 39 <shell>', '首购赠送 17 <shell>', '合 计 186 <shell>', '<money> 1234'],
  ],
  [
    'shells for beans',
    () => {
      const payData = assign(new Def.KKSHOPCONCHINFO(), { product_name: '120贝壳', product_amount: 120, price_amount: 61_234 });
      return openDialog('VIEW_OPEN_SHELL_EXCHANGE_CONFIRM', { type: 1, payData });
    },
    ['<shell> 120贝壳', '您确定花费 6.12万游戏豆 吗'],
  ],
  [
    'beans, bought for the first time',
    () => openDialog('VIEW_OPEN_PAY_TYPE', packs[4]),
    ['游 戏 豆 1680000', '贵族加赠 84000', '首购赠送 3360000', '合 计 5124000', '购买金额 168.00元'],
  ],
  [
    'beans, bought again',
    () => openDialog('VIEW_OPEN_PAY_TYPE', packs[3]),
    ['游 戏 豆 680000', '贵族加赠 34000', '额外赠送 40000', '合 计 754000', '购买金额 68.00元'],
  ],
  [
    'premium coins, which nobility does not raise',
    () => openDialog('VIEW_OPEN_PAY_TYPE', assign(ShopConfig.getShopCoinConfig()[1], { style: Def.ENUM_SHOP_TYPE.coin })),
    ['Tamsu  币 1200', '合 计 1200', '购买金额 12.00元'],
  ],
  [
    'beans for who is short of them',
    () => openDialog('VIEW_OPEN_FISH_QUICK_TOP_UP', { type: 1, payData: packs[0] }),
    ['183000', '贵族3赠送5%', '￥6元'],
  ],
  [
    'stones for the forge',
    () => {
      const offer = { product_type: 1006, product_amount: 20, price_type: 2, price_amount: 503, forgeShortcutPay: true };
      return openDialog('VIEW_OPEN_PAY_PROP_INFO', assign(new Def.KKSHOPPROPEXCHANGEINFO(), offer));
    },
    ['x20 <minus> 1 <plus> +10', '当前Tamsu币剩余: <money>  x4321 <money> 503'],
  ],
  [
    'a turret',
    () => {
      const offer = { product_type: 2004, price_type: 4, price_amount: 163, price_original_amount: 201 };
      return openDialog('VIEW_OPEN_PAY_BATTERY_INFO', assign(new Def.KKSHOPBATTERYSINFO(), offer));
    },
    ['虚空猎手 可使用30天', '<shell> 163'],
  ],
  [
    'the second of two cards for a turret',
    async () => {
      const packs = [2002, 2003].map((type, i) => ({ type, amount: 3 + i }));
      const dialog = await openDialog('VIEW_OPEN_USE_TURRET', assign(new Def.KKCHANGETURRETINFO(), { type: 2, packs }));
      dialog.get(FishTurretUseDialog)!.content.children[1].get(TurretUseItem)!.onMenuClick();
      return dialog;
    },
    ['3天 拥有3张', '7天 拥有4张', '使用后剩余有效期:7天'],
  ],
  [
    'the shop',
    () => openDialog('VIEW_OPEN_SHOP_DIALOG', Def.ENUM_SHOP_TYPE.bean),
    ['… <coin> 123.45万 <money> 4321 <shell> 765'],
  ],
  [
    'the shop, whose bars follow the money',
    async () => {
      const dialog = await openDialog('VIEW_OPEN_SHOP_DIALOG', Def.ENUM_SHOP_TYPE.bean);
      assign(AccountModel.myUserInfo, { bean: 1_345_678, coin: 5432, conch: 876 });
      dispatchEvent('NTF_UPDATE_USER_COIN', AccountModel.myId);
      return dialog;
    },
    ['… <coin> 134.56万 <money> 5432 <shell> 876', '首购赠送12万 额外多送4万豆', '… ￥6 ￥12 ￥30 ￥68'],
  ],
  [
    'the player',
    () => openDialog('VIEW_OPEN_USERCENTER'),
    ['游戏豆: <coin> 123.45万', '… Tamsu币: <money> 4321', '倍 率: 1500倍 积 分: 7.65万', '等 级: Lv.11 5200/15000'],
  ],
  [
    'the next multiple',
    async () => {
      HallModel.multipleInfo = steps();
      const drawer = await openPrefab('game/prefabVORN/prefab_game_upGrade_item');
      drawer.get(GameUpgradeItem)!.refreshView();
      return drawer;
    },
    ['2000 倍炮 送 <bean> 320', '<shell> 765 / 23 解锁'],
  ],
  [
    'the way into a room',
    () => {
      HallModel.multipleInfo = steps();
      const room = { enter_condition: { min_multiple: 3000, max_multiple: 10_000 } };
      return openDialog('VIEW_OPEN_UNLOCK_ROOM', assign(new Def.KKROOMINFO(), room));
    },
    ['您的炮台倍率未达到 3000倍， 无法进入该房间!', '消耗 <shell> 77 …', '… <shell> 765，可以一键解锁啦）'],
  ],
];

const gifts: Reading[] = [
  [
    'a daily pack',
    () => openDialog('VIEW_OPEN_EVERY_DAY_GIFT', gift({ price: 607, index: 1, haveget: 0, goods: { b: 81_000, o: 43 } })),
    ['<game_bean> <shell>', '8.1万 43', '<money> 607'],
  ],
  [
    'the question before any pack',
    () => openDialog('VIEW_OPEN_GIFT_BACK_BUY_SEC_CONFIRM', { giftid: 1, type: 2, productid: 3, price: 607 }),
    ['是否消耗 <money>  x607 购买该商品'],
  ],
  ...[false, true].map(
    (enable): Reading => [
      enable ? 'the month card that runs' : 'the month card on offer',
      () => {
        const state = { enable, done: false, left: 12, cd: 77 };
        const card = { price: 3003, rmb: 135, rebate: { b: 310_000 }, goods: { b: 21_000, sc: 2 } };
        HallModel.monthCardGiftInfo = gift({ ...card, ...state });
        return openDialog('VIEW_OPEN_MONTHLY_GIFT');
      },
      [
        '<game_bean> <sc>',
        '×21000 ×2',
        ...(enable ? ['… 剩余天数 12天'] : ['总价值 135 元', '… 购买月卡额外赠送31万游戏豆', '<money> 3003']),
      ],
    ],
  ),
  [
    'a pack that returns more than its price',
    () => {
      HallModel.rechargeGiftPackInfo = gift({ price: 1200, limit: '二', ebate: 1.35, goods: { b: 21_000, sc: 2 } });
      return openDialog('VIEW_OPEN_GIFT_PACK_RO');
    },
    ['限 二 次 ，超值回馈 135%', '<game_bean> <sc>', '游戏豆x2.1万 狂暴卡x2', '<money> 1200'],
  ],
  [
    'the boost pack',
    () => {
      HallModel.speedGiftPackInfo = gift({ price: 603, multiple: 100, goods: { b: 21_000, o: 120, sc: 2 } });
      return openDialog('VIEW_OPEN_GIFT_BACK_SPEED_LEVEL');
    },
    ['<game_bean> <sc>', '直升100倍 游戏豆x2.1万 狂暴卡x2', '<money> 603'],
  ],
  [
    'the gift for newcomers',
    () => {
      HallModel.noviceGiftPackInfo = { award: { b: 3100, o: 37 }, current: 0, remain: 0, state: 2 };
      return openDialog('VIEW_OPEN_NOVICE_GIFT_PACK');
    },
    ['<game_bean> <shell>', '3100游戏豆 37贝壳'],
  ],
  [
    'the gift for newcomers, while it waits',
    () => {
      HallModel.noviceGiftPackInfo = { award: { b: 3100, o: 37 }, current: 0, remain: 184_000, state: 1 };
      return openDialog('VIEW_OPEN_NOVICE_GIFT_PACK');
    },
    ['3100游戏豆 37贝壳', '2天3时后可领取'],
  ],
  ...[Attachment.waits, Attachment.none].map(
    (a): Reading => [
      `a mail whose gift ${a === Attachment.waits ? 'waits' : 'was taken'}`,
      () => {
        const mail = new Def.KKMAILINFO();
        assign(mail.status, { a, s: 1 });
        assign(mail.info, { mailId: 0, awards: { b: 18_000, o: 31, sc: 2 } });
        return openDialog('VIEW_OPEN_MAIL_DIALOG', mail);
      },
      ['… <game_bean> <shell> <sc>', '1.8万 31 2', a === Attachment.waits ? '领取奖励' : '删除邮件'],
    ],
  ),
  [
    'the sign-in',
    () => {
      const day = (i: number) => ({ a: { [i ? 'b' : 'o']: 1000 + 10 * i }, e: i < 2, n: i === 2, t: i === 2 || undefined });
      return openDialog('VIEW_OPEN_SIGN_DIALOG', { sl: [0, 1, 2].map(day) });
    },
    ['第1天 第2天 第3天', '<twice>', '<shell> <game_bean> <game_bean>', '贝壳x1000 游戏豆x1010 游戏豆x1020', '3 …'],
  ],
];

const nobility: Reading[] = [
  [
    'what the own level brings',
    () => {
      const step = (level: number) => ({ level, get: NobleClaim.locked, awards: { b: 1000 * level + 7, o: 10 * level + 1 } });
      const nobleInfos = [1, 2, 3, 4].map(level => ({ ...step(level), desc: '', exp: 0 }));
      HallModel.nobleLevelInfo = { status: 0, level: 3, exp: 6100, nobleInfos };
      return openDialog('VIEW_OPEN_NOBILITY_DIALOG', Def.ENUM_NOBLE_PAGE.kNoblePageLevel);
    },
    [
      '<coin> 123.45万 <money> 4321',
      '… 再获得13900贵族经验值到贵族4',
      '… 6100/20000',
      '贵族3专属特权',
      '1、商城购买游戏豆 +5%',
      '2、自动开炮免费使用90分钟/天',
      '3、捕鱼获得捕鱼积分 +3%',
      '4、救济金领取金额提升至 1.5万',
      '6、礼金奖励 +15%',
      '7、商城购买贝壳 +30%',
      '3007 31',
    ],
  ],
  ...(
    [
      [NobleClaim.taken, NobleClaim.open, '已领取 领 取'],
      [NobleClaim.open, NobleClaim.taken, '领 取 已领取'],
    ] as const
  ).map(
    ([day, month, buttons]): Reading => [
      `the gifts of day and month: ${buttons}`,
      () => {
        const dayInfo = { get: day, awards: { b: 8100, o: 37 } };
        assign(HallModel.nobleWelfareInfo, { status: 0, level: 3, dayInfo, monInfo: { get: month, awards: { b: 66_000 } } });
        return openDialog('VIEW_OPEN_NOBILITY_DIALOG', Def.ENUM_NOBLE_PAGE.kNoblePageWelfare);
      },
      ['… 当前贵族等级 3 …', '<game_bean> <shell>', '8100 37', buttons],
    ],
  ),
];

const good = (more: Partial<Def.KKEXCCFG>) =>
  assign(new Def.KKEXCCFG(), {
    category: 1,
    exchange_type: 1,
    exchange_style: 3,
    product_name: '1.2万游戏豆',
    product_amount: 12_000,
    price_type: 1005,
    price_original_amount: 82,
    exc_limit: { all_exc: 7, all_left: 9, all_total: 30, batch_buy: true, user_left: 3, user_total: 5, min_noble: 0 },
    ...more,
  });
const exchange: Reading[] = [
  [
    'the prizes',
    () => {
      HallModel.ShowExchangeList = [1, 3];
      HallModel.ExchangesInfo = { ec: 98, exc_cfg: [good({ price_amount: 41 })] };
      return openDialog('VIEW_OPEN_EXCHANGE_DIALOG', Def.ENUM_EXCHAGNE_TYPE.bean);
    },
    ['… <coin> 123.45万 <fuca> 98 …', '1.2万游戏豆', '库存9件 82', '<task_icon_money1005> 41'],
  ],
  ...(
    [
      [41, ['<task_icon_money1005> 41']],
      [241, ['当前奖券58张', '很遗憾奖券缺少183张，无法兑换']],
    ] as const
  ).map(
    ([price_amount, lines]): Reading => [
      `a prize for ${price_amount} of 58 tickets`,
      () => {
        HallModel.packInfos = [assign(new Def.KKPACKINFO(), { productType: 1005, productAmount: 58 })];
        return openDialog('VIEW_OPEN_EXCHANGE_INFO_DETAIL', good({ price_amount }));
      },
      ['1.2万游戏豆', '… 今日可兑3件，每日0点刷新', ...lines],
    ],
  ),
  [
    'the backpack',
    () => {
      const pack = (productType: number, productAmount: number) => assign(new Def.KKPACKINFO(), { productType, productAmount });
      HallModel.packInfos = [pack(1003, 12), pack(2003, 2)];
      return openDialog('VIEW_OPEN_KNAPSACK_DIALOG');
    },
    ['… 瞄准卡 虚空猎手(7天)', '12 2'],
  ],
  [
    'several of a prop at once',
    () => openDialog('VIEW_OPEN_KNAPSACK_BATCH_USE', { product_type: 1011, myAmount: 25 }),
    ['道具包x1', '<cs>', 'x1', '数量 <minus> 1 +1 +10'],
  ],
  [
    'past exchanges',
    () => {
      const record = { product_name: '10元话费', time: '2026-03-10', exc_price: '1488奖券' };
      const states = [OrderStatus.done, OrderStatus.underWay];
      exchangeRecords.take(
        1,
        states.map(status => assign(new Def.KKEXCHANGERECORD(), record, { status })),
      );
      return openDialog('VIEW_OPEN_EXCHANGE_RECORD_DETAIL');
    },
    ['10元话费 2026-03-10 1488奖券 成功', '10元话费 2026-03-10 1488奖券 处理中'],
  ],
  [
    'recycling, which never rounds up',
    () => {
      const props = [
        { key: 'pwb', num: 14, recv: 587 },
        { key: 'ac', num: 6, recv: 99 },
      ];
      HallModel.recycleList = { barters: [{ key: 'whe', value: 100 }], props };
      return openDialog('VIEW_OPEN_RECYCLE_LAYER');
    },
    ['… 14 6', '<whe>', 'x1 5'],
  ],
];

const results: Reading[] = [
  [
    'a stay at the table',
    () => {
      assign(GameModel.gameEndInfo, { chipInc: 158_003, conchInc: 7, scoreInc: -12, excardInc: 3 });
      return openDialog('NIF_VIEW_OPEN_EXIT_DIALOG');
    },
    ['<coin> <shell> <score> <card>', '+158003 +7 -12 +3'],
  ],
  [
    'a ranking: who rises, who falls, who stays',
    () => {
      const entry = (change: number, i: number): RankEntry => {
        const rank = i + 4;
        return { rank, userid: rank, nick: `P${rank}`, avatarurl: '', value: 700 * rank, change };
      };
      const list = [1500, -7, 0, 31].map(entry);
      return openDialog('VIEW_OPEN_RANK_LIST_DIALOG', { types: [], data: { type: 4, rank: 12, list } });
    },
    ['4 P4 2800 <green_up> 999+', '5 P5 3500 <red_down> 7', '6 P6 4200', '7 P7 4900 <green_up> 31', '我的排名: 12 …'],
  ],
  [
    'the prizes of a ranking',
    () => {
      const list: RankPrize[] = [
        { rank: [5, 5], award: { b: 18_000, o: 31 } },
        { rank: [6, 10], award: { b: 7000 } },
      ];
      return openDialog('VIEW_OPEN_RANK_LIST_AWARD_DIALOG', { type: 2, list });
    },
    ['5名 <game_bean> x18000 <shell> x31', '6~10名 <game_bean> x7000'],
  ],
  [
    'nobility that rises by three levels',
    () => openDialog('VIEW_OPEN_NOBILITY_UPGRADE_DIALOG', { type: 1, level: 4, before: 1 }),
    ['<upgrade_vorn_1> <upgrade_vorn_4>'],
  ],
  [
    'nobility that is active again',
    () => openDialog('VIEW_OPEN_NOBILITY_UPGRADE_DIALOG', { type: 2, level: 4, before: 4 }),
    ['<upgrade_vorn_4>'],
  ],
  [
    'an award',
    () => {
      GameModel.awardTaskInfo = { b: 23_000, o: 7, vh7: 1 };
      return openDialog('NTF_OPEN_AWARD_TASK');
    },
    ['2.3万 7 1', '游戏豆 贝壳 虚空猎手', '7天'],
  ],
  [
    'the award for a real name',
    () => {
      AccountModel.realNameAwardInfo = { b: 5100, ac: 2 };
      return openDialog('NTF_OPEN_OPEN_REALNAME_AWARD');
    },
    ['<game_bean> <ac>', 'x5100 x2'],
  ],
];

test.each([...shop, ...gifts, ...nobility, ...exchange, ...results])('%s', (_, open, lines) => expectLines(open, lines));
