import { Component, type Label, type Node, now, type Sprite, type TouchEvent } from '#engine';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { prompt } from '../../../Common/prompt.ts';
import { type Hears, hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { type ENUM_NEW_PLAYER_GUIDE_ID, ENUM_WARHEAD_TYPE, type KKWARHEADCONFIG } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { offerEnergy } from '../../../Net/Web/exchange/warheads.ts';
import { endStep, isDue, showHand } from '../../NewPlayerGuide/hand.ts';
import { guidedDialogs, STEPS } from '../../Warhead/guideSteps.ts';
import { teamWaits } from '../Role/skillRules.ts';
import { Slide, toFront } from './Slide.ts';

/** Index of the row for energy, after the four metals. */
const ENERGY = 4;
const WHITE = 0xffffff;
const YELLOW = 0xfdff5d;

function needExchanges(): void {
  if (!HallModel.WarheadExchangeInfo.exc_cfg.length) dispatchEvent(AppEvent.WEB_GET_WARHEAD_EXCHANGE_INFO);
}

function isExchangeable({ productId }: KKWARHEADCONFIG): boolean {
  const offer = HallModel.getWarheadExchangeInfoById(productId);
  const below = GameConfig.getWarheadConfigById(productId - 1);
  return !!offer && !!below && HallModel.getMyPropNum(below.key) >= offer.price_amount;
}

/** Checks whether something prevents the player from using a warhead, and shows the reason. */
function isHindered(): boolean {
  const says = (text: string): true => {
    prompt(text);
    return true;
  };
  if (teamWaits()) return says('小队大于两人才可以使用弹头');
  if (GameModel.myAntiLimit) return true;
  if (ViewModel.isSkillAimOrSpeed) return says('瞄准或者狂暴状态下,不可使用弹头噢');
  if (GameModel.isAutoFire) return says('自动开炮中,不可使用弹头噢');
  return ViewModel.getPlayerArms(GameModel.myRealSeat) !== -1 && says('装载其他武器中, 不可使用弹头噢');
}

function takeUp(warhead: KKWARHEADCONFIG): void {
  const { key, type: t, productId } = warhead;
  if (HallModel.getMyPropNum(key) >= 1) dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t, state: 1 });
  else if (!isExchangeable(warhead)) prompt('弹头道具不足');
  else if (DateUtil.getIsDiffDay(FishStorageModel.warheadExchgTime))
    dispatchEvent(AppEvent.VIEW_OPEN_WARHEAD_EXCHANGE, productId);
  else dispatchEvent(AppEvent.WEB_GAME_EXCHANGE_WARHEAD, { productId, amount: 1 });
}

/** The drawer with warheads. While the player is aiming, its tab cancels. After a throw it shows the waiting time. */
export class GameWarheadItem extends Component {
  whBg!: Node;
  /** The metals, starting with bronze, followed by the energy. */
  counts: Label[] = [];
  buttons: Node[] = [];
  tabText!: Node;
  cancelImg!: Node;
  coolImg!: Sprite;
  coolSeconds!: Label;

  private state: 'normal' | 'cooling' | 'cancel' = 'normal';
  private slide!: Slide;
  private cooledAt = 0;

  private hears = (): Hears => ({
    NTF_GAME_LAYER_TOUCH_END: touch => this.slide.isClosedBy(touch) && this.hideBg(),
    NTF_UPDATE_PROP: () => this.showCounts(),
    NTF_WAR_HEAD_START_COOL: () => this.startCooling(),
    VIEW_OPEN_WAR_HEAD_AIM: () => this.enter('cancel'),
    NTF_SWITH_WAR_HEAD_OR_TURRET: ({ player, state }) => player === GameModel.myRealSeat && state === 2 && this.enter('normal'),
    NTF_HIDE_WAR_HEAD_DETAIL_LIST: () => this.hideBg(),
    NTF_UNFORCE_GUIDE: id => this.onUnForceGuide(id),
    NTF_EQUIP_WAR_HEAD: type => this.markEquipped(type),
  });

