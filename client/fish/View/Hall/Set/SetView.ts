/*
 * Switches between a page of settings and a page of questions, and turns clicks into stored
 * values, events or platform calls. On start the settings page is opened and filled; opening the
 * other page first shows the questions of the abnormal type. Both rows of tabs work alike: a
 * button is found by its enum value, and a field remembers which one to enable again. The two
 * sound switches share storeSwitches, which writes both values and silent mode together. Closing
 * is an event too, so it is left to the handlers of that event.
 */
import type { Button, EditBox, Label, Node, ScrollView } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { AppProfile } from '#main/Core/AppProfile';
import { AppVersion } from '#main/Core/AppVersion';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { OnlineParams } from '#main/OnlineParams';
import { MusicUtil } from '#main/Util/MusicUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import type { CustomToggle } from '../../../Common/Controls/CustomToggle.ts';
import type { LabelButton } from '../../../Common/Controls/LabelButton.ts';
import { prompt } from '../../../Common/prompt.ts';
import { roomMusic } from '../../../Common/roomMusic.ts';
import { make, type Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_SET_FEEDBACK_TYPE, ENUM_SET_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_HALL_BGM } from '../../../Core/AppRes.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { FeedBackItem } from './FeedBackItem.ts';

/** Number of taps on the hidden button before the next one opens the developer panel. */
const IDLE_TAPS = 10;

/** The settings, and a second tab with common questions and a form for suggestions. */
export class SetView extends BaseDialog {
  setPage!: Node;
  feedbackPage!: Node;
  /**
   * Indexed by ENUM_SET_TYPE, so the order of the buttons must match the values of the enum. The
   * same goes for feedbackBtns and ENUM_SET_FEEDBACK_TYPE.
   */
  tabBtns: LabelButton[] = [];
  _curSelect = ENUM_SET_TYPE.set;

  musicToggle!: CustomToggle;
  effectToggle!: CustomToggle;
  versionBtn!: Button;
  version!: Label;
  clientVersion!: Label;
  serviceBtn!: Node;
  /** Ways to contact the developers. If there are none, some advice is shown instead. */
  contacts!: Node;
  advice!: Node;
  _clickCount = 0;

