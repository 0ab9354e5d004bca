/*
 * Shows a notice about auto-fire time with one button that leads to recharging. The message starts
 * empty, and AutoFireTimeTip gets the label to fill it.
 */
import { AutoFireTimeTip } from '#fish/View/Game/Tips/AutoFireTimeTip';
import { Body, Dialog, YellowButton } from '#kit';

export default () => {
  const dlg = new AutoFireTimeTip();
  return (
    <Dialog name="prefab_auto_fire_time_tip" title="提示" size={[580, 320]} components={[dlg]}>
      <Body rich text="" size={25} lineHeight={44} y={24} ref={l => (dlg.lines = l)} />
      <YellowButton name="yes" text="充值" y={-92} onClick={dlg.onClickCharge} />
    </Dialog>
  );
};
