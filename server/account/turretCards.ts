import { personal } from '../store/kept.ts';
import type { User } from '../world.ts';
import { type Amounts, PROPS, sumOf, total } from './money.ts';

/**
 * Cards for turret skins. A player who owns a turret permanently can't use further cards for it. So these cards aren't sold to
 * this player, and awards contain shells instead.
 */

export const FOR_GOOD = -1;
export const CARDS = [...PROPS.values()].filter(({ propType }) => propType === 'battery');

/** The player's skins, with their end times. */
export const wardrobe = personal('turrets', () => ({ until: {} as Record<number, number | undefined> }));

/** Whether the player owns a skin permanently, or has the card for it. */
const ownsForGood = (user: User, skin: number): boolean =>
  wardrobe(user).until[skin] === FOR_GOOD ||
  CARDS.some(({ key, turretType, day }) => turretType === skin && day === FOR_GOOD && total(user, key) > 0);

export const isUseless = (user: User, key: string): boolean =>
  CARDS.some(card => card.key === key && ownsForGood(user, card.turretType!));

/** Prices for a month, in shells. */
const MONTHLY: Record<string, number | undefined> = { vh30: 160, fw30: 300, pr30: 500, wf30: 600, gq30: 800 };
const RARE = 1000;
/** Half a year costs as much as four months, and is the longest time that is sold. A permanent card has the same value. */
const MOST_MONTHS = 4;

/** The value of a card in shells. */
export function shellsFor(key: string): number {
  const { turretType, day = 0 } = PROPS.get(key)!;
  const month = CARDS.find(card => card.turretType === turretType && card.day === 30)!;
  return Math.round((MONTHLY[month.key] ?? RARE) * (day === FOR_GOOD ? MOST_MONTHS : Math.min(day / 30, MOST_MONTHS)));
}

/** Replaces the cards in an award that the player can't use with shells of the same value. */
export const usable = (user: User, award: Amounts): Amounts =>
  sumOf(
    ...Object.entries(award).map(([key, amount]) => (isUseless(user, key) ? { o: amount * shellsFor(key) } : { [key]: amount })),
  );
