import { KnapsackView } from '#fish/View/Hall/Knapsack/KnapsackView';
import { TabbedDialog } from '#kit';

export default () => {
  const dlg = new KnapsackView();
  return (
    <TabbedDialog
      name="prefab_knapsack_view"
      components={[dlg]}
      title="我的背包"
      size="L"
      texts={['背 包', '分 解']}
      onTab={dlg.onClickSelectButton}
      pages={p => (dlg.pages = p)}
    />
  );
};
