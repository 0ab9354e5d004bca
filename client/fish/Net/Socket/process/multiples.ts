import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Reply } from '#main/Net/wire';
import { FishFuncOpen } from '../../../Common/FishFuncOpen.ts';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, ENUM_UNLOCK_MUL } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import type { MultipleChange } from '../game/types.ts';
import { write } from '../writing.ts';
import type { Unlocked } from './types.ts';

function refuse(why: ENUM_UNLOCK_MUL): void {
  if (why === ENUM_UNLOCK_MUL.kUnlockmultiple_fail) prompt('解锁炮塔失败');
  if (why === ENUM_UNLOCK_MUL.kUnlockmultiple_less_conch) dispatchEvent(AppEvent.VIEW_OPEN_CONCHNOT_DIALOG);
  if (why === ENUM_UNLOCK_MUL.kUnlockmultiple_has_unlock) prompt('已经解锁过了');
}

export function checkGuide(multiple: number): void {
  const { upGrade } = ENUM_NEW_PLAYER_GUIDE_ID;
  if (NewPlayerGuideModel.getGuideById(upGrade) && multiple >= HallModel.getNextMul(HallModel.playerDefaultMul))
    dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id: upGrade, stage: 1 });
}

export function showInHall(multiple: number): void {
  const { room_name } = HallModel.getRoomInfoByMul(multiple);
  if (room_name) prompt(`恭喜您，${room_name}已解锁！`);
  dispatchEvent(AppEvent.REQ_ROOM_LIST);
}

/** Offers to change to another room, if the new multiple has unlocked one. */
function showInRoom(multiple: number, shells: unknown): void {
  const seat = GameModel.userList.get(AccountModel.myId)?.userInfo;
  if (!seat) return;
  write(seat, { conch: shells, multiple });
  const room = HallModel.checkLockNewRoomMul(multiple) && HallModel.getSuitRoomInfoByMul(multiple, GameModel.isTeamRoom);
  if (!room) return;
  const { room_name } = room;
  dispatchEvent(AppEvent.NTF_OPEN_CHANGE_SCENE, {
    multiple,
    room_id: GameModel.getMyRoomId(),
    room_name,
    type: 'unlockNewRoom',
  });
}

export function onAckUnlockMultiple({
  result_id,
  conch_final,
  multiple = AccountModel.myUserInfo.multiple,
}: Reply<Unlocked>): void {
  if (result_id !== 0) return refuse(result_id);
  write(AccountModel.myUserInfo, { conch: conch_final, multiple });
  FishFuncOpen.setCurFuncOpen(multiple);
  checkGuide(multiple);
  if (isIn('hall')) showInHall(multiple);
  else showInRoom(multiple, conch_final);
  FishFuncOpen.checkFuncOpen();
  dispatchEvent(AppEvent.NTF_UNLOCK_MUL_SUCCESS);
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
  // packs that sell this multiple have disappeared
  dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);
}

export const onNtfUnlockMultiple = ({ u, m }: MultipleChange): void => dispatchEvent(AppEvent.NTF_PLAYER_UNLOCK_MUL, { u, m });
