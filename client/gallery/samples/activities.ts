/*
 * Fills the activity views with sample server data. Small builders make the parts that several
 * pages share, such as the page head, tasks, players and rankings. Template pages go through
 * `page`, which stores the data in HallModel and then creates the prefab again, while the other
 * views get their data by a method call, by an event or from a model. Where an event is used, it
 * is sent after the view has been set up.
 */
import { instantiate, type Node, type Prefab, resources } from '#engine';
import { ACTIVEPAGE, ENUM_MESSAGE, LUAACTIVEINFO, STYPE_TAG, ENUM_LUA_ACTIVE_TYPE as Template } from '#fish/Core/AppDef';
import { tell } from '#fish/Mediators/dialog';
import { HallModel } from '#fish/Models/HallModel';
import type * as Wire from '#fish/Net/Web/activities/types';
import { dispatchEvent } from '#main/Event/EventWrapper';
import served from '../../../generated/served.json';
import table from '../../../generated/served.json?url';
import type { Sample, Samples } from '../main.ts';

/**
 * Looks the picture up under its served name and resolves the result against the location of the
 * table itself, so `wheel` becomes the entry for served/activity/wheel inside the cache folder
 * next to the table. A name that is not in the table raises no error here but gives a URL ending
 * in undefined, so a new picture needs an entry there first.
 */
const picture = (name: string): string =>
  new URL(`cache/${(served as Record<string, string>)[`served/activity/${name}`]}`, new URL(table, import.meta.url)).href;

/**
 * An empty banner is passed through without a lookup. Builders for single pages spread this object
 * first and add their own fields after it.
 */
const head = (banner: string, status = 3): Wire.PageHead => ({
  banner: banner && picture(banner),
  rulestr: '1. 在任意渔场捕鱼即可完成任务。',
  status,
  remain: 190_000,
  start_time: 1_790_000_000,
  end_time: 1_790_600_000,
});

/** The page of an activity reads its data when it loads, so it is created again after the data was set. */
const page = <K extends Wire.PageKind>(
  type: K,
  name: string,
  variants: Record<string, Wire.TemplatePages[K]>,
  then?: Sample,
): Samples => {
  // Serves both as the path to load and as the key in the samples table, so the two cannot drift
  // apart.
  const path = `prefab/active/${name}`;
  const show = (data: Wire.TemplatePages[K]) => (node: Node) => {
    // The data goes into the model before the prefab is created, since the page reads it while
    // loading. The type is stored beside it, and K ties the two together so that a page cannot be
    // given the data of another template.
    HallModel.activeInfo = Object.assign(new LUAACTIVEINFO(), { id: 1, type, data });
    // Read before destroy, because the callback below needs them to put the new node in the same
    // place.
    const { parent, x, y } = node;
    node.destroy();
    resources.load<Prefab>(path, 'prefab', (_, prefab) => {
      const made = Object.assign(instantiate(prefab!), { x, y });
      parent!.add(made);
      // Runs after the page was added to its parent, so an event sent from here can reach
      // listeners the page set up while loading. The rank page uses it to send awards under the id
      // that was just stored in HallModel.activeInfo.
      then?.(made);
    });
  };
  // Gives an object with the path as its single key, ready to be spread into the table. Two calls
  // with the same name would leave only the variants of the later one, which is why the pages of
  // one template use different names.
  return { [path]: Object.fromEntries(Object.entries(variants).map(([variant, data]) => [variant, show(data)])) };
};

/**
 * The arguments are created once, when the table is built, so every run of a sample passes the
 * same objects.
 */
const told =
  (member: string, ...data: unknown[]): Sample =>
  node =>
    tell(node, member, ...data);

/**
 * Only status 2 is shown partly done, with a schedule of 4; any other status gets the full target.
 * So goal(1, 2, 7) stands at 4 of 7, and goal(2, 3, 3) at 3 of 3.
 */
const goal = (id: number, status: number, target = 10): Wire.DayTask => ({
  id,
  status,
  target,
  schedule: status === 2 ? 4 : target,
  desc: `捕获${target}条鱼`,
  icon: 'fish0',
  award: { b: 2000, ac: 2 },
});
/**
 * Gives targets of 100, 200 and 300. Only the last has status 2, so it stands at 4 of 300 while
 * the other two are full.
 */
const stages = [4, 3, 2].map((status, i) => ({ ...goal(i, status, 100 * (i + 1)), category: 1 }));
/**
 * Every card has the same userid, so the two sides of a duel differ only in nick and schedule.
 */
const player = (nick: string): Wire.PlayerCard => ({ userid: 1, nick, avatarurl: '' });
const side = (nick: string, schedule: number): Wire.Duelist => ({ schedule, userinfo: player(nick) });
/**
 * The single row in the list repeats the value 86 and rank 1 of the player's own entry, so the two
 * agree. Index and current are both 2, matching the two date ranges.
 */
