/*
 * Builds the tabbed user centre, passing two page factories to its component and tab clicks to its
 * handler.
 */
import { USER_TABS, UserCenterView } from '#fish/View/Hall/UserCenter/UserCenterView';
import { TabbedDialog } from '#kit';
import Safety from './prefab_account_security.tsx';
import General from './prefab_general_infomation.tsx';

export default () => {
  const dlg = new UserCenterView();
  // These are functions, so no page is built here. Tab texts and tags come from USER_TABS instead.
  dlg.details = [General, Safety];
  return (
    <TabbedDialog
      name="prefab_user_center_view"
      components={[dlg]}
      title="个人中心"
      size={[900, 520]}
      texts={USER_TABS.map(tab => tab.name)}
      tags={USER_TABS.map(tab => tab.index)}
      onTab={dlg.onClickSelectButton}
      pages={p => (dlg.pages = p)}
    />
  );
};
