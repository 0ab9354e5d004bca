/*
 * Asks whether to pay with shells for an item that has run out, with a checkbox to stop the
 * question for today.
 */
import { SkillCostConchTip } from '#fish/View/Game/Tips/SkillCostConchTip';
import { Body, ConfirmDialog, Icon } from '#kit';

export default () => {
  const dlg = new SkillCostConchTip();
  // The cost is aligned left, so a longer number grows to the right, away from the shell icon.
  return (
    <ConfirmDialog
      name="prefab_day_skill_first_cost_conch_dlg"
      components={[dlg]}
      text="道具不足，是否使用贝壳购买"
      lines={4}
      check="今天不再提示"
      toggle={t => (dlg.toggle = t)}
      no="取消"
      onNo={dlg.onClose}
      yes="确认"
      onYes={dlg.onConfrim}
    >
      <Icon size={44} x={-52} y={0} ref={s => (dlg.icon = s)} />
      <Icon frame="icon/shell" size={30} x={12} y={0} />
      <Body text="" x={34} y={0} align="left" ref={l => (dlg.cost = l)} />
    </ConfirmDialog>
  );
};