const ranking = (banner: string, type: number): Wire.RankPage => ({
  ...head(banner),
  rank: { type, value: 86, rank: 1, list: [{ ...player('追浪船长'), rank: 1, value: 86, rate: 72 }] },
  issue: { index: 2, current: 2 },
  dates: ['09.15-09.21', '09.22-09.28'],
});
/**
 * The price follows the type, 600 for type 1 and 1200 for type 2. The three steps have the
 * multiples 0, 100 and 200 with the states 3, 2 and 1, so each state appears once.
 */
const plan = (type: number): Wire.FundPlan => ({
  type,
  price: 600 * type,
  list: [3, 2, 1].map((state, i) => ({ multiple: 100 * i, state, awards: { b: 30_000, vh7: 1 } })),
});
const fund = (state: number): Wire.FundPage => ({
  state,
  rulestr: '',
  common: { min_multiple: 800 },
  plus: plan(1),
  alpha: plan(2),
});
/**
 * The current day is one past the numbers already drawn: three numbers give day 4, and six give
 * day 7.
 */
const lucky = (numbers: number[]): Wire.LuckyNumberPage => ({
  ...head(''),
  luckynumber: { current: numbers.length + 1, state: 0, numbers },
});
const wish = (state: number): Wire.WishPage => ({
  ...head('wish'),
  state,
  wish: { current: 30_000, score: 50_000, schedule: 3, target: 10, award: { whg: 1 } },
});
/**
 * A rival exists only in state 3; in other states the field is undefined. The schedule of 600,000
 * lies between the two steps of the list, so the first is reached and the second is not.
 */
const duel = (state: number, status = 3): Wire.DuelPage => ({
  ...head('duel', status),
  state,
  annual: {
    task: {
      schedule: 600_000,
      list: [
        [500_000, 20],
        [1_000_000, 30],
      ],
    },
    battle: {
      remain: 900,
      goal: 50,
      myself: side('追浪船长', 90_000),
      rival: state === 3 ? side('深蓝水手', 60_000) : undefined,
    },
  },
});
const offer: Wire.WishOffer = { wishid: 1, category: 4, award: { whg: 1 }, score: 1_000_000, target: 18 };
const prizes = [{ b: 20_000 }, { b: 3000, ac: 3 }, { vh7: 1 }] as Wire.ShellPage['awards'];
/**
 * The status comes from the id: odd ids get 1 and even ids get 0. The poster sample therefore
 * lists one activity of each kind.
 */
const listed = (id: number, title: string, tag: STYPE_TAG): ACTIVEPAGE =>
  Object.assign(new ACTIVEPAGE(), {
    id,
    title,
    tag,
    status: id % 2,
    type: ENUM_MESSAGE.PICTURE,
    template: Template.UNKNOWN,
  });

/**
 * In the new year shop the cost is derived from `off`, so 3.5 gives 35 against a price of 100. Its
 * last item uses the key `prayer` instead of its index, and only the first has purchases counted.
 */
