import { ScrollView } from '#engine';
import { TurretSkinDialog } from '#fish/View/Turret/TurretSkinDialog';
import { TabbedDialog } from '#kit';
import { EmptyNotice } from '../../../common/lists.tsx';
import { CardGrid } from '../../../prefab/knapsack/cards.tsx';
import Offer from '../../../prefab/shop/prefab_shop_item.tsx';
import Skin from './prefab_turret_skin_item.tsx';

export default () => {
  const dlg = new TurretSkinDialog();
  dlg.skinItem = Skin;
  dlg.shopItem = Offer;
  dlg.content = <CardGrid />;
  return (
    <TabbedDialog
      name="prefab_change_turret_dlg"
      components={[dlg]}
      title="更换炮台"
      size="L"
      texts={['已拥有', '未拥有', '体验卡']}
      onTab={dlg.onClickSelectButton}
      tabs={tabs => (dlg.tabs = tabs)}
    >
      <ScrollView width={866} height={518} content={dlg.content} ref={v => (dlg.scrollView = v)} />
      <EmptyNotice caption={l => (dlg.emptyLabel = l)} ref={n => (dlg.emptyPanel = n)} />
    </TabbedDialog>
  );
};
