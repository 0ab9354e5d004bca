import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MusicUtil } from '#main/Util/MusicUtil';
import type { AwardReveal } from '../../Common/Awards/AwardReveal.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FISH_MUSIC_GET_PROPS } from '../../Core/AppRes.ts';
import type { DrawResult } from '../../Net/Web/luckDraw/types.ts';
import { Quality } from '../../Net/Web/types.ts';
import type { LuckPrize } from './LuckGetAwardItem.ts';

/** The prizes of a draw, and the luck points. The first tap on the close button shows all prizes at once. */
export class LuckGetAwardView extends BaseDialog {
  reveal!: AwardReveal<LuckPrize>;

  override onLoad(): void {
    super.onLoad();
    MusicUtil.playEffectMusic(FISH_MUSIC_GET_PROPS);
  }

  refresh({ awards = [], reward }: DrawResult): void {
    const prizes = awards.flatMap(({ award, tag }) => Object.entries(award).map(([key, value]) => ({ key, value, tag })));
    if (reward?.lk) prizes.push({ key: 'lk', value: reward.lk, tag: Quality.normal });
    this.reveal.begin(prizes, prizes.length > 4 ? 0.85 : 1);
  }

  override onClose(): void {
    if (this.reveal.complete) dispatchEvent(AppEvent.VIEW_CLOSE_LUCK_DRAW_AWARD);
    else this.reveal.finish();
  }
}