export default {
  'prefab/active/prefab_active_view': {
    poster(node) {
      // The list is stored before the dialog is created. The event at the end carries id 1, the id
      // of the first activity in this list.
      HallModel.activeListInfo = { activitys: [listed(1, '海神降临', STYPE_TAG.kHOT), listed(2, '美食盛宴', STYPE_TAG.kOVER)] };
      tell(node, 'createActiveDialog', null);
      const content = { url: picture('seaGod') };
      dispatchEvent('NTF_CHANGE_ACTIVE_MESSAGE_CONTENT', { data: { id: 1, type: ENUM_MESSAGE.PICTURE, content } });
    },
    empty: told('createActiveDialog', null),
    noNotice: told('createActiveDialog', { type: 2 }),
  },
  'prefab/active/NewPlayerActive/prefab_new_player_choose_layer'(node) {
    HallModel.carnivaListInfo = { welcome: listed(1, '', STYPE_TAG.kNONE) };
    tell(node, 'initContent', null);
    // The seven statuses become days 1 to 7, while the task ids count from 0. None of them is 2,
    // so every task has its full schedule.
    const days = [4, 4, 3, 7, 7, 7, 7].map((status, i) => ({ day: i + 1, task: goal(i, status) }));
    dispatchEvent('NTF_CREAT_NEW_PLAY_SEVEN_DAYA_DIALOG', { data: { welcome: { index: 2, days } } });
  },
  'prefab/active/prefab_active_rule_view': told('refresh', head('').rulestr),
  'prefab/active/prefab_active_picture': told('refresh', picture('wheel')),
  'prefab/active/prefab_active_message': told('createMessagePlane', {
    data: {
      content: {
        title: '健康游戏倡议',
        body: [{ title: '合理安排时间', body: '请起身活动。' }],
        from: '团队',
        date: '2026-01-01',
      },
    },
  }),
  'prefab/active/prefab_shell_draw'(node) {
    tell(node, 'refreshData', { id: 1, awards: prizes });
    // Sent after refreshData, so the view already holds its own data when the message arrives.
    dispatchEvent('NTF_UPDATA_OPEN_SHELL_ACTIVE_HORN', [{ ...player('深蓝水手'), bean: 20_000, timestamp: 1_790_000_000 }]);
  },
  'prefab/active/AnnualActive/prefab_active_annual_nafu_award': {
    one: told('init', { numbers: [42] }),
    ten: told('init', { numbers: [7, 18, 23, 35, 41, 52, 64, 77, 88, 90], specials: [7, 88], reward: { b: 52_000 } }),
  },
  'prefab/active/AnnualActive/prefab_annual_wish_list_dlg': told('initView', { activeId: 1, data: [offer, offer] }),
  'prefab/active/AnnualActive/prefab_annual_wish_confirm_dlg': told('initView', offer),
  'prefab/active/AnnualActive/prefab_nafu_record'(node) {
    // The records are stored under 1, the same number that initView receives as activeId. Keep the
    // two equal, and fill the records before the call.
    HallModel.nafuRecords.take(1, [{ id: 1, number: 88, prize: '一等奖', bean: 50_000, time: '2026-08-08 15:30:19' }]);
    tell(node, 'initView', { activeId: 1 });
  },
  'prefab/active/AnnualActive/prefab_annual_dual_meet_record'(node) {
    // Stored under the activity id that initView gets below, as in the sample above.
    HallModel.duelRecords.take(1, [
      { date: '2026-08-08', score: 30, myself: side('追浪船长', 90_000), rival: side('深蓝水手', 60_000) },
    ]);
    tell(node, 'initView', 1);
  },
  ...page(Template.TASK_TEMPLATE, 'prefab_active_task_tempLate', {
    stages: { ...head('hunt'), tasks: [[...stages, goal(9, 3)]] },
    ended: { ...head('', 4), tasks: [[goal(1, 4), goal(2, 6), goal(3, 7)]] },
  }),
  ...page(Template.EXCHANGE_TEMPLATE, 'prefab_active_exchange_tempLate', {
    running: {
      ...head('dragonBoat'),
      collection: {
        packs: [{ type: 3002, amount: 7 }],
        list: [0, 5].map(current => ({ id: 1, consume: { zz: 5 }, goods: { cc: 1 }, limit: 5, current, state: 0 })),
      },
    },
  }),
  ...page(
    Template.RANK_TEMPLATE,
    'prefab_active_rank_tempLate_list',
    {
      doubled: { ...ranking('masters', 100), double_card: { type: 3001, amount: 1, countdown: 1500 } },
      knowledge: ranking('knowledge', 101),
      class: ranking('moon', 104),
    },
    () =>
      dispatchEvent('NTF_UPDATE_RANK_AWARD', {
        activeId: HallModel.activeInfo.id,
        list: [{ rank: [1, 5], award: [{ index: 1, amount: 5000 }] }],
        assets: { 1: { url: picture('prize/b'), name: '游戏豆', desc: '' } },
      }),
  ),
  ...page(Template.BATTERY_TASK, 'BatteryTask/prefab_active_battery_task', {
    thirdDay: {
      ...head(''),
      beginger: {
        jackpot: { current: 3, task: goal(1, 2, 7) },
        days: Array.from({ length: 7 }, (_, red) => ({ red, task: goal(2, 3, 3), tasks: [goal(3, 3), goal(4, 4), goal(5, 6)] })),
      },
    },
  }),
  ...page(Template.GROWTH_FUND, 'prefab_active_growth_fund_choose', { onSale: fund(0) }),
  ...page(Template.GROWTH_FUND, 'prefab_active_graw_fund_task', { bought: fund(1) }),
  ...page(Template.ROULETTE, 'prefab_active_roulette', { fourthDay: lucky([3, 9, 6]), lastDay: lucky([3, 9, 6, 0, 1, 2]) }),
  ...page(Template.OPEN_SHELL, 'prefab_open_shell', {
    drawn: { ...head(''), state: 1, openbanner: '', closebanner: picture('shellDone'), awards: prizes },
  }),
  ...page(Template.ANNUAL_NAFU, 'AnnualActive/prefab_active_annual_nafu', {
    running: { ...head('blessing'), nafu: { issue: 1, chance: 12, pool: 1_234_567 } },
  }),
  ...page(Template.ANNUAL_WISH, 'AnnualActive/prefab_active_annual_wish', {
    none: wish(0),
    failed: wish(2),
    complete: wish(3),
    claimed: wish(4),
  }),
  ...page(Template.ANNUAL_DUAL_MEET, 'AnnualActive/prefab_active_annual_dual_meet', {
    coming: duel(0, 2),
    matching: duel(2),
    running: duel(3),
  }),
  ...page(Template.NEW_YEAR_SHOP, 'prefab_active_new_year_shop', {
    running: {
      ...head('mystery'),
      lists: [3.5, 5, 7, 8.8, 10].map((off, i) => ({
        key: i < 4 ? String(i) : 'prayer',
        goods: { ac: 10 },
        des: '',
        off,
        price: 100,
        cost: off * 10,
        buys: i ? 0 : 2,
        limit: 2,
      })),
    },
  }),
} satisfies Samples;
