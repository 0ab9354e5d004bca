/*
 * Combines the real-name form with a TrialClock, whose callback writes the countdown and swaps two
 * buttons. While time is left, the close button is visible; when it is over, the return button
 * takes its place and quits the game.
 */
import type { Label, Node } from '#engine';
import { E_S_REALNAME_POLICY_URL } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { DateUtil } from '../../Util/DateUtil.ts';
import { RealNameForm } from './RealNameForm.ts';
import { TrialClock } from './TrialClock.ts';

/** The real-name form of the trial. When the time is over, players must fill it in or leave the game. */
export class ExperienceModelRealNameDlg extends RealNameForm {
  timeTxt!: Label;
  closeBtn!: Node;
  returnBtn!: Node;
  override touchBlankClose = false;
  override needEnterAnim = false;

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(new TrialClock()).show = (seconds, over) => {
      this.timeTxt.text = over ? '当前游戏体验时间已用完' : `当前体验模式剩余时间：${DateUtil.getMMSSBySec(seconds)}`;
      this.closeBtn.active = !over;
      this.returnBtn.active = over;
    };
  }

  protected submit(identity: { name: string; id: string }): void {
    // This form has no phone number or code to pass on, so both go out empty.
    dispatchEvent(BaseEvent.EVT_REALNAME, { telNum: '', authcode: '', ...identity });
  }
  onReturnBtn(): void {
    dispatchEvent(BaseEvent.NTF_QUIT_GAME);
  }
  onclickApp(): void {
    dispatchEvent(BaseEvent.VIEW_OPEN_WEBVIEW, E_S_REALNAME_POLICY_URL);
  }
  override onClose(): void {
    // The visible button doubles as the flag for time left: after the trial, a call of onClose
    // does nothing.
    if (this.closeBtn.active) dispatchEvent(BaseEvent.VIEW_CLOSE_EXPERIENCE_MODEL_REALNAME_DLG);
  }
}
