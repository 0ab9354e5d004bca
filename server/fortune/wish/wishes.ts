/*
 * Sells entries for prizes against wish stones, shows players how their wishes ended, and hands
 * over what they have won. The rounds with their entries and draws come from `pool.ts` and are
 * shared by all requests, the tick and the commands, while each player has a list of own wishes,
 * which `recent` prunes. A wish starts in `pray`, gets its draw when the rounds are brought up to
 * date, appears in `records`, and ends with `claim`. Opening hours restrict `list` and `pray`, but
 * not records and claims, so a prize can also be collected while the pool is closed.
 */
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { Delivery } from '#fish/Net/Web/exchange/types';
import {
  type Playback,
  type Prayed,
  Watch,
  type WishItem,
  type WishList,
  WishOutcome,
  type WishPrize,
  type WishRecord,
  type WishRecords,
} from '#fish/Net/Web/fortune/types';
import { give, pay, total, wrapTotals } from '../../account/money.ts';
import { DAY } from '../../dates.ts';
import { addressOf, isPhone, isWhole } from '../../exchange/address.ts';
import { takeCredit } from '../../exchange/counter.ts';
import type { Feature } from '../../feature.ts';
import { REASONS } from '../../happenings.ts';
import { choose, number } from '../../net/dev.ts';
import { pictureAddress } from '../../net/pictures.ts';
import { type Answer, refuse, request } from '../../net/requests.ts';
import type { User, World } from '../../world.ts';
import {
  catchUp,
  drawIfDue,
  enter,
  entriesIn,
  guestsEnter,
  hoursOf,
  isOpen,
  isWanted,
  roundOf,
  shown,
  type Wish,
  wishesOf,
} from './pool.ts';
import { PRIZES, type Prize, prizeOf } from './prizes.ts';
import { wishStones } from './stones.ts';

const CLOSED = 4;
/** Time in which a prize can be claimed. Draws are kept as long. */
const KEPT = 30 * DAY;
/**
 * Number of places at the head of a player's list in which lost draws are kept. Wishes that wait
 * or have won may stand behind them.
 */
const LISTED = 50;

const iconOf = (world: World, { picture }: Prize): string => pictureAddress(world, `served/wish/${picture}`);

/**
 * Combines the fixed terms of a prize with the state of its current round. `mine` counts the
 * entries of this player, and `done` those of everybody. The remaining time is rounded up to whole
 * seconds, so 1500 ms are sent as 2. Prizes without `minutes` have no countdown and send 0.
 */
function itemOf(world: World, user: User, prize: Prize): WishItem {
  const { gid, name, price, limit, target, minutes } = prize;
  const round = roundOf(world, prize);
  return {
    gid,
    name,
    price,
    limit,
    target,
    issue: round.issue,
    icon: iconOf(world, prize),
    mine: entriesIn(round, user.id),
    done: entriesIn(round),
    when: minutes ? 1 : 0,
    left: minutes ? Math.ceil((round.due - world.time()) / 1000) : 0,
    audit: prize.type === Delivery.credit ? 1 : 0,
  };
}

function list(world: World, user: User): Answer<WishList> {
  catchUp(world);
  const [begin, end] = hoursOf(world).map(ms => ms / 1000);
  const pool = { meteor: total(user, 'ws'), begin, end };
  // The refusal carries the stones and the opening hours, too, so the client has them even while
  // the pool is closed.
  if (!isOpen(world)) return refuse(CLOSED, '许愿池尚未开启', pool);
  return { ...pool, wishes: PRIZES.map(prize => itemOf(world, user, prize)) };
}

/** Adds entries for a prize. The client adds its own text before the reasons: "something went wrong, refresh and try again". */
function pray(world: World, user: User, gid: number, count: number): Answer<Prayed> {
  catchUp(world);
  const prize = prizeOf(gid);
  if (!prize || count < 1) return refuse(1, '（没有这个愿望）');
  if (!isOpen(world)) return refuse(CLOSED, '（许愿池尚未开启）');
  // The limit applies to the sum of old and new entries in the current round. With a limit of 20
  // and 18 entries, 2 more are accepted, but 3 are refused as a whole. This must come before
  // `pay`, which takes the stones.
  if (entriesIn(roundOf(world, prize), user.id) + count > prize.limit) return refuse(2, '（超过本期许愿上限）');
  // the client had an old count of stones, which a refresh corrects
  if (!pay(world, user, REASONS.wish, { ws: count * prize.price })) return refuse(3, '');
  // Called only to shorten the stored list before the new wish is entered. The result isn't
  // needed.
  recent(world, user);
  enter(world, prize, user.id, count);
  return { meteor: total(user, 'ws') };
}

/** The player's wishes, without old draws and the oldest lost ones. */
function recent(world: World, user: User): Wish[] {
  const mine = wishesOf(user);
  mine.list = mine.list.filter(({ gid, drawn }, i) => {
    // Wishes for a prize that is no longer in `PRIZES` are dropped, even if they wait for a draw.
    // `recordOf` and `claim` rely on this when they use `prizeOf` without a check.
    if (!prizeOf(gid) || !drawn) return !!prizeOf(gid);
    // `drawn.time` is in seconds, but the world's clock in milliseconds. After 30 days even a won
    // prize disappears, and with it the right to claim it.
    return world.time() - drawn.time * 1000 < KEPT && (i < LISTED || drawn.lucky.userid === user.id);
  });
  return mine.list;
}

/**
 * Expects a wish that `recent` has kept. Before the draw, the time is 0, `lucky` is missing, and
 * the number of all entries is that of the current round. Afterwards it is the number stored with
 * the draw.
 */
