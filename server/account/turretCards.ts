import { personal } from '../store/kept.ts';
import type { User } from '../world.ts';
import { type Amounts, PROPS, sumOf, total } from './money.ts';
import { shellsFor } from './worth.ts';

/**
 * Cards for turret skins. A player who owns a turret permanently can't use further cards for it. So these cards aren't sold to
 * this player, and awards contain shells instead.
 */

export const FOR_GOOD = -1;
export const CARDS = [...PROPS.values()].filter(({ propType }) => propType === 'battery');

/** The player's skins, with their end times. `earlier` contains those that were used before the current one, the latest at the end. */
export const wardrobe = personal('turrets', () => ({
  until: {} as Record<number, number | undefined>,
  earlier: [] as number[],
}));

/** Whether the player owns a skin permanently, or has the card for it. */
const ownsForGood = (user: User, skin: number): boolean =>
  wardrobe(user).until[skin] === FOR_GOOD ||
  CARDS.some(({ key, turretType, day }) => turretType === skin && day === FOR_GOOD && total(user, key) > 0);

export const isUseless = (user: User, key: string): boolean =>
  CARDS.some(card => card.key === key && ownsForGood(user, card.turretType!));

/** Replaces the cards in an award that the player can't use with shells of the same value. */
export const usable = (user: User, award: Amounts): Amounts =>
  sumOf(
    ...Object.entries(award).map(([key, amount]) => (isUseless(user, key) ? { o: amount * shellsFor(key) } : { [key]: amount })),
  );
