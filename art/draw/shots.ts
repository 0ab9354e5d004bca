// Shots, and the nets that open when they hit. The head of a shot is at 0,0 and points up.
import { rng } from '../random.ts';
import { SKINS, type Skin } from './skins.ts';
import { box, disc, f, group, line, linear, nextId, path, radial, spark } from './svg.ts';

/**
 * Turns a skin id and a level from 1 to 3 into SVG markup for each stage of a shot: muzzle flash,
 * flying heads, flame behind them, opened net and its sparks. The colours come from the skin's
 * shot entry, while the level sets sizes and counts. The net and its sparks both look up their
 * radius here by level - 1, so they keep fitting each other. Random details are seeded by level
 * alone, so they look the same for every skin and on every call.
 */
export const NET_RADIUS = [40, 54, 70];

/**
 * Strength scales the opacity of the inner stops, and the outermost is fully clear, so the disc
 * has no hard rim.
 */
const halo = (x: number, y: number, r: number, [light, body]: Skin['shot'], strength = 1) => {
  const id = `ha${nextId()}`;
  return (
    radial(id, [
      [0, '#fff', strength],
      [0.3, light, 0.8 * strength],
      [0.6, body, 0.32 * strength],
      [1, body, 0],
    ]) + disc(x, y, r, `url(#${id})`)
  );
};

/** The glowing head of a shot: white in the middle, coloured at the rim. */
const head = ([light, body]: Skin['shot'], x: number, y: number, k: number) =>
  group(
    path('M0-24C9-16 12-6 12 2C12 12 4 20 0 30C-4 20-12 12-12 2C-12-6-9-16 0-24Z', body, 'filter="url(#b1)"') +
      path('M0-21C7-14 9.5-5 9.5 1C9.5 9 3 15 0 23C-3 15-9.5 9-9.5 1C-9.5-5-7-14 0-21Z', light) +
      path('M0-17C4-12 6-5 6 0C6 6 2 9 0 14C-2 9-6 6-6 0C-6-5-4-12 0-17Z', '#fff', 'filter="url(#b1)"'),
    `translate(${x} ${y}) scale(${k})`,
  );

/** The muzzle flash of a turret at 0,0. */
export function flare(id: number): string {
  const { shot } = SKINS[id];
  const [light, body] = shot;
  // Each entry is a turn in degrees, a length and half a width.
  const tongues = [
    [0, 66, 17],
    [-24, 40, 8],
    [19, 50, 8],
    [-80, 34, 5],
    [80, 34, 5],
  ];
  const fire = (colour: string, k: number) =>
    tongues.map(([turn, long, half]) => {
      // The length shrinks less than the width, so the inner layers stay slender: at k = 0.46 the
      // middle tongue is 41 of 66 long, but only 7.8 of 17 wide.
      const [w, l] = [half * k, long * (0.3 + 0.7 * k)];
      const side = (x: number) => `${f(x)} ${f(-l * 0.45)}`;
      return group(path(`M0 8C${f(w)} 2 ${side(w)} 0 ${f(-l)}C${side(-w)} ${f(-w)} 2 0 8Z`, colour), `rotate(${turn})`);
    });
  // All tongues of one colour come before the next colour, so no dark tongue covers a neighbour's
  // white core.
  const layers = [...fire(body, 1), ...fire(light, 0.74), ...fire('#fff', 0.46)];
  return (
    halo(0, -6, 36, shot, 0.8) + group(layers.join(''), '', 'filter="url(#b1)"') + disc(0, 0, 10, '#fff', 'filter="url(#b2)"')
  );
}

/** A shot with one to three heads, depending on its level. The strongest has a wave in front of it. */
export function bullet(id: number, level: number): string {
  const { shot } = SKINS[id];
  if (level === 1) return halo(0, 0, 32, shot) + head(shot, 0, 0, 0.95);
  if (level === 2) return halo(0, 2, 42, shot) + head(shot, -11, 3, 0.95) + head(shot, 11, 3, 0.95);
  // Any level other than 1 or 2 ends here. The big middle head comes last, in front of the side
  // ones.
  return (
    halo(0, 2, 52, shot) +
    path('M-42 14Q-30 -34 0 -44Q30 -34 42 14Q26 -28 0 -36Q-26 -28 -42 14Z', '#fff', 'opacity=".8" filter="url(#b1)"') +
    head(shot, -19, 12, 0.82) +
    head(shot, 19, 12, 0.82) +
    head(shot, 0, -3, 1.3)
  );
}

