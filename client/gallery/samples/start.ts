import { AccountCommonDlg } from '#main/Common/AccountCommonDlg';
import { CommonErrorDlg } from '#main/Common/CommonErrorDlg';
import { PromptTextBar } from '#main/Common/PromptTextBar';
import type { Samples } from '../main.ts';

export default {
  'start/prefabVORN/prefab_prompt_text_bar': {
    short: node => node.get(PromptTextBar)!.refresh('再次点击退出游戏', 9),
    long: node => node.get(PromptTextBar)!.refresh('炮台倍率达到20即可开启该功能，快去渔场里提升您的倍率吧', 9),
  },
  'start/prefabVORN/prefab_common_error_dlg': node =>
    node
      .get(CommonErrorDlg)!
      .refreshView({ text: '您的账号存在<color=#ff5b4d>作弊等违规操作</c>已被冻结！\n如有疑问请联系客服', btnTxt: '知道了' }),
  'start/prefabVORN/prefab_account_common_tip': node =>
    node.get(AccountCommonDlg)!.initData({
      text: '您的账号刚刚在别的设备游戏，快去看看吧。',
      btnYellow: { txt: '确  认' },
      btnGreen: { txt: '我要登录' },
    }),
} satisfies Samples;
