import { TabPages } from '#fish/Common/Controls/TabPages';
import { FortuneWishAwardDetailsDlg } from '#fish/View/Fortune/Wish/FortuneWishAwardDetailsDlg';
import { Dialog } from '#kit';
import { WishTabs } from '../../fortune/parts.tsx';
import Details from './prefab_fortune_award_details_panel.tsx';
import Past from './prefab_fortune_wish_past_recode.tsx';

export default () => {
  const dlg = new FortuneWishAwardDetailsDlg();
  dlg.showNode = new TabPages();
  dlg.leftPrefab = Details;
  dlg.rigthPrefab = Past;
  return (
    <Dialog name="prefab_fortune_award_details_dlg" components={[dlg]} size={[880, 504]} well={{ top: 80 }}>
      <WishTabs texts={['奖品详情', '往期揭晓']} x={-344} y={204} ref={t => (dlg.title = t)} />
      <node y={-28} components={[dlg.showNode]} />
    </Dialog>
  );
};
