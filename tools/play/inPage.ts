import { Label, loop, type Node, type Point, RichText, resources, scene, touch } from '#engine';

/** The half of tools/play.ts that runs in the game's page. */

export { dispatchEvent } from '#main/Event/EventWrapper';

const isSeen = (node: Node): boolean => node.active && node.visible && node.opacity > 0;

/** What can be seen, the topmost last. */
const seen = (node = scene.root): Node[] =>
  isSeen(node) ? [node, ...node.children.toSorted((a, b) => a.z - b.z).flatMap(child => seen(child))] : [];

const textOf = (node: Node): string => (node.get(Label) ?? node.get(RichText))?.text ?? '';

export const texts = (): string[] => seen().map(textOf).filter(Boolean);
export const sceneName = (): string => scene.name;
export const isBusy = (): boolean => resources.busy;
export const step = (): number => loop.step;

/** Of all that have this caption or name, the topmost; with `nth`, counted from the first. */
function pick(what: string, nth = -1): Node | undefined {
  return seen()
    .filter(node => node.name === what || textOf(node) === what)
    .at(nth);
}

export function placeOf(what: string, nth?: number): Point | null {
  const box = pick(what, nth)?.worldBox();
  return box ? { x: box.x + box.width / 2, y: box.y + box.height / 2 } : null;
}

export function finger(does: 'start' | 'move' | 'end', at: Point): void {
  touch[does](0, at);
}
