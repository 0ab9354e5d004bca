/*
 * Keeps a separate `NodePool` for each turret skin, created when first needed.
 */
import { type Node, NodePool } from '#engine';
import { Bullet } from './Bullet.ts';

const pools = new Map<number, NodePool>();

/** Unused bullets, by turret skin. */
export const BulletPools = {
  initPool(type: number): NodePool {
    let pool = pools.get(type);
    if (!pool) pools.set(type, (pool = new NodePool(Bullet)));
    return pool;
  },
  getBullet: (type: number): Node | null => BulletPools.initPool(type).get(),
  putBullet(node: Node): void {
    // The bullet's `type` selects the pool. Without a matching pool, the node is left as it is.
    pools.get(node.get(Bullet)?.type ?? -1)?.put(node);
  },
  clear(): void {
    for (const pool of pools.values()) pool.clear();
  },
};
