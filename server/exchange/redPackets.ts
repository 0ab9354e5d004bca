/*
 * Lets a player collect small random sums while sitting in a room and exchange the saved balance
 * for cash orders. Both requests work on `wallet`, which counts hundredths of a yuan, whereas cash
 * sums and the developer command use whole yuan, so amounts are multiplied by 100 on the way in.
 * Each request checks every refusal before it changes the balance.
 */
import { type CashedOut, Delivery, type TimePacket } from '#fish/Net/Web/exchange/types';
import { between } from '../chance.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, refuse, request } from '../net/requests.ts';
import { placeOf } from '../room/world.ts';
import { daily, personal } from '../store/kept.ts';
import { claimAddress, fileOrder, whyNoPrize } from './orders.ts';

/** Amounts of the red packets in yuan. */
const SUMS = [50, 100];
const PACKETS_A_DAY = 5;
/**
 * Five minutes in ms, counted from the moment a packet is taken.
 */
const PAUSE = 5 * 60_000;

/** The balance in hundredths of a yuan. It can't be used in the game. */
const wallet = personal('red packets', () => ({ rp: 0 }));
/**
 * `next` is the earliest time for another packet. It starts at 0, so the first one needs no
 * waiting.
 */
const opened = daily('red packets opened', () => ({ count: 0, next: 0 }));

export const redPackets: Feature = {
  name: 'Red packets',
  requests: {
    'POST /smallgame/7day/100yuan/cash/v1': request({ value: 'int' }, (world, player, { value }): Answer<CashedOut> => {
      const { user } = player;
      if (!SUMS.includes(value)) return refuse(1, '领取金额有误');
      // 50 yuan needs a balance of 5000.
      if (wallet(user).rp < value * 100) return refuse(2, '红包余额不足');
      const full = whyNoPrize(world, user);
      if (full) return refuse(3, full);
      wallet(user).rp -= value * 100;
      const order = fileOrder(world, user, { name: `${value}元红包`, price: `${value}元`, delivery: Delivery.cash });
      return { rp: wallet(user).rp, url: claimAddress(world, player, order) };
    }),
    'POST /smallgame/7day/100yuan/online': request({ roomid: 'signed' }, (world, { user }, { roomid }): Answer<TimePacket> => {
      const today = opened(user);
      if (placeOf(world.rooms.world, user.id)?.table.room.id !== roomid) return refuse(1, '请在房间内领取');
      if (today.count >= PACKETS_A_DAY || world.time() < today.next) return refuse(2, '暂时没有可领取的红包');
      const rp = between(world, 10, 50);
      Object.assign(today, { count: today.count + 1, next: world.time() + PAUSE });
      wallet(user).rp += rp;
      // `today` already has the new count here, so `done` is true after packets 1 to 4 and false
      // after the fifth.
      return { award: { rp }, final: { rp: wallet(user).rp }, done: today.count < PACKETS_A_DAY };
    }),
  },
  commands: {
    'red-packets': {
      does: "Sets a player's red-packet balance",
      args: { user: '', yuan: '120' },
      run(world, args) {
        const mine = wallet(choose(world, args).user);
        // Rounding keeps the balance whole: 0.29 * 100 is slightly less than 29 in floating point.
        mine.rp = Math.round(number(args.yuan, 120, 0, 1e6) * 100);
        return `${mine.rp / 100} yuan.`;
      },
    },
  },
};
