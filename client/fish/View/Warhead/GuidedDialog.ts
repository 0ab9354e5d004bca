import type { Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { endStep, type GuideStep, showHand } from '../NewPlayerGuide/hand.ts';
import { guidedDialogs } from './guideSteps.ts';

/** A dialog whose main button can be a step of a guide. */
export abstract class GuidedDialog extends BaseDialog {
  confirmBtn!: Node;
  protected step: GuideStep | null = null;

  override start(): void {
    const { step } = this;
    if (!step) return;
    guidedDialogs.add(this);
    hearWhileAlive(this, { NTF_UNFORCE_GUIDE: id => id === step.id && showHand(step, this.confirmBtn) });
    NewPlayerGuideModel.updateUnForceGuideView();
  }
  override onDestroy(): void {
    super.onDestroy();
    guidedDialogs.delete(this);
  }
  protected endStep(): void {
    if (this.step) endStep(this.step, this.confirmBtn);
  }
}
