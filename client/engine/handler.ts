import { guard } from '#platform/turn';
import type { Component, HandlersProp } from './component.ts';
import type { Node } from './node.ts';

/**
 * What a button does, as data that can be read and replaced. Without a target, the method is called on
 * the nearest component that has it, on the node itself or above.
 */
export interface Handler {
  method: (event: any, data: any) => void;
  data?: string;
  target?: Component;
}

/** A handler that calls a method of this component. */
export function on<T extends Component>(target: T, method: keyof T & string, data?: string): Handler {
  return { target, method: target[method] as Handler['method'], data };
}

export const toHandler = (given: Handler | Handler['method'], data?: string): Handler =>
  typeof given === 'function' ? { method: given, data } : given;

/** Converts what a prefab or code assigns to `onClick` and the like into a list of handlers. */
export const toHandlers = (given: HandlersProp, data?: string): Handler[] =>
  (Array.isArray(given) ? given : [given]).map(h => {
    const record = toHandler(h);
    return { ...record, data: record.data ?? data };
  });

function owner(node: Node | null, method: Handler['method']): Component | null {
  for (let at = node; at; at = at.parent)
    for (const c of at.components) if ((c as unknown as Record<string, unknown>)[method.name] === method) return c;
  return null;
}

export function callHandler(handler: Handler, node: Node, event: unknown): void {
  const target = handler.target ?? owner(node, handler.method);
  guard(`${node.name || 'node'}.${handler.method.name || 'handler'}`, () => handler.method.call(target, event, handler.data));
}

/** Calls all handlers. They may change the list meanwhile. `data` is passed to handlers that have none. */
export const callHandlers = (list: readonly Handler[], node: Node, event: unknown, data?: string): void => {
  for (const h of [...list]) callHandler({ ...h, data: h.data ?? data }, node, event);
};
