// Scenery behind the fish. It is soft, bluish and low in contrast; strong colours are only at the lower edge and in the corners.

import { rng } from '../random.ts';
import { bubble, burst } from './controls.ts';
import { mix } from './recolour.ts';
import { add, box, disc, f, group, nextId, path } from './svg.ts';

export const fan = (x: number, y: number, len: number, seed: number, c1: string, c2: string, w = 9, depth = 5) => {
  // L collects the branches by the levels still to grow: L[depth] is the stem and L[0] the tips.
  // All random numbers come from one sequence, so an extra call to R, or another order, changes
  // the shapes that follow.
  const R = rng(seed),
    L: string[][] = [];
  const go = (x: number, y: number, a: number, l: number, w: number, d: number) => {
    const x2 = x + Math.cos(a) * l,
      y2 = y + Math.sin(a) * l,
      m = (R() - 0.5) * l * 0.3;
    (L[d] ??= []).push(`M${f(x)} ${f(y)}Q${f((x + x2) / 2 + m)} ${f((y + y2) / 2)} ${f(x2)} ${f(y2)}`);
    if (d) {
      // About a third of the branches split in three, the others in two. With a depth of 5 that
      // makes between 32 and 243 tips, so a greater depth quickly makes the picture heavy.
      const n = R() < 0.35 ? 3 : 2;
      for (let i = 0; i < n; i++)
        go(x2, y2, a + (i - (n - 1) / 2) * (0.55 + R() * 0.3) + (R() - 0.5) * 0.2, l * (0.72 + R() * 0.16), w * 0.74, d - 1);
    }
  };
  go(x, y, -Math.PI / 2 + (R() - 0.5) * 0.2, len, w, depth);
  // Each level is 0.8 times as wide as the one below it. With w = 9 and a depth of 5 the tips are
  // about 2.9 wide.
  const ws = (d: number) => w * 0.8 ** (depth - d);
  // One path for each level keeps the number of elements small. The reversal paints the stem first
  // and the tips on top of it.
  const layer = (col: string | ((d: number) => string), more: number) =>
    L.map(
      (v, d) =>
        `<path d="${v.join('')}" stroke="${typeof col === 'string' ? col : col(d)}" stroke-width="${f(Math.max(1.5, ws(d) + more))}"/>`,
    )
      .reverse()
      .join('');
  // The dark layer is 4 wider and is finished before the colour starts, so no contour cuts through
  // a fork. The colour goes from c2 at the tips to c1 at the stem, which needs a depth of at least
  // 1. The highlight is thinner and moved up and left.
  return `<g fill="none" stroke-linecap="round" stroke-linejoin="round">${layer(mix(c1, '#061A3D', 0.55), 4)}${layer(d => mix(c2, c1, d / depth), 0)}<g transform="translate(-1 -1)" opacity=".45">${layer(_d => mix(c2, '#FFFFFF', 0.35), -w * 0.62)}</g></g>`;
};
export const tubes = (x: number, y: number, s: number, seed: number, c1: string, c2: string) => {
  const R = rng(seed);
  let o = '';
  for (let i = 0; i < 6; i++) {
    // The tubes stand 0.24 s apart and are 0.2 to 0.32 s wide, so some overlap, and later ones
    // cover earlier ones. The box is 20 longer than h and sinks below y, where the ground can hide
    // its foot.
    const w = s * (0.2 + R() * 0.12),
      h = s * (0.55 + R() * 0.7),
      px = x + (i - 2.5) * s * 0.24,
      py = y - h;
    const idn = `tu${nextId()}`;
    o +=
      `<linearGradient id="${idn}" x1="0" x2="1" y1="0" y2="0"><stop offset="0" stop-color="${mix(c2, '#ffffff', 0.25)}"/><stop offset=".4" stop-color="${c2}"/><stop offset="1" stop-color="${c1}"/></linearGradient>` +
      box(px - w / 2, py, w, h + 20, w * 0.45, `url(#${idn})`, `stroke="${mix(c1, '#061A3D', 0.55)}" stroke-width="2.5"`) +
      `<ellipse cx="${f(px)}" cy="${f(py + w * 0.28)}" rx="${f(w * 0.34)}" ry="${f(w * 0.17)}" fill="${mix(c1, '#061A3D', 0.6)}"/>`;
  }
  return o;
};
export const brain = (x: number, y: number, R0: number, c1: string, c2: string) => {
  const a = `br${nextId()}`;
  // The control points lie 1.15 R0 above y, but a cubic curve doesn't reach them: the dome is only
  // about 0.86 R0 high, less 2. The second path, the grooves, is given in shares of R0 and grows
  // with it.
  return (
    `<radialGradient id="${a}" cx=".36" cy=".25" r=".85"><stop offset="0" stop-color="${mix(c2, '#ffffff', 0.35)}"/><stop offset=".5" stop-color="${c2}"/><stop offset="1" stop-color="${c1}"/></radialGradient>` +
    path(
      `M${x - R0} ${y + 8}C${x - R0 * 1.1} ${y - R0 * 1.15} ${x + R0 * 1.1} ${y - R0 * 1.15} ${x + R0} ${y + 8}Z`,
      `url(#${a})`,
      `stroke="${mix(c1, '#061A3D', 0.55)}" stroke-width="3"`,
    ) +
    path(
      `M${x - R0 * 0.7} ${y - R0 * 0.1}q${R0 * 0.2} ${-R0 * 0.4} ${R0 * 0.4} ${-R0 * 0.1}t${R0 * 0.35} ${-R0 * 0.2}t${R0 * 0.4} ${R0 * 0.25}M${x - R0 * 0.5} ${y - R0 * 0.5}q${R0 * 0.25} ${-R0 * 0.25} ${R0 * 0.45} 0t${R0 * 0.5} ${R0 * 0.05}`,
      'none',
      `stroke="${c1}" stroke-width="${f(R0 * 0.09)}" stroke-linecap="round" opacity=".7"`,
    )
  );
};
export const weed = (x: number, y: number, h: number, seed: number, c1: string, c2: string, n = 4) => {
  const R = rng(seed);
  let o = '';
  for (let i = 0; i < n; i++) {
    // Blades are 60 to 110 percent of h high. The sign of `s` decides whether a blade bends first
    // to the left or to the right. Four blades start between -30 and 23 around x, so the tuft
    // isn't quite centred.
    const hh = h * (0.6 + R() * 0.5),
      px = x + (i - n / 2) * 15 + R() * 8,
      w = 7 + R() * 4,
      s = (R() < 0.5 ? -1 : 1) * (12 + R() * 10);
    const idn = `we${nextId()}`;
    o +=
      `<linearGradient id="${idn}" x1="0" x2="0" y1="0" y2="1"><stop offset="0" stop-color="${c2}"/><stop offset="1" stop-color="${c1}"/></linearGradient>` +
      path(
        `M${f(px - w)} ${y}C${f(px - w - s)} ${f(y - hh * 0.35)} ${f(px + s)} ${f(y - hh * 0.6)} ${f(px)} ${f(y - hh)}C${f(px + s + w * 1.6)} ${f(y - hh * 0.6)} ${f(px + w - s * 0.6)} ${f(y - hh * 0.35)} ${f(px + w)} ${y}Z`,
        `url(#${idn})`,
        `stroke="${mix(c1, '#061A3D', 0.5)}" stroke-width="2"`,
      );
  }
  return o;
};
export const ridge = (y: number, amp: number, seed: number, fill: string, o = '', W = 1280, H = 720, x0 = 0) => {
  const R = rng(seed);
  // The outline starts 40 outside the left edge and 40 below the picture, and the loop runs past
  // the right edge, so the sides of the shape stay out of sight, even when a layer drifts a
  // little.
  let d = `M${x0 - 40} ${H + 40}L${x0 - 40} ${y}`,
    x = x0 - 40;
  while (x < x0 + W + 60) {
    const w = 40 + R() * 90,
      p = y - amp * R();
    d += `C${f(x + w * 0.2)} ${f(p - amp * 0.25)} ${f(x + w * 0.8)} ${f(p - amp * 0.25)} ${f(x + w)} ${f(y - amp * 0.5 * R())}`;
    x += w;
  }
  return path(`${d}L${f(x)} ${H + 40}Z`, fill, o);
};
export const rock = (x: number, y: number, w: number, h: number, c: string, seed: number) => {
  const R = rng(seed),
    q = `rk${nextId()}`;
  // Only the left shoulder depends on the seed, between 0.8 and 1 of the height. Rocks of the same
  // size therefore look much alike.
  return (
    `<linearGradient id="${q}" x1="0" y1="0" x2=".5" y2="1"><stop offset="0" stop-color="${mix(c, '#BFF0FF', 0.4)}"/><stop offset=".5" stop-color="${c}"/><stop offset="1" stop-color="${mix(c, '#061A3D', 0.6)}"/></linearGradient>` +
    path(
      `M${x - w / 2} ${y}C${x - w * 0.56} ${y - h * 0.5} ${x - w * 0.36} ${y - h * (0.8 + R() * 0.2)} ${x - w * 0.1} ${y - h}C${x + w * 0.2} ${y - h * 1.05} ${x + w * 0.3} ${y - h * 0.7} ${x + w * 0.4} ${y - h * 0.5}C${x + w * 0.52} ${y - h * 0.3} ${x + w * 0.52} ${y - h * 0.1} ${x + w / 2} ${y}Z`,
      `url(#${q})`,
    )
  );
};
/**
 * Five colours each, from the surface down to the bottom. The order matters: water puts them at
 * fixed heights, and other drawings pick them by index, such as the last two for the ground.
 */
