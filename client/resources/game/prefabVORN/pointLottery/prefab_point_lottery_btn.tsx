/*
 * Builds one tier tab; the lottery layer calls this for each.
 */
import { TabButton } from '#kit';

export default () => <TabButton name="prefab_point_lottery_btn" text="青铜宝藏" tag={0} />;
