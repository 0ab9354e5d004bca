// The packs of beans, shells and premium coins, from the smallest.
import { bean, coin, shell } from '../../draw/currency.ts';
import { HOARDS, type Token } from '../../draw/hoards.ts';
import { place } from '../../draw/svg.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * The number in the name is the position in HOARDS, from 1. A new order there moves the drawings
 * to other names, for all three currencies.
 */
const packs = (name: string, token: Token) =>
  each(HOARDS, (hoard, i) => [
    `common/propVORN/icon_${name}_${i + 1}_vorn`,
    pic(170, 130, () => place(hoard(token), 85, 65, 1.25)),
  ]);

/**
 * The coin needs a wrapper to add the silver option; the bean and the shell fit as they are.
 */
export default recipes({
  ...packs('money', bean),
  ...packs('shell', shell),
  ...packs('coin', (x, y, R) => coin(x, y, R, { silver: true })),
});
