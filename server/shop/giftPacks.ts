import { ENUM_GIFT_ID } from '#fish/Core/Def/goods';
import { type GiftAward, type GiftBought, type GiftDetails, GiftRefusal, type GiftStrip } from '#fish/Net/Web/giftPack/types';
import { trade, wrapTotals } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { choose } from '../net/dev.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { GIFTS, itemsOf } from './gifts.ts';
import { claimMonthAward, startMonthCard } from './monthCard.ts';
import { noviceRequests, ripenNoviceGift } from './novice.ts';
import { MONTH_CARD } from './packs.ts';
import { stripOf } from './strip.ts';

const IN_ROOM = 10;
const NO_GIFT = refuse(GiftRefusal.gone, '礼包不存在');
const ITEM = { giftid: 'int', productid: 'int' } as const;

const requests: Requests = {
  'GET /smallgame/welfare/showlist/v1': request(
    { position: 'int?' },
    (world, { user }, { position }): Answer<GiftStrip> => ({ data: stripOf(world, user, position === IN_ROOM) }),
  ),

  'GET /smallgame/gift/info': request({ giftid: 'int' }, (world, { user }, { giftid }): Answer<GiftDetails> => {
    const gift = GIFTS.get(giftid);
    if (!gift) return NO_GIFT;
    const list = itemsOf(world, user, gift);
    return list.length ? { data: { id: giftid, type: gift.type, list } } : refuse(GiftRefusal.over, '礼包已售完');
  }),

  'POST /smallgame/gift/purchase': request(ITEM, (world, { user }, { giftid, productid }): Answer<GiftBought> => {
    const gift = GIFTS.get(giftid);
    if (!gift) return NO_GIFT;
    const item = itemsOf(world, user, gift).find(one => one.productid === productid);
    if (!item || gift.isBought?.(item)) return refuse(GiftRefusal.over, '您已经买过该礼包了');
    const reward = gift.award?.(user, item) ?? item.goods;
    const totals = trade(world, user, 'gift pack', { d: item.price }, reward);
    if (!totals) return refuse(GiftRefusal.tooFewCoins, 'Tamsu币不足');
    return { reward, final: wrapTotals(totals), remain: user.coin, ...gift.sold(world, user, item) };
  }),

  'POST /smallgame/gift/claim': request(
    ITEM,
    (world, { user }, { giftid, productid }): Answer<GiftAward> =>
      giftid === ENUM_GIFT_ID.monthly && productid === MONTH_CARD.productid ? claimMonthAward(world, user) : NO_GIFT,
  ),

  ...noviceRequests,
};

export const giftPacks: Feature = {
  name: 'Gift packs',
  requests,
  commands: {
    'novice-gift': {
      does: 'Makes the novice gift available for a player, even if it was already claimed',
      args: { user: '' },
      run(world, args) {
        const { user } = choose(world, args);
        ripenNoviceGift(user);
        return `The gift waits for ${user.nick}.`;
      },
    },
    'month-card': {
      does: 'Gives a player a month card that begins today',
      args: { user: '' },
      run(world, args) {
        const { user } = choose(world, args);
        startMonthCard(world, user);
        return `${user.nick} has a month card.`;
      },
    },
  },
};
