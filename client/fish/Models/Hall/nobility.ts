import { AccountModel } from '#main/Models/AccountModel';
import { Model } from '#main/Models/Model';
import { NOBLELEVELINFO, NOBLEWELFAREINFO } from '../../Core/AppDef.ts';
import { FishStorageModel } from '../FishStorageModel.ts';
import { withFields } from '../fields.ts';
import { ViewModel } from '../ViewModel.ts';

/** The player's noble status with its privileges, and the daily sign-in. */
export class HallNobility extends withFields(Model, () => ({
  nobleLevelInfo: new NOBLELEVELINFO(),
  nobleWelfareInfo: new NOBLEWELFAREINFO(),
  /** Seconds until the noble status is frozen. */
  nobleFreezeRemainTime: 0,

  signRedStatus: false,
})) {
  constructor(private card: { monthCardRemainTime: number }) {
    super();
  }

  getMyNobleLevel = (): number => AccountModel.myUserInfo?.nobleInfo?.level ?? 0;
  /** Whether the player's privileges are frozen. */
  getMyNobleState = (): boolean => (AccountModel.myUserInfo?.nobleInfo?.status ?? 0) !== 0;

  /** Seconds of auto fire that are left today. −1 means unlimited. */
  getAutoFireLeftTime(): number {
    if (this.card.monthCardRemainTime > 0) return -1;
    const stored = FishStorageModel.autoFireLeftTime ?? 0;
    const allowance = ViewModel.getAutoFireAllowance();
    // unlimited time may have been stored when the player still had a noble status
    return allowance < 0 ? -1 : stored < 0 ? allowance : stored;
  }
}
