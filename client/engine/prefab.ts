import { type Asset, copyNode } from './copy.ts';
import type { Page } from './frame.ts';
import { pixi } from './gfx.ts';
import type { Node } from './node.ts';

/** A tree to make copies of: a module whose function builds a fresh one each time. */
export class Prefab implements Asset {
  readonly isAsset = true;
  /** The tree that was built to learn which pictures it needs; the first copy takes it. */
  spare: Node | null = null;
  readonly pages = new Set<Page>();
  constructor(
    readonly path: string,
    readonly build: () => Node,
  ) {}
  /** Its pictures stay for as long as the node lives, since copies may be wanted at any moment. */
  stayWith(node: Node): void {
    if (!pixi) return;
    const others = holders.get(this);
    if (others) others.push(node);
    else holders.set(this, [node]);
  }
}

/** What keeps the pictures of each prefab: its copies above all, those in pools too. */
const holders = new Map<Prefab, Node[]>();

export function instantiate(source: Prefab | Node): Node {
  if (!(source instanceof Prefab)) return copyNode(source);
  const { spare } = source;
  source.spare = null;
  const copy = spare?.valid ? spare : source.build();
  source.stayWith(copy);
  return copy;
}

/** The pages of all prefabs that have a copy: whatever it will show next is there. */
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
