/*
 * Shows the login screens over a sky backdrop, and the login hints and dialogs by themselves. The
 * two login screens share two samples: one leaves the prefab's buttons as built, the other swaps
 * which buttons are active. The remaining samples set one property, pass texts to the dialog or
 * toggle its content nodes.
 */
import { type Node, Sprite, view } from '#engine';
import { ENUM_LOGIN_COMMIN_HINT_TYPE } from '#main/Core/BaseDef';
import { AccountPrivatorDlg } from '#main/View/Login/AccountPrivatorDlg';
import { LoginAccountTipDlg } from '#main/View/Login/LoginAccountTipDlg';
import { LoginCommonHintDlg } from '#main/View/Login/LoginCommonHintDlg';
import { LoginNoPrivacyLayer } from '#main/View/Login/LoginNoPrivacyLayer';
import type { Samples } from '../main.ts';

/** The login screens appear above the start screen. */
function onSea(node: Node): void {
  const sea = new Sprite();
  // `Node` is imported only as a type, so no class exists here at run time; the new node is made
  // through the constructor of the given one. addComponent comes before the size is set because
  // the next steps go through `sea.node`.
  node.add(new (node.constructor as typeof Node)(), -1).addComponent(sea);
  sea.frame = 'opening/sky';
  sea.node.setSize(view.width, view.height);
}

/** Shows what a build with the game's own accounts shows. */
function withAccounts(node: Node): void {
  onSea(node);
  const screen = node.get(LoginNoPrivacyLayer)!;
  // The guest-style pair is switched off and the three account buttons on, so the two groups are
  // not active together.
  screen.guessBtn.active = screen.customizedBtn.active = false;
  screen.tamSuBtn.active = screen.weChatBtn.active = screen.appleBtn.active = true;
}

const hint = (type: ENUM_LOGIN_COMMIN_HINT_TYPE) => (node: Node) => {
  node.get(LoginCommonHintDlg)!.hintType = type;
};

export default {
  'start/prefabVORN/login/prefab_login_dlg': { built: onSea, accounts: withAccounts },
  'start/prefabVORN/login/prefab_no_privacy_login_dlg': { built: onSea, accounts: withAccounts },
  'start/prefabVORN/login/prefab_common_hint_dlg': {
    guest: hint(ENUM_LOGIN_COMMIN_HINT_TYPE.kCloseGuestLogin),
    minor: hint(ENUM_LOGIN_COMMIN_HINT_TYPE.kNonageLogin),
  },
  'start/prefabVORN/prefab_common_tip_dlg': {
    one: node => node.get(LoginAccountTipDlg)!.initData({ text1: '关闭实名注册将放弃注册账号，确认关闭吗？' }),
    two: node => node.get(LoginAccountTipDlg)!.initData({ text1: '获取用户信息失败', text2: '请重新登录', btnText: '退出' }),
  },
  'start/prefabVORN/login/prefab_account_private_safe_dlg': {
    // Deliberately empty, so the dialog appears as the prefab defines it.
    normal: () => {},
    update(node) {
      const dlg = node.get(AccountPrivatorDlg)!;
      // Hides one content node before showing the other, so the two texts do not overlap.
      dlg.contentNormal.active = false;
      dlg.contentNewVersion.active = true;
    },
  },
} satisfies Samples;
