import { ENUM_GIFT_ID, ENUM_GIFT_TYPE } from '#fish/Core/Def/goods';
import { ENYM_INNER_TYPE } from '#fish/Core/Def/hall';
import type {
  BoostPack,
  DailyPack,
  GiftBought,
  GiftItem,
  MonthCard,
  PictureOffer,
  RechargeOffer,
} from '#fish/Net/Web/giftPack/types';
import type { InLink } from '#fish/Net/Web/types';
import { type Amounts, sumOf } from '../account/money.ts';
import { usable } from '../account/turretCards.ts';
import { unlockAward, unlockMultiple, unlockPrice } from '../account/unlocks.ts';
import { pictureAddress } from '../net/pictures.ts';
import { daily, weekly } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { monthCardOf, startMonthCard } from './monthCard.ts';
import { BOOST_TO_100, BOOST_TO_1000, DAILY_PACKS, PICTURE_OFFERS, RECHARGE_OFFERS } from './packs.ts';

export const RECHARGE_GIFT = 11;
export const PICTURE_GIFT = 12;
export const BOOST_100_GIFT = 13;
export const BOOST_1000_GIFT = 16;

/** The rules of a kind of gift pack. */
export interface GiftRules<T extends GiftItem = GiftItem> {
  type: ENUM_GIFT_TYPE;
  /** Items for a player. If the list is empty, the gift pack isn't offered. */
  list(world: World, user: User): T[];
  /** Return true if the item is shown, but can't be bought again. */
  isBought?(item: T): boolean;
  /** The award of a purchase. The default is the content of the item. */
  award?(user: User, item: T): Amounts;
  /** Called after a purchase. The result is added to the response. */
  sold(world: World, user: User, item: T): Partial<GiftBought> | undefined;
}

const boughtToday = daily('daily packs', () => ({ ids: [] as number[] }));
const boughtThisWeek = weekly('weekly packs', () => ({ ids: [] as number[] }));

/** A gift pack whose items can be bought once a week. */
const onceAWeek = <T extends GiftItem>(type: ENUM_GIFT_TYPE, items: (world: World) => T[]): GiftRules<T> => ({
  type,
  list: (world, user) => items(world).filter(({ productid }) => !boughtThisWeek(world, user).ids.includes(productid)),
  sold: (world, user, { productid }) => void boughtThisWeek(world, user).ids.push(productid),
});

const dailyPacks: GiftRules<DailyPack> = {
  type: ENUM_GIFT_TYPE.everyDay,
  list: (_world, user) => DAILY_PACKS.map(pack => ({ ...pack, haveget: boughtToday(user).ids.includes(pack.productid) ? 1 : 0 })),
  isBought: pack => pack.haveget === 1,
  sold: (_world, user, { productid }) => void boughtToday(user).ids.push(productid),
};

const monthCard: GiftRules<MonthCard> = {
  type: ENUM_GIFT_TYPE.monthly,
  list: (world, user) => [monthCardOf(world, user)],
  isBought: card => card.enable,
  award: (_user, card) => card.rebate,
  sold: (world, user) => void startMonthCard(world, user),
};

const boost = (from: number, pack: BoostPack): GiftRules<BoostPack> => ({
  type: ENUM_GIFT_TYPE.multipleup,
  list(_world, { multiple }) {
    if (multiple < from || multiple >= pack.multiple) return [];
    return [{ ...pack, goods: sumOf(pack.goods, { b: unlockAward(multiple, pack.multiple) }) }];
  },
  award(user, { goods: { o: shells = 0, ...goods }, multiple }) {
    const left = shells - unlockPrice(user.multiple, multiple);
    return left > 0 ? { ...goods, o: left } : goods;
  },
  sold(world, user, { multiple }) {
    unlockMultiple(world, user, multiple);
    return { extra: { to: multiple }, multiple };
  },
});

export const GIFTS = new Map<number, GiftRules>([
  [ENUM_GIFT_ID.everyDay, dailyPacks],
  [ENUM_GIFT_ID.monthly, monthCard],
  [
    RECHARGE_GIFT,
    onceAWeek<RechargeOffer>(ENUM_GIFT_TYPE.preference, () => RECHARGE_OFFERS.map(offer => ({ ...offer, limit: '一' }))),
  ],
  [
    PICTURE_GIFT,
    onceAWeek<PictureOffer>(ENUM_GIFT_TYPE.speedy, world =>
      PICTURE_OFFERS.map(({ poster, ...offer }) => ({ ...offer, url: pictureAddress(world, `served/shop/poster_${poster}`) })),
    ),
  ],
  [BOOST_100_GIFT, boost(0, BOOST_TO_100)],
  [BOOST_1000_GIFT, boost(BOOST_TO_100.multiple, BOOST_TO_1000)],
]);

/** The items of a gift pack, with what this player gets. */
export const itemsOf = (world: World, user: User, gift: GiftRules): GiftItem[] =>
  gift.list(world, user).map(item => ({ ...item, goods: usable(user, item.goods) }));

/** A link to a gift pack, if it is offered. */
export function linkTo(world: World, user: User, id: number): InLink | undefined {
  const gift = GIFTS.get(id);
  return gift?.list(world, user).length ? { link: ENYM_INNER_TYPE.kInnerTypeGiftPack, value: gift.type, param: id } : undefined;
}
