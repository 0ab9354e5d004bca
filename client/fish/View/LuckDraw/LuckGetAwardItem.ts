import { RevealedItem } from '../../Common/Awards/AwardReveal.ts';
import { Quality } from '../../Net/Web/types.ts';

export interface LuckPrize {
  key: string;
  value: number;
  tag: Quality;
}

/** A prize of a draw. */
export class LuckGetAwardItem extends RevealedItem<LuckPrize> {
  createIcon({ key, value, tag }: LuckPrize): void {
    this.reveal(key, value, tag !== Quality.normal);
  }
}
