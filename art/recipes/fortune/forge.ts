// The smithy: its cave, the anvil, and the walrus who works there.
import { C } from '../../draw/colours.ts';
import { framed } from '../../draw/framed.ts';
import { icon } from '../../draw/icons.ts';
import { add, box, disc, line, linear, path, radial } from '../../draw/svg.ts';
import { pic, recipes } from '../../recipe.ts';

const [W, H] = [866, 524];
/**
 * Both strings are pasted whole into the last argument of the drawing calls. INK is the 5 wide
 * outline for silhouettes, THIN the 3 wide one for details that lie on top of them.
 */
const INK = `stroke="${C.ink}" stroke-width="5" stroke-linejoin="round" stroke-linecap="round"`;
const THIN = `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`;
/**
 * The radii are half sizes: the anvil's shadow at 130 with rx 104 reaches from 26 to 234. The text
 * in o goes inside the tag as it stands, so it has to be a list of attributes.
 */
const oval = (x: number, y: number, rx: number, ry: number, fill: string, o = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${o}/>`;

/**
 * Ninety bricks make nine rows of ten. The last row ends at 8 * 48 + 42 = 426, just below the top
 * of the floor at 418, so the wall shows no gap once cave() has painted the floor over it.
 */
const bricks = () =>
  Array.from({ length: 90 }, (_, i) => {
    const row = Math.floor(i / 10);
    // Odd rows move half a step to the left: brick 13 is in row 1, column 3, and lands at x 240, y
    // 48. Ten steps of 96 still pass the right edge after that shift. The opacity runs through
    // five values from 0.05 to 0.13 and depends on i alone, so the wall is the same each time it
    // is drawn.
    return box((i % 10) * 96 - (row % 2) * 48, row * 48, 90, 42, 8, '#8FA8E8', `opacity="${0.05 + ((i * 7) % 5) * 0.02}"`);
  }).join('');

/**
 * Later shapes cover earlier ones, so the order matters: wall, bricks, stone arch, its joints,
 * fire, flame, floor, glow, tools. The arch and its opening share the centre 330, 236 with radii
 * 134 and 98, and the joints have to stay inside that ring of 36. The floor comes after the arch
 * because it hides the arch's foot at 420.
 */
const cave = () =>
  linear('wall', [
    [0, '#141A48'],
    [1, '#33285E'],
  ]) +
  linear('ember', [
    [0, '#5A1208'],
    [0.55, '#F0561C'],
    [1, '#FFE27A'],
  ]) +
  radial('heat', [
    [0, '#FF8A2A', 0.6],
    [1, '#FF5A1A', 0],
  ]) +
  box(0, 0, W, H, 0, 'url(#wall)') +
  bricks() +
  path('M196 420V236A134 134 0 0 1 464 236V420Z', '#4B4478', 'stroke="#231E4E" stroke-width="6"') +
  line(
    'M205 190L238 204M258 122L278 152M330 102V138M402 122L382 152M455 190L422 204M196 290H232M428 290H464M196 354H232M428 354H464',
    '#231E4E',
    5,
  ) +
  path('M232 420V236A98 98 0 0 1 428 236V420Z', 'url(#ember)') +
  path(
    'M236 420Q226 340 262 300Q264 336 284 344Q280 270 326 226Q326 290 356 310Q372 290 372 264Q436 330 424 420Z',
    '#FFC93C',
    'opacity=".55"',
  ) +
  box(0, 418, W, 110, 0, '#2A2150') +
  line('M0 419H866', '#6A5A9E', 4) +
  add(disc(330, 340, 330, 'url(#heat)')) +
  icon('wrench', 60, 96, 62, { f: null, op: 0.35, rot: 45 }) +
  icon('pick', 130, 92, 66, { f: null, op: 0.35, rot: -45 });

/**
 * The dark second path repeats the lower corners of the silhouette, from 98, 66 down to the foot,
 * to shade the waist. Move a corner in one and it must move in the other. The shadow reaches y
 * 138, which nearly fills the canvas height of 140.
 */
const anvil = () =>
  oval(130, 128, 104, 10, C.night, 'opacity=".5"') +
  path('M6 10H236V40Q186 46 172 66V88L204 108V126H66V108L98 88V66Q30 60 6 10Z', 'url(#steel)', INK) +
  path('M98 66H172V88L204 108V126H66V108L98 88Z', C.abyss, 'opacity=".45"') +
  line('M24 18H228', '#fff', 4, 'opacity=".8"') +
  box(98, 72, 74, 10, 3, 'url(#brass)', THIN);

/**
 * He is built from back to front. The tusks start at y 104 and the muzzle reaches 115, so the
 * muzzle has to follow them to hide their roots. Eyes, tusks and muzzle are centred on x 109 while
 * the body is centred on 100, which turns the face to the right. Only the left flipper is drawn
 * here; the hammer arm is a picture of its own.
 */
const smith = () =>
  linear('hide', [
    [0, '#C99268'],
    [1, '#8A5636'],
  ]) +
  oval(100, 246, 92, 9, C.night, 'opacity=".5"') +
  [58, 142].map(x => oval(x, 238, 38, 13, '#7A4A2E', INK)).join('') +
  path('M100 14C146 14 160 52 162 88C190 130 196 232 100 234C4 232 10 130 38 88C40 52 54 14 100 14Z', 'url(#hide)', INK) +
  path('M62 126H138L158 216Q100 244 42 216Z', 'url(#enamelD)', THIN) +
  box(78, 176, 44, 30, 7, '#0A2F66', 'stroke="#FFC93C" stroke-width="2.5"') +
  [70, 130].map(x => disc(x, 136, 5, 'url(#brass)')).join('') +
  path('M34 116Q2 160 22 186Q48 176 52 136', '#A46E48', INK) +
  path('M48 50Q56 10 100 10T152 50Q100 34 48 50Z', 'url(#coral)', THIN) +
  path('M50 46L24 34L28 56L16 70L48 58Z', C.coral, THIN) +
  [88, 130].map(x => oval(x, 66, 9, 10, '#fff', THIN) + disc(x + 3, 68, 4.5, C.ink)).join('') +
  line('M76 53L96 57M142 53L122 57', C.ink, 4) +
  [90, 128].map(x => path(`M${x - 8} 104Q${x - 8} 142 ${x + 1} 158Q${x + 9} 136 ${x + 8} 104Z`, '#FFFBEA', THIN)).join('') +
  [91, 127].map(x => oval(x, 98, 23, 17, '#F1D2AE', THIN)).join('') +
  [
    [82, 96],
    [92, 104],
    [78, 104],
    [136, 96],
    [126, 104],
    [140, 104],
  ]
    .map(([x, y]) => disc(x, y, 1.8, '#7A4A2E'))
    .join('') +
  oval(109, 84, 12, 8, C.ink) +
  oval(106, 81, 4, 2, '#fff', 'opacity=".7"');

/** It turns about the shoulder at 20, 70. */
const arm = () =>
  line('M70 70H150', C.ink, 18) +
  line('M70 70H150', '#B5682A', 10) +
  box(132, 32, 48, 80, 9, 'url(#steel)', INK) +
  box(132, 62, 48, 14, 2, 'url(#brass)', THIN) +
  path('M18 50Q64 46 92 58Q102 72 90 84Q56 94 18 90Q0 70 18 50Z', '#B57E56', INK);

/**
 * The cave alone passes through framed; the other three are loose figures on canvases cut close to
 * them. The hammer's outline ends at 182.5 of the arm's 186, so a larger hammer needs a larger
 * canvas.
 */
export default recipes({
  'forge/cave': pic(W, H, () => framed(W, H, cave())),
  'forge/anvil': pic(244, 140, anvil),
  'forge/smith': pic(200, 258, smith),
  'forge/arm': pic(186, 140, arm),
});
