/*
 * Holds the inputs and the check that the real-name dialogs share. onClickNext calls the
 * subclass's submit only when both values pass, so submit needn't check them again.
 */
import type { EditBox } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { RealNameConfig } from '../../Config/RealNameConfig.ts';
import type { KKCOMMONEVENT } from '../../Core/BaseDef.ts';
import { LoginUtil } from '../../Util/LoginUtil.ts';
import { raise } from './raise.ts';

/** Asks for name and identity number. When it closes, it raises `closeEvent`, unless the player is a minor. */
export abstract class RealNameForm extends BaseDialog {
  nameEdit!: EditBox;
  idCardEdit!: EditBox;
  closeEvent: KKCOMMONEVENT | null = null;

  protected abstract submit(identity: { name: string; id: string }): void;

  override onDestroy(): void {
    super.onDestroy();
    // Placed here and not in onClose, which subclasses override and may refuse, so closeEvent
    // waits until the dialog is really gone.
    if (!RealNameConfig.checkShowNonageHint()) raise(this.closeEvent?.event, this.closeEvent?.eventData);
  }

  onClickNext(): void {
    const [name, id] = [this.nameEdit.text, this.idCardEdit.text];
    if (LoginUtil.isVaildRealName(name) && LoginUtil.isVaildId(id)) this.submit({ name, id });
  }
}
