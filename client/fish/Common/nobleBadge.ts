import { isValid, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import {
  FISH_HALL_NOBLE_FNT_ICE,
  FISH_HALL_NOBLE_FNT_NOR,
  FISH_HALL_NOBLE_ICON_ICE,
  FISH_HALL_NOBLE_ICON_NOR,
} from '../Core/AppRes.ts';
import { HallModel } from '../Models/HallModel.ts';

/** Shows the player's noble level. The badge is covered with ice while the privileges are frozen. */
export function showNobleBadge(icon: Sprite | null, label: Label | null): void {
  const frozen = HallModel.getMyNobleState();
  const text = `贵族${HallModel.getMyNobleLevel()}`;
  CommonUtil.updateSpriteFrame(icon, frozen ? FISH_HALL_NOBLE_ICON_ICE : FISH_HALL_NOBLE_ICON_NOR);
  CommonUtil.loadBMFont(frozen ? FISH_HALL_NOBLE_FNT_ICE : FISH_HALL_NOBLE_FNT_NOR, font => {
    if (label && isValid(label)) Object.assign(label, { font, text });
  });
}
