import { Component, isValid, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import type { AwardStrip } from '../../Common/Awards/AwardStrip.ts';
import { openShop } from '../../Common/entrances.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { NobilityConfig } from '../../Config/NobilityConfig.ts';
import { ENUM_NOBLE_AWARD, ENUM_SHOP_TYPE, type NOBLELEVELINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FISH_NOBILITY_LEVEL_BIG, FISH_NOBILITY_LEVEL_DIS } from '../../Core/AppRes.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { NobleClaim } from '../../Net/Web/noble/types.ts';
import type { Offered } from '../../Net/Web/types.ts';
import type { ClaimButton } from './ClaimButton.ts';

/** Minimum progress of the bar, so that it is always visible. */
const SLIVER = 0.12;
/** Privileges whose value is an additional percentage. */
const BONUSES = [0, 6];

const need = (level: number): number => NobilityConfig.getNeedExpByLevel(Math.min(level, NobilityConfig.getMaxNobilityLevel()));

/** The player's progress, and the privileges of each level. */
export class FishNobilityLevel extends Component {
  icon!: Sprite;
  progressLabel!: Label;
  expLabel!: Label;
  bar!: ProgressBar;
  leftArrow!: Node;
  rightArrow!: Node;
  title!: Label;
  privileges: { row: Node; text: Label; value: Label }[] = [];
  awards!: AwardStrip;
  claim!: ClaimButton;
  private shown = 1;
  private claiming = false;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPDATE_NOBILITY_VIEW: claim => this.onUpdateView(claim) });
    this.showProgress(HallModel.nobleLevelInfo);
    this.showLevel(HallModel.nobleLevelInfo.level);
  }

  private showProgress({ status, level, exp }: NOBLELEVELINFO): void {
    const [atlas, look] = status ? [FISH_NOBILITY_LEVEL_DIS, 'dis'] : [FISH_NOBILITY_LEVEL_BIG, 'big'];
    CommonUtil.loadSpriteAtlas(atlas, frames => {
      if (isValid(this)) this.icon.frame = frames.get(`fish_noble_level_${look}_${level}`);
    });
    const reached = status ? NobilityConfig.getLevelByExp(exp) : level;
    const next = need(reached + 1);
    const stress = (text: string | number) => `<color=#FFE04A>${text}</color>`;
    if (status) this.progressLabel.text = `充值${stress('任意金额')}即可恢复到${stress(reached)}`;
    else if (level >= NobilityConfig.getMaxNobilityLevel()) this.progressLabel.text = '您已达到最高贵族等级';
    else this.progressLabel.text = `再获得${stress(next - exp)}贵族经验值到${stress(`贵族${level + 1}`)}`;
    this.expLabel.text = `${exp}/${next}`;
    this.bar.progress = exp ? exp / next : SLIVER;
  }

  private showLevel(wanted: number): void {
    const top = NobilityConfig.getMaxNobilityLevel();
    const level = Math.max(1, Math.min(wanted, top));
    this.shown = level;
    this.leftArrow.active = level > 1;
    this.rightArrow.active = level < top;
    const item = HallModel.nobleLevelInfo.nobleInfos.at(level - 1);
    this.claim.show(item?.get ?? NobleClaim.locked);
    this.title.text = `贵族${item?.level ?? level}专属特权`;
    const { desc = [], data = [] } = NobilityConfig.getNobilityInfoByLevel(level - 1);
    for (const [i, { row, text, value }] of this.privileges.entries()) {
      row.active = i < desc.length;
      text.text = desc[i] ?? '';
      value.text = BONUSES.includes(i) ? `+${data[i]}%` : (data[i] ?? '');
    }
    this.awards.show(item?.awards);
  }
  /** `step` is "-1" or "1". */
  onArrow(_event: unknown, step: string): void {
    this.showLevel(this.shown + Number(step));
  }

  onGetAward(): void {
    this.claiming = true;
    dispatchEvent(AppEvent.WEB_GET_NOBLE_AWARD, { type: ENUM_NOBLE_AWARD.kUnLockAward, level: this.shown });
  }
  private onUpdateView(claim: Offered): void {
    if (!this.claiming) return;
    claim.taken = true;
    this.claiming = false;
    this.showLevel(this.shown);
    dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
  }

  onCharge(): void {
    openShop(ENUM_SHOP_TYPE.bean);
  }
  onLevelRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_NOBILITY_LEVEL_RULE);
  }
}
