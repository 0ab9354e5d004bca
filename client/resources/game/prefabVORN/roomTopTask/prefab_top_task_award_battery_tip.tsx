/*
 * Builds a dialog with a turret card on the left and advice with a button on the right.
 * `GameTaskAwardBatteryTip` gets the icon and the name label, both empty here, and equips through
 * `onClickEquip`.
 */
import { Sprite } from '#engine';
import { GameTaskAwardBatteryTip } from '#fish/View/Game/Tips/GameTaskAwardBatteryTip';
import { Body, Caption, Dialog, Heading, Icon, Note, YellowButton } from '#kit';

/**
 * The right column sits in its own node at 112, so its lines need only a `y` and one number moves
 * them all.
 */
export default () => {
  const dlg = new GameTaskAwardBatteryTip();
  return (
    <Dialog name="prefab_top_task_award_battery_tip" title="提示" size={[620, 360]} components={[dlg]}>
      <Sprite frame="kit/card_precious" x={-160} y={-14}>
        <Icon size={140} y={16} ref={s => (dlg.icon = s)} />
        <Caption text="" y={-80} width={180} height={30} overflow="shrink" ref={l => (dlg.turretName = l)} />
      </Sprite>
      <node x={112}>
        <Heading text="已获得新炮台" size={30} y={84} />
        <Body text="快来体验一下吧!" size={23} y={46} />
        <Note text="游戏中可以通过" y={4} />
        <Body text="点击炮台-换炮" fill={0x1270d4} y={-23} />
        <Note text="可以切换炮台" y={-50} />
        <YellowButton name="yes" text="立即装备" y={-108} width={190} onClick={dlg.onClickEquip} />
      </node>
    </Dialog>
  );
};
