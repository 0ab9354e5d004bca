// The large animals, the golden ones and the bosses by art id.
import { each, pic } from '../../recipe.ts';
import { coat, GOLD } from './anatomy.ts';
import { dragon } from './dragon.ts';
import { type Figure, sheet } from './figure.ts';
import { angler, ray, shark, swordfish, warhead } from './fishes.ts';
import { galleon } from './galleon.ts';
import { dolphin, orca, otter, seal, whale } from './mammals.ts';
import { mermaid } from './mermaid.ts';
import { octopus } from './octopus.ts';
import { crocodile, turtle } from './reptiles.ts';

export type Star = {
  /** The square from whose corner the fish table counts its places. */
  box: number;
  /** How much larger than drawn it swims. */
  scale: number;
  figure: Figure;
};
const star = (box: number, scale: number, figure: Figure): Star => ({ box, scale, figure });

const OTTER = coat('#6A3414', '#B8703A', '#FFE9C8', '#F0B070', '#5A2E12');

export const STARS: Record<number, Star> = {
  147: star(117, 0.56, turtle(coat('#2E9A4A', '#9BE060', '#F0FFC0', '#F0FFC0', '#5A2E12'), ['#6A3410', '#C87A28', '#FFD680'])),
  150: star(135, 0.66, otter(OTTER)),
  211: star(202, 0.8, swordfish(coat('#12329A', '#2E86F5', '#F0FAFF', '#6FF0FF'))),
  212: star(202, 0.88, ray(coat('#5A34C8', '#A884FF', '#F4EEFF', '#8FF4FF'))),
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
  312: star(180, 0.72, swordfish(coat('#0A6A78', '#3FD0C8', '#F0FFFA', '#FFE27A'), true)),
  313: star(146, 0.72, otter(OTTER, true)),
  320: star(236, 0.88, shark(coat('#4A1A8A', '#A868F0', '#F8EEFF', '#E8C8FF', '#FF5B4D'), warhead)),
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
};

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

/** How the game puts each together. */
export const rigs = () => Object.fromEntries(ids.map(id => [id, { box: STARS[id].box, ...laidOut(id).rig }]));
