import { type Node, Sprite, Wave } from '#engine';
import rows from '../../common/dataVORN/fish.json';
import { starOf } from './stars.ts';

const table = rows as unknown as Record<string, { res: number } | undefined>;

/** A fish that swims on the spot, in a box of this size. Its pictures are already loaded, because it has just been caught. */
export function living(type: number, width: number, height: number): Node {
  const art = table[type]?.res ?? type;
  const star = starOf(art);
  if (!star) return <Sprite frame={`fish/icon/${art}`} width={height} height={height} />;
  const { sheet, rig, rate, span } = star;
  const scale = Math.min(width / span.width, height / span.height);
  return <Wave rig={rig} frame={sheet} rate={rate} {...span} scale={scale} />;
}
