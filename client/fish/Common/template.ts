import { instantiate, type Node, type Prefab } from '#engine';

/** Creates the rows and cells of lists. */
export type Template = Prefab | (() => Node);

export const make = (template: Template): Node => (typeof template === 'function' ? template() : instantiate(template));
