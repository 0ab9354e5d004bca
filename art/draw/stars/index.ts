// All animals with moving limbs, by art id.
import { each, pic } from '../../recipe.ts';
import { f, group } from '../svg.ts';
import { coat, GOLD } from './anatomy.ts';
import { dragon } from './dragon.ts';
import { jellyfish, littleOctopus, squid } from './drifters.ts';
import { extent, type Figure, sheet, whole } from './figure.ts';
import { angler, ray, shark, swordfish, warhead } from './fishes.ts';
import { angel, boltFish, bombFish, butterfly, clown, iceFish, minnow, puffer, riddleFish, tang, veiltail } from './fry.ts';
import { galleon } from './galleon.ts';
import { dolphin, orca, otter, seal, whale } from './mammals.ts';
import { mermaid } from './mermaid.ts';
import { octopus } from './octopus.ts';
import { outskirts } from './outskirts.ts';
import { crocodile, turtle } from './reptiles.ts';
import { crab, lobster, scallop, seaHorse, shrimp } from './shellfish.ts';

export type Star = {
  /** Side of the square whose corner is the origin of the positions in the fish table. */
  box: number;
  /** How much larger the animal is in the game than in its drawing. */
  scale: number;
  figure: Figure;
};
const star = (box: number, scale: number, figure: Figure): Star => ({ box, scale, figure });
/** Small fish have a lighter shade, or their colours would be hard to see. */
const FRY_SHADE = '#C0A8DC';
/** A small fish fills its box, except for the `room` around it, which is larger for a halo. */
const fry = (size: number, figure: Figure, room = 1.12): Star => {
  const { w, h } = extent(figure);
  return star(Math.ceil(size * room), f(size / Math.max(w, h)), { shade: FRY_SHADE, ...figure });
};
const HALO = 1.3;

const OTTER = coat('#6A3414', '#B8703A', '#FFE9C8', '#F0B070', '#5A2E12');

