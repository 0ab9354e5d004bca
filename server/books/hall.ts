/*
 * Plays a simulated player's time in the hall through the same requests that a client sends.
 * `claimGifts` collects what is free, `useProps` turns props into other things, and `spendCoins`
 * buys. They share small helpers for finding claimable goals, repeating a request and reading the
 * listed activities. Most answers are ignored, since a refusal simply means that there was nothing
 * to do.
 */
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { GoalStatus } from '#fish/Net/Web/activities/types';
import { propOfType } from '../account/money.ts';
import { MULTIPLES } from '../account/unlocks.ts';
import { PROGRAMME } from '../activities/programme/index.ts';
import { RODS } from '../fortune/rods.ts';
import { GIFTS } from '../shop/gifts.ts';
import { MONTH_CARD } from '../shop/packs.ts';
import type { Player } from './player.ts';

/** Actions of a simulated player in the hall. The player tries everything, and the server refuses what isn't allowed. */

/** The player recycles props if there are more than this. */
const PLENTY = 40;
const due = <T extends { status: number }>(goals: T[] = []): T[] => goals.filter(({ status }) => status === GoalStatus.claimable);
/**
 * The request is made in the loop condition, so the loop ends at the first refusal, or after 50
 * successes if none comes.
 */
const repeat = (act: () => { code: number }): void => {
  for (let times = 0; times < 50 && act().code === 0; times++);
};

/**
 * A draw must name the roulette's current `uniqueid`, so the info is read anew before each one.
 */
function draw({ get, post }: Player, category: number, type: number) {
  return post('roulette/draw', { category, type, uniqueid: get('roulette/info', { category }).data.roulette.uniqueid });
}

function listedActivities({ get }: Player) {
  const { activitys = [], welcome } = get('activity/beginerlist');
  const pages: { id: number }[] = [...get('activity/list').activitys, ...activitys, ...(welcome ? [welcome] : [])];
  // The lists only serve to tell which ids are shown to the player. The kind, which decides on the
  // requests, comes from the programme.
  return PROGRAMME.filter(row => pages.some(({ id }) => id === row.id)).map(({ id, kind }) => ({
    kind,
    // Fetches a page at the moment of the call, so that repeated actions work with current data.
    see: (path: string) => get(`activity/${path}`, { activityid: id }).data,
    keys: { activityid: id },
  }));
}

function claimActivities(player: Player): void {
  for (const { kind, see, keys } of listedActivities(player)) {
    const act = (path: string, more = {}) => player.post(`activity/${path}`, { ...keys, ...more });
    if (kind === 'tasks') for (const { id } of due<any>(see('taskinfo').tasks[0])) act('rewardtask', { taskid: id });
    // `index` counts from 0 and task ids from 1. If today's gift was already taken, `index` still
    // points at it and the claim is refused.
    if (kind === 'welcome') act('welcome/reward', { taskid: see('welcome/info').welcome.index + 1 });
    if (kind === 'shells') act('rewardfeedback', { option: 1 });
    if (kind === 'luckyNumber') act('luckynumber/draw');
    if (kind === 'duel') act('annual-score/battle');
    // Both requests are tried on every call: the wish succeeds once per run, and the reward is
    // refused until the wish is complete. Id 60 is 10 * 6 + 0, the first offer of the sixth
    // category.
    if (kind === 'wish') for (const path of ['wish', 'reward']) act(`annual-wish/${path}`, { wishid: 60 });
    // The issue is read again before each claim instead of being reused.
    if (kind === 'nafu') repeat(() => act('annual-nafu/reward', { count: 1, issue: see('annual-nafu/info').nafu.issue }));
    if (kind === 'fund') for (const { multiple } of see('fundinfo').alpha.list) act('rewardfund', { multiple });
    if (kind === 'sevenDays') {
      const { days, jackpot } = see('beginner/info').beginger;
      const goals = [jackpot.task, ...days.flatMap((day: { task: object; tasks: object[] }) => [day.task, ...day.tasks])];
      // The statuses come from one reading of the page, made before the first claim.
      for (const { id } of due(goals)) act('beginner/rewardtask', { taskid: id });
    }
  }
}

