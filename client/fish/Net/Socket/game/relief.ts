/*
 * Guides a player without chips through the relief offer. Bankruptcy news shows or removes an
 * icon, and the reply to a bankruptcy request passes on the offer. The flag `isHaveRelief` links
 * the two possible ends: payment clears it and play goes on, while a lost offer clears it and
 * shows a notice.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Reply } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { isMe, write } from '../writing.ts';
import type { Bankruptcy, ReliefOffer, ReliefPaid } from './types.ts';

export function onNtfUserBankrupt(body: Bankruptcy): void {
  // Only an exact true shows the icon; any other value removes it.
  dispatchEvent(body.b === true ? AppEvent.NTF_SHOW_BANKRUPT_ICON : AppEvent.NTF_DELETE_BROKE_ICON, body);
}
export function onAckBankrupt(body: Reply<ReliefOffer>): void {
  if (body.result_id === 0) dispatchEvent(AppEvent.NTF_USER_BORKE, body);
}

/** Tells the player that there is no relief money any more, unless other money has arrived in the meantime. */
export function onAckGetAmslFialed({ result_id }: Reply): void {
  // The flag is cleared along with the notice, so a repeated reply stays silent, as does one that
  // arrives after the relief was paid.
  if (result_id !== 0 || !GameModel.isHaveRelief) return;
  GameModel.isHaveRelief = false;
  prompt('救济金飞走了，下次记得及时领取哦！');
}

/** Switches to the lowest multiple of the room, so that the relief is enough to continue. */
function goOnSmall(): void {
  GameModel.isHaveRelief = false;
  // If the room is unknown or lists no multiples, the switch is skipped, but the bankruptcy is
  // still reported as over.
  const [first] = HallModel.getNormalRoomInfoByRoomId(GameModel.getMyRoomId())?.multiple ?? [];
  if (first !== undefined) dispatchEvent(AppEvent.REQ_SWITCH_BARREL, first);
  dispatchEvent(AppEvent.REQ_BANKRUPT_MSG, false);
}

export function onNtfUserGetAlms({ u, f, a }: ReliefPaid): void {
  const user = GameModel.userList.get(u);
  // `f` is the new total and `a` below the amount paid out. A total of 0 is treated like a missing
  // one.
  const total = { chip: f || undefined };
  if (isIn('game')) write(user?.userInfo, total);
  if (isMe(u)) {
    write(AccountModel.myUserInfo, total);
    goOnSmall();
  }
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, u);
  // The amount is shown at a seat, so this needs a player who is in the list of the table; the
  // coin event above goes out regardless.
  if (user) dispatchEvent(AppEvent.NTF_SHOW_AMSL_MONEY_COUNT, { player: user.seatId, moneyCount: a });
}
