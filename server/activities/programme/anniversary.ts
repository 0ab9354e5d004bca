/*
 * Describes the anniversary as data rows, one for each page, with a `kind` that names the
 * template. The pages feed each other: the duel hands out coins, which one ranking counts and the
 * gift page takes in exchange, while the numbers drawn for blessings add up in the other ranking,
 * whose best players share the pool. Five rows take their dates from JUBILEE; the wish page has a
 * yearly date of its own.
 */
import { ENUM_RANK_TYPE } from '#fish/Core/Def/activity';
import { STYPE_TAG } from '#fish/Core/Def/goods';
import { every, yearly } from '../periods.ts';
import type { RankRow } from '../templates/ranks.ts';
import { counted, short } from '../wording.ts';
import type { Activity } from './index.ts';

/** The shares of the best players in the pool. */
const SHARES: RankRow['prizes'] = [
  { places: [1, 1], award: {}, ratio: 0.29 },
  { places: [2, 3], award: {}, ratio: 0.145 },
  { places: [4, 10], award: {}, ratio: 0.06 },
];

/** Lists numbers, or their range if they are consecutive. */
const listed = (numbers: number[]): string =>
  numbers.length > 2 && numbers.at(-1)! - numbers[0]! === numbers.length - 1
    ? `${numbers[0]}到${numbers.at(-1)}`
    : numbers.join('、');

/** All pages of the anniversary are shown at the same time: two weeks, every eight weeks. */
const JUBILEE = { when: every(56, { days: 14 }), after: 1 };

/**
 * With JUBILEE, day 60 after the first Monday belongs to the run of days 56 to 69, since floor(60
 * / 56) = 1. A rung of the duel's `ladder` is points, then coins. A wish offer is the award, the
 * points needed in a day and the number of such days.
 */
