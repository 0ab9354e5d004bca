/** The paths on which all fish swim. They are the same on every screen. */
import { FISH } from '../client/fish/Core/Def/fish.ts';
import { curve, headingOf, lengthOf, type PathPoint, type Route, randoms, sample, type XY } from './curve.ts';
import { formation } from './formations.ts';
import { isCommand, saveJson } from './save.ts';

type Random = ReturnType<typeof randoms>;

/** Paths begin and end this far outside the field, where even the largest fish can't be seen. */
const OUT = 190;

function through(start: XY, via: XY[], end: XY): Route {
  return {
    start: [Math.round(start[0]), Math.round(start[1]), Math.round(headingOf(start, via[0]))],
    via,
    end: [Math.round(end[0]), Math.round(end[1]), Math.round(headingOf(via[via.length - 1], end))],
  };
}

/** Kinds of routes. All begin on the left; mirrored copies begin on the other sides. */
const WAYS: Record<string, (r: Random) => Route> = {
  glide(r) {
    const y = r(130, 590);
    const end = Math.min(610, Math.max(110, y + r(-220, 220)));
    const at = (t: number): number => y + (end - y) * t;
    const sway = r(25, 80);
    return through(
      [-OUT, y],
      [
        [r(280, 420), at(0.3) + sway],
        [r(820, 1000), at(0.7) - sway],
      ],
      [1280 + OUT, end],
    );
  },
  wave(r) {
    const y = r(290, 430);
    const sway = r(70, 150);
    const [from, gap] = [r(60, 240), r(270, 370)];
    const via = [0, 1, 2, 3].map((i): XY => [from + i * gap, y + (i % 2 ? -sway : sway)]);
    return through([-OUT, y], via, [1280 + OUT, y + r(-60, 60)]);
  },
  bow(r) {
    const rim = r(110, 260);
    const top = rim + r(160, 330);
    const side = rim + (top - rim) * 0.72;
    return through(
      [-OUT, rim - 30],
      [
        [r(220, 300), side],
        [r(580, 700), top],
        [r(980, 1060), side],
      ],
      [1280 + OUT, rim - 30],
    );
  },
  dive(r) {
    const x = r(-60, 420);
    const end = x + r(420, 900);
    const sway = r(50, 130);
    return through(
      [x, 720 + OUT],
      [
        [x + (end - x) * 0.3 + sway, 500],
        [x + (end - x) * 0.7 - sway, 220],
      ],
      [end, -OUT],
    );
  },
  turn(r) {
    const radius = r(105, 165);
    const y = r(radius + 90, 630 - radius);
    const x = r(760, 1060);
    return through(
      [-OUT, y - radius + r(-50, 50)],
      [
        [x * 0.5, y - radius],
        [x, y - radius],
        [x + radius, y],
        [x, y + radius],
        [x * 0.5, y + radius],
      ],
      [-OUT, y + radius + r(-50, 50)],
    );
  },
  loop(r) {
    const radius = r(110, 165);
    const y = r(radius + 100, 620 - radius);
    const x = r(520, 760);
    return through(
      [-OUT, y - radius * r(0.4, 1.4)],
      [
        [x - 2.2 * radius, y - radius * 1.05],
        [x, y - radius],
        [x + radius, y],
        [x, y + radius],
        [x - radius, y],
        [x, y - radius * 1.1],
        [x + 2.2 * radius, y - radius * 0.9],
      ],
      [1280 + OUT, y + r(-120, 60)],
    );
  },
};

/** The kinds in the order of the path ids. */
const SCHEDULE = 'glide wave glide bow glide dive glide wave turn glide dive glide bow loop glide'.split(' ');

function mirrored({ start, via, end }: Route, sideways: boolean, upsideDown: boolean): Route {
  const move = ([x, y]: readonly number[]): XY => [sideways ? 1280 - x : x, upsideDown ? 720 - y : y];
  const turn = (heading: number): number => {
    const side = sideways ? 180 - heading : heading;
    const turned = upsideDown ? -side : side;
    return turned < -90 ? turned + 360 : turned >= 270 ? turned - 360 : turned;
  };
  const pose = (p: PathPoint): PathPoint => [...move(p), turn(p[2])].map(n => Math.round(n * 100) / 100) as PathPoint;
  return { start: pose(start), via: via.map(move), end: pose(end) };
}

