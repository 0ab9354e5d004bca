/*
 * Builds the reminder shown on leaving, with a row of rewards still to collect. Both buttons call
 * dlg.onClick and differ by their data, no or yes.
 */
import { Button, Layout, Sprite } from '#engine';
import { ExitMsgDlg } from '#fish/View/Hall/ExitMsgDlg';
import { Body, Dialog, GreenButton, YellowButton } from '#kit';

/**
 * The view makes one of these for each reward. No refs are set here, so the icon has to be reached
 * through the node tree, which makes the node names part of the contract.
 */
const Item = () => (
  <Button name="item" width={100} height={100} press="scale">
    <Sprite name="Background" frame="kit/glow_gold" width={130} height={130}>
      <Sprite name="icon" y={-2} scale={1.05} />
    </Sprite>
  </Button>
);

export default () => {
  const dlg = new ExitMsgDlg();
  dlg.item = Item;
  return (
    <Dialog name="prefab_exit_msg_dlg" components={[dlg]} title="温馨提示" size={[560, 360]}>
      <Body
        name="tip"
        text={'您还有一些福利没有领取，动动手就能直接领取哦！\n（今日不领奖，奖励可能会被系统重置掉）'}
        y={86}
        width={480}
        height={70}
        overflow="shrink"
        lineHeight={32}
      />
      <Layout name="layout" gap={36} y={-14} ref={l => (dlg.layout = l.node)} />
      <GreenButton name="no" text="任性不领" x={-110} y={-112} width={178} onClick={dlg.onClick} data="no" />
      <YellowButton name="yes" text="前往领取" x={110} y={-112} width={178} onClick={dlg.onClick} data="yes" />
    </Dialog>
  );
};
