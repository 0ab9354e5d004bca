/*
 * Builds the confirmation shown before a new search gives up the current reward. The script gets
 * the check box through toggle and handles both answers.
 */
import { PirTreReSeekTipDlg } from '#fish/View/Game/pirateTreasure/PirTreReSeekTipDlg';
import { ConfirmDialog } from '#kit';

export default () => {
  const dlg = new PirTreReSeekTipDlg();
  return (
    <ConfirmDialog
      name="prefab_pirTre_reSeek_tip"
      components={[dlg]}
      title="提示"
      text={'重新探秘会导致您失去本次领奖机会\n(重探奖励可能比本次多或少噢)'}
      lines={2}
      check="以后不再提醒"
      toggle={t => (dlg.toggle = t)}
      no="点错了"
      onNo={dlg.onClose}
      yes="确定"
      onYes={dlg.onClickConfirm}
    />
  );
};
