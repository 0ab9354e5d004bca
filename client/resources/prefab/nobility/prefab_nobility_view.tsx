import { MoneyBar } from '#fish/Common/Controls/MoneyBar';
import { FishNobilityDialog } from '#fish/View/Nobility/FishNobilityDialog';
import { TabbedDialog } from '#kit';
import Money from '../common/prefab_money_bar.tsx';

export default () => {
  const dlg = new FishNobilityDialog();
  const bars = [<Money x={-356} y={288} scale={0.84} />, <Money x={204} y={288} scale={0.84} />];
  [dlg.beanBar, dlg.coinBar] = bars.map(bar => bar.get(MoneyBar)!);
  return (
    <TabbedDialog
      name="prefab_nobility_view"
      components={[dlg]}
      title="贵族"
      size="L"
      texts={['等 级', '福 利']}
      onTab={dlg.onClickSelectButton}
      pages={p => (dlg.pages = p)}
    >
      {bars}
    </TabbedDialog>
  );
};
