/*
 * Passes a catch on to the inherited `reveal`, with a flag that is true for any quality except
 * normal.
 */
import { RevealedItem } from '../../../Common/Awards/AwardReveal.ts';
import type { Hooked } from '../../../Net/Web/fortune/types.ts';
import { Quality } from '../../../Net/Web/types.ts';

/** A prop that was caught. */
export class FortuneFishingAwardItem extends RevealedItem<Hooked> {
  createIcon({ k, n, q }: Hooked): void {
    this.reveal(k, n, q !== Quality.normal);
  }
}
