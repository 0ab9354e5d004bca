import { call, fadeOut, type Label, moveBy, parallel, scaleTo, sequence, wait } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MusicUtil } from '#main/Util/MusicUtil';
import { FISH_MUSIC_EFFCT_PAY_SUCCEED } from '../../Core/AppRes.ts';

/** Tells the player that a purchase has arrived. It closes by itself. */
export class PaymentPrompt extends BaseDialog {
  override needEnterAnim = false;
  text!: Label;

  initView(text: string, seconds: number): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_PAY_SUCCEED);
    this.text.text = text;
    this.container?.run(
      sequence(
        parallel(moveBy(0.3, 0, -60), scaleTo(0.3, 1)),
        wait(seconds),
        fadeOut(0.2),
        call(() => this.onClose()),
      ),
    );
  }

  override onClose(): void {
    this.container?.stopAll();
    dispatchEvent(BaseEvent.NTF_CLOSE_APP_PURCHASE_SUCCESS);
  }
}
