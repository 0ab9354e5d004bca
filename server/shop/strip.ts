import { ENUM_GIFT_ID, ENUM_GIFT_PACK_TYPE as ICON, ENUM_NOVICE_GIFT_PACK_STATE as NOVICE } from '#fish/Core/Def/goods';
import { ENYM_INNER_TYPE } from '#fish/Core/Def/hall';
import type { GiftIcon } from '#fish/Net/Web/giftPack/types';
import { unlockPrice } from '../account/unlocks.ts';
import { carnivalLeft } from '../activities/center.ts';
import type { User, World } from '../world.ts';
import { secondsOfWeekLeft } from './catalogue.ts';
import { BOOST_100_GIFT, BOOST_1000_GIFT, linkTo, RECHARGE_GIFT } from './gifts.ts';
import { noviceGiftOf } from './novice.ts';

/** In a room, this position is in the column of buttons instead of the drawer. */
const COLUMN = 100;

/** Returns an icon for the list of offers. Without a link, it is not shown. */
type Entry = (world: World, user: User, inRoom: boolean) => Pick<GiftIcon, 'type'> & Partial<GiftIcon>;

const boost =
  (type: ICON, gift: number): Entry =>
  (world, user) => ({ type, inlink: linkTo(world, user, gift) });

/** All offers. The hall shows the first four. */
const ENTRIES: Entry[] = [
  (world, user) => {
    const countdown = carnivalLeft(world, user);
    const inlink = countdown === undefined ? undefined : { link: ENYM_INNER_TYPE.kInnerTypeNewPlayer, value: 0 };
    return { type: ICON.newPlayer, inlink, countdown };
  },
  (world, user) => {
    const { state, remain } = noviceGiftOf(world, user);
    const inlink = state === NOVICE.ending ? undefined : { link: ENYM_INNER_TYPE.kInnerTypeNewGift, value: 0 };
    return { type: ICON.beginer_welfare, inlink, countdown: remain, red: state === NOVICE.running ? 1 : 0 };
  },
  boost(ICON.zhoshengbaibei, BOOST_100_GIFT),
  boost(ICON.zhoshengqianbei, BOOST_1000_GIFT),
  (world, user) => ({
    type: ICON.rechargeOffer,
    inlink: linkTo(world, user, RECHARGE_GIFT),
    countdown: secondsOfWeekLeft(world),
  }),
  // the hall has a separate button for this
  (world, user, inRoom) => ({
    type: ICON.everyDay,
    inlink: inRoom ? linkTo(world, user, ENUM_GIFT_ID.everyDay) : undefined,
    subposition: unlockPrice(user.multiple, Infinity) ? 0 : COLUMN,
  }),
];

export const stripOf = (world: World, user: User, inRoom: boolean): GiftIcon[] =>
  ENTRIES.flatMap(entry => {
    const { inlink, ...icon } = entry(world, user, inRoom);
    return inlink ? [{ countdown: 0, red: 0, subposition: 0, ...icon, inlink }] : [];
  });
