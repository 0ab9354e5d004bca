import { PROPS } from '../account/money.ts';
import { METALS } from '../weapons/metals.ts';

export const Category = { warhead: 6 } as const;

/** So much of a prop. */
type Lot = [key: string, amount: number];

/** One thing that can be had for another. */
export interface Offer {
  id: number;
  category: number;
  name: string;
  note: string;
  price: Lot;
  goods: Lot;
}

/** Each metal is paid with the one below, at what both are worth. */
const warheads = METALS.slice(1).map((metal, i): Offer => {
  const { name, des } = PROPS.get(metal.key)!;
  const below = METALS[i]!;
  const price: Lot = [below.key, metal.worth / below.worth];
  return { id: metal.productId, category: Category.warhead, name, note: des, price, goods: [metal.key, 1] };
});

export const OFFERS: Offer[] = [...warheads];
