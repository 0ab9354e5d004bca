import { Label, loop, type Node, type Point, type Rect, RichText, resources, scene, touch, view } from '#engine';

/** The part of tools/play.ts that runs in the page. */

export { dispatchEvent } from '#main/Event/EventWrapper';

const isSeen = (node: Node): boolean => node.active && node.visible && node.opacity > 0;

/** All visible nodes. The topmost is last. */
const seen = (node = scene.root): Node[] =>
  isSeen(node) ? [node, ...node.children.toSorted((a, b) => a.z - b.z).flatMap(child => seen(child))] : [];

const textOf = (node: Node): string => (node.get(Label) ?? node.get(RichText))?.text ?? '';

export const texts = (): string[] => seen().map(textOf).filter(Boolean);
export const sceneName = (): string => scene.name;
export const isBusy = (): boolean => resources.busy;
export const step = (): number => loop.step;

/** The topmost node with this caption or name, or the one with the index `nth`. */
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

/** Takes several pictures of an area and arranges them in rows. Returns a PNG as Base64. */
export async function film(
  { x, y, width, height }: Rect,
  frames: number,
  steps: number,
  columns: number,
  scale: number,
): Promise<string> {
  const { frame } = loop;
  const game = document.querySelector('canvas')!;
  const unit = game.height / view.height;
  const [w, h] = [Math.round(width * unit * scale), Math.round(height * unit * scale)];
  const sheet = Object.assign(document.createElement('canvas'), {
    width: columns * (w + 4) - 4,
    height: Math.ceil(frames / columns) * (h + 4) - 4,
  });
  const to = sheet.getContext('2d')!;
  // run the steps manually, because drawing takes longer than the time between two pictures
  loop.frame = () => {};
  const begun = performance.now();
  try {
    for (let i = 0; i < frames; i++) {
      for (let n = 0; n < steps; n++) loop.advance();
      loop.settle();
      (globalThis as { draw?: () => void }).draw?.();
      const from = [x * unit, (view.height - y - height) * unit, width * unit, height * unit] as const;
      to.drawImage(game, ...from, (i % columns) * (w + 4), Math.floor(i / columns) * (h + 4), w, h);
      // don't run faster than real time, because the server and loading need it
      const due = begun + ((i + 1) * steps * 1000) / 45;
      await new Promise(resolve => setTimeout(resolve, due - performance.now()));
    }
  } finally {
    loop.frame = frame;
  }
  return sheet.toDataURL().split(',')[1];
}
