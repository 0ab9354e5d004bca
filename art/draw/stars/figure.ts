// An animal made of layers. Portraits show them together; in the sea, every layer moves separately and comes from a sheet.
import { C } from '../colours.ts';
import { box, disc, f, group, linear, nextId, path, radial, type Stop } from '../svg.ts';
import { bounds, type Circle, type Point, trace } from './form.ts';

/** How a layer moves about its pivot. `Limb` in the engine explains the values. */
export type Move = {
  pivot?: Point;
  turn?: number;
  curl?: number;
  fold?: number;
  pulse?: number;
  slide?: Point;
  beats?: number;
  lag?: number;
};
export type Layer = Move & {
  /** Outline as an SVG path with absolute M, L, Q and C commands. The head is on the right. */
  shape: string;
  /** One colour, or several from top to bottom. */
  fill?: string | string[];
  /** SVG text that is drawn inside the outline, behind it and over it. The last two may reach out of it by `room`. */
  marks?: string;
  under?: string;
  over?: string;
  room?: number;
  /** Height of the shade above the lower edge. */
  depth?: number;
  /** Circles in which the layer fades out, so that a joint has no contour. */
  melt?: Circle[];
  /** The layer is only light: `over` alone is drawn, and there is no shadow. */
  light?: boolean;
};
export type Figure = {
  layers: Layer[];
  /** The swimming wave along the body. Its height grows from 0 at `head` to `height` at `tail`. */
  wave: { head: number; tail: number; height: number; length: number; beats: number };
  hits: Circle[];
  /** The part that a portrait shows. By default, it shows the whole figure. */
  face?: Circle;
  /** Degrees by which the figure is turned upwards in a portrait. */
  climb?: number;
  ink?: string;
  shade?: string;
};

/** For bodies that don't bend. */
export const RIGID: Figure['wave'] = { head: 0, tail: -1, height: 0, length: 1, beats: 1 };

const CONTOUR = 2.1;
/** Small figures get a thicker contour, as far as the space around their layers allows. */
const contourAt = (scale: number) => f(Math.min(CONTOUR + 1.5, Math.max(CONTOUR, 1.35 / scale)));
const SHEET = 660;

const boxOf = ({ shape, room = 0 }: Layer) => {
  const { x, y, w, h } = bounds(trace(shape));
  const more = room + CONTOUR + 2;
  return { x: Math.floor(x - more), y: Math.floor(y - more), w: Math.ceil(w + 2 * more) + 1, h: Math.ceil(h + 2 * more) + 1 };
};

/** Light on the upper edge, shade above the lower one, and the water's reflection on it. */
const relief = (id: string, region: string, depth: number, shade: string) => {
  const rim = (name: string, dx: number, dy: number, blur: number, colour: string, opacity: number) =>
    `<feOffset in="SourceAlpha" dx="${f(dx)}" dy="${f(dy)}"/><feGaussianBlur stdDeviation="${f(blur)}" result="o"/>` +
    `<feFlood flood-color="${colour}" flood-opacity="${opacity}"/><feComposite in2="o" operator="out" result="${name}"/>`;
  return (
    `<filter id="${id}" filterUnits="userSpaceOnUse" ${region} color-interpolation-filters="sRGB">` +
    `${rim('shade', -depth * 0.25, -depth, depth * 0.55, shade, 0.9)}<feBlend in="shade" in2="SourceGraphic" mode="multiply" result="body"/>` +
    rim('top', 0.6, 2.2, 0.8, '#fff', 0.6) +
    rim('low', 0, -1.8, 0.8, '#DFFBFF', 0.4) +
    '<feMerge><feMergeNode in="body"/><feMergeNode in="top"/><feMergeNode in="low"/></feMerge><feComposite in2="SourceAlpha" operator="in"/></filter>'
  );
};

