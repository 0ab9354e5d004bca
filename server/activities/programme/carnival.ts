/*
 * Describes the pages for new players as data rows whose dates depend on the day each player
 * joined, not on the calendar. Most rows take their run from NEWCOMERS; the seven days' tasks have
 * a shorter run followed by a week for collecting rewards. The length of the carnival is exported
 * because a notice elsewhere quotes it, so that text follows when it changes.
 */
import { STYPE_TAG } from '#fish/Core/Def/goods';
import { firstDays } from '../periods.ts';
import { counted, namesOf } from '../wording.ts';
import type { Activity } from './index.ts';
import { TO_SEA } from './links.ts';

/** Length of the carnival. */
export const DAYS = 14;
/**
 * The run starts at midnight of the day of joining, but its days are counted from four hours after
 * joining. Someone who joins at 10:00 gets 14 calendar days; someone who joins at 21:00 gets the
 * rest of that evening and 14 more, because 21 + 4 passes midnight.
 */
const NEWCOMERS = { carnival: true, when: firstDays(DAYS) };

/** The carnival: activities for a player's first two weeks. */
export const CARNIVAL: Activity[] = [
  {
    id: 401,
    kind: 'welcome',
    title: '恭贺驾到',
    ...NEWCOMERS,
    // all seven days together give enough noble experience for level 2
    gifts: [
      { b: 5000, ac: 3 },
      { b: 6000, n: 100 },
      { vh3: 1, sc: 2 },
      { b: 8000, o: 15 },
      { st: 3, fc: 3 },
      { b: 10_000, lc: 1 },
      { whb: 1, n: 900 },
    ],
  },
  {
    id: 402,
    kind: 'sevenDays',
    title: '七日任务',
    carnival: true,
    when: firstDays(7),
    after: 7,
    tag: STYPE_TAG.kNEW_PEOPLE,
    // The days quoted are 7 + 7 = 14: one for each entry of `days`, then those of `after`. They
    // don't come from DAYS, so a change of the carnival's length must be made here too. `days`
    // needs as many entries as `firstDays` is given. The first item of a task is a key of `looks`,
    // which holds its text and picture, so a new kind of task needs an entry there; `#` marks the
    // place of the target.
    rules: ({ days, after, prize }) => [
      `每天开放一组任务，只能在当天完成；已完成任务的奖励在注册后的${days.length + after!}天内都可领取。`,
      '完成当天的全部任务，可以开启当天的宝箱。',
      `${counted(days.length)}天的任务全部完成，即可领取永久炮台“${namesOf(prize)}”。`,
    ],
    looks: {
      fish: ['捕获#条鱼', 'fish0'],
      big: ['捕获#条大型鱼', 'fish216'],
      golden: ['捕获#条黄金鱼', 'fish504'],
      boss: ['击败#个BOSS', 'fish402'],
      won: ['捕鱼获得#鱼币', 'money0'],
      shots: ['发射#发炮弹', 'shot'],
      ac: ['使用瞄准技能#次', 'aim'],
      fc: ['使用冰冻技能#次', 'freeze'],
      skills: ['使用#次技能', 'skill'],
    },
    days: [
      {
        chest: { b: 3000 },
        tasks: [
          ['fish', 20, { b: 500 }],
          ['shots', 200, { o: 3 }],
          ['ac', 1, { ac: 2 }],
          ['won', 20_000, { b: 1000 }],
        ],
      },
      {
        chest: { b: 4000 },
        tasks: [
          ['fish', 50, { b: 800 }],
          ['fc', 1, { fc: 2 }],
          ['big', 2, { o: 4 }],
          ['won', 50_000, { b: 1000 }],
        ],
      },
      {
        chest: { pr1: 1 },
        tasks: [
          ['fish', 80, { b: 1000 }],
          ['golden', 2, { o: 5 }],
          ['skills', 3, { sc: 1, cc: 1 }],
          ['won', 80_000, { b: 1500 }],
        ],
      },
      {
        chest: { b: 6000 },
        tasks: [
          ['shots', 1000, { b: 1000 }],
          ['big', 5, { o: 5 }],
          ['ac', 2, { ac: 3 }],
          ['won', 120_000, { b: 1500 }],
        ],
      },
      {
        chest: { st: 3 },
        tasks: [
          ['fish', 150, { b: 1500 }],
          ['golden', 4, { o: 6 }],
          ['fc', 2, { fc: 3 }],
          ['won', 160_000, { b: 2000 }],
        ],
      },
      {
        chest: { b: 8000 },
        tasks: [
          ['fish', 200, { b: 1500 }],
          ['big', 10, { o: 8 }],
          ['skills', 5, { sc: 2, cc: 2 }],
          ['won', 200_000, { b: 2000 }],
        ],
      },
      {
        chest: { whb: 1 },
        tasks: [
          ['fish', 250, { b: 2000 }],
          ['golden', 6, { o: 10 }],
          ['boss', 1, { st: 2 }],
          ['won', 300_000, { b: 3000 }],
        ],
      },
    ],
    prize: { pr0: 1 },
  },
  {
    id: 403,
    kind: 'tasks',
    title: '新手试炼',
    ...NEWCOMERS,
    banner: 'rookie',
    rules: [`注册后的${DAYS}天内完成任务即可领取奖励。`, '每个任务的奖励只能领取一次。'],
    tasks: [
      {
        text: '炮台倍率达到#',
        counts: 'multiple',
        link: TO_SEA,
        stages: [
          [100, { b: 2000, o: 5 }],
          [200, { b: 4000, o: 10 }],
          [300, { b: 6000, st: 2 }],
          [500, { b: 10_000, fw3: 1 }],
        ],
      },
      { text: '使用狂暴技能#次', counts: 'sc', link: TO_SEA, stages: [[1, { sc: 2 }]] },
      { text: '使用召唤技能#次', counts: 'cc', link: TO_SEA, stages: [[1, { cc: 2 }]] },
      { text: '击败#个BOSS', counts: 'boss', link: TO_SEA, stages: [[1, { b: 5000, o: 10 }]] },
    ],
  },
  {
    id: 404,
    kind: 'fund',
    title: '成长基金',
    ...NEWCOMERS,
    // the fund pays out long after it can be bought
    after: 3650,
    tag: STYPE_TAG.kPURCHASE,
    // A rung is the multiple to reach, then its award. Rung 0 is met at once, which makes it the
    // award for opening the fund. A player may still buy at a multiple of 800 and then has five of
    // the six rungs within reach, with only 1000 left to work for. Buying ends with the run, while
    // `after` keeps the page for the later awards. The second plan costs five times as much as the
    // first, and its amounts of `b` are five times as high on every rung; keep that in mind when
    // changing one of them.
    rules: ({ limit }) => [
      `两种基金只能选购一种；注册后的${DAYS}天内，炮台倍率不超过${limit}时可以购买。`,
      '购买后立即可以领取开通奖励，其余奖励在炮台倍率达到要求后领取。',
      '基金奖励长期保留，直到全部领完。',
    ],
    limit: 800,
    plans: [
      {
        price: 600,
        rungs: [
          [0, { b: 30_000, ac: 5 }],
          [100, { b: 10_000, o: 10 }],
          [300, { b: 20_000, o: 20 }],
          [500, { b: 30_000, sc: 5 }],
          [800, { b: 40_000, st: 5 }],
          [1000, { b: 50_000, vh7: 1 }],
        ],
      },
      {
        price: 3000,
        rungs: [
          [0, { b: 150_000, fw7: 1 }],
          [100, { b: 50_000, o: 50 }],
          [300, { b: 100_000, o: 100 }],
          [500, { b: 150_000, sc: 20 }],
          [800, { b: 200_000, st: 20 }],
          [1000, { b: 250_000, wf30: 1 }],
        ],
      },
    ],
  },
  { id: 405, kind: 'plain', title: '扬帆起航', ...NEWCOMERS, shows: { poster: 'sail', link: TO_SEA } },
];
