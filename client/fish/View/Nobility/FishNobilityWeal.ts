import { type Armature, Component, type Label, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { AwardStrip } from '../../Common/Awards/AwardStrip.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { type AwardMap, ENUM_NOBLE_AWARD } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { NobleClaim } from '../../Net/Web/noble/types.ts';
import type { Offered } from '../../Net/Web/types.ts';
import type { ClaimButton } from './ClaimButton.ts';

const CHEST = 'noble_jiemian_baoxiang';
const { kDayAward, kMonAward } = ENUM_NOBLE_AWARD;

/** The gifts of the day and the month. */
export class FishNobilityWeal extends Component {
  levelLabel!: Label;
  /** The maximum amounts, for players without a noble status. */
  dayMostGetLaebl!: Node;
  monMostGetLabel!: Node;
  dayGetAwardLabel!: Node;
  monGetAwardLabel!: Node;
  dayAwards!: AwardStrip;
  dayClaim!: ClaimButton;
  monClaim!: ClaimButton;
  chest!: Armature;
  private claiming: ENUM_NOBLE_AWARD | null = null;
  /** The award of the month. It is shown when the lid of the chest has opened. */
  private inChest: AwardMap | null = null;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPDATE_NOBILITY_VIEW: claim => this.onUpdateView(claim) });
    const { level, dayInfo, monInfo } = HallModel.nobleWelfareInfo;
    this.levelLabel.text = String(level);
    this.dayMostGetLaebl.active = this.monMostGetLabel.active = level === 0;
    this.dayGetAwardLabel.active = this.monGetAwardLabel.active = level !== 0;
    this.chest.play(monInfo.get === NobleClaim.taken ? `${CHEST}_open` : `${CHEST}_close`, 0);
    this.dayClaim.show(dayInfo.get);
    this.monClaim.show(monInfo.get);
    this.dayAwards.show(dayInfo.awards);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.showMonAward();
  }

  onGetDayAward(): void {
    this.claim(kDayAward);
  }
  onGetMonAward(): void {
    this.claim(kMonAward);
  }
  private claim(type: ENUM_NOBLE_AWARD): void {
    this.claiming = type;
    dispatchEvent(AppEvent.WEB_GET_NOBLE_AWARD, { type, level: HallModel.nobleWelfareInfo.level });
  }
  private onUpdateView(claim: Offered): void {
    claim.taken = this.claiming !== null;
    if (this.claiming === kDayAward) {
      this.dayClaim.show(NobleClaim.taken);
      dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
    } else if (this.claiming === kMonAward) this.openChest();
    this.claiming = null;
  }
  private openChest(): void {
    // another award may arrive while the lid opens
    this.inChest = GameModel.awardTaskInfo;
    this.monClaim.show(NobleClaim.taken);
    this.chest.listen('complete', () => {
      this.chest.play(`${CHEST}_open`, 0);
      this.showMonAward();
    });
    this.chest.play(`${CHEST}_going`, 1);
  }
  private showMonAward(): void {
    if (!this.inChest) return;
    GameModel.awardTaskInfo = this.inChest;
    this.inChest = null;
    dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
  }

  onRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_NOBILITY_WEAL_RULE);
  }
}
