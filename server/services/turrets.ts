import { ENUM_BATTERY_STATUS } from '#fish/Core/AppDef';
import type { Wardrobe, WardrobeEntry } from '#fish/Net/Web/pack/types';
import { propOfType, total } from '../account/money.ts';
import { CARDS, FOR_GOOD, wardrobe } from '../account/turretCards.ts';
import { DAY } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, refuse, request } from '../net/requests.ts';
import { clock } from '../room/sea/sea.ts';
import { SKILL_TIME } from '../room/shots.ts';
import { showUser } from '../room/tables.ts';
import { placeOf } from '../room/world.ts';
import { turretOffers } from '../shop/catalogue.ts';
import type { User, World } from '../world.ts';

/** Turret skins. Using a turret card from the backpack extends the time of its skin and selects it. */

/** All players own this skin permanently. */
const CLASSIC = 1;

const SKINS = [CLASSIC, ...new Set(CARDS.map(({ turretType }) => turretType!))].sort((a, b) => a - b);

/** Remaining time of a skin in ms. -1 means permanent, 0 means that the player doesn't own it. */
export function skinLeft(world: World, user: User, skin: number): number {
  const until = skin === CLASSIC ? FOR_GOOD : (wardrobe(user).until[skin] ?? 0);
  return until === FOR_GOOD ? FOR_GOOD : Math.max(0, until - world.time());
}

/** Gives a skin for a number of days. -1 means permanently. */
export function grantSkin(world: World, user: User, skin: number, days: number): void {
  const left = skinLeft(world, user, skin);
  wardrobe(user).until[skin] = days === FOR_GOOD || left === FOR_GOOD ? FOR_GOOD : world.time() + left + days * DAY;
}

/** Selects a skin. All players at the table see it. */
export function wearSkin(world: World, user: User, skin: number): void {
  const own = wardrobe(user);
  own.earlier = [...own.earlier.filter(one => one !== user.battery), user.battery];
  user.battery = skin;
  const at = placeOf(world.rooms.world, user.id);
  if (at?.seat.joined) showUser(world.rooms.world, at);
}

/** Whether the skin can't be changed, because a running skill depends on it. */
export function isBusy(world: World, userId: number): boolean {
  const at = placeOf(world.rooms.world, userId);
  return !!at?.seat.skill && clock(at.table.sea, world.now()) < at.seat.skill.at + SKILL_TIME;
}

const isOver = (world: World, user: User): boolean =>
  user.battery !== CLASSIC && user.battery in wardrobe(user).until && skinLeft(world, user, user.battery) === 0;

/** When the time of a skin is over, the player gets back the one that was used before. */
function endTrial(world: World, userId: number): void {
  const seen = world.accounts.peek(userId)?.user;
  if (!seen || !isOver(world, seen) || isBusy(world, userId)) return;
  const user = world.user(userId)!;
  wearSkin(world, user, wardrobe(user).earlier.findLast(skin => skinLeft(world, user, skin)) ?? CLASSIC);
}

function entryOf(world: World, user: User, type: number): WardrobeEntry {
  const remain = skinLeft(world, user, type);
  const { using, needUse, needBuy } = ENUM_BATTERY_STATUS;
  return {
    type,
    remain,
    tag: remain ? 1 : 0,
    status: !remain ? needBuy : user.battery === type ? using : needUse,
    // the cheapest offer in the shop
    prop: turretOffers(world)
      .filter(offer => propOfType(offer.product_type)?.turretType === type)
      .sort((a, b) => a.price_amount - b.price_amount)[0],
    packs: CARDS.filter(card => card.turretType === type && total(user, card.key) > 0).map(card => ({
      type: card.product_type,
      amount: total(user, card.key),
    })),
  };
}

export const turrets: Feature = {
  name: 'Turrets',
  requests: {
    'GET /smallgame/batterys/v1': request({}, (world, { user }): Wardrobe => {
      endTrial(world, user.id);
      return { batterys: SKINS.map(skin => entryOf(world, user, skin)) };
    }),
    'POST /smallgame/usebattery': request({ batterytype: 'int' }, (world, { user }, { batterytype }): Answer<object> => {
      if (!skinLeft(world, user, batterytype)) return refuse(1, '您还没有这个炮台');
      if (isBusy(world, user.id)) return refuse(2, '瞄准或者狂暴状态下，不可更换炮台哦!');
      wearSkin(world, user, batterytype);
      return {};
    }),
  },
  hears: { login: (world, { user }) => endTrial(world, user.id) },
  tickPlayer: (world, { userId }) => endTrial(world, userId),
  commands: {
    turret: {
      does: 'Gives a player a turret skin (2 to 12) for a number of days (-1 is permanent), and selects it',
      args: { user: '', skin: '4', days: '1' },
      run(world, args) {
        const { user } = choose(world, args);
        const skin = number(args.skin, 4);
        if (!SKINS.includes(skin)) throw new Error('There is no such skin.');
        grantSkin(world, user, skin, Math.floor(number(args.days, 1, -1, 3650)));
        wearSkin(world, user, skin);
        return `${user.nick} uses skin ${skin}.`;
      },
    },
  },
};
