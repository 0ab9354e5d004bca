import { FORGE_TABS, ForgeView } from '#fish/View/Forge/ForgeView';
import { TabbedDialog } from '#kit';
import Detail from './prefab_forge_detail.tsx';

export default () => {
  const dlg = new ForgeView();
  dlg.detail = Detail;
  return (
    <TabbedDialog
      name="prefab_forge_view"
      components={[dlg]}
      title="锻造"
      size="L"
      texts={Object.values(FORGE_TABS).map(({ name }) => name)}
      tags={Object.keys(FORGE_TABS).map(Number)}
      onTab={dlg.onClickTab}
      pages={p => (dlg.pages = p)}
    />
  );
};
