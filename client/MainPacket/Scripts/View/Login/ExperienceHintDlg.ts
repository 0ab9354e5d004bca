/*
 * Shows the remaining trial time, which a TrialClock on the same node writes into the label
 * through its show callback. Confirming first asks for the real-name form and then closes this
 * hint.
 */
import { Component, type Label, swallowTouches } from '#engine';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { DateUtil } from '../../Util/DateUtil.ts';
import { TrialClock } from './TrialClock.ts';

/** Tells players that their trial time is running out. */
export class ExperienceHintDlg extends Component {
  timeTxt!: Label;

  override onLoad(): void {
    // Keeps taps from reaching the nodes below the hint.
    swallowTouches(this.node);
    this.node.addComponent(new TrialClock()).show = seconds => (this.timeTxt.text = DateUtil.getMMSSBySec(seconds));
  }

  onConfirm(): void {
    dispatchEvent(BaseEvent.VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG);
    this.onClose();
  }
  onClose(): void {
    dispatchEvent(BaseEvent.VIEW_CLOSE_EXPERIENCE_HINT_DLG);
  }
}
