/** The width of a text in units; a canvas knows it, in the browser's or in the tests' own process. */
type Measure = (text: string, css: string) => number;

let canvas: CanvasRenderingContext2D | null = null;
let measure: Measure = (text, css) => {
  canvas ??= document.createElement('canvas').getContext('2d')!;
  if (canvas.font !== css) canvas.font = css;
  return canvas.measureText(text).width;
};

/** Widths by font and text: counting labels ask for the same few again and again. */
const known = new Map<string, number>();

/** Forgets all measured widths, since another font may be there. */
export const forgetWidths = (): void => known.clear();

export function setMeasure(by: Measure): void {
  measure = by;
  forgetWidths();
}

/** Measured at one size for all, so that a text grows evenly with its size. */
export function textWidth(text: string, family: string, size: number): number {
  const key = `${family}|${text}`;
  let width = known.get(key);
  if (width === undefined) {
    if (known.size > 5000) known.clear();
    width = measure(text, `100px ${family}`) / 100;
    known.set(key, width);
  }
  return width * size;
}
