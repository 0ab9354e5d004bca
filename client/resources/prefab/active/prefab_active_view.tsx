/*
 * Builds the main activity dialog with two tabs, activities and notices. The dialog component
 * receives the tabs and the browser that fills the body, so it can link a tab choice to what is
 * shown.
 */
import { ActiveLayer } from '#fish/View/Active/ActiveLayer';
import { ActivityDialog, Browser } from '../../active/frame.tsx';

export default () => {
  const dlg = new ActiveLayer();
  return (
    <ActivityDialog
      name="prefab_active_view"
      components={[dlg]}
      title="精彩活动"
      texts={['活动中心', '游戏公告']}
      tabs={t => (dlg.tabs = t)}
    >
      <Browser ref={b => (dlg.browser = b)} />
    </ActivityDialog>
  );
};
