/*
 * Gives each picture of the elves' game its size and the function that draws it. The cave fills a
 * full 1280 by 720 canvas, while the figures and things go through centred and are drawn around 0,
 * 0. The title is made by lettering.
 */
import { coin } from '../../draw/currency.ts';
import { bomb, cave, elf, elfArm, scattered } from '../../draw/games/elves.ts';
import { centred, chest, lettering } from '../../draw/games/things.ts';
import { place } from '../../draw/svg.ts';
import { pic, recipes } from '../../recipe.ts';

/**
 * The elf is moved down by 84 to fit its canvas. The whole and the broken box are one chest
 * function with its flag changed; the broken one needs 132 of height instead of 104.
 */
export default recipes({
  'elves/cave': pic(1280, 720, cave),
  'elves/elf': centred(220, 300, () => place(elf(), 0, 84)),
  'elves/arm': centred(150, 44, elfArm),
  'elves/coin': centred(112, 112, () => coin(0, 0, 50)),
  'elves/coin_broken': centred(130, 130, scattered),
  'elves/box': centred(134, 104, () => chest(false)),
  'elves/box_broken': centred(134, 132, () => chest(true)),
  'elves/boom': centred(134, 140, bomb),
  'elves/word': lettering('盗宝精灵', 76),
});