/** Knots as in an SVG polyline: "x,y x,y". */
const knots = (text: string): XY[] => text.split(' ').map(pair => pair.split(',').map(Number) as XY);

type Drawn = [start: PathPoint, via: string, end: PathPoint, points: number];

/** Paths that are drawn by hand, with their number of points. */
const DRAWN: Record<number, Drawn> = {
  // bosses cross the field, turn around and swim back
  401: [[-245.46, 418.18, 0.39], '350,450 800,500 1050,485 1145,395 1050,305 800,290 350,340', [-245.46, 369.09, 180.73], 421],
  405: [
    [1545.45, 338.18, 180.74],
    '1000,290 420,190 215,300 420,415 850,390 1090,490 880,610 420,520',
    [-196.37, 310.9, 180.82],
    571,
  ],
  501: [[272.72, 427.27, -0.51], '700,480 1060,500 1215,390 1060,280 600,320', [-205.46, 374.54, 180.42], 379],
  601: [[-187.28, 505.45, 5.91], '640,440', [1476.36, 465.45, -6.77], 251],
  729: [[1516, 636, 179.56], '650,628', [-216.01, 636, 180.54], 251],
  // this one leaves the field at the upper edge and comes back once
  950: [[-177.51, 281.5, -20.82], '180,430 470,690 620,930 720,1010', [799.5, 953, 93.17], 162],
  // three wide circles
  1005: [
    [-364.01, 626, 21.69],
    '230,142 476,372 250,602 34,372 560,142 806,372 580,602 364,372 890,142 1136,372 910,602 694,372 1180,150',
    [1794, 174, 0.39],
    392,
  ],
};

/** Begins inside the field, swims away, turns around and leaves the field near its starting point. */
function hover(r: Random): Route {
  const y = r(250, 470);
  const bend = r(85, 130) * (r(0, 1) < 0.5 ? 1 : -1);
  const x = r(1040, 1120);
  const start: XY = [r(240, 330), y + r(-20, 20)];
  return through(
    start,
    [
      [700, y - bend],
      [x, y - bend],
      [x + Math.abs(bend), y],
      [x, y + bend],
      [600, y + bend],
    ],
    [-OUT, y + bend * r(0.2, 1)],
  );
}

function design(id: number): { route: Route; points?: number; pace?: number } {
  const model = id > 406 ? id : id < 405 ? 401 : 405;
  if (DRAWN[model]) {
    const [start, via, end, points] = DRAWN[model];
    const route = { start, via: knots(via), end };
    return { route: id === model ? route : mirrored(route, id === 402 || id === 404, id !== 402), points };
  }
  const r = randoms(id);
  const way = id < 601 ? hover : WAYS[SCHEDULE[id % SCHEDULE.length]];
  return { route: mirrored(way(r), id % 2 === 1, id % 4 > 1), pace: id < 601 ? 6.9 : r(7.3, 9.75) };
}

const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);

const LAP = 120;
/** The sea god moves from the middle of his temple to both sides and back. He stays upright. */
const pacing = (): PathPoint[] =>
  Array.from({ length: LAP + 1 }, (_, i) => {
    const turn = (2 * Math.PI * i) / LAP;
    return [Math.round(640 + 320 * Math.sin(turn)), Math.round(360 + 16 * Math.sin(4 * turn)), Math.cos(turn) < 0 ? 180 : 0];
  });

export const PATH_IDS = [...range(401, 406), ...range(501, 520), ...range(601, 1005)];

export function swimPath(id: number): PathPoint[] {
  const { route, points, pace = 0 } = design(id);
  const line = curve(route);
  return sample(route, line, points ?? Math.min(392, Math.max(155, Math.round(lengthOf(line) / pace) + 1)));
}

/** The client and the server read the same files. */
export function writePaths(): void {
  for (const id of PATH_IDS) saveJson(`game/dataVORN/path/path${id}`, swimPath(id));
  saveJson(`game/dataVORN/path/path${FISH.SEA_GOD}`, pacing());
  for (const file of [1, 2] as const) saveJson(`common/dataVORN/fishArray_${file}`, formation(file));
}

if (isCommand(import.meta.url)) writePaths();
