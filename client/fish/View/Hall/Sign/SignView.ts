/*
 * Shows the sign-in board and passes clicks on as events. The calendar is rebuilt for each
 * NTF_SIGN_BOARD. Signing in just sends a request and leaves the buttons alone, so they change
 * with the next board. The caption of the noble button and its click test the same state in
 * HallModel, which keeps them in step.
 */
import type { Label, Node, ScrollView } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { make, type Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_NOBILITY_POSITION } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { SignBoard } from '../../../Net/Web/sign/types.ts';
import { SignItem } from './SignItem.ts';

/** The sign-in calendar with thirty days. */
export class SignView extends BaseDialog {
  signedDay!: Label;
  signItem!: Template;
  nobilityBtn!: Node;
  nobilityTxt!: Label;
  signBtn!: Node;
  disSignBtn!: Node;
  scrollView!: ScrollView;
  scrollContent!: Node;

  override onLoad(): void {
    super.onLoad();
    // the calendar is also requested to update the red dots
    hearWhileAlive(this, { NTF_SIGN_BOARD: board => this.refresh(board) });
  }

  refresh(board?: Partial<SignBoard>): void {
    const days = board?.sl ?? [];
    // The last entry whose t is a boolean, true or false, gives the day: index 13 gives 14.
    // Without one, findLastIndex returns -1, the sum is 0, and Math.max makes it 1.
    const today = Math.max(1, days.findLastIndex(day => typeof day?.t === 'boolean') + 1);
    this.signedDay.text = String(today);
    this.signBtn.active = days.some(day => day?.t === true);
    this.disSignBtn.active = !this.signBtn.active;

    // The button is hidden only for players who have a noble level but not this state.
    if (HallModel.getMyNobleState()) this.nobilityTxt.text = '恢复特权';
    else if (HallModel.getMyNobleLevel() > 0) this.nobilityBtn.active = false;

    // A board can arrive more than once, so the old cells go first. Otherwise the days would pile
    // up.
    this.scrollContent.destroyChildren();
    for (const [i, day] of days.entries())
      this.scrollContent
        .add(make(this.signItem))
        .get(SignItem)!
        .refresh(day ?? {}, i + 1);
    // Up to day 12 the list isn't scrolled, from 13 to 18 it goes to 0.5, and from 19 on to the
    // end.
    if (today > 12) this.scrollView.scrollTo(today > 18 ? 'end' : 0.5, 0.5);
  }

  onSignClick(): void {
    dispatchEvent(AppEvent.WEB_GET_GIGN_RESULT);
  }
  onClickNobility(): void {
    if (HallModel.getMyNobleState()) dispatchEvent(AppEvent.VIEW_OPEN_NOBILITY_LIMIT_DIALOG);
    else dispatchEvent(AppEvent.WEB_GET_NOBLE_LEVEL_INFO, ENUM_NOBILITY_POSITION.kSign);
    // true stops the pop-ups of the day, because they would cover the dialog that opens now
    dispatchEvent(AppEvent.VIEW_CLOSE_SIGN_DIALOG, true);
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_SIGN_DIALOG);
  }
}
