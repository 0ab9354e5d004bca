/*
 * Builds the boss dialog with four tabs. WorldBossDlg handles tab clicks and receives the
 * container for the pages.
 */
import { WorldBossDlg } from '#fish/View/Game/WorldBoss/WorldBossDlg';
import { TabbedDialog } from '#kit';

export default () => {
  // Texts and tags pair up by position.
  const dlg = new WorldBossDlg();
  return (
    <TabbedDialog
      name="prefab_world_boss_dlg"
      components={[dlg]}
      title="西方海神"
      size="L"
      texts={['海神介绍', '玩法说明', '奖励榜单', '伤害榜单']}
      tags={[0, 1, 2, 3]}
      onTab={dlg._onLeftBtnClick}
      pages={pages => (dlg.innerContainer = pages)}
    />
  );
};
