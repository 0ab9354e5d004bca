import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { FishFuncOpen } from '../../../Common/FishFuncOpen.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { isIn, prompt, writeMine } from '../../Socket/writing.ts';
import type { GiftBought } from './types.ts';

/** A boost pack has raised the multiple: functions and rooms open with it. */
export function takeBoost({ extra, multiple = extra?.to }: Partial<GiftBought>): void {
  if (!extra?.to || !multiple) return;
  FishFuncOpen.setCurFuncOpen(extra.to);
  writeMine({ multiple: extra.to });
  FishFuncOpen.setCurFuncOpen(multiple);

  const id = ENUM_NEW_PLAYER_GUIDE_ID.upGrade;
  if (NewPlayerGuideModel.getGuideById(id) && multiple >= HallModel.getNextMul(HallModel.playerDefaultMul))
    dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id, stage: 1 });

  if (isIn('hall')) {
    const room = HallModel.getRoomInfoByMul(multiple)?.room_name;
    if (room) prompt(`恭喜您，${room}已解锁！`);
    dispatchEvent(AppEvent.REQ_ROOM_LIST);
    if (HallModel.hallFunSwitch.kActivity === 1) dispatchEvent(AppEvent.WEB_GET_ACTIVE_LIST_INFO);
    dispatchEvent(AppEvent.WEB_GET_CARNIVAL_LIST_INFO);
  }
  FishFuncOpen.checkFuncOpen();
  dispatchEvent(AppEvent.NTF_UNLOCK_MUL_SUCCESS);
}
