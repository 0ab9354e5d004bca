import { type Backpack, type Pack, PropUse, type PropUsed, type Recycled, type RecycleList } from '#fish/Net/Web/pack/types';
import { type Amounts, give, inWords, PROPS, propOfType, times, total, trade, wrapTotals } from '../account/money.ts';
import { FOR_GOOD } from '../account/turretCards.ts';
import { shellsFor, WORTH } from '../account/worth.ts';
import type { Feature } from '../feature.ts';
import { REASONS } from '../happenings.ts';
import { choose } from '../net/dev.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { BUNDLES } from '../shop/catalogue.ts';
import { METALS } from '../weapons/metals.ts';
import type { User, World } from '../world.ts';
import { grantSkin, isBusy, skinLeft, wearSkin } from './turrets.ts';

type Prop = NonNullable<ReturnType<typeof PROPS.get>>;

/** Contents of props that are packs. */
const CONTENTS: Record<string, Amounts | undefined> = Object.fromEntries(BUNDLES.map(({ sells, holds }) => [sells[0], holds]));
/** These props have an effect in another feature, which listens to the trade `used`. */
const SPENT = ['dc'];
/** Currencies and points. The backpack doesn't show them. */
const HIDDEN = 'c b d o s g e n ap lk vcb vhd sjs'.split(' ');

const LEADS: [PropUse, keys: string][] = [
  [PropUse.awardExchange, 'jnb nym xz51 anc2'],
  [PropUse.wish, 'ws'],
  [PropUse.game, 'ac sc fc cc whb whs whg whd ei1 ei2 ei3 ei4 sr cbp rc'],
  [PropUse.exchange, 'ec'],
  [PropUse.forge, 'st'],
  [PropUse.synthesis, 'whe pwb pws pwg pwd'],
  [PropUse.angling, 'fl frb frc frs frg'],
  [PropUse.worldBoss, 'wbw'],
];
const USES = new Map(LEADS.flatMap(([use, keys]) => keys.split(' ').map(key => [key, use])));

const isBatch = ({ key }: Prop): boolean => key in CONTENTS || SPENT.includes(key);
const isConsumed = (prop: Prop): boolean => isBatch(prop) || prop.propType === 'battery';

const packsOf = (user: User): Pack[] =>
  [...PROPS.values()]
    .filter(({ key }) => !HIDDEN.includes(key) && total(user, key) > 0)
    .map(prop => ({
      type: prop.product_type,
      amount: total(user, prop.key),
      use: isConsumed(prop) ? PropUse.consume : (USES.get(prop.key) ?? PropUse.none),
      gift: 0,
      batch: Number(isBatch(prop)),
    }));

/** An error whose `message` the backpack shows. */
const cannot = (code: number, message: string) => refuse(code, message, { message });

function use(world: World, user: User, type: number, amount: number): Answer<PropUsed> {
  const prop = propOfType(type);
  if (!prop || !isConsumed(prop) || amount < 1) return cannot(1, '该道具不能直接使用');
  const { key, name, turretType: skin = -1, day = 0 } = prop;
  const isCard = prop.propType === 'battery';
  if (isCard && isBusy(world, user.id)) return cannot(3, '瞄准或者狂暴状态下，不可使用炮台哦!');
  if (isCard && skinLeft(world, user, skin) < 0) return cannot(4, '您已永久拥有该炮台');
  // a second permanent card would be wasted
  const count = isCard && day < 0 ? 1 : amount;
  const contents = times(CONTENTS[key] ?? {}, count);
  if (!trade(world, user, REASONS.used, { [key]: count }, contents)) return cannot(2, '您的道具不足了哦!');

  const left = { pack_type: type, pack_final: total(user, key) };
  if (isCard) {
    grantSkin(world, user, skin, day * count);
    wearSkin(world, user, skin);
    return { ...left, message: `已装备${name}` };
  }
  const got = inWords(contents);
  return { ...left, message: got ? `获得${got}` : undefined };
}

/** Recycled props are paid in warhead energy, well below their price. Values are in beans. */
const BARTER = { key: 'whe', value: WORTH.whe };
const SCRAP: Record<string, number> = {
  ...Object.fromEntries(METALS.map(({ fragment }) => [fragment, WORTH[fragment] / 2])),
  ...Object.fromEntries(METALS.map(({ key, worth }) => [key, (worth * 4) / 5])),
  ac: 150,
  sc: 250,
  fc: 150,
  cc: 150,
  ei1: 30,
  ei2: 30,
  ei3: 30,
  ei4: 30,
  ...Object.fromEntries(
    [...PROPS.values()].flatMap(({ key, propType, day = 0 }) =>
      propType === 'battery' ? [[key, day > 0 ? 300 * Math.min(day, 60) : shellsFor(key) * WORTH.o]] : [],
    ),
  ),
};

/** The value of a recycled prop. A permanent turret card can only be recycled if the player already has the turret. */
function scrapOf(world: World, user: User, key: string): number {
  if (!Object.hasOwn(SCRAP, key)) return 0;
  const { day, turretType = 0 } = PROPS.get(key)!;
  return day === FOR_GOOD && skinLeft(world, user, turretType) !== FOR_GOOD ? 0 : SCRAP[key]!;
}

const requests: Requests = {
  'GET /smallgame/packs': request({}, (_world, { user }): Backpack => ({ gift_left: 0, gift_limit: 0, packs: packsOf(user) })),
  'POST /smallgame/consumepack': request({ packtype: 'int', amount: 'int' }, (world, { user }, { packtype, amount }) =>
    use(world, user, packtype, amount),
  ),
  'GET /smallgame/recycle/prop/list/v1': request(
    {},
    (world, { user }): RecycleList => ({
      barters: [BARTER],
      props: Object.keys(SCRAP)
        .map(key => ({ key, num: total(user, key), recv: scrapOf(world, user, key) }))
        .filter(({ num, recv }) => num > 0 && recv > 0),
    }),
  ),
  'POST /smallgame/recycle/prop/claim/v1': request(
    { key: 'text', num: 'int' },
    (world, { user }, { key, num }): Answer<Recycled> => {
      const award = { [BARTER.key]: Math.floor((scrapOf(world, user, key) * num) / BARTER.value) };
      if (!award[BARTER.key]) return refuse(1, '分解数量不足，无法获得奖励');
      const totals = trade(world, user, 'recycled', { [key]: num }, award);
      return totals ? { award, final: wrapTotals(totals) } : refuse(2, '道具不足');
    },
  ),
};

const SAMPLES = {
  cs: 25,
  dc: 3,
  vh7: 2,
  vh0: 1,
  bh3: 1,
  jnb: 5,
  ws: 8,
  ac: 12,
  ec: 50,
  st: 30,
  whe: 200,
  pwb: 14,
  frb: 2,
  wbw: 1,
};

export const backpack: Feature = {
  name: 'Backpack',
  requests,
  commands: {
    backpack: {
      does: 'Gives a player a prop for each kind of use',
      args: { user: '' },
      run(world, args) {
        give(world, choose(world, args).user, 'developer', SAMPLES);
        return 'Done.';
      },
    },
  },
};
