/*
 * Describes the activities of the festivals, dated by the Chinese calendar, by a fixed day of the
 * year or by a cycle of weeks. Most of them let items drop while fishing, which are exchanged for
 * goods or counted in a ranking. The two pages for mid-autumn belong together: one drops and ranks
 * the mooncakes, the other takes them in exchange. Shared settings and texts stand at the top, so
 * that related rows can't drift apart.
 */
import { ENUM_RANK_TYPE } from '#fish/Core/Def/activity';
import { STYPE_TAG } from '#fish/Core/Def/goods';
import type { Drop } from '../drops.ts';
import { every, lunar, yearly } from '../periods.ts';
import { counted, short } from '../wording.ts';
import type { Activity } from './index.ts';
import { TO_SEA } from './links.ts';

/**
 * Rows spread this after their `when`; a field that should differ in one row must come after the
 * spread, or it is overwritten.
 */
const FEAST = { tag: STYPE_TAG.kLIMIT_TIME, popUp: true, after: 1 };
/**
 * Both mid-autumn pages use this one value and so have the same run. It begins 7 days before the
 * festival, which is therefore the eighth of the 21 days: for 17 September 2024, the run is 10 to
 * 30 September.
 */
const MID_AUTUMN = lunar(8, 15, 21);
/**
 * The ranking has this as its `drop`. The gift page has no `drop` and uses it only for its text.
 */
const MOONCAKES = { keys: ['yb'], chips: 20_000 };
/**
 * Takes the words for the items and returns the `rules` function of a row. The gift page for
 * mid-autumn calls that function itself, because it adds a line and has no `drop` to pass.
 */
const collecting =
  (what: string) =>
  ({ drop }: { drop?: Drop }) => [
    `活动期间捕鱼，每获得${short(drop!.chips)}鱼币掉落${what}。`,
    '集齐所需的道具即可兑换奖励，兑换次数每期重置。',
  ];
const BY_MAIL = '每周一期，奖励在每期结束后通过邮件发放。';

