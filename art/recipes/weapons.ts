// What stands in a turret's place, and what helps to aim it.
import { C } from '../draw/colours.ts';
import { disc, group, line, path, place, radial } from '../draw/svg.ts';
import { METALS, type Metal, trident, warhead } from '../draw/weapons.ts';
import { each, pic, recipes } from '../recipe.ts';

const fourTimes = (s: string): string => [0, 90, 180, 270].map(turn => group(s, `rotate(${turn})`)).join('');
const inked = (d: string, colour: string, width: number): string => line(d, C.ink, width + 5) + line(d, colour, width);

const aimRing = () =>
  fourTimes(inked('M22 -82A85 85 0 0 1 82 -22', C.brass, 7) + line('M30 -79A84 84 0 0 1 62 -57', '#FFF6BE', 2.5));
const aimCross = () =>
  disc(0, 0, 58, C.coral, 'opacity=".2"') +
  inked('M0 -58A58 58 0 1 1 -.1 -58', C.coral, 5) +
  fourTimes(path('M0 -34L12 -74L0 -68L-12 -74Z', '#fff', `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`)) +
  disc(0, 0, 8, C.coral, `stroke="#fff" stroke-width="3"`);

const flame = () =>
  path('M0 118C-8 84 -26 56 -22 22C-19 2 19 2 22 22C26 56 8 84 0 118Z', '#FF6A1E', 'filter="url(#b4)"') +
  path('M0 88C-6 64 -16 44 -14 22C-12 6 12 6 14 22C16 44 6 64 0 88Z', '#FFD040') +
  path('M0 56C-4 44 -8 34 -7 20C-6 10 6 10 7 20C8 34 4 44 0 56Z', '#fff');

/** A star of uneven points. */
function jags(outer: number, inner: number, colour: string, turn: number): string {
  const corners = Array.from({ length: 26 }, (_, i) => {
    const angle = ((i / 2 + turn) / 13) * 2 * Math.PI;
    const away = i % 2 ? inner : outer * (0.84 + 0.16 * Math.sin(i * 1.9));
    return `${(away * Math.cos(angle)).toFixed(1)} ${(away * Math.sin(angle)).toFixed(1)}`;
  });
  return path(`M${corners.join('L')}Z`, colour);
}

/** Billows, and the flash that breaks out of them. */
function fireball(): string {
  const billows = (count: number, away: number, size: number, turn: number) =>
    Array.from({ length: count }, (_, i) => {
      const angle = ((i + turn) / count) * 2 * Math.PI;
      return disc(away * Math.cos(angle), away * Math.sin(angle), size * (0.85 + 0.15 * Math.sin(i * 2.4)), 'url(#billow)');
    }).join('');
  return (
    radial(
      'billow',
      [
        [0, '#FFF6BE'],
        [0.45, '#FFC02E'],
        [0.82, '#FF7A1A'],
        [1, '#D8341C'],
      ],
      'cx=".45" cy=".4"',
    ) +
    billows(11, 100, 52, 0) +
    billows(7, 58, 56, 0.4) +
    jags(150, 78, '#E0301E', 0) +
    jags(132, 66, '#FF9D0A', 0) +
    jags(104, 54, '#FFE04A', 0.5) +
    disc(0, 0, 52, '#FFF3A8', 'filter="url(#b4)"') +
    disc(0, 0, 34, '#fff', 'filter="url(#b4)"')
  );
}

export default recipes({
  ...each(Object.keys(METALS) as Metal[], metal => [
    `weapons/warhead_${metal}`,
    pic(100, 144, () => place(warhead(metal), 50, 73)),
  ]),
  'weapons/flame': pic(72, 130, () => place(flame(), 36, 2)),
  'weapons/fireball': pic(310, 310, () => place(fireball(), 155, 155)),
  'weapons/aim_ring': pic(190, 190, () => place(aimRing(), 95, 95)),
  'weapons/aim_cross': pic(160, 160, () => place(aimCross(), 80, 80)),
  'weapons/trident': pic(108, 240, () => place(trident(), 54, 120)),
  'weapons/chevron': pic(56, 38, () => inked('M9 29L28 10L47 29', C.foam, 8)),
});
