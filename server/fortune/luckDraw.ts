/*
 * Serves the luck draw: it shows a board with its prices and odds, and carries out free, single
 * and five-fold draws. A client first asks for the board and gets an id made from its content,
 * which it must send back with the draw. A draw passes its checks before anything is paid, then
 * spins on the player's meter for that board and settles price and awards in a single trade.
 * Meters are kept per player and board, while the free draw is one per day across all boards.
 */
import { createHash } from 'node:crypto';
import { Draw, type Drawn, DrawRefusal, type LuckBoard } from '#fish/Net/Web/luckDraw/types';
import { inWords, sumOf, total, trade, wrapTotals } from '../account/money.ts';
import { WORTH } from '../account/worth.ts';
import { secondsToMidnight } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { REASONS } from '../happenings.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, refuse, request } from '../net/requests.ts';
import { daily, personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { BOARDS, type Board, SURE, spin } from './boards.ts';
import { EARNS, takeFreebie } from './freebies.ts';
import { winLog } from './records.ts';

/** Price of a missing luck coin in premium coins. */
const COIN_PRICE = WORTH.lc / WORTH.d;
const DRAWS = ['免费抽', '单抽', '5连抽'];

const meters = personal('luck', () => ({ boards: {} as Record<number, { luck: number }> }));
const today = daily('luckDraw', () => ({ tookFree: false }));
const prizes = winLog('luckDraw');

const meterOf = (user: User, category: number) => (meters(user).boards[category] ??= { luck: 0 });
/** Id of the board's content. It prevents draws on an outdated board. */
const idOf = (board: Board): string => createHash('sha256').update(JSON.stringify(board)).digest('hex').slice(0, 12);
/**
 * A countdown of 0 means that the free draw is ready. Boards without a free draw leave the field
 * out altogether.
 */
const countdownOf = (world: World, user: User, { free }: Board) =>
  free ? { countdown: today(user).tookFree ? secondsToMidnight(world) : 0 } : {};

/**
 * Sorting a copy matters here: sorting the cells in place would reorder the awards sent to the
 * client and change the result of idOf. The rarest award comes first; a weight of 1 in a total of
 * 8 is listed as 12.5%.
 */
function rulesOf({ rules, cells }: Board): string {
  const all = cells.reduce((sum, { weight }) => sum + weight, 0);
  const odds = cells
    .toSorted((a, b) => a.weight - b.weight)
    .map(({ award, weight }) => `${inWords(award)}：${((100 * weight) / all).toFixed(1)}%`);
  const lines = [...rules, `幸运币不足时，可按每枚${COIN_PRICE}Tamsu币补足。`, '各奖品的概率：'];
  return [...lines.map((line, i) => `${i + 1}.${line}`), ...odds].join('\n');
}

function show(world: World, user: User, category: number): Answer<LuckBoard> {
  const board = BOARDS[category];
  if (!board) return refuse(DrawRefusal.over, '不在活动期间内');
  const roulette = {
    awards: board.cells.map(({ weight, ...cell }) => cell),
    once_price: board.price,
    five_price: 5 * board.price,
    worth: COIN_PRICE,
    luck: meterOf(user, category).luck,
    ...countdownOf(world, user, board),
    uniqueid: idOf(board),
    luckycoin: total(user, 'lc'),
    rulestr: rulesOf(board),
  };
  return { data: { roulette } };
}

function draw(world: World, user: User, category: number, type: number, id: string): Answer<Drawn> {
  const board = BOARDS[category];
  if (!board) return refuse(DrawRefusal.over, '不在活动期间内');
  const isFree = type === Draw.free;
  if (id !== idOf(board) || !DRAWS[type] || (isFree && (!board.free || today(user).tookFree)))
    return refuse(DrawRefusal.stale, '数据异常');
  // For a free draw this has to be the last check that can fail, because takeFreebie counts the
  // free thing at once. The tip is 100,000 / 10,000 = 10, shown as 10万.
  if (isFree && !takeFreebie(user)) return refuse(DrawRefusal.paused, '请先玩会游戏再来抽奖吧', { tip: `${EARNS / 10_000}万` });
  const cost = isFree ? 0 : board.price * (type === Draw.five ? 5 : 1);
  // Luck coins are used up first and premium coins cover the rest. At a price of 2, five draws
  // cost 10; a player with 7 luck coins pays lc = 7 and d = 3 * COIN_PRICE.
  const lc = Math.min(cost, total(user, 'lc'));
  const d = (cost - lc) * COIN_PRICE;
  if (d > user.coin) return refuse(DrawRefusal.tooFewCoins, 'Tamsu币不足');

  // This must be set before the answer is built, so that its countdown runs to midnight instead of
  // showing 0.
  if (isFree) today(user).tookFree = true;
  const meter = meterOf(user, category);
  // The spins share one meter, so its luck carries over from one spin to the next, and the answer
  // reports the value after the last.
  const cells = Array.from({ length: type === Draw.five ? board.five : 1 }, () => spin(world, board, meter));
  const totals = trade(world, user, REASONS.luckDraw, { lc, d }, sumOf(...cells.map(({ award }) => award)))!;
  prizes.add(
    world,
    user,
    cells.map(({ award }) => ({ category, type: DRAWS[type], award })),
  );
  return {
    awards: cells.map(({ index, tag, award }) => ({ index, tag, award })),
    luck: meter.luck,
    ...countdownOf(world, user, board),
    reward: { lk: cells.reduce((sum, { luck }) => sum + luck, 0) },
    final: wrapTotals(totals),
    remain: user.coin,
  };
}

export const luckDraw: Feature = {
  name: 'Luck draw',
  requests: {
    'GET /smallgame/roulette/info': request({ category: 'int' }, (world, { user }, { category }) => show(world, user, category)),
    'POST /smallgame/roulette/draw': request({ category: 'int', type: 'int', uniqueid: 'text' }, (world, { user }, sent) =>
      draw(world, user, sent.category, sent.type, sent.uniqueid),
    ),
    'GET /smallgame/records/roulette': prizes.request,
  },
  commands: {
    luck: {
      does: "Sets a player's luck on both boards of the luck draw, and makes the free draw available again",
      args: { user: '', luck: '100' },
      run(world, args) {
        const { user } = choose(world, args);
        const luck = Math.floor(number(args.luck, SURE, 0, SURE));
        for (const category of Object.keys(BOARDS)) meterOf(user, Number(category)).luck = luck;
        today(user).tookFree = false;
        return `${user.nick} has the luck ${luck}.`;
      },
    },
  },
};