export function paint(layer: Layer, { ink = C.ink, shade = '#7C70BC' }: Pick<Figure, 'ink' | 'shade'> = {}, scale = 1): string {
  const { shape, fill = '#fff', marks = '', under = '', over = '', depth = 4, melt } = layer;
  if (layer.light) return over;
  const id = `la${nextId()}`;
  const { x, y, w, h } = boxOf(layer);
  const region = `x="${x - 20}" y="${y - 20}" width="${w + 40}" height="${h + 40}"`;
  const colours = typeof fill === 'string' ? [fill, fill] : fill;
  const body =
    linear(
      `${id}f`,
      colours.map((colour, i): Stop => [i / (colours.length - 1), colour]),
    ) +
    `<clipPath id="${id}c">${path(shape, '#000')}</clipPath>${relief(`${id}r`, region, depth, shade)}` +
    under +
    path(shape, ink, `stroke="${ink}" stroke-width="${contourAt(scale) * 2}" stroke-linejoin="round"`) +
    group(group(path(shape, `url(#${id}f)`) + marks, '', `clip-path="url(#${id}c)"`), '', `filter="url(#${id}r)"`) +
    over;
  if (!melt) return body;
  const hole = radial(`${id}h`, [
    [0.55, '#000'],
    [1, '#000', 0],
  ]);
  const mask = `<mask id="${id}m" maskUnits="userSpaceOnUse" ${region}>${box(x, y, w, h, 0, '#fff')}${melt.map(circle => disc(...circle, `url(#${id}h)`)).join('')}</mask>`;
  return hole + mask + group(body, '', `mask="url(#${id}m)"`);
}

export const extent = ({ layers }: Figure) => bounds(layers.flatMap(layer => (layer.light ? [] : trace(layer.shape))));

/** A mask that fades out before the edge of a portrait. */
function fading(id: string, x: number, y: number, r: number): string {
  const fade = radial(`${id}f`, [
    [0.84, '#fff'],
    [1, '#000'],
  ]);
  const region = `x="${f(x - r)}" y="${f(y - r)}" width="${f(2 * r)}" height="${f(2 * r)}"`;
  return `${fade}<mask id="${id}" maskUnits="userSpaceOnUse" ${region}>${disc(x, y, r, `url(#${id}f)`)}</mask>`;
}

/** The figure at rest, in a box of `size` around 0,0. `close` draws a portrait: only the face, if the figure has one. */
export function whole(figure: Figure, size: number, close = false): string {
  const { x, y, w, h } = extent(figure);
  const face = close ? figure.face : undefined;
  const [cx, cy, r] = face ?? [x + w / 2, y + h / 2, Math.max(w, h) / 2];
  const k = size / 2 / r;
  const id = `fa${nextId()}`;
  const fade = (part: string) => group(part, '', `mask="url(#${id})"`);
  // the renderer fails on filters far outside the picture
  const seen = (layer: Layer) => {
    const at = boxOf(layer);
    return !face || Math.hypot(at.x + at.w / 2 - cx, at.y + at.h / 2 - cy) < r * 1.2;
  };
  const drawn = figure.layers
    .filter(layer => !layer.slide && seen(layer))
    .map(layer => {
      const part = paint(layer, figure, k);
      // light reaches further than the figure
      return close && !face && layer.light ? fade(part) : part;
    })
    .join('');
  // a long body fits into a square better when it is turned
  const climb = close && !face ? (figure.climb ?? (w > h * 1.8 ? 24 : 0)) : 0;
  const place = `rotate(${-climb}) scale(${k}) translate(${f(-cx)} ${f(-cy)})`;
  return (close ? fading(id, cx, cy, r * 1.12) : '') + group(face ? fade(drawn) : drawn, place);
}

/** All layers side by side, enlarged by `scale`, and the data with which the game puts them together. */
export function sheet(figure: Figure, scale: number) {
  const sized = (...numbers: number[]) => numbers.map(n => f(n * scale));
  const cells = figure.layers.map(layer => {
    // light is soft, so half the resolution is enough
    const k = layer.light && !layer.slide ? scale / 2 : scale;
    const at = boxOf(layer);
    return { layer, at, k, x: 0, y: 0, w: at.w * k, h: at.h * k };
  });
  let [x, y, row, width] = [0, 0, 0, 0];
  for (const cell of [...cells].sort((a, b) => b.h - a.h)) {
    if (x + cell.w > SHEET) [x, y, row] = [0, y + row, 0];
    Object.assign(cell, { x, y });
    x += Math.ceil(cell.w) + 2;
    [row, width] = [Math.max(row, Math.ceil(cell.h) + 2), Math.max(width, x)];
  }
  const { head, tail, height, length, beats } = figure.wave;
  const body = extent(figure);
  const rig = {
    span: { width: f(body.w * scale), height: f(body.h * scale) },
    wave: { head: f(head * scale), tail: f(tail * scale), height: f(height * scale), length: f(length * scale), beats },
    hits: figure.hits.map(circle => sized(...circle)),
    limbs: cells.map(({ layer: { pivot = [0, 0], slide, turn, curl, fold, pulse, beats, lag, light }, at, x, y, w, h }) => ({
      source: [x, y, f(w), f(h)],
      place: sized(at.x, at.y, at.w, at.h),
      pivot: sized(...pivot),
      slide: slide && sized(...slide),
      turn,
      curl,
      fold,
      pulse,
      beats,
      lag,
      light,
    })),
  };
  const draw = () =>
    cells
      .map(({ layer, at, k, x, y }) =>
        group(paint(layer, figure, scale), `translate(${x} ${y}) scale(${k}) translate(${-at.x} ${-at.y})`),
      )
      .join('');
  // even sizes give whole pixels
  return { w: width + (width % 2), h: y + row + ((y + row) % 2), draw, rig };
}
