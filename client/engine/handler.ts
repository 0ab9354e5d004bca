import { guard } from '#platform/turn';
import type { Component } from './component';
import type { Node } from './node';

/**
 * What a button does, as a record that code can read and exchange. Without a target the method is called on
 * the nearest component, at the node or above it, that has this very method: a copied row calls its own copy.
 */
export interface Handler {
  method: (event: any, data: any) => void;
  data?: string;
  target?: Component;
}

/** A handler that names its component. */
export function on<T extends Component>(target: T, method: keyof T & string, data?: string): Handler {
  return { target, method: target[method] as Handler['method'], data };
}

export const toHandler = (given: Handler | Handler['method'], data?: string): Handler =>
  typeof given === 'function' ? { method: given, data } : given;

function owner(node: Node | null, method: Handler['method']): Component | null {
  for (let at = node; at; at = at.parent)
    for (const c of at.components) if ((c as unknown as Record<string, unknown>)[method.name] === method) return c;
  return null;
}

export function callHandler(handler: Handler, node: Node, event: unknown): void {
  const target = handler.target ?? owner(node, handler.method);
  guard(`${node.name || 'node'}.${handler.method.name || 'handler'}`, () => handler.method.call(target, event, handler.data));
}
