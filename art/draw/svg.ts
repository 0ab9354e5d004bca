// Smallest building blocks: shapes, groups and gradients as SVG text.

export const f = (n: number) => +n.toFixed(2);

let ids = 0;
/** Ids of gradients and clip paths. They are unique in one picture, and the same in every run, or the cache would be useless. */
export const nextId = () => ++ids;
export const resetIds = () => {
  ids = 0;
};

export type Stop = [offset: number, colour: string, opacity?: number];
export const linear = (id: string, stops: Stop[], o = 'x1="0" y1="0" x2="0" y2="1"') =>
  `<linearGradient id="${id}" ${o}>${stops.map(([a, c, p]) => `<stop offset="${a}" stop-color="${c}"${p != null ? ` stop-opacity="${p}"` : ''}/>`).join('')}</linearGradient>`;
export const radial = (id: string, stops: Stop[], o = '') =>
  `<radialGradient id="${id}" ${o}>${stops.map(([a, c, p]) => `<stop offset="${a}" stop-color="${c}"${p != null ? ` stop-opacity="${p}"` : ''}/>`).join('')}</radialGradient>`;
export const box = (x: number, y: number, w: number, h: number, rad: number, fill: string, o = '') =>
  `<rect x="${f(x)}" y="${f(y)}" width="${f(w)}" height="${f(h)}" rx="${f(Math.min(rad, h / 2, w / 2))}" fill="${fill}" ${o}/>`;
export const disc = (x: number, y: number, rad: number, fill: string, o = '') =>
  `<circle cx="${f(x)}" cy="${f(y)}" r="${f(rad)}" fill="${fill}" ${o}/>`;
export const path = (d: string, fill = 'none', o = '') => `<path d="${d}" fill="${fill}" ${o}/>`;
/** A stroke with round ends and joins. */
export const line = (d: string, colour: string, width: number, o = '') =>
  path(d, 'none', `stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${o}`);
export const group = (s: string, t = '', o = '') => `<g${t ? ` transform="${t}"` : ''} ${o}>${s}</g>`;
export const place = (s: string, x: number, y: number, k = 1, o = '') => group(s, `translate(${f(x)} ${f(y)}) scale(${k})`, o);
/** Puts a drawing made in a 64 box around 0,0 at x, y with radius R. */
export const box64 = (s: string, x: number, y: number, R: number) =>
  group(s, `translate(${f(x)} ${f(y)}) scale(${f((R / 32) * 1000) / 1000})`);
export const rays = (x: number, y: number, R: number, n: number, c = '#fff', op = 0.3, rot = 0, o = '') => {
  let d = '';
  for (let i = 0; i < n; i++) {
    const a = (i / n) * Math.PI * 2 + rot,
      b = a + Math.PI / n;
    d += `M${f(x)} ${f(y)}L${f(x + R * Math.cos(a))} ${f(y + R * Math.sin(a))}L${f(x + R * Math.cos(b))} ${f(y + R * Math.sin(b))}Z`;
  }
  return path(d, c, `opacity="${op}" ${o}`);
};
export const spark = (x: number, y: number, R: number, c = '#fff', o = '') =>
  path(
    `M${x} ${y - R}Q${x + R * 0.12} ${y - R * 0.12} ${x + R} ${y}Q${x + R * 0.12} ${y + R * 0.12} ${x} ${y + R}Q${x - R * 0.12} ${y + R * 0.12} ${x - R} ${y}Q${x - R * 0.12} ${y - R * 0.12} ${x} ${y - R}Z`,
    c,
    o,
  );
export const add = (s: string) => `<g style="mix-blend-mode:screen">${s}</g>`;