export const ANNIVERSARY: Activity[] = [
  {
    id: 301,
    kind: 'duel',
    title: '周年积分赛',
    ...JUBILEE,
    before: 2,
    tag: STYPE_TAG.kONENEW,
    popUp: true,
    banner: 'duel',
    rules: [
      '捕鱼每获得1鱼币，增加1点捕鱼积分；每达成一个目标，周年币自动放入背包。',
      '每天可以参与一场对战，对战积分从参赛后开始计算；没有其他玩家报名时，由电脑担任对手。',
      '每天23点结算，双方按对战积分的比例瓜分周年币。23点后报名的，参加次日的对战。',
    ],
    ladder: [
      [100_000, 10],
      [500_000, 20],
      [1_000_000, 30],
      [3_000_000, 60],
      [10_000_000, 150],
      [30_000_000, 400],
    ],
    purse: 50,
  },
  {
    id: 302,
    kind: 'nafu',
    title: '周年纳福',
    ...JUBILEE,
    banner: 'blessing',
    // `listed` compares only the first and last number, so the numbers of a prize must ascend: 1
    // to 9 become a range because 9 - 1 is one less than their count, while 18, 28, 58, 68 are
    // written out. Keep each number under one prize only.
    rules: ({ price, prizes }) => [
      `活动期间每消耗${price}Tamsu币，获得一次纳福机会；没用完的机会在活动结束时作废。`,
      '每次纳福从1到99中随机得到一个数字，数字之和计入纳福榜。',
      ...prizes.map(([name, beans, numbers]) => `${name}${short(beans)}游戏豆：数字${listed(numbers)}。`),
      `每次纳福都会让奖池增加，奖池每周由纳福榜的前${counted(SHARES.at(-1)!.places[1])}名瓜分。`,
    ],
    price: 500,
    prizes: [
      ['一等奖', 50_000, [88]],
      ['二等奖', 20_000, [66, 99]],
      ['三等奖', 5000, [18, 28, 58, 68]],
      ['四等奖', 2000, [1, 2, 3, 4, 5, 6, 7, 8, 9]],
    ],
  },
  {
    id: 303,
    kind: 'rank',
    title: '纳福榜',
    ...JUBILEE,
    banner: 'blessed',
    // One draw adds at most 99, so 300 takes at least four draws. The ratios in SHARES are per
    // place and use up the whole pool: 0.29 + 2 * 0.145 + 7 * 0.06 = 1. A larger share for one
    // place must be taken from another.
    rules: ({ least }) => [
      `按本期纳福数字之和排名，数字之和达到${least}才能瓜分奖池。`,
      '每周一期，奖励在每期结束后通过邮件发放。',
    ],
    type: ENUM_RANK_TYPE.NAFU,
    counts: 'luckySum',
    least: 300,
    prizes: SHARES,
  },
  {
    id: 304,
    kind: 'rank',
    title: '周年币榜',
    ...JUBILEE,
    banner: 'coins',
    // Coins received are ranked, not coins held, so spending them on the gift page costs no place.
    // Three rungs of the duel's ladder give 60 coins; the fourth brings them to 120, past the 100
    // needed here.
    rules: ({ least }) => [
      '按本期获得的周年币排名，兑换奖励不影响名次。',
      `获得的周年币达到${least}才能获得名次奖励。`,
      '每周一期，奖励在每期结束后通过邮件发放。',
    ],
    type: ENUM_RANK_TYPE.ANNUALMEET,
    counts: 'jubileeCoins',
    least: 100,
    prizes: [
      { places: [1, 1], award: { whb: 3, lc: 1 } },
      { places: [2, 3], award: { whb: 1, st: 2 } },
      { places: [4, 10], award: { b: 5000 } },
    ],
  },
  {
    id: 305,
    kind: 'collection',
    title: '周年好礼',
    ...JUBILEE,
    banner: 'party',
    rules: ['参加周年积分赛，达成积分目标或进行每日对战，即可获得周年币。', '没用完的周年币会保留到活动返场。'],
    items: ['jnb'],
    swaps: [
      [{ jnb: 30 }, { sc: 1, ac: 1 }, 5],
      [{ jnb: 100 }, { anc2: 1, o: 10 }, 1],
      [{ jnb: 400 }, { gq7: 1 }, 1],
      [{ jnb: 10 }, { b: 500 }],
    ],
  },
  {
    id: 306,
    kind: 'wish',
    title: '周年许愿',
    when: yearly(8, 8, 365),
    banner: 'wish',
    rules: [
      '每年可以许一个愿望，许愿后不可修改。',
      '许愿积分 = 捕获鱼分值 * 炮台倍率，每天0点重新计算。',
      '当天的积分达到要求，即完成一天；在活动结束前累计完成规定的天数，就能领取奖励。',
      '奖励请在活动结束前领取；剩余天数不够完成的愿望不能再许。',
    ],
    offers: [
      [
        [{ b: 10_000 }, 200_000, 3],
        [{ b: 50_000 }, 500_000, 7],
        [{ b: 300_000 }, 1_000_000, 20],
        [{ b: 2_000_000 }, 3_000_000, 45],
      ],
      [
        [{ o: 20 }, 200_000, 3],
        [{ o: 100 }, 500_000, 7],
        [{ o: 500 }, 1_000_000, 20],
        [{ o: 2000 }, 3_000_000, 30],
      ],
      [
        [{ st: 5 }, 200_000, 4],
        [{ st: 20 }, 500_000, 7],
        [{ st: 120 }, 1_000_000, 20],
        [{ st: 600 }, 3_000_000, 35],
      ],
      [
        [{ whb: 1 }, 200_000, 3],
        [{ whs: 1 }, 500_000, 7],
        [{ whg: 1 }, 1_000_000, 18],
        [{ whd: 1 }, 3_000_000, 24],
      ],
      [
        [{ vh0: 1 }, 1_000_000, 30],
        [{ fw0: 1 }, 1_000_000, 45],
        [{ wf0: 1 }, 2_000_000, 45],
        [{ bh0: 1 }, 3_000_000, 60],
      ],
      [
        [{ cs: 2 }, 200_000, 3],
        [{ cs: 8 }, 500_000, 7],
        [{ cs: 30 }, 1_000_000, 15],
        [{ cs: 100 }, 3_000_000, 20],
      ],
    ],
  },
];
