// Packs rectangles into pages. Each rectangle goes to the lowest free place.

export type Size = { w: number; h: number };
/**
 * The corner of the rectangle itself, inside its margin, not of the cell reserved for it.
 */
export type Place = { page: number; x: number; y: number };

const GAP = 2;

/**
 * Remembers only the outline of the filled area: steps sorted by x that cover the full width
 * without overlap. Free space left behind a step is given up.
 */
class Page {
  used = 0;
  private steps: { x: number; y: number; w: number }[];
  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {
    this.steps = [{ x: 0, y: 0, w: width }];
  }

  /**
   * Tries the left edge of each step and rests the rectangle on the largest y it spans. With steps
   * at y 50 up to x 100 and y 0 after it, a width of 60 goes to x 100, y 0. Null leaves the page
   * unchanged.
   */
  put(w: number, h: number): { x: number; y: number } | null {
    let best: { x: number; y: number } | null = null;
    for (let i = 0; i < this.steps.length; i++) {
      const { x } = this.steps[i];
      if (x + w > this.width) break;
      let y = 0;
      for (let j = i; j < this.steps.length && this.steps[j].x < x + w; j++) y = Math.max(y, this.steps[j].y);
      // Strictly less keeps the leftmost of equally low places.
      if (y + h <= this.height && (!best || y < best.y)) best = { x, y };
    }
    if (best) this.raise(best.x, best.y + h, w);
    return best;
  }

  private raise(x: number, y: number, w: number) {
    const end = x + w;
    const rest = this.steps.flatMap(step => {
      const to = step.x + step.w;
      if (to <= x || step.x >= end) return [step];
      const parts = [];
      if (step.x < x) parts.push({ ...step, w: x - step.x });
      if (to > end) parts.push({ x: end, y: step.y, w: to - end });
      return parts;
    });
    this.steps = [...rest, { x, y, w }].sort((a, b) => a.x - b.x);
    this.used = Math.max(this.used, y);
  }
}

/** Pages have at most `side` pixels on each side, and no empty space at the bottom. Places are in the order of `sizes`. */
export const pack = (sizes: Size[], side: number): { places: Place[]; pages: Size[] } => {
  const pages: Page[] = [];
  const places: Place[] = [];
  // Sorts indices, not sizes, so that places can be stored in the caller's order.
  const order = sizes.map((_, i) => i).sort((a, b) => sizes[b].h - sizes[a].h || sizes[b].w - sizes[a].w);
  const area = sizes.reduce((sum, { w, h }) => sum + (w + GAP) * (h + GAP), 0);
  const widest = Math.max(...sizes.map(size => size.w)) + GAP;
  let width = 256;
  // An area of 100,000 needs 110,000, more than 256² = 65,536, so the width becomes 512 if `side`
  // allows it.
  while (width < side && (width < widest || width * width < area * 1.1)) width *= 2;
  width = Math.min(width, side);
  for (const i of order) {
    const w = sizes[i].w + GAP;
    const h = sizes[i].h + GAP;
    // This also makes the endless loop below stop: an empty page takes whatever passes here.
    if (w > side || h > side) throw Error(`${w} × ${h} is larger than a page`);
    for (let page = 0; ; page++) {
      pages[page] ??= new Page(width, side);
      const place = pages[page].put(w, h);
      if (place) {
        places[i] = { page, x: place.x + GAP / 2, y: place.y + GAP / 2 };
        break;
      }
    }
  }
  return { places, pages: pages.map(page => ({ w: width, h: page.used })) };
};
