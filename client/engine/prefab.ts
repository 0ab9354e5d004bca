import type { Page } from './frame.ts';
import { pixi } from './gfx.ts';
import type { Node } from './node.ts';

/** A module whose function builds a fresh tree each time. */
export class Prefab {
  /** The tree that was built to learn which pictures it needs; the first `instantiate` takes it. */
  spare: Node | null = null;
  readonly pages = new Set<Page>();
  constructor(
    readonly path: string,
    readonly build: () => Node,
  ) {}
  /** Its pictures stay for as long as the node lives, since another tree may be wanted at any moment. */
  stayWith(node: Node): void {
    if (!pixi) return;
    const others = holders.get(this);
    if (others) others.push(node);
    else holders.set(this, [node]);
  }
}

/** What keeps the pictures of each prefab: above all the trees built from it, those in pools too. */
const holders = new Map<Prefab, Node[]>();

export function instantiate(prefab: Prefab): Node {
  const { spare } = prefab;
  prefab.spare = null;
  const node = spare?.valid ? spare : prefab.build();
  prefab.stayWith(node);
  return node;
}

/** The pages of all prefabs in use: whatever they will show next is there. */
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
