import { Component, type Label, type Node, type Toggle } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import type { LUCK_ENUM_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { showPrizes } from '../../Net/Web/luckDraw/answers.ts';
import type { DrawResult, LuckPrize, Roulette } from '../../Net/Web/luckDraw/types.ts';
import { askForDraw } from './asking.ts';

/** A board of the luck draw. It requests draws, and shows the prizes when its animation has ended. */
export abstract class LuckBoard extends Component {
  onePrice!: Label;
  fivePrice!: Label;
  ruleBtn!: Node;
  /** Skips the animation. */
  jump!: Toggle;
  protected abstract readonly _category: LUCK_ENUM_TYPE;
  protected board: Roulette | null = null;
  private _myLuckCoin = 0;
  private result: DrawResult | null = null;

  protected abstract showCells(awards: LuckPrize[]): void;
  /** The server can leave the luck out. */
  protected abstract showLuck(luck?: number): void;
  /** Starts the animation, which stops at each of these cells. Returns its duration in seconds. */
  protected abstract beginLuckDraw(targets: number[]): number;

  override onLoad(): void {
    super.onLoad();
    const { roulette } = HallModel.luckDrawInfo;
    if (!roulette) return;
    this.board = { ...roulette, once_price: roulette.once_price || 1, five_price: roulette.five_price || 5 };
    hearWhileAlive(this, {
      NTF_LUCK_DRAW_SUCCEED: result => result.category === this._category && this.luckDrawSucced(result),
      UPDATA_LUCK_COIN_COUNT: count => this.setLuckCoins(count),
      // the player can buy luck coins in the shop, which opens above the board
      NTF_UPDATE_PROP_NUM: key => key === 'lc' && this.setLuckCoins(HallModel.getMyPropNum(key)),
    });
    this.onePrice.text = `x${this.board.once_price}`;
    this.fivePrice.text = `x${this.board.five_price}`;
    this.ruleBtn.active = !!roulette.rulestr;
    this.setLuckCoins(roulette.luckycoin ?? 0);
    this.showCells(roulette.awards ?? []);
    this.showLuck(roulette.luck);
  }
  /** Shows the prizes of a running draw, because the back key can close the dialog at any time. */
  override onDestroy(): void {
    super.onDestroy();
    if (this.result) showPrizes(this.result);
    else dispatchEvent(BaseEvent.VIEW_CLOSE_ACTIVE_SHIELD_LAYER);
  }

  /** `data` is the type of the draw. */
  onLuckDraw(_event: unknown, data: string): void {
    if (this.board) askForDraw(this.typeOf(Number(data)), this._category, this.board, this._myLuckCoin);
  }
  onClickRuleBtn(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_ACTIVE_RULE_DIALOG, this.board?.rulestr ?? '');
  }

  protected typeOf(tapped: number): number {
    return tapped;
  }

  protected luckDrawSucced(result: DrawResult): void {
    result.taken = true;
    this.result = result;
    if (this.jump.checked) this.endDraw();
    else this.scheduleOnce(this.endDraw, this.beginLuckDraw((result.awards ?? []).map(({ index }) => index)));
  }
  private endDraw(): void {
    const { result } = this;
    if (!result) return;
    this.result = null;
    showPrizes(result);
    if (result.luck !== undefined) this.showLuck(result.luck);
  }

  private setLuckCoins(count: number): void {
    this._myLuckCoin = count;
    dispatchEvent(AppEvent.NTF_UPDATE_LUCK_COIN, count);
  }
}
