import { memoryTexts, type TextStore } from '#platform';

/** What a phone keeps from one start of the game to the next: its own notes, those of the game, and the passwords. */
export interface Phone {
  own: TextStore;
  game: TextStore;
  secrets: TextStore;
}
export const newPhone = (): Phone => ({ own: memoryTexts(), game: memoryTexts(), secrets: memoryTexts() });

/** The player of this phone has agreed to the policy. */
export function usedPhone(): Phone {
  const phone = newPhone();
  phone.own.set('consent', 'true');
  return phone;
}