export const THEMES = {
  reef: ['#7FE9F7', '#27B4EC', '#0D6FC4', '#0A3F8E', '#08265E'],
  dusk: ['#FFD9A0', '#F08A8C', '#8A4FB8', '#3A2A86', '#1A1450'],
  temple: ['#7CF0DC', '#17B3B0', '#0B7A92', '#0A4A70', '#062A4A'],
  abyss: ['#8FA8FF', '#4A63E0', '#2A35A8', '#1A1C74', '#0C0D42'],
  wreck: ['#C9FFD0', '#45D6A0', '#0F9A8A', '#0A5E74', '#063A55'],
};
export const water = (th: keyof typeof THEMES | string[], W = 1280, H = 720) => {
  // An own list of colours has to hold five as well, because the gradient reads all of them by
  // index.
  const c = Array.isArray(th) ? th : THEMES[th],
    q = `wt${nextId()}`;
  return (
    `<linearGradient id="${q}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${c[0]}"/><stop offset=".16" stop-color="${c[1]}"/><stop offset=".5" stop-color="${c[2]}"/><stop offset=".8" stop-color="${c[3]}"/><stop offset="1" stop-color="${c[4]}"/></linearGradient>` +
    box(0, 0, W, H, 0, `url(#${q})`)
  );
};
export const shafts = (seed: number, n = 9, W = 1280, H = 720, op = 0.3) => {
  const R = rng(seed),
    q = `sf${nextId()}`;
  let o = '';
  for (let i = 0; i < n; i++) {
    // The width is cut into n slots, and a shaft starts between 20 and 80 percent of its slot,
    // which keeps them spread out. `s` slants it away from a point at 62 percent of the width:
    // shafts to the left of it lean left, those to the right lean right.
    const x = (W * (i + 0.2 + R() * 0.6)) / n,
      w = 18 + R() * 60,
      L = H * (0.6 + R() * 0.45),
      s = (W * 0.62 - x) * 0.34;
    o += path(
      `M${f(x)} -20L${f(x + w)} -20L${f(x + w * 2.3 - s)} ${f(L)}L${f(x - w * 0.8 - s)} ${f(L)}Z`,
      `url(#${q})`,
      `opacity="${f(op * (0.5 + R() * 0.6) * 10) / 10}"`,
    );
  }
  return `<linearGradient id="${q}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".9"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><g filter="url(#b4)">${o}</g>`;
};
export const column = (x: number, y: number, w: number, h: number, c: string, broken = false) => {
  const q = `cl${nextId()}`,
    hi = mix(c, '#D9FFFF', 0.35),
    lo = mix(c, '#061A3D', 0.45);
  // The steps of the broken top add up to w across and 0 in height, so the line arrives exactly at
  // the right edge. Only a whole column gets a capital; both kinds get a foot. The grooves are h -
  // 0.6 w long, so h has to be larger than that share of w.
  return (
    `<linearGradient id="${q}" x1="0" x2="1" y1="0" y2="0"><stop offset="0" stop-color="${hi}"/><stop offset=".45" stop-color="${c}"/><stop offset="1" stop-color="${lo}"/></linearGradient>` +
    (broken
      ? path(
          `M${x - w / 2} ${y}V${y - h}l${w * 0.2} ${-w * 0.25} ${w * 0.25} ${w * 0.3} ${w * 0.25} ${-w * 0.4} ${w * 0.3} ${w * 0.35}V${y}Z`,
          `url(#${q})`,
        )
      : box(x - w / 2, y - h, w, h, 2, `url(#${q})`) + box(x - w * 0.72, y - h - w * 0.3, w * 1.44, w * 0.34, 3, `url(#${q})`)) +
    box(x - w * 0.72, y - w * 0.3, w * 1.44, w * 0.4, 3, `url(#${q})`) +
    [0.28, 0.5, 0.72].map(u => box(x - w / 2 + w * u - 1.5, y - h + w * 0.3, 3, h - w * 0.6, 1.5, lo, 'opacity=".5"')).join('')
  );
};
export const bubbles = (x: number, y: number, seed: number, n = 7, sp = 26, hh = 150) => {
  const R = rng(seed);
  let o = '';
  for (let i = 0; i < n; i++) {
    // `u` grows from 0 towards 1 with the height, so the upper bubbles are scattered wider and are
    // up to 3 larger, as if they spread while rising.
    const u = i / n;
    o += bubble(f(x + (R() - 0.5) * sp * (1 + u)), f(y - u * hh - R() * 12), f(3 + R() * 7 + u * 3));
  }
  return o;
};
/**
 * The mask mtop is defined in masks, which has to be in the same document; reefWater puts it in
 * front.
 */
