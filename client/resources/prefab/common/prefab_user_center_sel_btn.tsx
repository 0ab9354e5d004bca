import { TabButton } from '#kit';

/** A tab at the top of a panel. */
export default () => <TabButton name="prefab_user_center_sel_btn" across />;
