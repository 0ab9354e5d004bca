import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Reply } from '#main/Net/wire';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { writeMine } from '../writing.ts';
import type { ChipsBrought } from './types.ts';

const PAID = 1;

/** Handles the response after exchanging beans for chips. */
export function onExchangeChip({ result_id, chip_final, bean_final }: Reply<ChipsBrought>): void {
  if (result_id !== 0) return;
  writeMine({ chip: chip_final, bean: bean_final });
  dispatchEvent(AppEvent.NTF_REST_BROKE_FLAG);
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
  const { chip, bean } = AccountModel.myUserInfo;
  if (chip > 0 || chip + bean > 0) {
    dispatchEvent(AppEvent.REQ_BANKRUPT_MSG, false);
    ViewModel.isShowBankruptIcon = false;
  }

  const { game } = ENUM_NEW_PLAYER_GUIDE_ID;
  if (NewPlayerGuideModel.curRunForceGuideId === game) {
    dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id: game, stage: 1 });
    dispatchEvent(AppEvent.NTF_SHOW_GAME_FIRE_GUIDE);
  } else if (ViewModel.chgChipShowTurLocation) {
    dispatchEvent(AppEvent.NTF_SHOW_MY_TURRET_LOCATION);
    ViewModel.chgChipShowTurLocation = false;
  }
  if (GameModel.isTeamRoom) dispatchEvent(AppEvent.NTF_SHOW_TEAM_ID);
}

export function onNtfPayComplete({ type }: { type: number }): void {
  if (type === PAID) dispatchEvent(BaseEvent.WEB_APP_PURCHASE_DELIVER);
}
