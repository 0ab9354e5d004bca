import { expect, test } from 'vitest';
import { ENUM_SHOP_TYPE } from '../../Core/AppDef.ts';
import { type Card, cardOf, type Goods } from './cards.ts';

const { shell, prop, battery } = ENUM_SHOP_TYPE;
const goods: Goods = {
  product_id: 1,
  product_name: '卡',
  product_note: '多送',
  product_price: '',
  product_amount: 5,
  product_type: -7,
  price_amount: 25_000,
  price_type: 4,
};

test.each<[string, ENUM_SHOP_TYPE, Partial<Goods>, Card]>([
  [
    'an unknown prop is shown with the picture from the server',
    prop,
    { product_icon: 'http://x/a' },
    { name: '5卡', picture: 'http://x/a' },
  ],
  ['a price in an unknown currency is hidden', prop, { price_type: 77 }, { price: undefined, currency: undefined }],
  ['the bonus for a first purchase is shown', shell, { first_add: 3 }, { bonus: '多送', price: '2.5万' }],
  [
    'a promotion hides the bonus',
    shell,
    { first_add: 3, price_original_amount: 30_000 },
    { bonus: undefined, before: '3万', limit: '促销' },
  ],
  ['a deadline is shown instead of a promotion', battery, { price_original_amount: 9, deadline: 1 }, { limit: '限定' }],
  [
    'products that can only be won have no price',
    battery,
    { state: 2 },
    { special: true, words: '活动限定', price: undefined, currency: undefined },
  ],
])('%s', (_, tab, more, shown) => {
  const card = cardOf(tab, { ...goods, ...more });
  expect(Object.keys(shown).map(key => card[key as keyof Card])).toEqual(Object.values(shown));
});
