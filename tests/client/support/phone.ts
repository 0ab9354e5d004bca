import { memoryTexts, type TextStore } from '#platform';

/** Data that a phone keeps between two starts of the game. */
export interface Phone {
  own: TextStore;
  game: TextStore;
  secrets: TextStore;
}
export const newPhone = (): Phone => ({ own: memoryTexts(), game: memoryTexts(), secrets: memoryTexts() });

/** A phone on which the player has already accepted the agreement. */
export function usedPhone(): Phone {
  const phone = newPhone();
  phone.own.set('consent', 'true');
  return phone;
}
