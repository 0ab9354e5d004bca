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

/** Fish that are longer than this don't change their colour completely. Only the outline and the area around the hit light up. */
export const LARGE = 150;
const REACH = 110;

/**
 * Shows that a fish was hit: it flashes white, and then glows red for a moment. `at` is a position in the window. A running flash
 * isn't interrupted.
 */
export function flash(body: Node | null, at?: Point): void {
  if (!body || !isValid(body) || body.isRunning(FLASH)) return;
  const wave = body.get(Wave);
  if (wave?.rig && body.width > LARGE) wave.spot = { ...(at ? body.toLocal(at) : { x: 0, y: 0 }), reach: REACH };
  body.run(hit, FLASH);
}
