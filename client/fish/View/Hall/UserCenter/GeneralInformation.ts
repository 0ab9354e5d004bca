/*
 * Shows the player's own data and sends the changes made to it. What depends on the login, and the
 * wealth, is set once on load, while NTF_UPDATE_USER_INFO redraws the portrait, name, gender and
 * real-name row. Edits go out as events, and the model stays the source of what is shown, so
 * showNick and showGender can restore its values. The kind of login decides which controls are
 * offered: WeChat players can synchronise but not edit.
 */
import { type Button, Component, type EditBox, type Label, type Node, type ProgressBar, type Toggle } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { AppProfile } from '#main/Core/AppProfile';
import { ENUM_ID_DIALOG } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import type { MoneyBar } from '../../../Common/Controls/MoneyBar.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { APP_TYPE, UpdateConfig } from '../../../Config/UpdateConfig.ts';
import { MONEYBARBGTYPE, MONEYICON } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { RealNameLink } from './RealNameLink.ts';

/** The genders. The index is the number that is sent to the server. */
export const GENDERS = ['男', '女', '保密'];

/**
 * A function, so that each use reads the current profile and not one kept from loading.
 */
const user = () => AccountModel.myUserInfo;

function loginSource(): string {
  if (BaseModel.isWeChatLogin()) return '微信登录';
  // A customized login outside a customized version falls through to the checks below.
  if (BaseModel.isCustomizedLogin() && AppProfile.isCustomizedVersion())
    return BaseStorageModel.getCurLoginAccount()?.userName ?? '';
  if (BaseModel.isCommonLogin()) return '通行证登录';
  return BaseModel.isGuest ? '游客登录' : '';
}

/** The first page of the user centre. Changes of name and gender are shown when the server has confirmed them. */
export class GeneralInformation extends Component {
  tamsuId!: Label;
  source!: Label;
  avatar!: Avatar;
  headBtn!: Button;
  headTip!: Node;
  nickBox!: EditBox;
  /** The background of the text field, and its pen. */
  nickField!: Node;
  sexToggles: Toggle[] = [];
  sexChoice!: Node;
  /** The gender as text, if it can't be changed. */
  sexText!: Label;
  beanBar!: MoneyBar;
  coinBar!: MoneyBar;
  multiple!: Label;
  score!: Label;
  level!: Label;
  expBar!: ProgressBar;
  expText!: Label;
  realName!: RealNameLink;
  changeBtn!: Node;
  upgradeBtn!: Node;
  syncBtn!: Node;

  override onLoad(): void {
    hearWhileAlive(this, {
      NTF_CHANGE_NICK_FAILED: () => this.showNick(),
      NTF_UPDATE_USER_INFO: () => this._updateUserInfo(),
      // This continues onSyncWeChat: doWeChatAuth is given the name of this event, and the data
      // that arrives with it goes into the request.
      NTF_SYNCH_WECHAT: data => dispatchEvent(AppEvent.WEB_GET_WECHAT_SYNC, data),
    });
    this._initView();
  }

  private _initView(): void {
    this.tamsuId.text = `Tamsu号:${user().tamsu_id}`;
    this.source.text = loginSource();
    this.allowChanges();
    this.showWealth();
    this._updateUserInfo();
    const guest = BaseModel.isGuest && AppProfile.isAccountEnabled();
    this.upgradeBtn.active = guest;
    this.changeBtn.active = guest || BaseModel.isCommonLogin();
    this.syncBtn.active = BaseModel.isWeChatLogin();
  }
  /** Disables changes if the profile belongs to a host app or to another company's login. */
  private allowChanges(): void {
    const own = UpdateConfig.appType !== APP_TYPE.attached && !BaseModel.isWeChatLogin();
    this.headTip.active = this.headBtn.enabled = this.sexChoice.active = own;
    this.sexText.node.active = !own;
    // Changing the name needs one more permission than changing the portrait or the gender.
    this.nickBox.enabled = this.nickField.active = own && AppProfile.isChangeNick();
  }
  private showWealth(): void {
    const { bean, coin, multiple, score, exp } = user();
    this.beanBar.refresh(MONEYBARBGTYPE.kBgUserCenter, MONEYICON.kBean, true);
    this.beanBar.setMoneyNum(bean);
    this.coinBar.refresh(MONEYBARBGTYPE.kBgUserCenter, MONEYICON.kCoin, true);
    this.coinBar.setMoneyNum(coin);
    this.multiple.text = `${multiple}倍`;
    this.score.text = MoneyUtil.getCalculateMoney(score);
    this.level.text = `Lv.${GameConfig.getLevelByExp(exp)}`;
    const next = GameConfig.getNextExp(exp);
    // With exp 300 and next 1200 the bar is at 0.25 and the text is 300/1200. If there is no next
    // value, the player has the highest level: the bar is full, and nothing is divided by zero.
    this.expBar.progress = next ? exp / next : 1;
    this.expText.text = next ? `${exp}/${next}` : '已满级';
  }
  private _updateUserInfo(): void {
    const { user_id, avatarurl, avatar } = user();
    this.avatar.refresh(user_id, avatarurl, avatar);
    this.showNick();
    this.showGender();
    this.realName.refresh();
  }
  showNick(): void {
    this.nickBox.text = user().nick;
  }
  private showGender(): void {
    const { gender } = user();
    // The toggles must be in the order of GENDERS. A gender outside that list checks none of them
    // and gives an empty text.
    for (const [i, toggle] of this.sexToggles.entries()) toggle.checked = i === gender;
    this.sexText.text = GENDERS[gender] ?? '';
  }

  onNickEnded({ text }: EditBox): void {
    if (text === user().nick) return;
    if (!BaseModel.isGuest) {
      // The new text stays in the field while the request runs. NTF_CHANGE_NICK_FAILED puts the
      // old name back.
      dispatchEvent(AppEvent.EVT_MODIFY_NICK, text);
      return;
    }
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.UPGRADEPROMPT);
    // For a guest no request is sent that could fail later, so the old name is restored at once.
    this.showNick();
  }
  onSexToggleClick({ node }: Toggle): void {
    // The marks go back to the stored gender first. With gender 0, a click on the toggle whose
    // node is named 1 shows 0 again and sends 1; the mark moves when the updated profile arrives.
    // The nodes must therefore be named by index.
    this.showGender();
    if (Number(node.name) !== user().gender) dispatchEvent(AppEvent.EVT_MODIFY_GENDER, Number(node.name));
  }
  onHeadClick(): void {
    const { UPGRADEPROMPT, SETFACE } = ENUM_ID_DIALOG;
    // Where accounts are disabled, guests may choose a portrait too. Otherwise they get the
    // upgrade prompt.
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, BaseModel.isGuest && AppProfile.isAccountEnabled() ? UPGRADEPROMPT : SETFACE);
  }

  onChangeAccount(): void {
    BaseStorageModel.forgetLoginType();
    dispatchEvent(BaseEvent.NTF_QUIT_GAME);
  }
  onUpgrade(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.UDGRAGE);
  }
  onSyncWeChat(): void {
    PlatformUtil.doWeChatAuth(AppEvent.NTF_SYNCH_WECHAT);
  }
}
