import { ENUM_NOVICE_GIFT_PACK_STATE as STATE } from '#fish/Core/Def/goods';
import type { NoviceAward, NoviceGift } from '#fish/Net/Web/giftPack/types';
import { give, wrapTotals } from '../account/money.ts';
import { usable } from '../account/turretCards.ts';
import { dayName, inSeconds, secondsToMidnight } from '../dates.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { NOVICE_GIFT } from './packs.ts';

const novice = personal('novice gift', () => ({ promised: '', claimed: false }));

/** The gift for new players. It is shown on the first day and can be claimed from the next day on. */
export function noviceGiftOf(world: World, user: User): NoviceGift['data'] {
  const gift = novice(user);
  gift.promised ||= world.today();
  const waits = world.today() <= gift.promised;
  return {
    award: usable(user, NOVICE_GIFT),
    current: inSeconds(world.time()),
    remain: waits ? secondsToMidnight(world) : 0,
    state: gift.claimed ? STATE.ending : waits ? STATE.watting : STATE.running,
  };
}

export const noviceRequests: Requests = {
  'GET /smallgame/welfare/beginner/info': request(
    {},
    (world, { user }): Answer<NoviceGift> => ({ data: noviceGiftOf(world, user) }),
  ),
  'POST /smallgame/welfare/beginner/reward': request({}, (world, { user }): Answer<NoviceAward> => {
    if (noviceGiftOf(world, user).state !== STATE.running) return refuse(1, '暂时还不能领取哦!');
    novice(user).claimed = true;
    const reward = usable(user, NOVICE_GIFT);
    return { reward, final: wrapTotals(give(world, user, 'novice gift', reward)) };
  }),
};

export const ripenNoviceGift = (user: User): void => void Object.assign(novice(user), { promised: dayName(0), claimed: false });
