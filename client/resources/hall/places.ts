import { type Point, view } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';

/** Positions in the hall, for windows of all proportions. */

export const HALF_HEIGHT = 360;
/** Half the width of the window in the units of the bars, which are scaled. */
export const halfWidth = (): number => view.width / 2 / WindowUtil.SCALE_FIT;
/** Distance from the sides on very wide phones, because their corners are round. */
export const inset = (): number => (view.width / view.height > 2 ? 40 : 0);

const CARD = 222;
const BADGE = 214;
/** Distance from the left and right edge of the window to the list of rooms. */
const [LEFT, RIGHT] = [116, 18];
/** The list of rooms can be dragged by this distance, even if all rooms are visible. */
const PLAY = 12;
const WIDEST_GAP = 48;

export interface Places {
  /** Positions of the four rooms, relative to the left edge. */
  cards: number[];
  /** Positions of the badges. They are between the rooms, or above them if the window is narrow. */
  badges: { x: number; y: number; scale: number; across: boolean };
  y: number;
  scale: number;
  /** How much wider the background is than the window. */
  over: number;
}

/** In narrow windows, the badges are above the rooms. */
const isNarrow = (): boolean => view.width < 1100;

/** The place of the news strip. In narrow windows it is next to the header's buttons, to leave space for the badges. */
export function newsPlace(): Point {
  const fit = WindowUtil.SCALE_FIT;
  return isNarrow() ? { x: -15 * fit, y: HALF_HEIGHT - 88 * fit } : { x: 47 * fit, y: HALF_HEIGHT - 109 * fit };
}

export function roomPlaces(): Places {
  const { width } = view;
  const fit = WindowUtil.SCALE_FIT;
  const side = Math.max(inset(), view.cover);
  const left = LEFT * fit + side;
  const room = width - left - RIGHT - side;
  if (isNarrow()) {
    const gap = 12;
    const scale = Math.min(0.92, (room - 3 * gap) / (4 * CARD));
    const pitch = CARD * scale + gap;
    const first = left + (CARD * scale) / 2;
    return {
      cards: [0, 1, 2, 3].map(i => first + i * pitch),
      badges: { x: left + room / 2, y: 197, scale: 0.62, across: true },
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
