import { RevealedItem } from '../../../Common/Awards/AwardReveal.ts';
import type { Hooked } from '../../../Net/Web/fortune/types.ts';

/** One prop of a catch. */
export class FortuneFishingAwardItem extends RevealedItem<Hooked> {
  createIcon({ k, n, q }: Hooked): void {
    this.reveal(k, n, q !== 0);
  }
}
