import { Component, type Label, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { lockedText } from '../../../Common/entrances.ts';
import { FishFuncOpen } from '../../../Common/FishFuncOpen.ts';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { KKPLAYEREICFG } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';

const FUNCTION = 'emoji_interact';

/** Throws an emoji at a player. It costs a card, or else shells. */
export class RoleEiItem extends Component {
  eiIcon!: Sprite;
  conchIcon!: Node;
  eiCostNum!: Label;
  eiNum!: Label;
  _eiCfg: KKPLAYEREICFG | null = null;
  _userId = -1;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_PROP: () => this.showCount() });
  }

  refreshView(emoji: KKPLAYEREICFG, target: number): void {
    this._eiCfg = emoji;
    this._userId = target;
    CommonUtil.updateSpriteFrame(this.eiIcon, GameConfig.getTaskAwardIconResByKey(emoji.key)?.res ?? '');
    this.showCount();
  }
  private showCount(): void {
    if (!this._eiCfg) return;
    const cards = HallModel.getPlayerPropNum(AccountModel.myId, this._eiCfg.key);
    this.eiNum.node.active = cards > 0;
    this.eiCostNum.node.active = this.conchIcon.active = cards <= 0;
    this.eiNum.text = String(cards);
    this.eiCostNum.text = String(this._eiCfg.costNum);
  }

  onClick(): void {
    if (!this._eiCfg) return;
    if (!FishFuncOpen.getFuncOpen(FUNCTION)) return prompt(lockedText(FUNCTION));
    if (GameModel.myAntiLimit) return;
    if (this._userId === AccountModel.myId) return prompt('无法对自己使用表情');
    dispatchEvent(AppEvent.REQ_USE_EMOJI, { t: this._userId, k: this._eiCfg.key });
  }
}
