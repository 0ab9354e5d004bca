import { MoneyBar } from '#fish/Common/Controls/MoneyBar';
import { LuckDrawDlg } from '#fish/View/LuckDraw/LuckDrawDlg';
import { BlueButton, TabbedDialog } from '#kit';
import Bar from '../common/prefab_money_bar.tsx';

export default () => {
  const dlg = new LuckDrawDlg();
  const [coins, luck] = [167, 335].map(x => <Bar x={x} y={286} z={1} scale={0.82} />);
  dlg.spCoinBar = coins.get(MoneyBar)!;
  dlg.spLuckBar = luck.get(MoneyBar)!;
  return (
    <TabbedDialog
      name="prefab_luck_draw_view"
      components={[dlg]}
      title="幸运大转盘"
      size="L"
      texts={['每日一新', '弹头召唤']}
      onTab={dlg.onClickTab}
      pages={p => (dlg.content = p)}
    >
      {[coins, luck]}
      <BlueButton text="中奖记录" x={-521} y={-130} width={144} height={46} onClick={dlg.onClickRecord} />
    </TabbedDialog>
  );
};