/** Activities for the festivals of the year. */
export const SEASONS: Activity[] = [
  {
    id: 201,
    kind: 'collection',
    title: '新春集福',
    when: lunar(1, 1, 21),
    ...FEAST,
    banner: 'spring',
    rules: collecting('一枚纪念币、一副春联或一串爆竹'),
    items: ['nym', 'nyc', 'nyf'],
    drop: { keys: ['nym', 'nyc', 'nyf'], chips: 20_000 },
    swaps: [
      [{ nyc: 2, nyf: 2 }, { sc: 1 }, 10],
      [{ nym: 20 }, { st: 2 }, 5],
      [{ nym: 60, nyc: 60, nyf: 60 }, { ss7: 1 }, 1],
      [{ nym: 1, nyc: 1, nyf: 1 }, { b: 400 }],
    ],
  },
  {
    id: 203,
    kind: 'collection',
    title: '粽情端午',
    when: lunar(5, 5, 14),
    ...FEAST,
    banner: 'dragonBoat',
    rules: collecting('一个粽子'),
    items: ['zz'],
    drop: { keys: ['zz'], chips: 20_000 },
    swaps: [
      [{ zz: 5 }, { cc: 1 }, 10],
      [{ zz: 60 }, { whb: 1 }, 3],
      [{ zz: 150 }, { xt7: 1 }, 1],
      [{ zz: 3 }, { b: 400 }],
    ],
  },
  {
    id: 204,
    kind: 'rank',
    title: '中秋学堂',
    when: MID_AUTUMN,
    ...FEAST,
    banner: 'moon',
    // With one mooncake for every 20,000 coins, the 20 needed for a prize stand for 400,000 coins
    // won. The weeks of this ranking are counted from the start of the run, which may be any day
    // of the week.
    rules: ({ drop, least }) => [
      `活动期间捕鱼，每获得${short(drop!.chips)}鱼币收获一个月饼。`,
      `收获至少${least}个月饼才能获得名次奖励。`,
      BY_MAIL,
    ],
    type: ENUM_RANK_TYPE.MIDAUTUMNCLASS,
    counts: 'mooncakes',
    drop: MOONCAKES,
    least: 20,
    prizes: [
      { places: [1, 1], award: { whb: 3, o: 20 } },
      { places: [2, 3], award: { whb: 1, o: 10 } },
      { places: [4, 10], award: { b: 5000 } },
    ],
  },
  {
    id: 207,
    kind: 'collection',
    title: '中秋好礼',
    when: MID_AUTUMN,
    tag: STYPE_TAG.kLIMIT_TIME,
    after: 1,
    banner: 'moonGifts',
    rules: [...collecting('一个月饼')({ drop: MOONCAKES }), '兑换奖励不影响“中秋学堂”的名次。'],
    items: ['yb'],
    swaps: [
      [{ yb: 5 }, { ac: 1 }, 10],
      [{ yb: 150 }, { qt7: 1 }, 1],
      [{ yb: 200 }, { yb7: 1 }, 1],
      [{ yb: 3 }, { b: 400 }],
    ],
  },
  {
    id: 208,
    kind: 'tasks',
    title: '五一出海',
    when: yearly(5, 1, 7),
    ...FEAST,
    banner: 'mayDay',
    rules: ['活动期间完成任务即可领取奖励。', '五一勋章可以在兑换中心换取渔夫双肩包。'],
    tasks: [
      {
        text: '捕获#条鱼',
        counts: 'fish',
        link: TO_SEA,
        stages: [
          [510, { b: 5100 }],
          [2000, { o: 15 }],
          [5100, { xz51: 1 }],
        ],
      },
      { text: '活动期间登录#天', counts: 'days', stages: [[5, { b: 5100, sc: 1 }]] },
    ],
  },
  {
    id: 205,
    kind: 'rank',
    title: '知识海洋',
    when: every(56, { after: 28, days: 14 }),
    after: 1,
    banner: 'knowledge',
    // The offset of 28 days puts this run halfway between two runs of the anniversary, which has
    // the same cycle of 56 days. On day 30 the run is that of days 28 to 41. On day 10, floor((10
    // - 28) / 56) = -1 gives the run that began on day -28 and is already over.
    rules: ({ least }) => ['在渔场中参加猜灯谜，每答对一题得1分。', `答对至少${least}题才能获得名次奖励。`, BY_MAIL],
    type: ENUM_RANK_TYPE.KNOWLEDGRSEA,
    counts: 'solved',
    outOf: 'riddles',
    least: 5,
    prizes: [
      { places: [1, 1], award: { b: 20_000, lc: 1 } },
      { places: [2, 3], award: { b: 10_000 } },
      { places: [4, 10], award: { o: 10 } },
    ],
  },
  {
    id: 206,
    kind: 'collection',
    title: '冬日暖礼',
    when: yearly(12, 18, 14),
    ...FEAST,
    banner: 'winter',
    rules: collecting('一个苹果或一只圣诞袜'),
    items: ['xma', 'xms'],
    drop: { keys: ['xma', 'xms'], chips: 20_000 },
    swaps: [
      [{ xma: 2, xms: 2 }, { fc: 1 }, 10],
      [{ xma: 30, xms: 30 }, { whb: 1, o: 5 }, 3],
      [{ xma: 80, xms: 80 }, { gq7: 1 }, 1],
      [{ xma: 1, xms: 1 }, { b: 250 }],
    ],
  },
  {
    id: 202,
    kind: 'mystery',
    title: '神秘商店',
    when: yearly(12, 24, 60),
    tag: STYPE_TAG.kDISCOUNT,
    banner: 'mystery',
    // A price of 0 in `renewals` is a free renewal: 0, 20, 50, 100 are quoted as one free and
    // three paid. The text puts the free ones first, so the zeros must lead the list. The run
    // crosses the new year: in January the start of this year is still ahead, so `yearly` falls
    // back to last December.
    rules: ({ offers, renewals }) => {
      const free = renewals.filter(price => price === 0).length;
      return [
        `商店每天0点上架${counted(offers)}件折扣商品，每件都有购买上限。`,
        `每天免费刷新${counted(free)}次，之后还能用Tamsu币刷新${counted(renewals.length - free)}次。`,
      ];
    },
    goods: [
      [{ b: 50_000 }, 1],
      [{ o: 40 }, 3],
      [{ ac: 10 }, 5],
      [{ fc: 10 }, 5],
      [{ sc: 10 }, 5],
      [{ cc: 10 }, 5],
      [{ st: 10 }, 3],
      [{ lc: 5 }, 1],
      [{ dc: 1 }, 3, 200],
      [{ gp7: 1 }, 1, 1200],
      [{ ss30: 1 }, 1, 3600],
    ],
    offers: 4,
    discounts: [
      { off: 8.8, weight: 45 },
      { off: 7, weight: 35 },
      { off: 5, weight: 16 },
      { off: 3.5, weight: 4 },
    ],
    renewals: [0, 20, 50, 100],
  },
];
