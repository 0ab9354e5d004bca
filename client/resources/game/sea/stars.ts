import type { Rig } from '#engine';
import rigs from '../../../../generated/rigs.json';

/** What the drawing of an animal tells of it. */
interface Drawn extends Rig {
  /** The square from whose corner the fish table counts its places. */
  box: number;
  span: { width: number; height: number };
  /** Circles on the body, y down. */
  hits: [x: number, y: number, radius: number][];
}
export interface Star extends Pick<Drawn, 'box' | 'span' | 'hits'> {
  sheet: string;
  rig: Rig;
  shadow: Rig;
  /** Cycles a second: the larger, the calmer. */
  rate: number;
}

/** Those shorter than this come by the hundred: their shadows don't bend, which saves a third of the corners. */
const FRY = 125;

export function starOf(art: number): Star | undefined {
  const drawn = (rigs as unknown as Record<number, Drawn | undefined>)[art];
  if (!drawn) return undefined;
  const { limbs, wave, box, span, hits } = drawn;
  return {
    box,
    span,
    hits,
    sheet: `fish/limbs/${art}`,
    rig: { wave, limbs },
    shadow: { wave: span.width < FRY ? { ...wave, height: 0 } : wave, limbs: limbs.filter(limb => !limb.light) },
    rate: span.width < 200 ? 0.55 : span.width < 340 ? 0.42 : 0.3,
  };
}
