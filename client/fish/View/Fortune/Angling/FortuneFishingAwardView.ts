import { contains, type TouchEvent } from '#engine';
import { BlockingView } from '#main/Common/BlockingView';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MusicUtil } from '#main/Util/MusicUtil';
import type { AwardReveal } from '../../../Common/Awards/AwardReveal.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_MUSIC_GET_PROPS } from '../../../Core/AppRes.ts';
import type { Hooked } from '../../../Net/Web/fortune/types.ts';

/** Shows a catch. The first tap skips the animation, and another tap outside closes the view. */
export class FortuneFishingAwardView extends BlockingView {
  reveal!: AwardReveal<Hooked>;

  override onLoad(): void {
    // added before the listener of the base class, which stops the event
    this.node.on('end', this.touchEnd, this);
    super.onLoad();
    MusicUtil.playEffectMusic(FISH_MUSIC_GET_PROPS);
  }

  refresh(things: Hooked[]): void {
    this.reveal.begin(things, things.length > 5 ? 0.8 : 1);
  }

  private touchEnd(e: TouchEvent): void {
    const isInside = [e.startPoint, e.point].some(point => contains(this.reveal.node.worldBox(), point));
    if (!this.reveal.complete) this.reveal.finish();
    else if (!isInside) dispatchEvent(AppEvent.VIEW_CLOSE_FISHING_GET_AWARD);
  }
}