/** The flame behind a shot, from 0,0 down. */
export function trail(id: number, level: number): string {
  const [light, body] = SKINS[id].shot;
  const [w, long] = [7 + level * 7, 56 + level * 26];
  // One id serves two gradients, told apart by the endings o for the outer flame and i for the
  // cores.
  const name = `tr${nextId()}`;
  const R = rng(level);
  // The tip lies at 0.6 of x, so side tongues lean inwards: one that starts at 17 ends at 10.2.
  const tongue = (x: number, half: number, h: number) =>
    `M${x - half} 0Q${x - half} ${h * 0.4} ${x * 0.6} ${h}Q${x + half} ${h * 0.4} ${x + half} 0Z`;
  // One to three cores by level; another level finds no entry and throws. A core in the middle is
  // longer than those at the side.
  const cores = [[0], [-10, 10], [-17, 0, 17]][level - 1].map(x => tongue(x, 5, long * (x ? 0.7 : 0.9)));
  const embers = Array.from({ length: level * 3 }, () =>
    spark(f((R() - 0.5) * w * 2), f(long * (0.3 + R() * 0.6)), f(2.5 + R() * 3), light),
  );
  return (
    linear(`${name}o`, [
      [0, light, 0.85],
      [0.4, body, 0.65],
      [1, body, 0],
    ]) +
    linear(`${name}i`, [
      [0, '#fff'],
      [0.45, light, 0.85],
      [1, light, 0],
    ]) +
    path(tongue(0, w, long), `url(#${name}o)`, 'filter="url(#b2)"') +
    path(cores.join(''), `url(#${name}i)`) +
    embers.join('')
  );
}

/** A net of light in a ring with floats. Stronger shots have a finer mesh and more floats. */
export function net(id: number, level: number): string {
  const [light, body, heart] = SKINS[id].shot;
  const R = NET_RADIUS[level - 1];
  const threads = 4 + level * 2;
  let mesh = '';
  for (const turn of [45, 135]) {
    const [cos, sin] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
    const at = (p: number, v: number) => `${f(R * (p * cos - v * sin))} ${f(R * (p * sin + v * cos))}`;
    for (let i = 0; i < threads; i++) {
      // Spreads the threads evenly and keeps u inside ±0.95, so the root below is always real.
      // With 6 threads the first lies at -0.79.
      const u = ((i + 0.5) / threads) * 1.9 - 0.95;
      // Half the chord at distance u from the middle, which makes each thread end on the ring.
      const w = Math.sqrt(1 - u * u);
      // The control point lies further out than the ends, so the threads bulge away from the
      // middle.
      mesh += `M${at(-w, u)}Q${at(0, u * 1.35)} ${at(w, u)}`;
    }
  }
  const count = 4 + level * 4;
  const float =
    level === 3
      ? spark(0, 0, 11, '#fff') + disc(0, 0, 4, light)
      : box(-6, -4, 12, 8, 4, '#fff', `stroke="${body}" stroke-width="2"`);
  // Read from right to left: the float is turned so that its long side follows the rope, moved out
  // to the ring, then swung to its place.
  const floats = Array.from({ length: count }, (_, i) =>
    group(float, `rotate(${(360 * i) / count + 11.5}) translate(${R} 0) rotate(90)`),
  );
  const rope = (colour: string, width: number) => disc(0, 0, R, 'none', `stroke="${colour}" stroke-width="${width}"`);
  return (
    disc(0, 0, R, light, 'opacity=".1"') +
    group(rope(body, 9), '', 'filter="url(#b4)"') +
    line(mesh, body, 3.6, 'opacity=".55"') +
    line(mesh, heart, 1.4) +
    rope(light, 5) +
    rope('#fff', 1.8) +
    floats.join('')
  );
}

/** Sparks that fly out of an opening net. */
export function burst(id: number, level: number): string {
  const { shot } = SKINS[id];
  const R = NET_RADIUS[level - 1];
  const chance = rng(level + 3);
  const count = 6 + level * 4;
  const darts = Array.from({ length: count }, (_, i) => {
    // Odd darts stop inside the net and even ones pass its ring: at level 1, they end at 34 and
    // 43.2.
    const [from, to] = [R * (0.42 + chance() * 0.2), R * (i % 2 ? 0.85 : 1.08)];
    const dart = path(`M${f(from)} 0L${f(to - 6)} -2.6L${f(to)} 0L${f(to - 6)} 2.6Z`, i % 2 ? shot[0] : '#fff');
    // The random part is at most half a slot, so the darts keep their order and never share a
    // direction.
    return group(dart, `rotate(${f((360 * (i + chance() * 0.5)) / count)})`);
  });
  return halo(0, 0, R * 0.7, shot, 0.9) + darts.join('') + spark(0, 0, R * 0.38);
}
