import { type Button, instantiate, isValid, type Label, type Node, type Slider } from '#engine';
import { BlockingView } from '#main/Common/BlockingView';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_MUSIC_GUIDE_GAME_CHANGE, PREFAB } from '../../../Core/AppRes.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';

/** Exchanges beans for chips before the first shot. */
export class ExchangeChip extends BlockingView {
  exBean!: Label;
  exChip!: Label;
  exSlider!: Slider;
  /** The button that starts the game. */
  exBtn!: Button;
  newPlayerGuideTip!: Node;
  private curExchangeChip = 0;
  /** The player's beans, up to the maximum of the room. */
  private canBringBeanNum = 0;
  private asked = false;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_USER_COIN: data => this.onPaid(data) });
  }

  updateView(guided: boolean | null): void {
    const most = HallModel.myRoomInfo?.max_bring ?? 0;
    if (most > 0) this.canBringBeanNum = Math.min(AccountModel.myUserInfo.bean, most);
    this.show(this.canBringBeanNum);
    if (guided) this.showGuide();
  }
  private show(amount: number): void {
    this.curExchangeChip = amount;
    const text = MoneyUtil.getCalculateMoney(amount);
    this.exBean.text = text;
    this.exChip.text = text;
  }
  sliderEvent({ progress }: Slider): void {
    this.show(Math.ceil(this.canBringBeanNum * progress));
  }

  onClickStart(): void {
    CommonUtil.delayBtnClick(this.exBtn, 0.5);
    this.asked = true;
    dispatchEvent(AppEvent.REQ_EXCHANGE_CHIP, this.curExchangeChip);
  }
  /** Closes the dialog when the chips have arrived. There is no other way to close it. */
  private onPaid(user: number): void {
    if (this.asked && user === AccountModel.myId) dispatchEvent(AppEvent.VIEW_CLOSE_FISH_CHANGE_CHIP);
  }

  private showGuide(): void {
    NewPlayerGuideModel.curRunForceGuideId = ENUM_NEW_PLAYER_GUIDE_ID.game;
    MusicUtil.playEffectMusic(FISH_MUSIC_GUIDE_GAME_CHANGE);
    this.newPlayerGuideTip.active = true;
    CommonUtil.loadPrefab(PREFAB.UNFORCE_GUIDE, prefab => {
      if (isValid(this.exBtn)) this.exBtn.node.add(instantiate(prefab));
    });
  }
}
