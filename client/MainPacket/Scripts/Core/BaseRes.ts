/**
 * Collects the resource paths that code uses to refer to assets: a click sound, a font, a button
 * image and the dialog prefabs. They are plain strings without file extensions, and nothing is
 * loaded here. The prefab paths sit in one table, so other code can name a dialog by its key and
 * look up the path from that. The font and COMMON_ERROR paths start with a slash and the others
 * don't, so code that compares or joins paths has to expect both forms.
 */
export const FISH_MUSIC_EFFCT_BUTTON_CLICK = 'music/sfx_click';

/** Font of labels that are created in code. */
export const DEFAULT_TTF_FONT = '/font/txtVORN/mnjcy';

/** Back button of web pages in the game. */
export const BTN_X_BACK = 'common/commonVORN/btn_x_back';

/** Prefabs that the dialog hosts of the main package open. */
export const LOGIN_PREFAB = {
  REALNAME: 'start/prefabVORN/login/prefab_account_real_name_dlg',
  VALID_MOBILE: 'start/prefabVORN/login/prefab_mobile_valid_dlg',
  VALID_EMAIL: 'start/prefabVORN/login/prefab_email_valid_dlg',
  ACCOUNT_CHECK_LOADING: 'start/prefabVORN/login/prefab_account_check_dlg',
  LOGIN_LAYER: 'start/prefabVORN/login/prefab_login_dlg',
  LOGIN_NO_PRIVACY_LAYER: 'start/prefabVORN/login/prefab_no_privacy_login_dlg',
  LOGIN: 'start/prefabVORN/login/prefab_login_input_dlg',
  REGISTER: 'start/prefabVORN/login/prefab_login_register_dlg',
  PRIVACY_AGREEMENT: 'start/prefabVORN/login/prefab_account_private_safe_dlg',
  RESET_PWD: 'start/prefabVORN/login/prefab_reset_pwd_dlg',
  MODIFY_USERID_CONFIRM: 'start/prefabVORN/login/prefab_modify_user_name_confirm_dlg',
  MODIFY_USERID: 'start/prefabVORN/login/prefab_modify_user_name_dlg',
  VERIFY_TYPE: 'start/prefabVORN/login/prefab_verify_type_dlg',
  SWITCH_ACCOUNT: 'start/prefabVORN/login/prefab_switch_account_dlg',
  GUEST_LOGIN_TIP: 'start/prefabVORN/login/prefab_guest_login_tip',
  WEBVIEW: 'start/prefabVORN/login/prefab_login_webView',
  LOGIN_COMMON_HINT: 'start/prefabVORN/login/prefab_common_hint_dlg',
  REALNAME_RESULT: 'start/prefabVORN/login/prefab_realname_result_dlg',
  COMMON_ERROR: '/start/prefabVORN/prefab_common_error_dlg',
  UPGRADE: 'start/prefabVORN/login/prefab_login_upgrage_dlg',
  LOGIN_TIP: 'start/prefabVORN/prefab_login_tip_dlg',
  COMMONTIP: 'start/prefabVORN/prefab_common_tip_dlg',
  PROMPT_BAR: 'start/prefabVORN/prefab_prompt_text_bar',
  ACCOUNT_COMMON_TIP: 'start/prefabVORN/prefab_account_common_tip',
  EXPERIENCE_MODEL_REALNAME: 'start/prefabVORN/login/prefab_experience_mode_real_name_dlg',
  EXPERIENCE_HINT: 'start/prefabVORN/login/prefab_experience_hint_dlg',
  UPDATE_TIP_DLG: 'start/prefabVORN/prefab_update_tip_dlg',
  DEVELOP_PANEL: 'start/prefabVORN/prefab_develop_dlg',
} as const;

/**
 * The keys of the table, such as 'WEBVIEW', not the paths. A new entry extends this type by
 * itself, and renaming a key makes typed uses of the old one fail to compile.
 */
export type LoginPrefab = keyof typeof LOGIN_PREFAB;
