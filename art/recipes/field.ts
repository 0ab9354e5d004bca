// Things that belong to the fish in the room, and the light in the water.
import { C } from '../draw/colours.ts';
import { crown, EMBER, LAGOON, medallion, ROYAL } from '../draw/regalia.ts';
import { masks, surface } from '../draw/scene.ts';
import { box, group, linear, path, place } from '../draw/svg.ts';
import { rng } from '../random.ts';
import { pic, recipes } from '../recipe.ts';

/** A badge that carries other fish. The fish table relies on its size. */
const disc = (colours: readonly [string, string]) => pic(180, 180, () => place(medallion(90, colours), 90, 90));

/** A clear block of ice with broken edges. */
const ice = () => {
  const R = rng(4);
  const corners = Array.from({ length: 11 }, (_, i) => {
    const a = (i / 11) * Math.PI * 2;
    const r = 56 + R() * 18;
    return [80 + Math.cos(a) * r * 1.05, 80 + Math.sin(a) * r * 0.95].map(n => n.toFixed(1));
  });
  const rim = `M${corners.map(c => c.join(' ')).join('L')}Z`;
  const facets = corners
    .filter((_, i) => i % 3 === 0)
    .map(([x, y]) => `M${x} ${y}L${(80 + (Number(x) - 80) * 0.35).toFixed(1)} ${(80 + (Number(y) - 80) * 0.35).toFixed(1)}`)
    .join('');
  return (
    linear('ice', [
      [0, '#F4FDFF', 0.72],
      [0.5, '#A8E8FF', 0.34],
      [1, '#5FC4F5', 0.6],
    ]) +
    path(rim, 'url(#ice)', 'stroke="#fff" stroke-width="4" stroke-linejoin="round" stroke-opacity=".85"') +
    path(facets, 'none', 'stroke="#fff" stroke-width="2.5" stroke-linecap="round" opacity=".6"') +
    path('M46 52Q58 36 78 34', 'none', 'stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".9"')
  );
};

/** Sharp ice crystals above 0,0. */
const crystals = () => {
  const shard = (x: number, turn: number, long: number, half: number) =>
    group(
      path(
        `M${-half} 4L${-half * 0.9} ${-long * 0.72}L0 ${-long}L${half * 0.9} ${-long * 0.66}L${half} 4Z`,
        'url(#shard)',
        'stroke="#fff" stroke-width="2.5" stroke-linejoin="round"',
      ) + path(`M${-half} 4L${-half * 0.9} ${-long * 0.72}L0 ${-long}L${-half * 0.1} 4Z`, '#fff', 'opacity=".5"'),
      `translate(${x} 0) rotate(${turn})`,
    );
  return (
    linear('shard', [
      [0, '#F4FDFF', 0.95],
      [1, '#6FC8F5', 0.8],
    ]) +
    shard(-22, -38, 36, 8) +
    shard(24, 36, 40, 8) +
    shard(-11, -16, 54, 10) +
    shard(13, 14, 48, 9) +
    shard(1, -1, 68, 11) +
    path('M-34 6Q-30-6-18-3Q-8-12 2-4Q14-12 22-3Q34-6 36 6Q20 12 0 11Q-20 12-34 6Z', '#fff', 'opacity=".95"')
  );
};

/** A beam of sunlight that brightens the water below it. */
const beam = () =>
  linear('beam', [
    [0, '#DDF8FF', 0.55],
    [0.55, '#BFF0FF', 0.2],
    [1, '#BFF0FF', 0],
  ]) + group(path('M110 0H170L250 560H30Z', 'url(#beam)'), '', 'filter="url(#b4)"');

/** The speech bubble of a fish. Its pointer is a separate picture, so that the bubble can be stretched. */
const speech = () => box(2, 2, 76, 46, 20, C.ink) + box(5, 5, 70, 40, 17, C.pearl) + box(9, 8, 62, 13, 9, '#fff', 'opacity=".9"');
const tail = () => path('M4 0C6 12 3 20 0 26C12 24 22 14 25 0Z', C.ink) + path('M8 0C9 9 8 15 6 20C13 17 19 9 21 0Z', C.pearl);

export default recipes({
  'fish/disc_305': disc(EMBER),
  'fish/disc_306': disc(LAGOON),
  'fish/disc_311': pic(146, 146, () => place(medallion(70, ROYAL), 73, 75) + crown(73, 24, 48)),
  'room/speech': pic(80, 50, speech, [26, 24, 26, 24]),
  'room/speech_tail': pic(26, 28, tail),
  'fx/ice': pic(160, 160, ice),
  'fx/crystals': pic(100, 88, () => place(crystals(), 50, 74)),
  'fx/beam': pic(280, 560, beam),
  /** Light ripples below the surface. */
  'fx/shimmer': pic(640, 115, () => group(masks + surface(), 'scale(.5)')),
});