  feedbackBtns: LabelButton[] = [];
  feedbackTitle!: Label;
  qaList!: ScrollView;
  qaItem!: Template;
  /** The text field with its button. */
  suggestion!: Node;
  suggestionBox!: EditBox;
  _feedBackCurSelect = ENUM_SET_FEEDBACK_TYPE.abnormal;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NATIVE_CHECK_UPDATA_RESULT_WITHOUT_UPDATA: () => this.withoutUpdata() });
  }
  override start(): void {
    super.start();
    const { inReview } = OnlineParams;
    this.version.text = `${GameConfig.gameVersion}版本${inReview ? '' : '>>'}`;
    this.versionBtn.interactable = !inReview;
    this.clientVersion.text = `v${AppVersion.getClientVersion()}`;
    this.onClickSelectButton(ENUM_SET_TYPE.set);
    this.initView();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.NTF_CLOSE_SET_LAYER);
  }

  initView(): void {
    this.serviceBtn.active = AppProfile.isCustomServiceEnabled();
    const advice = this.feedbackBtns[ENUM_SET_FEEDBACK_TYPE.advice];
    if (advice) advice.node.active = AppProfile.isShowFeedBackFunction();
    const hasContacts = AppProfile.isMoreContactWayEnabled();
    this.contacts.active = hasContacts;
    this.advice.active = !hasContacts;

    const heard = !MusicUtil.getSilentMode();
    // Each switch gets its state before its callback. Otherwise a callback fired by init could
    // store the off state of silent mode as the player's choice.
    this.musicToggle.init(heard && MusicUtil.getIsBackgroundMusicOn());
    this.musicToggle.registerClickCallBack(on => this.onMusicSwitch(on));
    this.effectToggle.init(heard && MusicUtil.getIsEffectMusicOn());
    this.effectToggle.registerClickCallBack(on => this.onEffectSwitch(on));
  }

  onClickSelectButton(tab: ENUM_SET_TYPE): void {
    const isSet = tab === ENUM_SET_TYPE.set;
    this.setPage.active = isSet;
    this.feedbackPage.active = !isSet;
    if (!isSet) this.onClickFeedBackSelectButton(ENUM_SET_FEEDBACK_TYPE.abnormal);
    // The old button is enabled before the new one is disabled. On start both are the same button,
    // and the reverse order would leave the current tab enabled.
    this.tabBtns[this._curSelect]?.setEnable(true);
    this.tabBtns[tab]?.setEnable(false);
    this._curSelect = tab;
  }

  // ---- settings

  private onMusicSwitch(on: boolean): void {
    // storeSwitches reads the toggles and not the parameter, so they must hold their new state
    // when the callback runs. Storing first also means that silent mode has ended before the music
    // starts.
    this.storeSwitches();
    if (on) MusicUtil.playBackgroundMusic(isIn('game') ? roomMusic() : FISH_HALL_BGM, true);
  }
  private onEffectSwitch(on: boolean): void {
    this.storeSwitches();
    if (!on) MusicUtil.stopAllEffect();
  }
  /** Stores both switches. In silent mode they are shown as off, so the stored values may differ. */
  private storeSwitches(): void {
    // A change of one switch writes both. If silent mode hides two stored values of true and the
    // player turns on the music, music is stored as true, effects as false, and silent mode ends.
    const music = this.musicToggle.getIsOn();
    const effects = this.effectToggle.getIsOn();
    MusicUtil.setIsBackgroundMusicOn(music);
    MusicUtil.setIsEffectMusicOn(effects);
    MusicUtil.setSilentMode(!music && !effects);
  }

  onclickVersion(): void {
    PlatformUtil.doCheckUpdate();
  }
  withoutUpdata(): void {
    prompt('当前已是最新版本！');
  }
  onClickAntiAddict(): void {
    dispatchEvent(AppEvent.WEB_GET_ANTI_ADDICT_CFG);
  }
  onClickWebView(_event: unknown, page: string): void {
    const { showPrivacyGuide, showPrivacyAgreement, showPrivacyGuideChildren } = PlatformUtil;
    // The page counts from 1 and comes as text: '2' becomes index 1, which is
    // showPrivacyAgreement. Other numbers find no function, and nothing happens.
    [showPrivacyGuide, showPrivacyAgreement, showPrivacyGuideChildren][Number(page) - 1]?.();
  }
  onContact(): void {
    PlatformUtil.showFeedback(AccountModel.myUserInfo.tamsu_id);
  }
  onClickQRcodeBtn(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_QRCODE_LAYER);
  }
  /** Counts taps on the hidden button, which opens the developer panel. */
  onClick(): void {
    this._clickCount++;
    // Ten taps return here with counts of 1 to 10. The eleventh resets the count and opens the
    // panel, so it takes eleven more to open it again. There is no time limit between taps.
    if (this._clickCount <= IDLE_TAPS) return;
    this._clickCount = 0;
    dispatchEvent(BaseEvent.NTF_OPEN_DEVELOP_PANEL);
  }

  // ---- questions and suggestions

  onClickFeedBackSelectButton(type: ENUM_SET_FEEDBACK_TYPE): void {
    const isAdvice = type === ENUM_SET_FEEDBACK_TYPE.advice;
    this.suggestion.active = isAdvice;
    this.qaList.node.active = !isAdvice;
    if (!isAdvice) this.initQAContents(type);
    else this.feedbackTitle.text = '意见反馈';
    // Enabling comes first here as well, because the page opens with the type that is selected
    // from the beginning.
    this.feedbackBtns[this._feedBackCurSelect]?.setEnable(true);
    this.feedbackBtns[type]?.setEnable(false);
    this._feedBackCurSelect = type;
  }
  initQAContents(type: ENUM_SET_FEEDBACK_TYPE): void {
    const { qaList, qaItem } = this;
    qaList.content.destroyChildren();
    qaList.scrollTo('start');
    const section = GameConfig.feedBackInfo[type];
    // A type without an entry leaves the list empty and the title as it was.
    if (!section) return;
    this.feedbackTitle.text = section.title;
    for (const { question, answer } of section.content)
      qaList.content.add(make(qaItem)).get(FeedBackItem)?.init(question, answer);
  }
  onCommitClick(): void {
    const content = this.suggestionBox.text;
    if (content) dispatchEvent(AppEvent.WEB_FEEDBACK, { content });
    else prompt('反馈内容不能为空！');
  }
}
