import { type Armature, Component, type Digits, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { AppProfile } from '#main/Core/AppProfile';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { foldLater, Slide } from './Slide.ts';

/** From this number on, the points are shown smaller. */
const LONG = 1_000_000_000;

/** The drawer with gold points. It opens by itself when a draw is possible, and hides the bubble below it. */
export class GameLotteryItem extends Component {
  imgBg!: Node;
  numNode!: Digits;
  /** Visible while no draw is possible. */
  title!: Node;
  processSchedule!: ProgressBar;
  sch!: Label;
  totle!: Label;
  /** Visible while a draw is possible. */
  awardNode!: Node;
  panelAction!: Node;
  btnImage!: Sprite;
  redDot!: Node;
  actionBtn!: Armature;
  private slide!: Slide;

  override onLoad(): void {
    super.onLoad();
    this.slide = new Slide(this.node, this.imgBg, -30);
    if (AppProfile.isMobileFeeEnabled())
      CommonUtil.updateSpriteFrame(this.btnImage, 'game/pointLotteryVORN/fish_Lottery_btn_icon_vorn');
    hearWhileAlive(this, {
      NTF_UPDATE_LOTTERY_INFO: () => this.refreshView(),
      NTF_SHOW_LOTTERY_BTN_ACTION: () => this.actionBtn.play('TreasureDraw_button_light', 1),
      NTF_POINT_LOTTERT_VISIBLE: visible => this.onLotteryVisible(visible),
    });
  }
  override onDestroy(): void {
    super.onDestroy();
    GameModel.showLotteryPoint = false;
  }

  refreshView(): void {
    const { score, sch, target, canAward } = GameModel.pointLotteryInfo;
    if (canAward && !this.slide.curShowBg) {
      this.showBg();
      foldLater(this.node, () => this.hideBg());
    }
    this.redDot.active = canAward;
    this.awardNode.active = this.panelAction.active = canAward;
    this.title.active = this.processSchedule.node.active = !canAward;
    this.numNode.text = String(score);
    this.numNode.node.scale = score >= LONG ? 0.8 : 1;
    this.processSchedule.progress = sch / target;
    this.sch.text = String(sch);
    this.totle.text = String(target);
  }

  onClick(): void {
    this.slide.toggle(this);
  }
  showBg(): void {
    GameModel.showLotteryPoint = true;
    dispatchEvent(AppEvent.NTF_GAME_BUBBLE_VISIBLE, false);
    this.slide.move(true);
  }
  hideBg(): void {
    GameModel.showLotteryPoint = false;
    this.slide.move(false, () => GameModel.checkUpdateGameBubble());
  }
  private onLotteryVisible(visible: boolean): void {
    if (visible) return;
    GameModel.showLotteryPoint = false;
    this.slide.snapShut();
  }
  onClickUp(): void {
    dispatchEvent(AppEvent.REQ_POINT_LOTTERY_INFO);
  }
}