  override onLoad(): void {
    super.onLoad();
    this.slide = new Slide(this.node, this.whBg, 0, () => this.hideBg());
    hearWhileAlive(this, this.hears());
  }
  refreshView(): void {
    // after a reconnection, the crosshair may already be open
    this.enter(ViewModel.warheadAim?.valid ? 'cancel' : 'normal');
    dispatchEvent(AppEvent.WEB_GET_WARHEAD_ENERGY_LIST);
    // request the exchange rates now, because the loading indicator would otherwise block the first tap on a row
    needExchanges();
  }

  // ---- tab

  onClickItem(): void {
    endStep(STEPS.use, this.node);
    endStep(STEPS.drawer, this.node);
    if (this.slide.isAction) return;
    if (this.state === 'cancel') return dispatchEvent(AppEvent.NTF_CANCEL_USE_WAR_HEAD);
    if (this.state === 'normal' && !this.slide.curShowBg) return this.showBg();
    this.hideBg();
    if (this.state === 'cooling') prompt('弹头正在冷却中');
  }
  private enter(state: GameWarheadItem['state']): void {
    this.state = state;
    this.tabText.active = state === 'normal';
    this.cancelImg.active = state === 'cancel';
    this.coolImg.node.active = state === 'cooling';
    this.unschedule(this.showCooling);
  }
  private startCooling(): void {
    this.enter('cooling');
    this.cooledAt = now() + GameConfig.warheadCoolTime;
    this.showCooling();
    this.schedule(this.showCooling, 0.1);
  }
  private showCooling(): void {
    const left = this.cooledAt - now();
    if (left <= 0) return this.enter('normal');
    this.coolSeconds.text = String(Math.ceil(left / 1000));
    this.coolImg.ratio = left / GameConfig.warheadCoolTime;
  }

  // ---- list

  private showBg(): void {
    if (this.slide.curShowBg) return;
    needExchanges();
    this.showCounts();
    this.slide.move(true);
  }
  private hideBg(): void {
    if (this.slide.curShowBg) this.slide.move(false, () => this.markEquipped(ENUM_WARHEAD_TYPE.unknown));
  }
  private markEquipped(type: ENUM_WARHEAD_TYPE): void {
    for (const [i, button] of this.buttons.entries()) {
      const mark = button.child('select');
      if (mark) mark.active = i === type - 1;
    }
  }
  private showCounts(): void {
    this.counts[ENERGY].text = `x${MoneyUtil.getCalculateMoney(HallModel.getMyPropNum('whe'))}`;
    for (const [i, warhead] of GameConfig.warheadConfig.entries()) {
      const count = HallModel.getMyPropNum(warhead.key);
      const offered = count <= 0 && isExchangeable(warhead);
      this.counts[i].text = offered ? '可兑换' : `x${count}`;
      this.counts[i].node.color = offered ? YELLOW : WHITE;
    }
  }

  onClickWhListItem(_event: TouchEvent, data: string): void {
    const index = Number.parseInt(data, 10);
    if (index === ENERGY) {
      if (offerEnergy()) endStep(STEPS.energy, this.whBg);
      // if the recipes aren't available, request them again; the dialog opens when they have arrived
      else dispatchEvent(AppEvent.WEB_GET_WARHEAD_ENERGY_LIST, ENUM_SELF_LOCATION.game);
    } else if (!isHindered()) {
      endStep(STEPS.takeUp, this.whBg);
      takeUp(GameConfig.warheadConfig[index]);
    }
  }

  private onUnForceGuide(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    const step = [STEPS.use, STEPS.drawer, STEPS.energy, STEPS.takeUp].find(each => each.id === id && isDue(each));
    // the next steps of the guide are in dialogs, which the player may have closed
    if (!step && id === STEPS.make.id && !guidedDialogs.size) NewPlayerGuideModel.passOver();
    if (!step) return;
    if (step === STEPS.use) this.hideBg();
    toFront(this.node);
    if (step.stage === 1) return showHand(step, this.node);
    this.showBg();
    showHand(step, this.whBg, this.buttons[step === STEPS.energy ? ENERGY : 0]);
  }
}
