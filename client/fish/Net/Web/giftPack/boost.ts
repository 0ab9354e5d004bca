/*
 * Applies the multiple gained from a boost pack. The player's value is written before the guide,
 * the hall and the features are checked, and NTF_UNLOCK_MUL_SUCCESS follows last, when that work
 * is done.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { FishFuncOpen } from '../../../Common/FishFuncOpen.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { checkGuide, showInHall } from '../../Socket/process/multiples.ts';
import { writeMine } from '../../Socket/writing.ts';
import type { GiftBought } from './types.ts';

/** Unlocks features and rooms after a boost pack has raised the multiple. */
export function takeBoost({ extra, multiple = extra?.to }: Partial<GiftBought>): void {
  // `multiple` falls back to `extra.to`: with `to` 500 and no `multiple`, both are 500. A missing
  // or 0 value ends the function before anything changes.
  if (!extra?.to || !multiple) return;
  FishFuncOpen.setCurFuncOpen(extra.to);
  writeMine({ multiple: extra.to });
  FishFuncOpen.setCurFuncOpen(multiple);
  checkGuide(multiple);
  if (isIn('hall')) {
    showInHall(multiple);
    if (HallModel.hallFunSwitch.kActivity === 1) dispatchEvent(AppEvent.WEB_GET_ACTIVE_LIST_INFO);
    dispatchEvent(AppEvent.WEB_GET_CARNIVAL_LIST_INFO);
  }
  FishFuncOpen.checkFuncOpen();
  dispatchEvent(AppEvent.NTF_UNLOCK_MUL_SUCCESS);
}
