import { ConfirmDialog, ON_PEARL } from '#kit';
import { BaseDialog } from '#main/Common/BaseDialog';

const TEXT = `您的 <color=${ON_PEARL}>每日福利（钓鱼）</color>功能已被\n暂停使用,请先玩会游戏再来吧\n(今日捕鱼积分达到十万即可恢复)`;

export default () => {
  const dlg = new BaseDialog();
  return (
    <ConfirmDialog
      name="prefab_fortune_fishing_free_limit"
      components={[dlg]}
      title="提示"
      rich
      text={TEXT}
      lines={3}
      yes="确定"
      onYes={dlg.onClose}
    />
  );
};
