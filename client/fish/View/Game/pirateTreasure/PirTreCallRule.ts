/*
 * Explains which fish carry rudders by filling prepared icons and labels from the fish
 * configuration.
 */
import type { Label, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { FISH, FISH_FAMILIES } from '../../../Core/AppDef.ts';

export const CARRIERS = [FISH.GALLEON, ...FISH_FAMILIES.thieves];

/** The rules for pirate ships, with the fish that carry rudders. */
export class PirTreCallRule extends BaseDialog {
  icons: Sprite[] = [];
  names: Label[] = [];

  override start(): void {
    // Position i in CARRIERS fills icon i and label i. The dialog needs a label for each carrier,
    // or the loop throws.
    for (const [i, type] of CARRIERS.entries()) {
      CommonUtil.updateSpriteFrame(this.icons[i], GameConfig.getTaskFishIcon(type));
      this.names[i]!.text = GameConfig.getFishConfigByType(type).name ?? '';
    }
  }
}
