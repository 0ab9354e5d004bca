import { Delivery } from '#fish/Net/Web/exchange/types';
import type { Amounts } from '../../account/money.ts';
import { CREDITS, type Offer } from '../../exchange/catalogue.ts';

const { prop, parcel } = Delivery;

export interface Prize {
  gid: number;
  name: string;
  /** Name of the picture in served/wish/. */
  picture: string;
  type: Delivery;
  /** The award, if the prize is a prop. */
  award?: Amounts;
  /** The offer of the exchange, if the prize is phone credit. They share a stock and limits. */
  credit?: Offer;
  /** Wish stones for one entry, and the maximum number of entries for each player in a round. */
  price: number;
  limit: number;
  /** Number of entries for a draw. */
  target: number;
  /** The prize is drawn after this time. If it isn't set, it is drawn when the round is full. */
  minutes?: number;
  /** Minutes in which guests alone would fill a round. */
  fills: number;
}

const phoneCredit = (yuan: keyof typeof CREDITS) => ({
  name: CREDITS[yuan].name,
  type: Delivery.credit,
  credit: CREDITS[yuan],
});

export const PRIZES: Prize[] = [
  { gid: 1, name: '3万游戏豆', picture: 'beans', type: prop, award: { b: 30_000 }, price: 1, limit: 20, target: 36, fills: 3 },
  {
    gid: 2,
    name: '锻造石x20',
    picture: 'stones',
    type: prop,
    award: { st: 20 },
    price: 1,
    limit: 30,
    target: 60,
    minutes: 5,
    fills: 4,
  },
  { gid: 3, name: '金鱼竿', picture: 'rod', type: prop, award: { frg: 1 }, price: 2, limit: 50, target: 120, fills: 12 },
  {
    gid: 4,
    name: '黄金弹头',
    picture: 'warhead',
    type: prop,
    award: { whg: 1 },
    price: 2,
    limit: 60,
    target: 150,
    minutes: 30,
    fills: 25,
  },
  { gid: 5, ...phoneCredit(10), picture: 'credit', price: 1, limit: 50, target: 150, fills: 20 },
  { gid: 6, name: '海豚抱枕', picture: 'dolphin', type: parcel, price: 2, limit: 100, target: 300, minutes: 60, fills: 50 },
  { gid: 7, name: '幸运币x5', picture: 'luck', type: prop, award: { lc: 5 }, price: 1, limit: 30, target: 60, fills: 6 },
];

export const prizeOf = (gid: number): Prize | undefined => PRIZES.find(prize => prize.gid === gid);
