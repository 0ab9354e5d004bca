import { TabButton } from '#kit';

/** A tab down the side of a dialog. */
export default () => <TabButton name="prefab_first_dlg_sel_btn" />;
