import { AccountModel } from '#main/Models/AccountModel';
import { Model } from '#main/Models/Model';
import { GameConfig } from '../../Config/GameConfig.ts';
import { NobilityConfig } from '../../Config/NobilityConfig.ts';
import { NOBLELEVELINFO, NOBLEWELFAREINFO } from '../../Core/AppDef.ts';
import { FishStorageModel } from '../FishStorageModel.ts';
import { withFields } from '../fields.ts';

/** Nobility with its privileges, and the sign-in that leads to it. */
export class HallNobility extends withFields(Model, () => ({
  nobleLevelInfo: new NOBLELEVELINFO(),
  nobleWelfareInfo: new NOBLEWELFAREINFO(),
  /** Seconds until the noble status freezes. */
  nobleFreezeRemainTime: 0,

  signRedStatus: false,
})) {
  constructor(private card: { monthCardRemainTime: number }) {
    super();
  }

  getMyNobleLevel = (): number => AccountModel.myUserInfo?.nobleInfo?.level ?? 0;
  /** True while the player's privileges are frozen. */
  getMyNobleState = (): boolean => (AccountModel.myUserInfo?.nobleInfo?.status ?? 0) !== 0;

  /** Seconds of auto fire that are left today, -1 without limit. */
  getAutoFireLeftTime(): number {
    if (this.card.monthCardRemainTime > 0) return -1;
    const stored = FishStorageModel.autoFireLeftTime ?? 0;
    const level = this.getMyNobleLevel();
    const noble = level > 0 && !this.getMyNobleState();
    const allowance = noble ? NobilityConfig.getAutoFireTimeByLevel(level) : GameConfig.autoFireFreetime;
    // what was stored without limit may have been stored by a noble who is none any more
    return allowance < 0 ? -1 : stored < 0 ? allowance : stored;
  }
}