/** Claims everything that is free. */
export function claimGifts(player: Player): void {
  const { get, post } = player;
  for (const path of ['welfare/register/reward', 'welfare/beginner/reward', 'sign30/claim', 'angle/free', 'online/gift/v1'])
    post(path);
  post('online/reward/v1');
  post('gift/claim', { giftid: 15, productid: MONTH_CARD.productid });
  draw(player, 1, 0);
  for (const type of [1, 2]) post('noble/welfare/claim', { type, level: 0 });
  // Only levels whose `c` is 0 are claimed here, which keeps this function to free things.
  for (const { l: level, c } of get('noble/level/cfg').ps) if (c === 0) post('noble/welfare/claim', { type: 0, level });
  for (const { id, status } of post('mail/list').list) if (status.a) post('mail/attach', { mailid: id });
  for (const { wid, lucky } of post('wish/record').win) if (!lucky.award) post('wish/award', { wid });
  // completed tasks unlock the boxes
  for (const _ of ['tasks', 'boxes'])
    for (const { id } of due<any>(player.ask(Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { area: 3 }).tasks))
      player.ask(Id.MSGID_SMALL_GAME_QX_TASK_AWARD, { ids: [id] });
  claimActivities(player);
}

/** Uses all props in the backpack, and spends shells on the turret. */
export function useProps(player: Player): void {
  const { get, post, has, user } = player;
  for (const { type, amount } of get('packs').packs) {
    const { key, propType } = propOfType(type)!;
    if (propType === 'battery' || key === 'cs' || key === 'dc') post('consumepack', { packtype: type, amount });
  }
  for (const { id: pid, open, info } of post('angle/garden').sites) {
    if (info) post('angle/lure', { pid });
    // Takes the last rod in the order of `RODS` that the player still has. It is looked up for
    // each site, because the previous site may have used one up.
    const rod = Object.keys(RODS).findLast(has);
    if (open && rod) post('angle/rod', { pid, rod });
  }
  if (has('fl')) post('angle/lure', { pid: 1 });
  if (has('ws')) post('wish/pray', { gid: 1, num: Math.min(has('ws'), 20) });
  // This loop and the next end when the prop has run out, so they depend on each request consuming
  // some of it.
  while (has('lc')) draw(player, has('lc') >= 6 ? 2 : 1, 1);
  while (has('wbw')) post('world/boss/award/claim');
  for (const fid of [201, 202, 203, 204, 101]) repeat(() => post('synthesis/warhead/makeup', { fid, num: 1 }));
  // Recycles 20 at a time and once per prop in a call: 41 become 21, while 40 are left alone.
  for (const { key, num } of get('recycle/prop/list/v1').props)
    if (num > PLENTY) post('recycle/prop/claim/v1', { key, num: PLENTY / 2 });
  if (has('ec') >= 1000) post('exchangeobj/v1', { productid: 4403, amount: 1 });
  for (const { kind, see, keys } of listedActivities(player))
    for (const { id } of kind === 'collection' ? see('collection/info').collection.list : [])
      repeat(() => post('activity/collection/exchange', { ...keys, productid: id }));
  repeat(() => post('forgebat', { type: 1 }));
  // Tries the steps above the current multiple in their listed order and stops at the first that
  // is refused, so that none is skipped.
  for (const [multiple] of MULTIPLES.filter(([step]) => step > user.multiple))
    if (player.ask(Id.MSGID_FISH_GAME_UNLOCK_MULTIPLE, { multiple }).result_id) break;
}

/** Buys the fund and all gift packs that the player can afford. */
export function spendCoins(player: Player): void {
  const { get, post } = player;
  for (const { kind, see, keys } of listedActivities(player)) {
    if (kind === 'fund') post('activity/buyfund', { ...keys, type: 2 });
    // Buys one piece of the first item on the page.
    if (kind === 'mystery') post('activity/mystery/buy', { ...keys, index: see('mystery/info').lists[0].key, amount: 1 });
  }
  // Tries every product of every pack once. A pack without data counts as an empty list.
  for (const giftid of GIFTS.keys())
    for (const { productid } of get('gift/info', { giftid }).data?.list ?? []) post('gift/purchase', { giftid, productid });
}
