import { call, isValid, type Node, parallel, sequence, tintTo, Wave, wait } from '#engine';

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

/** A hit: a white glare, then it glows red and cools. One at a time. */
export function flash(body: Node | null): void {
  if (body && isValid(body) && !body.isRunning(FLASH)) body.run(hit, FLASH);
}
