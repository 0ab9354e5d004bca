// Parts of the seats and bars in the room.
import { C } from './colours.ts';
import { ring } from './controls.ts';
import { shell } from './currency.ts';
import { digits } from './digits.ts';
import { icon } from './icons.ts';
import { box, path } from './svg.ts';

/**
 * An empty name gives the bare ring. The check is needed because icon throws for a name that the
 * set lacks.
 */
export const skill = (name: string, fill: string, rim?: string) =>
  ring(39, 38, 35, { fill, rim }) + (name ? icon(name, 39, 35, 44) : '');

/** A price in shells. */
export const price = (n: number) =>
  box(1, 1, 46, 24, 12, C.ink) +
  shell(14, 13, 9.5) +
  digits(n, 32, 13.5, n > 9 ? 13 : 15, { a: 'c', s: 'white', noshadow: true, flat: true });

/**
 * The corner radius shrinks by as much as each box is inset, from 20 to 17.5, 14 and 13, which
 * keeps the borders even round the corners.
 */
export const seatPlate = (own: boolean) =>
  box(2, 5, 212, 56, 20, C.night, 'opacity=".35"') +
  box(2, 2, 212, 56, 20, C.ink) +
  box(4.5, 4.5, 207, 51, 17.5, own ? 'url(#brass)' : 'url(#steel)') +
  box(8, 8, 200, 44, 14, C.ink) +
  box(9, 9, 198, 42, 13, 'url(#plate)');

export const multiplePlate = (own: boolean) =>
  box(1, 1, 100, 31, 12, C.ink) +
  box(3.5, 3.5, 95, 26, 9.5, own ? 'url(#coral)' : 'url(#enamel)') +
  box(9, 5, 84, 9, 5, 'url(#gloss2)');

/** The half ring around the player's turret. Its centre is on the lower edge of the screen. */
export const halfRing = (x: number, y: number) => {
  const at = (R: number, degrees: number) => {
    const a = (degrees * Math.PI) / 180;
    return `${(x + R * Math.cos(a)).toFixed(1)} ${(y + R * Math.sin(a)).toFixed(1)}`;
  };
  // The outer arc runs clockwise and the inner one back. The ends are rounded with 33, half of the
  // width between 86 and 152, so that number depends on both radii. Negative angles lie above the
  // centre because y points down.
  const band = `M${at(152, -152)}A152 152 0 0 1 ${at(152, -28)}A33 33 0 0 1 ${at(86, -28)}A86 86 0 0 0 ${at(86, -152)}A33 33 0 0 1 ${at(152, -152)}Z`;
  return path(band, C.night, 'opacity=".62"') + path(band, 'none', 'stroke="#6FC4F5" stroke-width="2" opacity=".75"');
};