function recordOf(world: World, user: User, { wid, gid, issue, codes, drawn, claimed }: Wish): WishRecord {
  const prize = prizeOf(gid)!;
  return {
    wid,
    issue,
    status: !drawn ? WishOutcome.waiting : drawn.lucky.userid === user.id ? WishOutcome.won : WishOutcome.lost,
    time: drawn?.time ?? 0,
    goods: { icon: iconOf(world, prize), name: prize.name, type: prize.type },
    lucky: drawn && { ...shown(world, drawn).lucky, award: claimed ? 1 : 0 },
    codes: { mine: codes, all: drawn?.all ?? entriesIn(roundOf(world, prize)) },
  };
}

function records(world: World, user: User): WishRecords {
  // Only a waiting wish can change through a draw, so otherwise the rounds needn't be updated. The
  // list is read again below, because a draw may have changed what is kept.
  if (recent(world, user).some(({ drawn }) => !drawn)) catchUp(world);
  const pray = recent(world, user).map(wish => recordOf(world, user, wish));
  return { pray, win: pray.filter(({ status }) => status === WishOutcome.won) };
}

function claim(world: World, user: User, wid: number, phone: string): Answer<WishPrize> {
  const wish = recent(world, user).find(one => one.wid === wid);
  // A missing wish and one without a draw both give undefined here, which never equals the
  // player's id. So unknown, waiting and lost wishes are refused alike.
  if (wish?.drawn?.lucky.userid !== user.id) return refuse(1, '奖品不存在或已过期');
  if (wish.claimed) return refuse(2, '奖品已经领取过了');
  const { name, type, award, credit } = prizeOf(wish.gid)!;
  if (credit && !isPhone(phone)) return refuse(3, '请填写正确的手机号');
  // `takeCredit` returns a refusal if it can't deliver. It is passed on before the wish is marked,
  // so the player can try again later.
  const refusal = credit && takeCredit(world, user, credit, phone);
  if (refusal) return refusal;
  if (type === Delivery.parcel && !isWhole(addressOf(user))) return refuse(3, '请先填写收货地址');
  // Set after the last possible refusal and before anything is given, so that a refused claim
  // stays open and a successful one can't be repeated.
  wish.claimed = true;
  if (award) return { prize: award, final: wrapTotals(give(world, user, 'wish prize', award)) };
  world.happen('prize', { user, name, phone: credit && phone });
  return {};
}

function chosenPrize({ gid }: Record<string, string>): Prize {
  const prize = prizeOf(number(gid, 1));
  if (!prize) throw new Error(`The prizes are ${PRIZES.map(({ gid, name }) => `${gid} ${name}`).join(', ')}.`);
  return prize;
}

/** Draws the current round for a developer command. `fill` adds the missing entries. */
function drawNow(world: World, prize: Prize, fill: (missing: number) => void): string {
  // The round is filled first and then made due at this moment, so that prizes with a time limit
  // are drawn, too. The winner is read from the first of the past draws, which is the newest.
  const round = roundOf(world, prize);
  fill(prize.target - entriesIn(round));
  round.due = world.time();
  drawIfDue(world, prize);
  return `${round.past[0].lucky.nick} has won ${prize.name}.`;
}

export const wishes: Feature = {
  name: 'Wish pool',
  requests: {
    'POST /smallgame/wish/list': request({}, (world, { user }) => list(world, user)),
    'POST /smallgame/wish/pray': request({ gid: 'int', num: 'int' }, (world, { user }, { gid, num }) =>
      pray(world, user, gid, num),
    ),
    'POST /smallgame/wish/playback': request({ gid: 'int' }, (world, _player, { gid }): Answer<Playback> => {
      const prize = prizeOf(gid);
      return prize ? { playback: roundOf(world, prize).past.map(draw => shown(world, draw)) } : refuse(1, '没有这个愿望');
    }),
    'POST /smallgame/wish/record': request({}, (world, { user }) => records(world, user)),
    'POST /smallgame/wish/award': request({ wid: 'int', phone: 'text' }, (world, { user }, { wid, phone }) =>
      claim(world, user, wid, phone),
    ),
  },
  messages: world => ({
    [ID.MSGID_REGISTER_GROUP](userId, { s }) {
      world.links.get(userId)!.watchesWishes = s === Watch.begin;
    },
  }),
  table: wishStones,
  tick(world) {
    // Runs once a second. When nobody needs the current state, the work is left to the requests,
    // which catch up themselves.
    if (isWanted(world)) catchUp(world);
  },
  commands: {
    'wish-draw': {
      does: 'Fills a round of the wish pool with guests, and draws the winner',
      args: { gid: '1' },
      run(world, args) {
        const prize = chosenPrize(args);
        return drawNow(world, prize, missing => guestsEnter(world, prize, missing));
      },
    },
    'wish-win': {
      does: 'Lets a player win a prize of the wish pool (1 props, 5 phone credit, 6 a parcel)',
      args: { user: '', gid: '1' },
      run(world, args) {
        const { user } = choose(world, args);
        const prize = chosenPrize(args);
        // Entries of others could win, so a round that has already begun is drawn first. The
        // player then gets all entries of the next one, for example 36 for prize 1. That is more
        // than the limit of 20, which only `pray` checks, and costs no stones.
        if (entriesIn(roundOf(world, prize))) drawNow(world, prize, missing => guestsEnter(world, prize, missing));
        return drawNow(world, prize, missing => enter(world, prize, user.id, missing));
      },
    },
  },
};
