/*
 * Asks for a second confirmation before an agreement takes effect. The confirm button starts
 * disabled; the component holds both it and the check box, and gets the change event, so it can
 * tie one to the other.
 */
import { AgreeSecConfirmView } from '#fish/View/Hall/HealthyPlay/AgreeSecConfirmView';
import { Body, CheckBox, Dialog, YellowButton } from '#kit';

export default () => {
  const dlg = new AgreeSecConfirmView();
  return (
    <Dialog name="prefab_agree_sec_confirm_view" components={[dlg]} title="确认提醒" size={[520, 330]}>
      <Body text="确认后立即生效, 请遵循约定哦!" y={72} size={24} />
      <Body text="（此约定请谨慎操作）" y={34} size={23} fill={0xe0661e} />
      <CheckBox
        name="known"
        text="我已知晓约定的相关规则"
        stress
        size={21}
        x={-118}
        y={-22}
        height={56}
        onChange={dlg.toggleSelectEvent}
        ref={t => (dlg.toggle = t)}
      />
      <YellowButton
        name="confirm"
        text="确 认"
        y={-92}
        width={190}
        interactable={false}
        onClick={dlg.onConfirmBtnClick}
        ref={b => (dlg.confirmBtn = b)}
      />
    </Dialog>
  );
};
