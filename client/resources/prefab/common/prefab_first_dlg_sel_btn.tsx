import { TabButton } from '#kit';

/** A tab at the side of a dialog. */
export default () => <TabButton name="prefab_first_dlg_sel_btn" />;
