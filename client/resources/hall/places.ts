import { view } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';

/** Where the parts of the hall stand, for every shape of window. */

export const HALF_HEIGHT = 360;
/** Bars are scaled as a whole: this is half the window in their own units. */
export const halfWidth = (): number => view.width / 2 / WindowUtil.SCALE_FIT;
/** Keeps what lies at the sides clear of the round corners of very long phones. */
export const inset = (): number => (view.width / view.height > 2 ? 40 : 0);

const CARD = 222;
const BADGE = 214;
/** Distance of the room list from the gift strip, and from the window's right edge. */
const [LEFT, RIGHT] = [116, 18];
/** Units by which the room list can be dragged even if all of it is in view; fewer than its distance from the gift strip. */
const PLAY = 12;
const WIDEST_GAP = 48;

export interface Places {
  /** Places of the four room cards, from the left edge. */
  cards: number[];
  /** Places of the badges, which stand between the cards, or above them where the window is narrow. */
  badges: { x: number; y: number; scale: number; across: boolean };
  y: number;
  scale: number;
  /** How much wider than the window the background is. */
  over: number;
}

export function roomPlaces(): Places {
  const { width } = view;
  const fit = WindowUtil.SCALE_FIT;
  const left = LEFT * fit + inset();
  const room = width - left - RIGHT - inset();
  if (width < 1100) {
    const gap = 12;
    const scale = Math.min(0.92, (room - 3 * gap) / (4 * CARD));
    const pitch = CARD * scale + gap;
    const first = left + (CARD * scale) / 2;
    return {
      cards: [0, 1, 2, 3].map(i => first + i * pitch),
      badges: { x: left + room / 2, y: 202, scale: 0.66, across: true },
      y: -54,
      scale,
      over: 2 * PLAY,
    };
  }
  const scale = fit;
  const gap = Math.min(WIDEST_GAP, (room - (4 * CARD + BADGE) * scale) / 4);
  const total = (4 * CARD + BADGE) * scale + 4 * gap;
  const first = left + (room - total) / 2 + (CARD * scale) / 2;
  const pitch = CARD * scale + gap;
  const middle = first + pitch + ((CARD + BADGE) / 2) * scale + gap;
  return {
    cards: [first, first + pitch, middle + (middle - first - pitch), middle + (middle - first)],
    badges: { x: middle, y: 17, scale, across: false },
    y: 19,
    scale,
    over: 2 * PLAY,
  };
}
