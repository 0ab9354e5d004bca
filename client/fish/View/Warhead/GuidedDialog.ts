import type { Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { endStep, type GuideStep, showHand } from '../NewPlayerGuide/hand.ts';

/** A dialog whose main button may be a step of a guide. */
export abstract class GuidedDialog extends BaseDialog {
  confirmBtn!: Node;
  protected step: GuideStep | null = null;

  override start(): void {
    const { step } = this;
    if (!step) return;
    addListener(AppEvent.NTF_UNFORCE_GUIDE, event => event.getUserData() === step.id && showHand(step, this.confirmBtn), this);
    NewPlayerGuideModel.updateUnForceGuideView();
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }
  protected endStep(): void {
    if (this.step) endStep(this.step, this.confirmBtn);
  }
}
