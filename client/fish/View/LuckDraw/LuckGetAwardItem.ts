import { RevealedItem } from '../../Common/Awards/AwardReveal.ts';

export interface LuckPrize {
  key: string;
  value: number;
  /** 0 normal, 1 rare, 2 top. */
  tag: number;
}

/** One prize of a draw. */
export class LuckGetAwardItem extends RevealedItem<LuckPrize> {
  createIcon({ key, value, tag }: LuckPrize): void {
    this.reveal(key, value, tag > 0);
  }
}
