import { Component, type Digits, isValid, type Label, type Node, type ProgressBar } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { PREFAB } from '../../../Core/AppRes.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { layHand } from '../../NewPlayerGuide/hand.ts';
import { coverCountdown, foldLater, Slide } from './Slide.ts';

const NONE = -1;
/** Name of the guide's hand on the panel. */
const HAND = 'unForceGuide';
const { upGrade } = ENUM_NEW_PLAYER_GUIDE_ID;

/** The drawer that sells the next multiple. It opens by itself as soon as the player can pay for it. */
export class GameUpgradeItem extends Component {
  imgBg!: Node;
  nodeUpNum!: Digits;
  beanNum!: Digits;
  processSchedule!: ProgressBar;
  lblAllConch!: Label;
  lblCurConch!: Label;
  /** The buttons for players who can pay, and for those who can't. */
  canUpNode!: Node;
  canNotUpNode!: Node;
  /** Lights that show that the player can pay: on the open drawer, and on the closed one. */
  upLightNode!: Node;
  upMaskActionNode!: Node;

  costConch = 0;
  showAction = false;
  /** Whether the drawer should be open. A running animation is finished first. */
  curShowBg = false;
  private slide!: Slide;
  private stopHearing = (): void => {};

  override onLoad(): void {
    super.onLoad();
    this.slide = new Slide(this.node, this.imgBg, -30);
    this.stopHearing = hearWhileAlive(this, {
      NTF_UNLOCK_MUL_SUCCESS: () => this.unlockSuccess(),
      NTF_UPDATE_USER_COIN: userId => this.onUpdateMoney(userId),
      NTF_UNFORCE_GUIDE: id => this.onUnForceGuide(id),
      NTF_HIDE_UPGRADE_CONTENT: () => this.onHideContent(),
    });
  }

  // ---- offer

  refreshView(): void {
    this.nodeUpNum.text = String(HallModel.myNextMul);
    this.showAction = false;
    this.updateView();
    this.checkPayable();
  }
  updateView(): void {
    const { multiple, conch } = AccountModel.myUserInfo;
    const next = HallModel.myNextMul;
    this.costConch = HallModel.getUnlockCostConch(multiple, next);
    this.lblCurConch.text = MoneyUtil.getCalculateMoney(this.costConch);
    this.lblAllConch.text = MoneyUtil.getCalculateMoney(conch);
    this.beanNum.text = String(HallModel.calulateUnlockAwardBean(multiple, next) ?? '');
    this.processSchedule.progress = conch < this.costConch ? conch / this.costConch : 1;
  }
  private onUpdateMoney(userId: number): void {
    if (userId !== AccountModel.myId) return;
    this.updateView();
    this.checkPayable();
  }
  /** Opens the drawer when the player has just got enough shells. If the player closes it, it stays closed. */
  private checkPayable(): void {
    const before = this.showAction;
    this.showAction = AccountModel.myUserInfo.conch >= this.costConch;
    this.canUpNode.active = this.showAction;
    this.canNotUpNode.active = !this.showAction;
    this.callForIt();
    if (!this.showAction || before) return;
    NewPlayerGuideModel.addNeedUnForceGuide(upGrade);
    this.openForNow();
  }
  private callForIt(): void {
    this.upLightNode.active = this.showAction && this.curShowBg;
    this.upMaskActionNode.active = this.showAction && !this.curShowBg;
  }

  // ---- drawer

  /** Opens the drawer for a while. */
  private openForNow(): void {
    this.showBg();
    const isGuided = (): boolean => !!this.imgBg.child(HAND);
    foldLater(this.node, () => this.onHideContent(), isGuided);
  }

  showBg(): void {
    this.turn(true);
  }
  hideBg(): void {
    this.turn(false);
  }
  private turn(open: boolean): void {
    this.curShowBg = open;
    if (this.slide.isAction) return;
    // always, because the drawer can open before it is at its place at the top of the column
    if (open) coverCountdown(this.imgBg, true);
    this.slide.move(open, () => this.curShowBg !== open && this.turn(this.curShowBg));
    this.callForIt();
  }
  onClick(): void {
    this.slide.toggle(this);
  }
  private onHideContent(): void {
    if (this.curShowBg) this.hideBg();
  }

  // ---- unlocking

  onClickUp(): void {
    if (this.imgBg.child(HAND)) dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id: upGrade, stage: 1 });
    dispatchEvent(AppEvent.REQ_UNLOCK_MULTIPLE, HallModel.myNextMul);
  }
  private unlockSuccess(): void {
    if (HallModel.myNextMul !== NONE) return this.refreshView();
    // the drawer is removed, so it must not react to the other listeners of this event and open again
    this.stopHearing();
    coverCountdown(this.imgBg, false);
    dispatchEvent(AppEvent.NTF_REMOVE_NAVIGATE_ITEM, 'upGrade');
  }

  private onUnForceGuide(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    if (id !== upGrade) return;
    CommonUtil.loadPrefab(PREFAB.UNFORCE_GUIDE, prefab => {
      const { imgBg, canUpNode } = this;
      if (!isValid(this) || !NewPlayerGuideModel.getGuideById(id)) return;
      const at = imgBg.toLocal(canUpNode.toWorld());
      const hand = layHand(prefab, { id, name: HAND }, imgBg, at);
      if (!hand) return;
      // a hand from above would cover the reward
      hand.angle = -110;
      if (!this.curShowBg) this.openForNow();
    });
  }
}
