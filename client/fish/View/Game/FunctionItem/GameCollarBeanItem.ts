import { Component, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { SpriteUtil } from '#main/Util/SpriteUtil';
import { lockedText, openFortune } from '../../../Common/entrances.ts';
import { FishFuncOpen } from '../../../Common/FishFuncOpen.ts';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import {
  ENUM_GAME_BUBBLE_TYPE as BUBBLE,
  ENUM_RED_DOT_TYPE as DOT,
  ENUM_ACTIVE_TYPE,
  ENUM_NEW_PLAYER_GUIDE_ID,
  type REDROTINFO,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { endStep, FROM_THE_SEA, type GuideStep, isDue, showHand } from '../../NewPlayerGuide/hand.ts';
import { Slide, toFront } from './Slide.ts';

const FORTUNE = 'fortune_multiple';
const { dailyTask } = ENUM_NEW_PLAYER_GUIDE_ID;
const ON_TAB: GuideStep = { id: dailyTask, stage: 1, name: 'unForceGuide', angle: FROM_THE_SEA };
const ON_FORTUNE: GuideStep = { id: dailyTask, stage: 2, name: 'unForceGuide' };

/** Red dots with a bubble. If several of them are active, the last one is shown. */
const INVITATIONS = new Map<DOT, [bubble: BUBBLE, isDue: () => boolean]>([
  [DOT.onlineGiftMoney, [BUBBLE.onlineGiftMoney, () => HallModel.checkOnlineGiftMoneyRedDot()]],
  [DOT.fishing, [BUBBLE.fishing, () => HallModel.checkFishingGetAward()]],
  [DOT.wish, [BUBBLE.wish, () => HallModel.checkWishRedDot()]],
]);

const hasClaim = (): boolean => HallModel.isDailyTaskCanGet() || HallModel.checkWishRedDot() || HallModel.checkFishingRedDot();

/** The drawer with daily tasks and activities. */
export class GameCollarBeanItem extends Component {
  layoutBg!: Node;
  row!: Node;
  fortuneBtn!: Node;
  fortuneDot!: Node;
  activeBtn!: Node;
  activeDot!: Node;
  getBeanRedDot!: Node;
  private slide!: Slide;

  override onLoad(): void {
    super.onLoad();
    this.activeBtn.active = HallModel.hallFunSwitch.kActivity === 1;
    this.layoutBg.width = this.row.width;
    this.slide = new Slide(this.node, this.layoutBg, 0, () => this.hideBg());
    hearWhileAlive(this, {
      NTF_GAME_LAYER_TOUCH_END: touch => this.slide.isClosedBy(touch) && this.hideBg(),
      NTF_UPDATE_RED_ROT: dot => this.updatRedRotVisible(dot),
      NTF_UNLOCK_MUL_SUCCESS: () => FishFuncOpen.getFuncOpen(FORTUNE) && SpriteUtil.hideLockIcon(this.fortuneBtn),
      NTF_UNFORCE_GUIDE: id => id === ON_TAB.id && this.onUnForceGuide(),
    });
  }

  refreshView(): void {
    const open = FishFuncOpen.getFuncOpen(FORTUNE);
    this.fortuneDot.active = open && HallModel.hasFortuneNews();
    this.activeDot.active = this.activeBtn.active && HallModel.isHaveRedRotActive();
    this.getBeanRedDot.active = (open && hasClaim()) || this.activeDot.active;
    if (!open) return SpriteUtil.addLockIcon(this.fortuneBtn, 'button');
    for (const [bubble, due] of INVITATIONS.values()) if (due()) GameModel.addGameBubbleType(bubble);
  }
  private updatRedRotVisible({ nType, isShow }: REDROTINFO): void {
    if (nType === DOT.active) this.activeDot.active = HallModel.isHaveRedRotActive();
    const [bubble, due] = INVITATIONS.get(nType) ?? [];
    if (bubble !== undefined) {
      if (due?.()) GameModel.addGameBubbleType(bubble);
      else GameModel.removeGameBubbleType(bubble, true);
    }
    if (due || nType === DOT.dailyTask) {
      const open = FishFuncOpen.getFuncOpen(FORTUNE);
      this.fortuneDot.active = open && (isShow || HallModel.hasFortuneNews());
      if (!open) return;
    }
    this.getBeanRedDot.active = HallModel.hasFortuneNews() || HallModel.isHaveRedRotActive();
  }

  onClick(): void {
    endStep(ON_TAB, this.node);
    this.slide.toggle(this);
  }
  showBg(): void {
    this.slide.move(true);
  }
  hideBg(): void {
    this.slide.move(false);
  }

  onClickFortune(): void {
    endStep(ON_FORTUNE, this.fortuneBtn);
    if (FishFuncOpen.getFuncOpen(FORTUNE)) return openFortune();
    prompt(lockedText(FORTUNE));
    SpriteUtil.playLockAction(this.fortuneBtn);
  }
  onClickActive(): void {
    dispatchEvent(AppEvent.WEB_GET_ACTIVE_LIST_INFO, { isOpenDialog: true, type: ENUM_ACTIVE_TYPE.active });
  }

  private onUnForceGuide(): void {
    if (isDue(ON_TAB)) {
      toFront(this.node);
      return showHand(ON_TAB, this.node);
    }
    if (!isDue(ON_FORTUNE)) return;
    showHand(ON_FORTUNE, this.fortuneBtn);
    if (!this.slide.curShowBg) this.showBg();
  }
}
