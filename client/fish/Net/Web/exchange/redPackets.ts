/*
 * Handles payouts of red-packet money and the timed red packets. Both take the new balance from
 * the response and pass it to `setBalance`, which announces it and copies it to the packet of the
 * game layer, if there is one.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Answers } from '../answers.ts';
import { isRefused } from '../failures.ts';
import type { CashedOut, TimePacket } from './types.ts';

/** Updates the balance, also if it is 0. */
function setBalance(rp?: number): void {
  // Without a balance in the response, the shown amount and the packet stay unchanged.
  if (typeof rp !== 'number') return;
  dispatchEvent(AppEvent.NTF_UPDATE_RP_NUM, rp);
  const packet = GameModel.redPacketLayerInfo?.packet;
  if (packet) packet.rp = rp;
}

export const redPacketAnswers = {
  sendRedPacketMoney(answer: Heard<CashedOut>, value: number) {
    if (isRefused(answer)) return;
    setBalance(answer.rp);
    dispatchEvent(AppEvent.VIEW_SHOW_EXCHANGE_SUCEED_URL, { name: String(value), url: answer.url ?? '' });
    FishStorageModel.bGetAwardRedPacket = true;
  },

  getTimeRedPacket({ code, final, award, done }: Heard<TimePacket>) {
    // Any code but 0, also a missing one, is reported as no packet.
    if (code !== 0) return dispatchEvent(AppEvent.NTF_UPDATE_TIME_RED_PACKET, { has: false });
    setBalance(final?.rp);
    // `money` is this award alone, while the balance above comes from `final`.
    dispatchEvent(AppEvent.NTF_UPDATE_TIME_RED_PACKET, { money: award?.rp, has: !!done });
  },
} satisfies Answers;