export const surface = (W = 1280) =>
  `<rect x="0" y="0" width="${W}" height="230" filter="url(#caus)" opacity=".5" mask="url(#mtop)"/>`;
/**
 * Fixed ids, so this belongs in a document once. White at the top shows the surface fully, and
 * black at 230 hides it.
 */
export const masks = `<linearGradient id="mg" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient><mask id="mtop"><rect x="0" y="0" width="1280" height="230" fill="url(#mg)"/></mask>`;
export const cloud = (x: number, y: number, s: number, op = 1) => {
  const q = `cd${nextId()}`;
  return (
    `<linearGradient id="${q}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#CBEBFB"/></linearGradient>` +
    group(
      path('M-70 20C-96 20-96-14-66-14C-62-40-26-46-12-26C4-48 46-42 46-12C78-18 88 20 60 20Z', `url(#${q})`),
      `translate(${x} ${y}) scale(${s})`,
      `opacity="${op}"`,
    )
  );
};
export const waves = (y: number, c1: string, c2: string, amp: number, len: number, ph: number, W = 1280) => {
  const q = `wv${nextId()}`;
  let d = `M-60 720V${y}`;
  // One step is one wave: Q draws the crest, and T mirrors its control point for the trough. `len`
  // has to be above 0, or the loop wouldn't end.
  for (let x = -60 - ph; x < W + len; x += len)
    d += `Q${f(x + len * 0.25)} ${y - amp} ${f(x + len * 0.5)} ${y}T${f(x + len)} ${y}`;
  // The white line reuses the outline, but the replacement turns its start into a point on the
  // surface, so that the side and the bottom get no stroke. It depends on the exact text with
  // which `d` begins.
  return (
    `<linearGradient id="${q}" gradientUnits="userSpaceOnUse" x1="0" y1="${y - amp}" x2="0" y2="${y + 130}"><stop offset="0" stop-color="${c1}"/><stop offset="1" stop-color="${c2}"/></linearGradient>` +
    path(`${d}V720Z`, `url(#${q})`) +
    path(d.replace(/^M-60 720V/, 'M-60 '), 'none', 'stroke="#fff" stroke-width="3" opacity=".55"')
  );
};
export const sky = () =>
  `<linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#1E8FE6"/><stop offset=".3" stop-color="#5CC4F8"/><stop offset=".52" stop-color="#C9F1FF"/><stop offset=".6" stop-color="#FFF2CF"/></linearGradient>` +
  box(0, 0, 1280, 720, 0, 'url(#sky)') +
  add(disc(210, 90, 300, 'url(#glowW)', 'opacity=".7"')) +
  burst(210, 90, 520, 16, '#FFF6D8', 0.2, 0.1);
