/*
 * Builds the notice for an empty prize list, active from the start.
 */
import { EmptyNotice } from '../../common/lists.tsx';

export default () => <EmptyNotice name="prefab_prize_pool_null" text="暂无中奖信息哦~" y={20} active />;
