/*
 * Turns a gift into a falling target. The gift's id selects a build with the pictures, speed, size
 * and sound, and the owner then calls itemRun to lower the target and subBlood for each hit. init
 * has to come first, because the other methods rely on the gift and pictures that it stores.
 */
import { Component, type Node, type ProgressBar } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { goesAfter } from '../../../Common/motions.ts';
import { ENUM_THIEF_ITEM_TYPE as Kind, type KKTHIEFBOXINFO } from '../../../Core/AppDef.ts';
import { FISH_MUSIC_THIEF_ELVES_BOOM, FISH_MUSIC_THIEF_ELVES_BOX } from '../../../Core/AppRes.ts';

export type Look = 'coin' | 'box' | 'boom';

interface Build {
  look: Look;
  /** Units per step. */
  speed: number;
  radius: number;
  scale?: number;
  hasBar?: boolean;
  sound?: string;
}
const CHEST: Build = { look: 'box', speed: 6, radius: 60, hasBar: true, sound: FISH_MUSIC_THIEF_ELVES_BOX };
const BUILDS: Partial<Record<Kind, Build>> = {
  [Kind.smallCoin]: { look: 'coin', speed: 9, radius: 36, scale: 0.6 },
  [Kind.bigCoin]: { ...CHEST, look: 'coin', speed: 8 },
  [Kind.boom]: { look: 'boom', speed: 7, radius: 60, sound: FISH_MUSIC_THIEF_ELVES_BOOM },
};

/** Something that the elves have thrown. */
export class ThiefElvesItem extends Component {
  progress!: ProgressBar;
  /** Creates the two pictures of each kind: intact and destroyed. */
  looks!: Record<Look, () => [Node, Node]>;
  gift!: KKTHIEFBOXINFO;
  private build = CHEST;
  private states: Node[] = [];
  private blood = 1;

  get radius(): number {
    return this.build.radius;
  }

  init(gift: KKTHIEFBOXINFO): void {
    this.gift = gift;
    // An id without a build of its own looks and falls like a chest.
    this.build = BUILDS[gift.id as Kind] ?? CHEST;
    // A boom is destroyed by the first hit, whatever blood its gift has.
    this.blood = gift.id === Kind.boom ? 1 : gift.blood;
    this.states = this.looks[this.build.look]();
    for (const [i, state] of this.states.entries()) {
      state.active = i === 0;
      this.node.add(state, -1);
    }
    this.node.scale = this.build.scale ?? 1;
    this.progress.node.active = !!this.build.hasBar;
    this.progress.progress = 1;
  }
  itemRun(): void {
    this.node.y -= this.build.speed;
  }
  /** Counts a hit. Returns true if it has destroyed the target. */
  subBlood(): boolean {
    // The count drops before the division: with a blood of 4, the first hit leaves the bar at
    // 0.75.
    this.progress.progress = --this.blood / this.gift.blood;
    if (this.blood <= 0) this.itemDie();
    // Further hits would return true again and flip the pictures back, so the caller must drop the
    // target after the first true.
    return this.blood <= 0;
  }
  private itemDie(): void {
    this.progress.node.active = false;
    for (const state of this.states) state.active = !state.active;
    if (this.build.sound) MusicUtil.playEffectMusic(this.build.sound);
    this.node.run(goesAfter(1));
  }
}
