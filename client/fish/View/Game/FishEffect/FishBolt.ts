import type { Armature } from '#engine';
import { FishSpecial } from './FishSpecial.ts';

/** Lightning that is played once. @unused */
export class FishBolt extends FishSpecial {
  get dragBolt(): Armature {
    return this.dragNode;
  }
  set dragBolt(figure: Armature) {
    this.dragNode = figure;
  }
}
