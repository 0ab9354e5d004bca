/*
 * Makes an independent copy of a node tree in three passes. `copyTree` first builds all nodes and
 * fresh components, and notes each original with its twin. Then `copyValue` fills the components'
 * fields, looking up twins for links into the tree, and at last the components are added to their
 * nodes.
 */
import { Component } from './component.ts';
import { Node } from './node.ts';

/** Loaded assets are shared, never copied. */
export interface Asset {
  readonly isAsset: true;
}

/** Everything that the node machinery itself keeps about a component. */
const OWN = new Set(['node', 'schedules', 'loaded', 'started', 'running']);

/**
 * Copies a live template: nodes, their widgets' state and their components' data. References into the copied
 * tree turn into references to the copy. Fields whose names begin with "$" are drawing matter and stay fresh.
 */
export function copyNode(source: Node): Node {
  const twins = new Map<object, object>();
  const pairs: [Component, Component][] = [];
  const root = copyTree(source, twins, pairs);
  // This waits for the whole tree, because a field may point at a node or component anywhere in
  // it.
  for (const [from, to] of pairs) {
    const data = to as unknown as Record<string, unknown>;
    for (const [key, value] of Object.entries(from))
      if (!OWN.has(key) && !key.startsWith('$')) data[key] = copyValue(value, twins);
  }
  // Components are added after all data is in place, so hooks such as `onAttached` find the copied
  // state.
  for (const [, to] of pairs) to.node.addComponent(to);
  return root;
}

function copyTree(source: Node, twins: Map<object, object>, pairs: [Component, Component][]): Node {
  const node = new Node();
  twins.set(source, node);
  node.name = source.name;
  node.tag = source.tag;
  node.anchorX = source.anchorX;
  node.anchorY = source.anchorY;
  node.setSize(source.width, source.height);
  node.setPosition(source.x, source.y);
  node.scaleX = source.scaleX;
  node.scaleY = source.scaleY;
  node.angle = source.angle;
  node.opacity = source.opacity;
  node.color = source.color;
  node.blend = source.blend;
  node.visible = source.visible;
  node.active = source.active;
  node.z = source.z;
  for (const c of source.components) {
    // Called without arguments, so a component's constructor must manage without them.
    const twin = new (c.constructor as new () => Component)();
    twin.node = node;
    twins.set(c, twin);
    pairs.push([c, twin]);
  }
  for (const child of source.children) node.add(copyTree(child, twins, pairs));
  return node;
}

function copyValue(value: unknown, twins: Map<object, object>): unknown {
  // Functions are shared too: a closure keeps the variables it was made with.
  if (typeof value !== 'object' || value === null) return value;
  // Must come before the next check, which returns nodes and components from outside the tree
  // unchanged.
  const known = twins.get(value);
  if (known) return known;
  if (value instanceof Node || value instanceof Component || (value as Partial<Asset>).isAsset) return value;
  if (Array.isArray(value)) {
    const list: unknown[] = [];
    // Noted before the elements are copied, or a list that contains itself would recurse forever.
    twins.set(value, list);
    for (const v of value) list.push(copyValue(v, twins));
    return list;
  }
  if (value instanceof Map) {
    const map = new Map();
    twins.set(value, map);
    for (const [k, v] of value) map.set(copyValue(k, twins), copyValue(v, twins));
    return map;
  }
  if (value instanceof Set) {
    const set = new Set();
    twins.set(value, set);
    for (const v of value) set.add(copyValue(v, twins));
    return set;
  }
  // Their contents are not ordinary fields, so the loop below would miss them.
  if (value instanceof Date || ArrayBuffer.isView(value)) return structuredClone(value);
  // Keeps the class without running its constructor.
  const record = Object.create(Object.getPrototypeOf(value)) as Record<string, unknown>;
  twins.set(value, record);
  for (const [k, v] of Object.entries(value)) record[k] = copyValue(v, twins);
  return record;
}
