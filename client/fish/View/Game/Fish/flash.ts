import { call, isValid, type Node, parallel, sequence, tintTo, Wave, wait } from '#engine';

const FLASH = 8888;
const RED = 0xc84500;
const WHITE = 0xffffff;

const glare = (strength: number) =>
  call(body => {
    const wave = body.get(Wave);
    if (wave) wave.flash = strength;
  });
const hit = parallel(sequence(glare(1), wait(0.06), glare(0)), sequence(tintTo(0.3, RED), tintTo(0.4, WHITE)));

/** A hit: a white glare, then red and back. One at a time. */
export function flash(body: Node | null): void {
  if (body && isValid(body) && !body.isRunning(FLASH)) body.run(hit, FLASH);
}
