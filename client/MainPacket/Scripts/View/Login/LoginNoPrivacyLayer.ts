import { Component, type Node, swallowTouches } from '#engine';
import { sys } from '#platform';
import { AppProfile } from '../../Core/AppProfile.ts';
import { ENUM_ID_DIALOG, ENUM_SELF_LOCATION } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import { BaseStorageModel } from '../../Models/BaseStorageModel.ts';

/** The login screen with all ways to log in. It opens if the game can't log in automatically. */
export class LoginNoPrivacyLayer extends Component {
  guessBtn!: Node;
  tamSuBtn!: Node;
  weChatBtn!: Node;
  customizedBtn!: Node;
  appleBtn!: Node;
  btnLayout!: Node;
  shade: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    this.showButtons();
    BaseModel.myLocation = ENUM_SELF_LOCATION.start;
    // the message that opened this screen is above it and would get the first tap
    dispatchEvent(BaseEvent.VIEW_CLOSE_LOGIN_TIP);
    // block the game below until the player has logged in
    if (this.shade && BaseModel.isPlayScene()) {
      this.shade.active = true;
      swallowTouches(this.shade);
    }
  }

  private showButtons(): void {
    const accounts = AppProfile.isAccountEnabled();
    this.guessBtn.active = AppProfile.admitsGuests();
    this.tamSuBtn.active = accounts;
    this.weChatBtn.active = accounts;
    this.appleBtn.active = accounts && sys.os === 'ios';
    this.customizedBtn.active = !accounts && (AppProfile.isCustomizedVersion() || AppProfile.isCooperativeVersion());
  }

  onClickLogin(_event: unknown, data: string): void {
    switch (data) {
      case 'wechat':
        dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: '微信认证中，请稍后...' });
        dispatchEvent(BaseEvent.NTF_WECHAT_LOGIN);
        break;
      case 'tamsu': {
        const { SWITCHACCOUNT, LOGIN } = ENUM_ID_DIALOG;
        dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, BaseStorageModel.hasRecordAccount() ? SWITCHACCOUNT : LOGIN);
        break;
      }
      case 'guess':
        dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.GUESTLOGINTIP);
        break;
      case 'customized':
      case 'apple':
        dispatchEvent(BaseEvent.NTF_THIRD_LOGIN);
        break;
    }
  }
}
