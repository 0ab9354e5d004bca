/*
 * Builds a tree of nodes from JSX without any intermediate elements. `jsx` creates a node,
 * attaches the tag's component if it has one, divides the props between the two, and then adds the
 * children, which already exist. A function tag is simply called with its props.
 */
import { Component } from './component.ts';
import { Node, type NodeProps } from './node.ts';

/** Prefabs are written in JSX. Each tag creates its node immediately, children first. */
export namespace JSX {
  export type Element = Node;
  export type ElementClass = Component;
  export interface ElementAttributesProperty {
    props: unknown;
  }
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export interface IntrinsicElements {
    node: NodeProps & { ref?: (node: Node) => void };
  }
}

type Props = Record<string, unknown>;
type Tag = 'node' | (new () => Component) | ((props: Props) => Node | Node[] | null);

/**
 * Props that go to the node even if the tag is a component. The others go to the component.
 */
const OF_NODE = new Set(
  'name tag x y width height anchorX anchorY scale scaleX scaleY angle opacity color active visible z blend'.split(' '),
);
const isWidget = (tag: Tag): tag is new () => Component => typeof tag === 'function' && tag.prototype instanceof Component;

/** Flattens the children of a tag and keeps only the nodes. */
export function toNodes(children: unknown): Node[] {
  // Allows `shown && <node />`. Numbers and strings are errors, even 0.
  if (children == null || typeof children === 'boolean') return [];
  if (children instanceof Node) return [children];
  if (Array.isArray(children)) return children.flatMap(toNodes);
  throw new Error(`a tag holds nodes only, not ${JSON.stringify(children)}`);
}

export function jsx(tag: Tag, props: Props): Node {
  if (tag !== 'node' && !isWidget(tag)) return tag(props) as Node;
  const node = new Node();
  const widget = tag === 'node' ? null : new tag();
  const own: Props = {};
  for (const [key, value] of Object.entries(props)) {
    // An undefined prop is skipped, so the default stays.
    if (value === undefined || key === 'children' || key === 'ref' || key === 'components') continue;
    if (OF_NODE.has(key)) (node as unknown as Props)[key] = value;
    else own[key] = value;
  }
  if (widget) {
    node.addComponent(widget);
    // The node has its size by now, but the component has no props yet. So a label with only a
    // width switches to `wrap` here, and an `overflow` prop can still replace that.
    if (props.width !== undefined || props.height !== undefined) widget.onSized?.();
    Object.assign(widget, own);
  }
  for (const c of (props.components as Component[] | undefined) ?? []) node.addComponent(c);
  const children = toNodes(props.children);
  const parent = (children.length && widget?.inside?.()) || node;
  for (const child of children) parent.add(child);
  // Called last, when props are set and children are in place.
  (props.ref as ((target: unknown) => void) | undefined)?.(widget ?? node);
  return node;
}

export const jsxs = jsx;
export const jsxDEV = jsx;
export const Fragment = ({ children }: { children?: unknown }): Node[] => toNodes(children);
