import type { Catalogue, Exchanged, ExchangeItem } from '#fish/Net/Web/exchange/types';
import { PROPS, total, trade } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { type Answer, NOT_OPEN, refuse, request } from '../net/requests.ts';
import { OFFERS, type Offer } from './catalogue.ts';

const PROP = 1;

const itemOf = ({ id, category, name, note, price: [paid, price], goods: [key, amount] }: Offer): ExchangeItem => ({
  category,
  exchange_style: 0,
  exchange_type: PROP,
  price_amount: price,
  price_original_amount: price,
  price_type: PROPS.get(paid)!.product_type,
  product_amount: amount,
  product_icon: '',
  product_id: id,
  product_name: name,
  product_note: note,
  product_price: 0,
  product_type: PROPS.get(key)!.product_type,
});

export const exchange: Feature = {
  name: 'Exchange',
  requests: {
    'GET /smallgame/exchangecfg': request({ category: 'int' }, (_world, { user }, { category }): Answer<Catalogue> => {
      const offers = OFFERS.filter(offer => offer.category === category);
      if (offers.length === 0) return refuse(99, NOT_OPEN);
      return { categorys: [...new Set(OFFERS.map(offer => offer.category))], exc_cfg: offers.map(itemOf), ec: total(user, 'ec') };
    }),
    'POST /smallgame/exchangeobj/v1': request(
      { productid: 'int', amount: 'int' },
      (world, { user }, { productid, amount }): Answer<Exchanged> => {
        const offer = OFFERS.find(({ id }) => id === productid);
        if (!offer || amount < 1) return refuse(1, '该商品无法兑换');
        const [[paid, price], [key, count]] = [offer.price, offer.goods];
        const totals = trade(world, user, 'exchange', { [paid]: price * amount }, { [key]: count * amount });
        if (!totals) return refuse(4, `${PROPS.get(paid)!.name}不足`);
        return { final_item: totals[key]!, consume_item: price * amount };
      },
    ),
  },
};
