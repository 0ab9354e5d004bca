import { PoolPrize } from '../effects/poolPrize.tsx';

/** The second prize of the pool. */
export default () => <PoolPrize name="prefab_jackpot_med" level={2} />;
