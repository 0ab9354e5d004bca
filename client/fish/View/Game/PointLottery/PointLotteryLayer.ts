import { type Button, curve, ease, type Label, type Node, type ProgressBar, scaleTo, sequence, wait } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { LabelButton, pressTab } from '../../../Common/Controls/LabelButton.ts';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { KKPOINTLOTTERYINFO, KKRECORDWEBDATA } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Totals } from '../../../Models/Hall/awards.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Treasure } from '../../../Net/Web/golden/types.ts';
import type { Offered } from '../../../Net/Web/types.ts';
import type { Marquee } from './Marquee.ts';
import { PointLotteryBubble } from './PointLotteryBubble.ts';
import { _getMaxAwardType, treasureName } from './tiers.ts';

/**
 * A draw that is paid with gold points. The player selects a tier with ten prizes, and a light moves to the prize that the server
 * has chosen.
 */
export class PointLotteryLayer extends BaseDialog {
  leftBtn!: () => Node;
  leftContainer!: Node;
  pos: Node[] = [];
  marquee!: Marquee;
  awardBtn!: Button;
  awardBtnAni!: Node;
  tip!: Label;
  title!: Label;
  progressBar!: ProgressBar;
  progress!: Label;
  sch!: Label;
  totle!: Label;

  private info = new KKPOINTLOTTERYINFO();
  private _curIndex = 0;
  private _leftBtn: LabelButton[] = [];
  /** The new totals, including the prize. They are applied when the light has stopped. */
  private _award: (() => Totals) | null = null;
  /** Gold points in the prize. They are added when the prize is shown. */
  private owed = 0;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_UPDATE_LOTTERY_INFO: pushed => {
        // the number from the server already includes these points
        if (pushed) this.owed = 0;
        this.updateView();
      },
      NTF_POINT_LOTTERT_AWARD: treasure => this.onGetAward(treasure),
      NTF_CAUGHT_UP: () => !this._award && dispatchEvent(AppEvent.REQ_POINT_LOTTERY_INFO),
    });
  }
  /** Applies the prize, because the dialog can close during a draw, for example after the connection was lost. */
  override onDestroy(): void {
    super.onDestroy();
    this.applyTotals();
    this.giveBack();
  }

  set oInfo(info: KKPOINTLOTTERYINFO) {
    this.info = info;
    if (!info.detail.length) {
      prompt('当前数据异常，请稍后重试~');
      return;
    }
    // after network problems, the player may tap the same button again, so the tier must not change
    const index = this._leftBtn.length ? this._curIndex : _getMaxAwardType(info);
    for (const { node } of this._leftBtn) node.destroy();
    this._leftBtn = info.detail.map((tier, i) => {
      const button = this.leftContainer.add(this.leftBtn()).get(LabelButton)!;
      button.tag = i;
      button.setString(treasureName(tier));
      button.setCallback(index => this.onClick(index));
      return button;
    });
    this._setBtnSelect(index);
  }

  private onClick(index: number): void {
    if (this.isDrawing()) return this.markTier();
    this.marquee.hide();
    this._setBtnSelect(index);
  }
  private _setBtnSelect(index: number): void {
    this._curIndex = index;
    this.markTier();
    this.updateView();
    this.updateBubble();
  }
  private markTier(): void {
    pressTab(this._leftBtn, this._curIndex);
  }

  updateView(): void {
    const { score, sch, target, detail } = this.info;
    const tier = detail[this._curIndex];
    if (!tier) return;
    const lack = sch < target ? '黄金鱼数量不足' : score < tier.score ? '积分不足' : '';
    this.awardBtn.interactable = this.awardBtnAni.active = !lack && !this._award;
    this.tip.text = lack;
    this.title.text = treasureName(tier);
    this.progressBar.progress = score / tier.score;
    this.progress.text = `${score}/${tier.score}`;
    this.sch.text = String(sch);
    this.totle.text = String(target);
  }
  updateBubble(): void {
    for (const [i, place] of this.pos.entries()) {
      const [prize] = Object.entries(this.info.detail[this._curIndex].award[i] ?? {});
      place.stopAll();
      place.scale = 0;
      if (!prize) continue;
      place.get(PointLotteryBubble)?.updateView(...prize);
      place.run(sequence(wait(0.08 * i), ease(curve.backOut, scaleTo(0.25, 1))));
    }
  }

  // ---- draw

  onAwardCliclk(): void {
    const { info, _curIndex: index } = this;
    const tier = info.detail[index];
    if (!tier) return prompt('当前数据异常，关闭后重新打开试试吧~');
    const func = (): void => dispatchEvent(AppEvent.WEB_GET_LOTTERY_AWARD, tier.type);
    const ask = (type: 1 | 2): void => dispatchEvent(AppEvent.NTF_OPEN_POINT_LOTTERY_TIP, { type, index, func });
    if (index !== _getMaxAwardType(info)) ask(2);
    else if (index < info.detail.length - 1 && DateUtil.getIsDiffDay(FishStorageModel.pointLotteryTipTime)) ask(1);
    else func();
  }
  private onGetAward(treasure: Treasure & Offered): void {
    treasure.taken = true;
    this._award = HallModel.holdTotals(treasure.final);
    this.marquee.run(this.pos, treasure.index, () => this.showAward(treasure));
    this.updateData(treasure);
  }
  private updateData({ award, final }: Treasure): void {
    const { info } = this;
    this.owed = award.g ?? 0;
    // use the new total if there is one, because the player may have won more points in the meantime
    info.score = Number.isFinite(final.g) ? final.g - this.owed : info.score - info.detail[this._curIndex].score;
    info.sch = 0;
    info.canAward = false;
    dispatchEvent(AppEvent.NTF_UPDATE_LOTTERY_INFO);
  }
  private showAward({ award }: Treasure): void {
    this.applyTotals();
    this.scheduleOnce(() => {
      GameModel.awardTaskInfo = award;
      dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
      this.giveBack();
    }, 0.5);
  }
  private applyTotals(): void {
    if (this._award) HallModel.applyAward(null, this._award());
    this._award = null;
  }
  private giveBack(): void {
    if (!this.owed) return;
    this.info.score += this.owed;
    this.owed = 0;
    dispatchEvent(AppEvent.NTF_UPDATE_LOTTERY_INFO);
  }

  /** Whether a draw is running. If so, it tells the player. */
  private isDrawing(): boolean {
    if (this._award) prompt('正在抽奖中...');
    return !!this._award;
  }
  onHelpClick(): void {
    if (!this.isDrawing()) dispatchEvent(AppEvent.NTF_OPEN_POINT_LOTTERY_HELP);
  }
  onClickRecord(): void {
    dispatchEvent(AppEvent.WEB_GET_POINT_LOTTERY_AWARD_RECORD, new KKRECORDWEBDATA());
  }
  override onClose(): void {
    if (!this.isDrawing()) super.onClose();
  }
}