// splash: drops thrown outwards behind the animal ('b'), a cushion of foam in front of it ('f')
export const splash = (x: number, y: number, w: number, h: number, side = 'bf') => {
  let o = '';
  // A drop is drawn with its tip up and the round end at 0. Read from the right, the transform
  // turns it over, moves it out by `d` and swings it by `a`, so the tip points back to the centre.
  const drop = (a: number, d: number, r: number) =>
    group(
      path(
        `M0 ${f(-r * 2.6)}C${f(r * 0.5)} ${f(-r * 1.2)} ${f(r)} ${f(-r * 0.6)} ${f(r)} 0A${f(r)} ${f(r)} 0 0 1 ${f(-r)} 0C${f(-r)} ${f(-r * 0.6)} ${f(-r * 0.5)} ${f(-r * 1.2)} 0 ${f(-r * 2.6)}Z`,
        '#E2F7FF',
        'stroke="#2C9BE0" stroke-width="2.2"',
      ) + disc(f(-r * 0.3), f(r * 0.05), f(r * 0.35), '#fff'),
      `rotate(${f(a)}) translate(0 ${f(-d)}) rotate(180)`,
    );
  if (side.includes('b')) {
    const n = w > 150 ? 9 : 7;
    for (let i = 0; i < n; i++) {
      const u = (i / (n - 1) - 0.5) * 2;
      // Drops fan out over 74 degrees to each side. Those with an odd index fly 0.2 h further and
      // are smaller: for w = 200 the radius is 6.86 against 9.1.
      o += drop(u * 74, h * (1.02 - 0.1 * Math.abs(u)) + (i % 2) * h * 0.2, 3.5 + w * 0.028 * (1 - (i % 2) * 0.4));
    }
  }
  if (side.includes('f')) {
    // The foam is highest in the middle, and its discs shrink to half towards the ends. Odd and
    // even ones alternate in height and size, which makes the edge uneven.
    const m = w > 150 ? 11 : 8,
      cs = [...Array(m).keys()].map(i => {
        const u = (i / (m - 1) - 0.5) * 2;
        return [
          u * w * 0.56,
          2 - Math.cos(u * 1.45) * h * 0.1 + (i % 2 ? -3 : 3),
          (w * 0.075 + 3) * (1 - Math.abs(u) * 0.5) * (i % 2 ? 1.18 : 0.9),
        ];
      });
    // Each colour is painted for all discs before the next one starts. The blue rims then join
    // into one outline round the foam and don't cross its inside.
    o +=
      cs.map(([p, c, r]) => disc(f(p), f(c), f(r + 2.4), '#2C9BE0')).join('') +
      cs.map(([p, c, r]) => disc(f(p), f(c), f(r), '#B5E9FA')).join('') +
      cs.map(([p, c, r]) => disc(f(p - r * 0.08), f(c - r * 0.2), f(r * 0.84), '#fff')).join('');
  }
  return group(o, `translate(${x} ${y})`);
};
