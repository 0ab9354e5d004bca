/*
 * Builds the dialog that asks whether to buy a missing item with shells, with a check box to stop
 * asking for today.
 */
import { CommonConfirmDlg } from '#fish/Common/CommonConfirmDlg';
import { ConfirmDialog } from '#kit';

export default () => {
  const dlg = new CommonConfirmDlg();
  return (
    <ConfirmDialog
      name="prefab_day_common_confirm_dlg"
      components={[dlg]}
      text="道具不足，是否使用贝壳购买"
      tip={l => (dlg.tip = l)}
      check="今日不再提示"
      toggle={t => (dlg.todayToggle = t)}
      yes="确 认"
      onYes={dlg.onConfrim}
    />
  );
};
