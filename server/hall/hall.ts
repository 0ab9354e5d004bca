/*
 * Answers the requests of the hall outside the tables: the player's state and balances, progress
 * in the tutorial, the gift for new players, and feedback. Progress and the gift are remembered as
 * numbers in `user.marks`, where a missing mark counts as not begun or not claimed. Feedback goes
 * into one list for the whole server.
 */
import type {
  Guidance,
  MoneyTotals,
  RegisterGift,
  RegisterGiftClaim,
  TempProps,
  TempPropVersion,
  UrlProps,
} from '#fish/Net/Web/process/types';
import type { PlayerState } from '#main/Net/Web/Account/types';
import { FUNS } from '../account/funs.ts';
import { type Amounts, give, wrapTotals } from '../account/money.ts';
import { nobilityOf } from '../account/nobility.ts';
import { userInfo } from '../account/players.ts';
import type { Feature } from '../feature.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { shared } from '../store/kept.ts';

/** Parts of the tutorial: id, name, number of steps, and the minimum multiple. Players can't skip those with ids from 201 on. */
export const GUIDES: [id: number, name: string, stages: number, from?: number][] = [
  [201, '进入渔场', 1],
  [202, '开始捕鱼', 1],
  [101, '自动开炮', 1],
  [102, '锻造炮台', 1],
  [103, '解锁倍率', 1],
  [104, '每日任务', 2, 100],
  [105, '弹头', 1],
  [106, '弹头合成', 5],
  [107, '渔村港湾炮台', 1],
  [108, '沿海码头炮台', 1],
  [109, '钓鱼', 3],
  [110, '红包', 1],
  [111, '更换炮台', 1],
  [112, '长按技能', 2],
];

/**
 * Both the paid amount and the reward shown to the client, so the two can't differ.
 */
const REGISTER_GIFT: Amounts = { b: 10_000, o: 20, ac: 3, sc: 3 };
/**
 * States of the gift for the client. They are derived from the player's mark and not stored
 * themselves.
 */
const CLAIMABLE = 2;
const CLAIMED = 3;

/**
 * The notes of all players, oldest first. Submitting a note also limits their number.
 */
export const feedback = shared('feedback', () => ({
  notes: [] as { user: number; time: number; content: string; contact: string }[],
}));

/**
 * Some answers are constant, such as the empty lists of props. The tutorial is filtered twice:
 * first by the player's multiple, then by progress, so a part with 2 steps is still sent after
 * step 1, but not after step 2.
 */
const requests: Requests = {
  'GET /smallgame/refresh': request(
    {},
    (world, { user }): Answer<PlayerState> => ({
      user_info: userInfo(world, user),
      exchange_card: user.exchange_card,
      noble_info: nobilityOf(world, user),
      funs: FUNS,
    }),
  ),
  'GET /smallgame/moneyupdate': request(
    {},
    (_world, { user: { bean, coin } }): Answer<MoneyTotals> => ({ user_info: { bean, coin } }),
  ),
  'GET /smallgame/funs': request({}, (): Answer<TempPropVersion> => ({ temprop: { version: '20200330' } })),
  'GET /smallgame/temp/props': request({}, (): Answer<TempProps> => ({ temprop: { prop_list: [] } })),
  'POST /smallgame/propslist': request({}, (): Answer<UrlProps> => ({ props: [] })),

  'POST /smallgame/noviceguicfg': request(
    {},
    (_world, { user }): Answer<Guidance> => ({
      guidance: GUIDES.filter(([, , , from = 0]) => user.multiple >= from)
        .map(([id, name, stage]) => ({
          id,
          name,
          force: id > 200,
          stage,
          dostage: user.marks[`guide${id}`] ?? 0,
        }))
        .filter(({ stage, dostage }) => dostage < stage),
    }),
  ),
  'POST /smallgame/noviceguidone': request({ id: 'int', stage: 'int' }, (_world, { user }, { id, stage }) => {
    const guide = GUIDES.find(([known]) => known === id);
    if (!guide) return refuse(1, '引导不存在');
    // Progress only grows and ends at the number of steps. For part 106 with 5 steps, a stored 3
    // and a reported 9 give 5, and a later report of 2 leaves it at 5. Repeated or late reports
    // therefore do no harm.
    user.marks[`guide${id}`] = Math.max(user.marks[`guide${id}`] ?? 0, Math.min(stage, guide[2]));
    return {};
  }),

  'GET /smallgame/welfare/register/info': request(
    {},
    (_world, { user }): Answer<RegisterGift> => ({
      data: { state: user.marks.registerGift ? CLAIMED : CLAIMABLE },
    }),
  ),
  'POST /smallgame/welfare/register/reward': request({}, (world, { user }): Answer<RegisterGiftClaim> => {
    // The same mark decides what the info request shows, so a claimed gift is also displayed as
    // claimed.
    if (user.marks.registerGift) return refuse(1, '礼包已经领取');
    user.marks.registerGift = 1;
    return { reward: REGISTER_GIFT, final: wrapTotals(give(world, user, 'first gift', REGISTER_GIFT)) };
  }),

  'POST /smallgame/feedback/submit': request({ content: 'text', contact: 'text' }, (world, { user }, { content, contact }) => {
    if (!content.trim()) return refuse(1, '反馈内容为空!');
    const { notes } = feedback(world);
    // Long texts are cut rather than refused, so the player gets no hint that the end is missing.
    notes.push({ user: user.id, time: world.time(), content: content.slice(0, 1000), contact: contact.slice(0, 100) });
    // Keeps the newest 200 notes. With 201, the oldest is removed. With fewer than 200 the count
    // is negative, which `splice` treats as 0.
    notes.splice(0, notes.length - 200);
    return {};
  }),
};

export const hall: Feature = { name: 'Hall', requests };
