/** Measures the width of a text in units, with a canvas. */
type Measure = (text: string, css: string) => number;

let canvas: CanvasRenderingContext2D | null = null;
let measure: Measure = (text, css) => {
  canvas ??= document.createElement('canvas').getContext('2d')!;
  if (canvas.font !== css) canvas.font = css;
  return canvas.measureText(text).width;
};

/** Known widths by font and text, because labels that count ask for the same ones again and again. */
const known = new Map<string, number>();

/** Clears all known widths. Call it when a font has loaded. */
export const forgetWidths = (): void => known.clear();

export function setMeasure(by: Measure): void {
  measure = by;
  forgetWidths();
}

/** Measures at a fixed size and scales the result, so that the width is proportional to the font size. */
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
