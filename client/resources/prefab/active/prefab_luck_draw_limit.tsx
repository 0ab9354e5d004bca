/*
 * Builds the dialog shown when the free lucky draw is paused, asking the player to fish more
 * first.
 */
import { Layout } from '#engine';
import { LuckDrawLimit } from '#fish/View/LuckDraw/hindrances';
import { Body, ConfirmDialog } from '#kit';

export default () => {
  const dlg = new LuckDrawLimit();
  // The last line is split in three so that the component can write the required score into tip,
  // and the layout moves the words around it to fit its width.
  return (
    <ConfirmDialog name="prefab_luck_draw_limit" components={[dlg]} title="提示" lines={3} yes="确认" onYes={dlg.onConfirm}>
      <Body text="您的[幸运大转盘(免费抽)]功能已被" stress y={64} size={23} />
      <Body text="暂停使用,请先玩会游戏再来抽奖吧" y={30} size={23} />
      <Layout y={-4}>
        <Body text="(今日捕鱼积分达到" />
        <Body fill={0xe8640a} ref={l => (dlg.tip = l)} />
        <Body text="即可恢复)" />
      </Layout>
    </ConfirmDialog>
  );
};
