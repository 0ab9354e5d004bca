import type { Rig } from '#engine';
import rigs from '../../../../generated/rigs.json';

/** Data from the drawing of an animal. */
interface Drawn extends Rig {
  /** Side of the square whose corner is the origin of the positions in the fish table. */
  box: number;
  span: { width: number; height: number };
  /** Circles on the body in which shots hit. y points down. */
  hits: [x: number, y: number, radius: number][];
  /** Further circles on the fins, tail and hat of a large animal. */
  fins: [x: number, y: number, radius: number][];
}
export interface Star extends Pick<Drawn, 'box' | 'span' | 'hits' | 'fins'> {
  sheet: string;
  rig: Rig;
  shadow: Rig;
  /** Movements per second. Large animals move more slowly. */
  rate: number;
}

/** There can be hundreds of fish that are smaller than this. Their shadows don't bend, which saves a third of all vertices. */
const FRY = 125;

export function starOf(art: number): Star | undefined {
  const drawn = (rigs as unknown as Record<number, Drawn | undefined>)[art];
  if (!drawn) return undefined;
  const { limbs, wave, box, span, hits, fins } = drawn;
  return {
    box,
    span,
    hits,
    fins,
    sheet: `fish/limbs/${art}`,
    rig: { wave, limbs },
    shadow: { wave: span.width < FRY ? { ...wave, height: 0 } : wave, limbs: limbs.filter(limb => !limb.light) },
    rate: span.width < 200 ? 0.55 : span.width < 340 ? 0.42 : 0.3,
  };
}
