import { instantiate, type Node, type Prefab } from '#engine';

/** What list rows and cells are made from. */
export type Template = Prefab | (() => Node);

export const make = (template: Template): Node => (typeof template === 'function' ? template() : instantiate(template));
