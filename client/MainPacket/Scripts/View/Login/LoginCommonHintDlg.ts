/*
 * Presents one of three login notices, chosen by assigning hintType. The setter looks up the texts
 * in HINTS and writes them to the nodes at once, so the stored type and the view change together.
 * Taps arrive in onClick as 'agree' or 'deny', and the dialog closes after either.
 */
import type { Label, Node } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { ENUM_ID_DIALOG, ENUM_LOGIN_COMMIN_HINT_TYPE } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '../../Core/BaseRes.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { BaseStorageModel } from '../../Models/BaseStorageModel.ts';
import { MusicUtil } from '../../Util/MusicUtil.ts';

const { kNoGuestLogin, kCloseGuestLogin, kNonageLogin } = ENUM_LOGIN_COMMIN_HINT_TYPE;

/**
 * The third text is optional: without it the second button is hidden, so only kCloseGuestLogin has
 * two buttons.
 */
const HINTS: Record<ENUM_LOGIN_COMMIN_HINT_TYPE, [text: string, agree: string, deny?: string]> = {
  [kNoGuestLogin]: ['应相关政策要求，即日起关闭游客账号登录服务，请您选择其他方式进行游戏。', '我知道了'],
  [kCloseGuestLogin]: ['应相关政策要求，即日起游客账号将无法进行游戏，请您升级账号或切换其他账号。', '切换账号', '升级账号'],
  [kNonageLogin]: ['应相关政策要求，实名认证信息未满18周岁的玩家无法进行游戏，达到18周岁后可进行游戏。', '切换账号'],
};

/** Tells guests or minors that they can't play. It can only be closed with its buttons. */
export class LoginCommonHintDlg extends BaseDialog {
  txt!: Label;
  btn1!: Node;
  btn1Txt!: Label;
  btn2!: Node;
  btn2Txt!: Label;
  private _hintType = kNoGuestLogin;

  override onLoad(): void {
    super.onLoad();
    // Fills the view with a default notice. Another type must be assigned after onLoad, because
    // this line would replace it.
    this.hintType = kNoGuestLogin;
  }

  get hintType(): ENUM_LOGIN_COMMIN_HINT_TYPE {
    return this._hintType;
  }
  set hintType(type: ENUM_LOGIN_COMMIN_HINT_TYPE) {
    this._hintType = type;
    const [text, agree, deny] = HINTS[type];
    this.txt.text = text;
    this.btn1Txt.text = agree;
    this.btn2.active = !!deny;
    this.btn2Txt.text = deny ?? '';
  }

  onClick(_event: unknown, data: string): void {
    if (data === 'agree') {
      BaseStorageModel.forgetLoginType();
      dispatchEvent(BaseEvent.NTF_QUIT_GAME);
    } else if (data === 'deny') dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.UDGRAGE);
    this.onClose();
  }

  /**
   * There is no call to super, so the back key only plays the click sound.
   */
  override onPhysicsBack(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
  }
}
