import { type Clips, Component, type Label, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** A celebration in the fight with the sea god. It disappears when its animation has ended. */
export class WorldBossBingo extends Component {
  animation!: Clips;
  num: Label | null = null;
  numShadow: Label | null = null;
  /** Tells the player the result of the fight. */
  word: Sprite | null = null;
  /** Not 0 for the celebration that opens the draw. */
  Tag = 0;

  override onLoad(): void {
    super.onLoad();
    this.animation.listen('finished', () => this.onFinished());
    // the other words thank the player for a victory
    if (this.word && this.Tag !== 0 && GameModel.worldBossEscaped) this.word.frame = 'worldBoss/word_draw';
  }
  onFinished(): void {
    if (this.Tag !== 0 && GameModel.worldBossTicket > 0) dispatchEvent(AppEvent.WEB_GET_WORLD_BOSS_AWARD_CONFIG);
    this.node.destroy();
  }
  updateNum(amount: number): void {
    for (const label of [this.num, this.numShadow]) if (label) label.text = String(amount);
  }
}
