import { dispatchEvent } from '#main/Event/EventWrapper';
import type { KKEXCHANGETELINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';

export const UNKNOWN = '未知';

export const regionOf = ({ city, province }: KKEXCHANGETELINFO): string => city || province || UNKNOWN;

/** Collects the wish prize for this phone number. */
export function claimWish(phone: string): void {
  const claim = HallModel.getWishAwardInfo;
  if (!claim) return;
  claim.phone = phone;
  dispatchEvent(AppEvent.WEB_GET_WISH_AWARD);
}
