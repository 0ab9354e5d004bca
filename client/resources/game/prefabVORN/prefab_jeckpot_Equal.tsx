import { PoolPrize } from '../effects/poolPrize.tsx';

/** The third prize of the pool. */
export default () => <PoolPrize name="prefab_jeckpot_Equal" level={3} />;
