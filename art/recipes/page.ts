// The icon of the page: small for a browser's tab, large for a phone's home screen, which rounds the corners itself.
import { animal } from '../draw/stars/index.ts';
import { box, linear, path, rays } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

const icon = (size: number, corner: number) =>
  pic(size, size, () => {
    // Turns a part of the size into units, so one drawing serves both sizes: 0.5 is 16 of 32, or
    // 64 of 128.
    const at = (part: number) => size * part;
    // Four quarter-width arcs, up and down in turn, reach exactly the right edge.
    const wave = `M0 ${at(0.7)}q${at(0.125)} ${at(-0.07)} ${at(0.25)} 0t${at(0.25)} 0t${at(0.25)} 0t${at(0.25)} 0`;
    // The clip cuts everything drawn inside the group to the rounded square; a corner of 0 leaves
    // it square.
    return (
      linear('sky', [
        [0, '#1F8FE8'],
        [0.75, '#B9ECFF'],
      ]) +
      linear('sea', [
        [0, '#35B9F1'],
        [1, '#0A3F8E'],
      ]) +
      `<clipPath id="corners">${box(0, 0, size, size, corner, '#000')}</clipPath><g clip-path="url(#corners)">` +
      box(0, 0, size, size, 0, 'url(#sky)') +
      rays(at(0.5), at(0.48), at(0.8), 12, '#fff', 0.35) +
      path(`${wave}V${size}H0Z`, 'url(#sea)') +
      path(wave, 'none', `stroke="#fff" stroke-width="${at(0.02)}" opacity=".8"`) +
      animal(121, at(0.5), at(0.49), at(0.84), { rot: -12 }) +
      '</g>'
    );
  });

export default recipes({
  'page/icon48': icon(32, 7),
  'page/icon192': icon(128, 0),
});