export const STARS: Record<number, Star> = {
  119: fry(52, minnow(coat('#F09A00', '#FFD92E', '#FFF8D0', '#FF8A1E'))),
  120: fry(54, tang(coat('#1238B8', '#38A8FF', '#D8F4FF', '#FFD92E'))),
  121: fry(58, clown(coat('#E84A08', '#FF8420', '#FFC070', '#FF6A14'))),
  122: fry(56, shrimp(coat('#D8281E', '#FF6A48', '#FFE0C8', '#FFB080'))),
  123: fry(54, minnow(coat('#4A86C8', '#C8E4F8', '#FFFFFF', '#2EE0F0'))),
  124: fry(60, tang(coat('#C01860', '#FF6A9E', '#FFE4EC', '#FFC8DC'))),
  125: fry(66, veiltail(coat('#D01818', '#FF4E38', '#FFE8D8', '#FFB09A'))),
  126: fry(68, seaHorse(coat('#E07A08', '#FFBE2E', '#FFF2B8', '#FF7A2E'))),
  127: fry(74, butterfly(coat('#0898B8', '#48E0D8', '#FFF088', '#FFD42E'))),
  128: fry(66, clown(coat('#1448D0', '#3A96FF', '#A8DCFF', '#4FD8FF'))),
  129: fry(80, angel(coat('#F0A000', '#FFDC3A', '#FFF8C8', '#FFB01E'))),
  130: fry(74, crab(coat('#C82410', '#FF6230', '#FFD8A8', '#FFA860'))),
  131: fry(78, puffer(coat('#B86A1E', '#F0B450', '#FFF6DC', '#FFD98A'))),
  132: fry(78, veiltail(coat('#7A3AE0', '#BC8CFF', '#F8EEFF', '#F4C0FF'))),
  133: fry(86, jellyfish(coat('#1478E0', '#4FD0FF', '#E4FCFF', '#A8F0FF'))),
  134: fry(78, seaHorse(coat('#D83A88', '#FF8CBE', '#FFE8F0', '#FFD86A'))),
  135: fry(82, butterfly(coat('#D8306E', '#FF8A5A', '#FFF0C8', '#B8F04A'))),
  136: fry(74, shrimp(coat('#10A0A0', '#6AF0D0', '#F0FFF8', '#FFB8F0'))),
  137: fry(86, angel(coat('#1C6AE0', '#6AC8FF', '#EAFAFF', '#B8ECFF'))),
  138: fry(96, angler(coat('#6A34C0', '#B484F8', '#F0E0FF', '#FFD0F4'))),
  139: fry(98, squid(coat('#C8487A', '#FF9EB4', '#FFF0EC', '#FFD0B8'))),
  140: fry(92, lobster(coat('#A81414', '#F0442E', '#FFD0A8', '#FF9A5A'))),
  141: fry(86, veiltail(coat('#C85A08', '#FFA226', '#FFF0C8', '#FFDC80'))),
  142: fry(98, littleOctopus(coat('#D8402E', '#FF8660', '#FFE8D0', '#FFD0A0'))),
  143: fry(94, jellyfish(coat('#D0308E', '#FF8ACC', '#FFF0FA', '#FFD0EE'))),
  144: fry(88, crab(coat('#6A2ED0', '#B480FF', '#F4E8FF', '#E8C8FF'))),
  145: fry(92, puffer(coat('#6A3AD0', '#B08CFF', '#F8F0FF', '#8FF4FF'))),
  146: fry(100, angler(coat('#0A8060', '#3AE0A0', '#E0FFE8', '#D0FF7A'))),
  147: star(117, 0.56, turtle(coat('#2E9A4A', '#9BE060', '#F0FFC0', '#F0FFC0', '#5A2E12'), ['#6A3410', '#C87A28', '#FFD680'])),
  150: star(135, 0.66, otter(OTTER)),
  151: fry(120, squid(coat('#3A58C8', '#8CB4FF', '#F0F8FF', '#A8F0FF'), true)),
  152: fry(116, lobster(coat('#1440B0', '#3A96F8', '#D8F0FF', '#8FE4FF'), true)),
  211: star(202, 0.8, swordfish(coat('#12329A', '#2E86F5', '#F0FAFF', '#6FF0FF'))),
  212: star(202, 0.88, ray(coat('#9A44E0', '#DCA8FF', '#F4EEFF', '#8FF4FF'))),
  213: star(202, 0.84, dolphin(coat('#1470D0', '#52C4FA', '#F6FCFF', '#C8F4FF', '#12488A'))),
  214: star(191, 0.86, seal(coat('#5A6A8C', '#B4C2D8', '#FFF8EA', '#fff', '#3A2418'))),
  215: star(220, 0.82, orca(coat('#1A2448', '#3E5290', '#FAFDFF', '#7C9CE0', '#6FE0FF'))),
  216: star(238, 0.88, shark(coat('#34507C', '#86A6C8', '#FAFDFF', '#D0E8FA'))),
  217: star(
    202,
    0.92,
    turtle(coat('#2A6A78', '#6FC0B0', '#D8FFF0', '#5FFFE0', '#FF8A2E'), ['#0E1430', '#34446E', '#9AB4DC'], true),
  ),
  218: star(229, 0.92, crocodile(coat('#2A5A1C', '#72AE38', '#F4E8A8', '#D0F080'))),
  219: star(247, 0.88, whale(coat('#16449A', '#4A94E8', '#E6F4FF', '#BFE8FF', '#12488A'))),
  308: fry(110, boltFish(coat('#1A2490', '#3A62F0', '#C8E8FF', '#FFE62E')), HALO),
  309: fry(110, iceFish(coat('#3A96E8', '#9ADEFF', '#FFFFFF', '#E0FAFF')), HALO),
  310: fry(110, bombFish(coat('#141A30', '#465278', '#8A98BC', '#FF5A2E', '#FF8A1E')), HALO),
  312: star(180, 0.72, swordfish(coat('#0A6A78', '#3FD0C8', '#F0FFFA', '#FFE27A'), true)),
  313: star(146, 0.72, otter(OTTER, true)),
  314: fry(110, scallop(coat('#B83A78', '#FF8AB0', '#FFF0F4', '#D8C0FF'))),
  320: star(236, 0.88, shark(coat('#8A24B0', '#DC8CFA', '#F8EEFF', '#E8C8FF', '#FF5B4D'), warhead)),
  331: star(124, 0.94, riddleFish(coat('#0A9A5A', '#58E08A', '#F4FFDC', '#FFE066'))),
  402: star(348, 1.1, octopus(coat('#8A1250', '#F0456A', '#FFC0A8', '#FFD0C0'))),
  405: star(359, 1.06, mermaid()),
  407: star(403, 1.02, dragon(coat('#086A54', '#22C888', '#FFE9A0', '#B8FFD8'), ['#FFE866', '#FF8A1E', '#E0301E'])),
  408: star(442, 1.04, galleon()),
  501: star(260, 0.95, shark(GOLD)),
  502: star(260, 0.96, ray(GOLD)),
  503: star(260, 0.92, dolphin(GOLD)),
  504: star(260, 0.98, turtle(GOLD, ['#9A4200', '#FFB916', '#FFFBD0'])),
  505: star(260, 0.94, whale(GOLD)),
  506: star(260, 0.88, swordfish(GOLD)),
  507: star(260, 0.9, angler(GOLD)),
  508: star(260, 0.78, dragon(GOLD, ['#FFB45A', '#FF4A2E', '#B81226'])),
  509: star(260, 0.74, octopus(GOLD)),
  550: fry(90, minnow(GOLD), HALO),
  551: fry(90, clown(GOLD), HALO),
  552: fry(90, veiltail(GOLD), HALO),
  553: fry(90, angel(GOLD), HALO),
  554: fry(90, butterfly(GOLD), HALO),
  555: fry(90, seaHorse(GOLD), HALO),
  556: fry(90, puffer(GOLD), HALO),
  557: fry(90, crab(GOLD), HALO),
};

/** An animal at rest in a box of `size` around x, y. It faces right, or left with `left`; `rot` turns it clockwise. */
export const animal = (id: number, x: number, y: number, size: number, { left = false, rot = 0 } = {}) =>
  group(whole(STARS[id].figure, size), `translate(${f(x)} ${f(y)}) rotate(${rot}) scale(${left ? -1 : 1} 1)`);

const laidOut = (id: number) => sheet(STARS[id].figure, STARS[id].scale);
const ids = Object.keys(STARS).map(Number);

/** The sheets of limbs for a range of art ids. */
export const sheets = (from: number, to: number) =>
  each(
    ids.filter(id => id >= from && id <= to),
    id => {
      const { w, h, draw } = laidOut(id);
      return [`fish/limbs/${id}`, pic(w, h, draw)];
    },
  );

/** From this size on, players aim at parts of an animal. */
const LARGE = 150;

/** The data with which the game puts the limbs of each animal together. */
export const rigs = () =>
  Object.fromEntries(
    ids.map(id => {
      const { box, scale, figure } = STARS[id];
      const { rig } = laidOut(id);
      const isLarge = Math.max(rig.span.width, rig.span.height) >= LARGE;
      const fins = isLarge ? outskirts(figure).map(circle => circle.map(n => f(n * scale))) : [];
      return [id, { box, fins, ...rig }];
    }),
  );
