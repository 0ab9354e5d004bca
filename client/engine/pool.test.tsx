/*
 * Checks the pool with real nodes: what comes back, which callbacks run, and what `clear`
 * destroys.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component } from './component.ts';
import { NodePool } from './pool.ts';
import { scene } from './scene.ts';
import { bootEngine } from './testing.ts';

beforeEach(() => bootEngine());

test('a pool returns nodes unchanged, informs their components, and never gives out a node twice', () => {
  const calls: string[] = [];
  class Coin extends Component {
    unuse(): void {
      calls.push(`unuse ${this.node.parent ? 'attached' : 'free'}`);
    }
    reuse(): void {
      calls.push('reuse');
    }
  }
  const pool = new NodePool(Coin);
  const node = scene.root.add(<node components={[new Coin()]} opacity={90} />);
  pool.put(node);
  // The second `put` must have no effect, or `get` would return the node twice.
  pool.put(node);
  const gone = <node components={[new Coin()]} />;
  pool.put(gone);
  gone.destroy();
  // The destroyed node was put last and would come out first, so `get` has to skip it.
  expect([pool.get(), pool.get(), node.opacity, node.parent]).toEqual([node, null, 90, null]);
  expect(calls).toEqual(['unuse free', 'unuse free', 'reuse']);
  pool.put(node);
  pool.clear();
  expect([pool.get(), node.valid]).toEqual([null, false]);
});
