import { call, isValid, type Node, type Point, parallel, sequence, tintTo, Wave, wait } from '#engine';

const FLASH = 8888;
const RED = 0xc84500;
const WHITE = 0xffffff;

const show = (glare: number, glows: boolean) =>
  call(body => {
    const wave = body.get(Wave);
    if (!wave) return;
    wave.glows = glows;
    wave.flash = glare;
  });
const hit = parallel(
  sequence(show(1, true), wait(0.06), show(0, true)),
  sequence(tintTo(0.3, RED), tintTo(0.4, WHITE), show(0, false)),
);

/** From this length on a fish keeps its own colours: only its rim and what lies so near to the hit light up. */
export const LARGE = 150;
const REACH = 110;

/** A hit at that place of the window: a white glare, then it glows red and cools. One at a time. */
export function flash(body: Node | null, at?: Point): void {
  if (!body || !isValid(body) || body.isRunning(FLASH)) return;
  const wave = body.get(Wave);
  if (wave?.rig && body.width > LARGE) wave.spot = { ...(at ? body.toLocal(at) : { x: 0, y: 0 }), reach: REACH };
  body.run(hit, FLASH);
}
