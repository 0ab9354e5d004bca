/*
 * Builds a dialog listing two ways to get an item, the shop and the wishing pool, each with a
 * button that calls the dialog component.
 */
import type { HandlersProp } from '#engine';
import { FishCommonGetWayDlg } from '#fish/Common/FishCommonGetWayDlg';
import { Dialog, IconRow, YellowButton } from '#kit';

/**
 * One way as a row. The rows sit 82 apart, at 26 and -56, so a third would need a taller dialog
 * than 270.
 */
const Way = ({ y, icon, title, note, go }: { y: number; icon: string; title: string; note: string; go: HandlersProp }) => (
  <IconRow icon={icon} title={title} note={note} y={y} width={540}>
    <YellowButton text="前 往" width={112} height={50} onClick={go} />
  </IconRow>
);

export default () => {
  const dlg = new FishCommonGetWayDlg();
  return (
    <Dialog name="prefab_common_get_way_dlg" components={[dlg]} title="获取方式" size={[610, 270]}>
      <Way y={26} icon="icon/shop" title="商城购买" note="前往商城使用Tamsu币购买道具" go={dlg.onClickGoShop} />
      <Way y={-56} icon="icon/fortune" title="许愿池" note="前往许愿池可获得该道具" go={dlg.onClickGoWish} />
    </Dialog>
  );
};
