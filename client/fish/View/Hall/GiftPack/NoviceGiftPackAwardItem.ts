/*
 * Shows one award as an icon and a text, and leaves both unchanged if the config has no entry for
 * the key.
 */
import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';

export class NoviceGiftPackAwardItem extends Component {
  icon!: Sprite;
  txt!: Label;

  refreshView(key: string, amount: number): void {
    const prop = GameConfig.getTaskAwardIconResByKey(key);
    if (!prop) return;
    CommonUtil.updateSpriteFrame(this.icon, prop.res);
    // The amount goes before the name, so 5 of 金币 reads 5金币.
    this.txt.text = amount + prop.name;
  }
}
