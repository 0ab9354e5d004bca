/*
 * Fills in what the inherited signup dialog leaves to its subclasses: an id, two event names and
 * the agreement page, with no logic of its own.
 */
import { E_S_AGREEMENT_URL, ENUM_ID_DIALOG } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { SignupDialog } from './SignupDialog.ts';

/** Turns a guest into a player with an account, who keeps everything. */
export class UpgrageDialog extends SignupDialog {
  protected readonly dialogId = ENUM_ID_DIALOG.UDGRAGE;
  protected readonly codeEvent = BaseEvent.EVT_GUESTUPGRADE_VERIFYCODR;
  protected readonly nextEvent = BaseEvent.EVT_GUESTUPGRADE_VERIFY;

  /**
   * The page opens through an event, so this class needs no web view itself.
   */
  protected showAgreement(): void {
    dispatchEvent(BaseEvent.VIEW_OPEN_WEBVIEW, E_S_AGREEMENT_URL);
  }
}
