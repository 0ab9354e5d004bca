import { daily } from '../store/kept.ts';
import type { User, World } from '../world.ts';

const today = daily('boss', () => ({ damage: 0, won: 0 }));

export function countDamage(_world: World, user: User, damage: number): void {
  today(user).damage += damage;
}
export function countWin(_world: World, user: User, chips: number): void {
  today(user).won += chips;
}
