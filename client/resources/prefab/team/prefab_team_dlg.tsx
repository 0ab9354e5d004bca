/*
 * Builds the tabbed team window with a create and a join tab; TeamDialog receives the pages and
 * the tab changes.
 */
import { TeamDialog } from '#fish/View/Team/TeamDialog';
import { TabbedDialog } from '#kit';

export default () => {
  const dlg = new TeamDialog();
  return (
    <TabbedDialog
      name="prefab_team_dlg"
      components={[dlg]}
      title="同玩小队"
      size={[1080, 620]}
      texts={['创建小队', '加入小队']}
      onTab={dlg.onClickSelectButton}
      pages={p => (dlg.pages = p)}
    />
  );
};
