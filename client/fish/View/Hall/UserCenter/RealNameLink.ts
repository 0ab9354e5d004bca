/*
 * Shows the verification status as coloured text and, when clicked, opens the dialog that fits it.
 * The status is read from AccountModel each time, so a click follows the latest value even if the
 * row hasn't been redrawn since.
 */
import { Component, type Label } from '#engine';
import { ENUM_REALNAME_STATUS as STATUS } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { AppEvent } from '../../../Core/AppEvent.ts';

const LOOKS: Record<STATUS, [text: string, colour: number]> = {
  [STATUS.kRealNameCertifyNone]: ['未认证>>', 0xffe25a],
  [STATUS.kRealNameCertifySubmitted]: ['审核中>>', 0x87eaff],
  [STATUS.kRealNameCertifySuccess]: ['已认证>>', 0x00ff06],
  [STATUS.kRealNameCertifyFailed]: ['审核失败>>', 0xa6a6a6],
};

/**
 * Missing information counts as not verified.
 */
const status = (): STATUS => AccountModel.realNameInfo?.status ?? STATUS.kRealNameCertifyNone;

/** A row on both pages with the status of the real name. It leads to the form or to the result. */
export class RealNameLink extends Component {
  label!: Label;

  override onLoad(): void {
    this.refresh();
  }
  refresh(): void {
    this.node.active = BaseModel.isShowRealNameEntrance();
    // Text and colour come from one pair, so they can't get out of step. A status without an entry
    // looks like an unverified one.
    [this.label.text, this.label.fill] = LOOKS[status()] ?? LOOKS[STATUS.kRealNameCertifyNone];
  }

  onMenuClick(): void {
    if (status() === STATUS.kRealNameCertifyNone) dispatchEvent(BaseEvent.NTF_REALNAME_DIALOG);
    else dispatchEvent(AppEvent.NTF_REALNAME_DIALOG_RESULT, AccountModel.realNameInfo);
  }
}
