/*
 * Describes the activities that are permanent or come round in cycles of one, three or four weeks.
 * Cycles are counted from a Monday and are whole weeks, so their runs begin on Mondays, as the
 * rules tell the players. The feast and the lucky number share a cycle of 28 days and take turns.
 * Where the rules are a function, they quote the row's own settings.
 */
import { ENUM_RANK_TYPE } from '#fish/Core/Def/activity';
import { STYPE_TAG } from '#fish/Core/Def/goods';
import { always, every } from '../periods.ts';
import { counted, namesOf, short } from '../wording.ts';
import type { Activity } from './index.ts';
import { TO_LUCK_DRAW, TO_SEA, TO_SEA_GOD } from './links.ts';

/**
 * Weights by digit: the position in the list is the digit. They add up to 105, not 100, so they
 * are proportions rather than percentages: 6 has 3 of 105 and 9 has 6 of 105, while every other
 * digit has 12.
 */
const ANY_DIGIT = [12, 12, 12, 12, 12, 12, 3, 12, 12, 6];

/** Activities that are permanent or repeated every few weeks. */
export const REGULAR: Activity[] = [
  {
    id: 101,
    kind: 'tasks',
    title: '每周挑战',
    when: every(7),
    tag: STYPE_TAG.kHOT,
    popUp: true,
    banner: 'hunt',
    rules: [
      '捕鱼任务在任意渔场都可以完成。',
      '点击进度条上的礼盒，可以查看各阶段的奖励。',
      '任务每周一0点重置，未领取的奖励不予保留。',
    ],
    tasks: [
      {
        text: '捕获#条鱼',
        counts: 'fish',
        link: TO_SEA,
        stages: [
          [200, { b: 1000, ac: 1 }],
          [500, { b: 2000, fc: 2 }],
          [1000, { b: 3000, o: 5 }],
          [2000, { b: 5000, dc: 1, sc: 2 }],
        ],
      },
      {
        text: '捕鱼获得#鱼币',
        counts: 'won',
        link: TO_SEA,
        stages: [
          [1_000_000, { b: 5000 }],
          [2_500_000, { st: 2, dc: 1 }],
          [5_000_000, { whb: 2, lc: 1 }],
        ],
      },
      { text: '本周登录#天', counts: 'days', stages: [[3, { b: 2000, o: 5 }]] },
      { text: '捕获#条黄金鱼', counts: 'golden', link: TO_SEA, stages: [[20, { b: 3000, cc: 2 }]] },
      { text: '击败#个BOSS', counts: 'boss', link: TO_SEA, stages: [[3, { st: 2, o: 10 }]] },
      { text: '充值#元', counts: 'yuan', stages: [[6, { b: 6000, dc: 1 }]] },
    ],
  },
  {
    id: 102,
    kind: 'shells',
    title: '周周乐',
    when: every(7),
    posters: ['shellOpen', 'shellDone'],
    rules: ['每周可以免费开启一个贝壳。', '三份奖励随机藏在三个贝壳里，抽中每份奖励的概率相同。', '每周一0点开始新的一期。'],
    prizes: [{ b: 20_000 }, { b: 3000, ac: 3 }, { b: 5000, o: 10 }],
  },
  {
    id: 103,
    kind: 'collection',
    title: '美食盛宴',
    when: every(28, { days: 14 }),
    after: 1,
    tag: STYPE_TAG.kLIMIT_TIME,
    banner: 'feast',
    // `drop` is optional in the type, hence the `!`; this row must keep one. Its keys match
    // `items`, so each card that drops is also shown and accepted. On day 40 the feast is in its
    // run of days 28 to 41, while the latest run of the lucky number, days 14 to 27, is over. A
    // swap for 40 of each card takes 160 cards, or at least 3,200,000 coins won.
    rules: ({ drop }) => [
      `活动期间捕鱼，每获得${short(drop!.chips)}鱼币掉落一张美食卡。`,
      '集齐所需的美食卡即可兑换奖励。',
      '没用完的美食卡可以留到下一次盛宴。',
    ],
    items: ['hd', 'hz', 'bz', 'lz'],
    drop: { keys: ['hd', 'hz', 'bz', 'lz'], chips: 20_000 },
    swaps: [
      [{ hd: 2, hz: 2 }, { ac: 1 }, 10],
      [{ bz: 2, lz: 2 }, { fc: 1 }, 10],
      [{ hd: 15, hz: 15, bz: 15, lz: 15 }, { whb: 1, o: 5 }, 3],
      [{ hd: 40, hz: 40, bz: 40, lz: 40 }, { xt7: 1 }, 1],
      [{ hd: 1, hz: 1, bz: 1, lz: 1 }, { b: 500 }],
    ],
  },
  {
    id: 104,
    kind: 'luckyNumber',
    title: '幸运数字',
    when: every(28, { after: 14, days: 14 }),
    after: 2,
    tag: STYPE_TAG.kLIMIT_TIME,
    popUp: true,
    // Digits as keys are listed in ascending order, however `extras` is written, so `reverse` puts
    // 9 before 6. The first digit drawn is the units: 3, 1, 4, 2, 0 make 02413, and a 2 on the
    // sixth day gives 4826. The fifth digit counts ten thousands and the sixth multiplies
    // everything, so their odds favour small digits and keep the payout down. A 0 has weight 0 on
    // the sixth day, because it would wipe out the whole prize.
    rules: ({ daily, extras, after }) => {
      const extra = Object.entries(extras).map(([digit, award]) => `摇到${digit}额外获得${namesOf(award)}`);
      return [
        '每天签到一次，摇出一个幸运数字，不必连续签到。',
        '前5天的数字从右到左组成一个五位数，乘以第6天的数字，就是第7天可以领取的游戏豆。',
        `每次签到另得${short(daily.b!)}游戏豆；${extra.reverse().join('，')}。`,
        '各数字出现的概率不同：6和9较少出现，第5、6天小数字较多。',
        `活动结束前签满6天的，结束后${counted(after!)}天内仍可领奖。`,
      ];
    },
    odds: [
      ANY_DIGIT,
      ANY_DIGIT,
      ANY_DIGIT,
      ANY_DIGIT,
      [60, 28, 7, 2, 1, 1, 0.3, 0.3, 0.2, 0.2],
      [0, 45, 32, 14, 5, 2, 0.6, 0.6, 0.4, 0.4],
    ],
    daily: { b: 500 },
    extras: { 9: { whb: 1 }, 6: { whs: 1 } },
  },
  {
    id: 105,
    kind: 'rank',
    title: '捕鱼达人榜',
    when: every(21),
    banner: 'masters',
    // `every(21)` leaves `days` at the length of the cycle, so one run follows the other without a
    // gap. A run has three weekly issues: 1 + floor(20 / 7) = 3. The threshold in the text comes
    // from `least`, but the sentence about double points is fixed and must agree with `doubles`.
    rules: ({ least }) => [
      '捕鱼每获得1鱼币，增加1点活动积分。',
      '使用活动双倍卡后，30分钟内积分翻倍。',
      `每周一期，积分达到${short(least)}才能获得名次奖励；积分相同时，先达到的在前。`,
      '奖励在每期结束后通过邮件发放。',
    ],
    type: ENUM_RANK_TYPE.NORMAL,
    counts: 'won',
    doubles: true,
    least: 1_000_000,
    prizes: [
      { places: [1, 1], award: { whs: 1, st: 4 } },
      { places: [2, 3], award: { whb: 2, st: 2 } },
      { places: [4, 10], award: { whb: 1, dc: 1 } },
      { places: [11, 20], award: { b: 5000 } },
    ],
  },
  {
    id: 106,
    kind: 'plain',
    title: '海神降临',
    when: always,
    tag: STYPE_TAG.kPOPULAR,
    shows: { poster: 'seaGod', link: TO_SEA_GOD },
  },
  { id: 107, kind: 'plain', title: '幸运大转盘', when: always, shows: { poster: 'wheel', link: TO_LUCK_DRAW } },
  {
    id: 108,
    kind: 'tasks',
    title: '船长成就',
    when: always,
    tasks: [
      {
        text: '累计捕获#条鱼',
        counts: 'fish',
        link: TO_SEA,
        stages: [
          [10_000, { b: 10_000 }],
          [25_000, { b: 20_000, o: 20 }],
          [50_000, { fw7: 1, o: 50 }],
        ],
      },
      { text: '累计登录#天', counts: 'days', stages: [[30, { b: 10_000, lc: 1 }]] },
      { text: '累计击败#个BOSS', counts: 'boss', link: TO_SEA, stages: [[50, { whb: 2, st: 5 }]] },
      { text: '炮台倍率达到#', counts: 'multiple', link: TO_SEA, stages: [[5000, { whs: 1 }]] },
    ],
  },
];
