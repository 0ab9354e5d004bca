/*
 * Follows the prize pool of the room: taking part, the chips in it and the awards paid out. Each
 * handler updates the stored state before it dispatches its event.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Pushed, Reply } from '#main/Net/wire';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { PoolChips, PoolJoined, PoolPrize } from '../../Web/golden/types.ts';
import { setChips, write } from '../writing.ts';

export function onAckJoinPrizePool({ result_id, v }: Reply<PoolJoined>): void {
  // After a failed request, the stored participation stays as it was and no event is sent.
  if (result_id !== 0) return;
  GameModel.prizePoolInfo.pp_partin = !!v;
  dispatchEvent(AppEvent.NTF_UPDATE_JOIN_PRIZE_POOL_STATE);
}

export function onNtfPrizePoolChipChange({ chip }: Pushed<PoolChips>): void {
  write(GameModel.prizePoolInfo, { pp_chip: chip });
  dispatchEvent(AppEvent.NTF_UPDATE_SYSTEM_PRIZE_CHIP);
}

export function onNtfPrizeAward({ uid = -1, conch_final: chip, plevel = 0, pchip = 0 }: Pushed<PoolPrize>): void {
  setChips(uid, chip);
  // The coin display is updated only for players at this table, but the award itself is announced
  // for anyone, with level and chips set to 0 if they are missing.
  if (GameModel.userList.has(uid)) dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, uid);
  dispatchEvent(AppEvent.NTF_PRIZE_POOL_AWARD, { uid, plevel, pchip });
}
