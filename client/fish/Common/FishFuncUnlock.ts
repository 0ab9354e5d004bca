import type { Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { GameConfig } from '../Config/GameConfig.ts';
import { FISH_MUSIC_UNLOCK } from '../Core/AppRes.ts';
import { FishFuncOpen } from './FishFuncOpen.ts';

/** Announces a feature that was unlocked. Only its button can close it, because that also opens the next announcement. */
export class FishFuncUnlock extends BaseDialog {
  nameIcon!: Sprite;
  flagIcon!: Sprite;
  override physicsBack = false;
  private funcName = '';

  updateView(name: string): void {
    this.funcName = name;
    const pictures = GameConfig.getFunOpenInfoByName(name);
    CommonUtil.updateSpriteFrame(this.nameIcon, pictures?.nameIconLabel ?? '');
    CommonUtil.updateSpriteFrame(this.flagIcon, pictures?.flagIcon ?? '');
    MusicUtil.playEffectMusic(FISH_MUSIC_UNLOCK);
  }
  onCloseUnlock(): void {
    FishFuncOpen.funOpenEnd(this.funcName);
    this.onClose();
  }
}
