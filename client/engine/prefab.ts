import type { Page } from './frame.ts';
import { pixi } from './gfx.ts';
import type { Node } from './node.ts';

/** A module with a function that creates a new tree of nodes. */
export class Prefab {
  /** This tree was created to find out which pictures it needs. The first `instantiate` returns it. */
  spare: Node | null = null;
  readonly pages = new Set<Page>();
  constructor(
    readonly path: string,
    readonly build: () => Node,
  ) {}
  /** Keeps the prefab's pictures in memory as long as the node exists. */
  stayWith(node: Node): void {
    if (!pixi) return;
    const others = holders.get(this);
    if (others) others.push(node);
    else holders.set(this, [node]);
  }
}

/** Nodes that keep the pictures of a prefab in memory: all its instances, also those in pools. */
const holders = new Map<Prefab, Node[]>();

export function instantiate(prefab: Prefab): Node {
  const { spare } = prefab;
  prefab.spare = null;
  const node = spare?.valid ? spare : prefab.build();
  prefab.stayWith(node);
  return node;
}

/** The picture pages of all prefabs in use. They are not freed. */
export function heldPages(): Set<Page> {
  const pages = new Set<Page>();
  for (const [prefab, nodes] of holders) {
    const left = nodes.filter(node => node.valid);
    if (left.length) holders.set(prefab, left);
    else holders.delete(prefab);
    if (left.length) for (const page of prefab.pages) pages.add(page);
  }
  return pages;
}
