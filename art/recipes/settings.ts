// Settings: a switch with room for two characters, and the way to the official channels.
import { C } from '../draw/colours.ts';
import { box, disc } from '../draw/svg.ts';
import { rng } from '../random.ts';
import { pic, recipes } from '../recipe.ts';

/** There is space for a word beside the knob. The view writes it. */
const toggle = (on: boolean) =>
  pic(118, 50, () => {
    const x = on ? 93 : 25;
    return (
      box(1, 1, 116, 48, 24, C.ink) +
      box(4, 4, 110, 42, 21, on ? 'url(#b-green)' : 'url(#b-grey)') +
      box(14, 6.5, 90, 13, 6.5, 'url(#gloss)', 'opacity=".5"') +
      disc(x, 27, 21.5, C.ink, 'opacity=".45"') +
      disc(x, 25, 20.5, C.ink) +
      disc(x, 25, 18, 'url(#steel)') +
      disc(x, 25, 11, '#F4FAFF')
    );
  });

const CELL = 6;
const corner = (x: number, y: number) =>
  box(x, y, 18, 18, 3, C.ink) + box(x + 3.5, y + 3.5, 11, 11, 1.5, '#fff') + box(x + 6, y + 6, 6, 6, 1, C.ink);
/** Looks like a QR code, but can't be scanned. */
const code = () => {
  const R = rng(5);
  let cells = '';
  for (let i = 0; i < 81; i++) {
    const [column, row] = [i % 9, Math.floor(i / 9)];
    const inCorner = (column < 4 && row < 4) || (column > 4 && row < 4) || (column < 4 && row > 4);
    if (!inCorner && R() < 0.5) cells += box(15 + column * CELL, 15 + row * CELL, CELL, CELL, 1.5, C.ink);
  }
  return (
    box(4, 7, 76, 76, 14, C.night, 'opacity=".3"') +
    box(4, 4, 76, 76, 14, C.ink) +
    box(7, 7, 70, 70, 11, '#fff') +
    corner(15, 15) +
    corner(51, 15) +
    corner(15, 51) +
    cells
  );
};

export default recipes({
  'set/toggle_on': toggle(true),
  'set/toggle_off': toggle(false),
  'set/code': pic(84, 84, code),
});
