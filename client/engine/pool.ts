import type { Component, ComponentType } from './component.ts';
import type { Node } from './node.ts';

/** Implemented by components that react when their node enters or leaves a pool. */
export interface Pooled {
  unuse?(): void;
  reuse?(): void;
}

/** Keeps unused nodes, so that they can be reused. They keep their state. */
export class NodePool {
  private readonly idle: Node[] = [];
  constructor(private readonly handler?: ComponentType<Component & Pooled>) {}

  get size(): number {
    return this.idle.length;
  }
  put(node: Node): void {
    if (!node.valid || this.idle.includes(node)) return;
    node.remove();
    this.idle.push(node);
    if (this.handler) node.get(this.handler)?.unuse?.();
  }
  get(): Node | null {
    let node = this.idle.pop();
    while (node && !node.valid) node = this.idle.pop();
    if (!node) return null;
    if (this.handler) node.get(this.handler)?.reuse?.();
    return node;
  }
  clear(): void {
    for (const node of this.idle.splice(0)) node.destroy();
  }
}
