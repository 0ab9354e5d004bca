import { memoryTexts, type TextStore } from '#platform';

/** What a phone keeps from one start of the game to the next: the shell's notes, the game's notes, and the passwords. */
export interface Phone {
  own: TextStore;
  game: TextStore;
  secrets: TextStore;
}
export const newPhone = (): Phone => ({ own: memoryTexts(), game: memoryTexts(), secrets: memoryTexts() });

/** A phone on which the player has agreed to the privacy policy. */
export function usedPhone(): Phone {
  const phone = newPhone();
  phone.own.set('consent', 'true');
  return phone;
}
