// Signs for the fight with the sea god and its result, and the wheels of the draw that follows.
import { C } from '../../draw/colours.ts';
import { ring, rivet } from '../../draw/controls.ts';
import { both, engraved, gold, paint } from '../../draw/seaGod/brush.ts';
import { bust, stone } from '../../draw/seaGod/figure.ts';
import { box, disc, f, group, line, path, place } from '../../draw/svg.ts';
import { WORD_BLUE, word, wordSize } from '../../draw/text.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * The letter spacing is 4% of the size, but the shift upwards is a fixed 2, whatever the size.
 */
const big = (s: string, size: number, blue = false) => {
  const { w, h } = wordSize(s, size);
  return pic(w, h, () => word(s, w / 2, h / 2 - 2, size, { ls: size * 0.04, c: blue ? WORD_BLUE : undefined }));
};

/**
 * Nested boxes, each painted over the one before, so that only their rims stay visible. For 96 by
 * 96 with r = 24 and rim = 4, the filling is inset by 7 and measures 82 by 82.
 */
function plate(w: number, h: number, r: number, rim = 4): string {
  // paint returns the definition of the gradient and the fill that refers to it. The definition
  // has to be part of the returned text, or the fill would point to nothing.
  const [defs, fill] = paint([
    [0, '#3A2A9A'],
    [1, '#140E4A'],
  ]);
  // The corner radius shrinks with the inset, so the rims stay equally wide round the corners. It
  // follows that r must be larger than rim + 3.
  const inset = (by: number, colour: string) => box(by, by, w - 2 * by, h - 2 * by, r - by, colour);
  return defs + inset(0, C.ink) + inset(2, 'url(#brass)') + inset(2 + rim, '#6B3206') + inset(3 + rim, fill);
}

/** The ornament beside a plate: golden waves. */
const wing = () =>
  gold('M0 40Q50 62 84 36Q70 84 0 78Z') +
  gold('M0-6Q70 22 112-26Q106 46 0 44Z', { inner: engraved('M8 22Q70 34 100-2') }) +
  gold('M0-56Q66-30 96-72Q84-84 72-72Q70-104 102-102Q134-92 120-48Q96 8 0 2Z', { inner: engraved('M8-24Q96-8 112-70') });

/** Eight windows, 96 apart. */
function tally(): string {
  // Dark at both ends and bright in the middle, which makes each window look like the curved face
  // of a drum.
  const [defs, drum] = paint([
    [0, '#050C2A'],
    [0.5, '#1D4FA8'],
    [1, '#050C2A'],
  ]);
  const windows = Array.from({ length: 8 }, (_, i) => {
    // The 4 centres the row: the first window starts at -380, and the last starts at 292 and ends
    // at 380. Being 88 wide, they are 8 apart.
    const x = (i - 4) * 96 + 4;
    // The brass box is 2 larger on each side and lies behind the window, so it shows as a thin
    // frame.
    return box(x - 2, -70, 92, 140, 14, 'url(#brassR)') + box(x, -68, 88, 136, 12, drum);
  });
  const rivets = both(rivet(396, -70) + rivet(396, 70));
  // The wings come before the plate, which reaches to 418 and so hides their inner ends at 404.
  // Windows and rivets must follow the plate, or it would cover them.
  return defs + both(place(wing(), 404, 10)) + place(plate(836, 184, 30, 7), -418, -92) + windows.join('') + rivets;
}

/**
 * All parts but the ink border scale with r. At r = 33 the ink reaches 35, just inside the 36 that
 * the picture has on each side, and the stone has radius 23.1.
 */
const socket = (colour: number, r: number) =>
  disc(0, 0, r + 2, C.ink) +
  disc(0, 0, r, 'url(#brass)') +
  disc(0, 0, r * 0.84, '#140E3A') +
  stone(colour, 0, 0, r * 0.7, ['#6F7FA6', '#4A5680', '#2A3358']);

/** Eight sectors, the first one at the top. */
function sectors(radius: number, fills: [string, string], edge: string): string {
  // The right corner of the top sector, half of 45 degrees away from straight up. For radius 284
  // this is about 108.7, -262.4, and wheel_light relies on nearly the same corner.
  const [x, y] = [f(radius * Math.sin(Math.PI / 8)), f(-radius * Math.cos(Math.PI / 8))];
  // The arc runs from the left corner to its mirror image on the right. Two fills can alternate
  // without equal neighbours only because the number of sectors is even.
  const one = (i: number) =>
    group(
      path(`M0 0L${-x} ${y}A${radius} ${radius} 0 0 1 ${x} ${y}Z`, fills[i % 2], `stroke="${edge}" stroke-width="3"`),
      `rotate(${i * 45})`,
    );
  return Array.from({ length: 8 }, (_, i) => one(i)).join('');
}
/**
 * The stroke lies half inside and half outside r. For hoop(298, 34) the ink reaches 298 + 19.5 =
 * 317.5, which just fits the 320 of wheel_rim.
 */
