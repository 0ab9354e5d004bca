/*
 * Builds the dialog that follows a turret purchase and offers to use the turret now or later;
 * ShopBatteryShortcut gets the icon and the name and handles both buttons.
 */
import { Layout, Sprite } from '#engine';
import { ShopBatteryShortcut } from '#fish/View/Shop/ShopBatteryShortcut';
import { Body, Dialog, GreenButton, Icon, Note, YellowButton } from '#kit';

export default () => {
  const dlg = new ShopBatteryShortcut();
  // The sentence is split into three texts so that the turret name can have its own colour and
  // change alone, while the layout keeps the pieces in a row.
  return (
    <Dialog name="prefab_shop_battery_stortcut_dlg" components={[dlg]} title="温馨提示" size={[640, 430]}>
      <Sprite frame="kit/frame_precious" y={94}>
        <Icon size={88} ref={s => (dlg.icon = s)} />
      </Sprite>
      <Layout y={8}>
        <Body text="您购买了" size={24} />
        <Body size={24} fill={0x1270d4} ref={l => (dlg.turretName = l)} />
        <Body text=",是否立即使用？" size={24} />
      </Layout>
      <Note text="(游戏中可通过[点击炮台->换炮->体验卡]使用)" stress y={-38} />
      <Note text="(游戏外可通过[点击背包->炮台->使用])" stress y={-70} />
      <GreenButton text="待会再用" x={-110} y={-140} width={180} onClick={dlg.onClose} />
      <YellowButton text="立即使用" x={110} y={-140} width={180} onClick={dlg.onUse} />
    </Dialog>
  );
};