const hoop = (r: number, width: number) =>
  disc(0, 0, r, 'none', `stroke="${C.ink}" stroke-width="${width + 5}"`) +
  disc(0, 0, r, 'none', `stroke="url(#brass)" stroke-width="${width}"`);
/**
 * A blurred ring, not a filled disc. Its radii go with the next smaller part: 178 in wheel_yellow
 * is just outside the hoop of 173 in wheel_blue, and 66 there equals the hoop of wheel_hub.
 */
const shadow = (r: number, colour: string) =>
  disc(0, 0, r, 'none', `stroke="${colour}" stroke-width="22" opacity=".45" filter="url(#b10)"`);
/**
 * 24 lamps are 15 degrees apart, three to a sector. The first is at the bottom, because y points
 * down in SVG.
 */
const lamps = (r: number, draw: (x: number, y: number) => string) =>
  Array.from({ length: 24 }, (_, i) => draw(f(r * Math.sin((i * Math.PI) / 12)), f(r * Math.cos((i * Math.PI) / 12)))).join('');

/**
 * In worldBoss/head the clip path leaves everything above y = 50 free, but below that only a half
 * disc of radius 31. The head can therefore rise out of the ring while the shoulders stay inside
 * it. In worldBoss/bust a blurred white mask makes the lower edge fade out.
 */
export default recipes({
  'worldBoss/panel': pic(316, 78, () => plate(316, 78, 16, 2)),
  'worldBoss/plate': pic(96, 96, () => plate(96, 96, 24), 30),
  'worldBoss/wing': pic(136, 196, () => place(wing(), 4, 108)),
  'worldBoss/tally': pic(1080, 200, () => place(tally(), 540, 100)),
  'worldBoss/bust': pic(
    290,
    270,
    () =>
      `<mask id="fade"><rect y="-40" width="290" height="290" fill="#fff" filter="url(#bv)"/></mask>${group(place(bust(), 145, 238), '', 'mask="url(#fade)"')}`,
  ),
  'worldBoss/head': pic(
    84,
    92,
    () =>
      ring(42, 50, 36, { fill: 'url(#domeV)' }) +
      `<clipPath id="in"><path d="M0 0H84V50H73A31 31 0 0 1 11 50H0Z"/></clipPath>${group(place(bust(), 42, 104, 0.44), '', 'clip-path="url(#in)"')}`,
  ),
  ...each([0, 1, 2], colour => [`worldBoss/socket_${colour}`, pic(72, 72, () => place(socket(colour, 33), 36, 36))]),

  'worldBoss/word_damage': big('累计伤害', 54),
  'worldBoss/word_award': big('海神奖励', 50),
  'worldBoss/word_stones': big('三晶石奖励', 36),
  'worldBoss/word_draw': big('海神转盘', 66),
  'worldBoss/word_succeed': big('参与击杀，进入海神转盘', 58),
  'worldBoss/word_fail': big('伤害不足，错过海神奖励', 58, true),

  'worldBoss/wheel_rim': pic(640, 640, () =>
    place(
      hoop(298, 34) +
        disc(0, 0, 298, 'none', 'stroke="#3A2A9A" stroke-width="20"') +
        lamps(298, (x, y) => disc(x, y, 6.5, '#FFF6BE', 'stroke="#B9600D" stroke-width="2"')),
      320,
      320,
    ),
  ),
  'worldBoss/wheel_yellow': pic(572, 572, () =>
    place(sectors(284, ['#FFF3C4', '#FFD25A'], '#D98A14') + shadow(178, '#B4560A'), 286, 286),
  ),
  'worldBoss/wheel_blue': pic(364, 364, () =>
    place(sectors(172, ['#2FA6F5', '#1566C8'], '#BFF0FF') + shadow(66, C.night) + hoop(173, 9), 182, 182),
  ),
  'worldBoss/wheel_hub': pic(150, 176, () => place(gold('M-22-56L0-96L22-56Z') + disc(0, 0, 66, C.night) + hoop(66, 8), 75, 101)),
  'worldBoss/wheel_start': pic(124, 124, () => disc(62, 62, 60, 'url(#domeR)')),
  'worldBoss/wheel_pointer': pic(72, 76, () => place(gold('M-28-26Q0-40 28-26L0 32Z') + stone(0, 0, -12, 12), 36, 38)),
  'worldBoss/wheel_light': pic(250, 250, () => {
    // The outline of one sector, from about 70 away from the centre, near the rim of the hub, out
    // to 284. The radius and the corners must follow wheel_yellow, or the light won't cover its
    // sector.
    const d = 'M-27-65L-108-262A284 284 0 0 1 108-262L27-65Z';
    // The centre of the wheel lies at 125, 298, which is 48 below this picture of 250. The arc's
    // top is at 298 - 284 = 14, which leaves space for the glow.
    return place(path(d, '#fff', 'opacity=".18"') + line(d, '#FFE04A', 12, 'filter="url(#b4)"') + line(d, '#fff', 5), 125, 298);
  }),
});
