/*
 * Draws the content of one tab and runs the drop-down list for choosing an amount. `showTimeRest`
 * and `refresh` read `HallModel.antiAddiInfo`, call `showPart` to clear what the previous tab left
 * behind, and then set the progress bar and one button. `refresh` also stores the type and the
 * sorted amounts; the list changes the selected index, and `agreeBtnClick` combines them into the
 * choice it passes on.
 */
import { Component, call, type Label, moveTo, type Node, type Sprite, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { ProgressBar } from '../../../Common/Controls/ProgressBar.ts';
import { SelectNumItem } from '../../../Common/Controls/SelectNumItem.ts';
import { prompt } from '../../../Common/prompt.ts';
import { make, type Template } from '../../../Common/template.ts';
import type { KKAGREE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { agreeBtnTxt, amountText, ENUM_ADDIT_TYPE, hours, moneyText, stressed } from './agreements.ts';

const { rest, lose, freeze } = ENUM_ADDIT_TYPE;
const SLIDE = 0.2;
const BUBBLE_TIME = 3;
/** Positions of the status: on the progress bar instead of the numbers, or below them. */
const ON_BAR = -16;
const BELOW_BAR = -56;

/** The content of a tab in the healthy-play dialog. */
export class AgreeDetail extends Component {
  picture!: Sprite;
  restNode!: Node;
  playedText!: Label;
  remainText!: Label;
  agreeNode!: Node;
  leftText!: Label;
  unitText!: Label;
  amount!: Label;
  arrow!: Node;
  /** The drop-down list. It slides out of a mask. */
  selectNumNode!: Node;
  selectRows!: Node;
  selectNumItem!: Template;
  progress!: ProgressBar;
  status!: Label;
  agreeText!: Label;
  bubble!: Node;
  removeBtn!: Node;
  /** Only one of these is visible, in the position of the button. */
  agreeBtn!: Node;
  grayAgreeBtn!: Node;
  takeEffect!: Node;
  grayGameImg!: Node;
  grayRestImg!: Node;

  private _curSelect = lose;
  /**
   * Amounts in ascending order, as the list shows them. `_curSelectCellIndex` refers to this
   * order, not to the configured one.
   */
  private _selectInfo: number[] = [];
  /**
   * It is −1 if the displayed amount isn't among those on offer. `agreeBtnClick` then finds no
   * amount and refuses.
   */
  private _curSelectCellIndex = 0;
  /**
   * True while the list slides. Requests to open or close it are ignored during that time.
   */
  private _isMove = false;

  override onLoad(): void {
    this.node.on('end', this.onTouchEnd, this, { capture: true });
  }
  /** Closes the list in the next step, because the touch may already have closed it. */
  private onTouchEnd(): void {
    if (this.selectNumNode.active) this.scheduleOnce(this.hideSelectNumNode, 0);
  }

  private showPart(tab: ENUM_ADDIT_TYPE): void {
    // A numeric enum also maps values back to names, so tab 2 loads `account/lose`.
    this.picture.frame = `account/${ENUM_ADDIT_TYPE[tab] ?? 'freeze'}`;
    this.restNode.active = tab === rest;
    this.agreeNode.active = tab !== rest;
    // Cancels the pending step that hides the bubble. Left running, it could hide the bubble of
    // the next tab too early.
    this.bubble.stopAll();
    this.bubble.active = this.removeBtn.active = false;
    this.agreeText.text = '';
    this.parkList();
  }
  private showButton(shown: Node): void {
    for (const one of [this.agreeBtn, this.grayAgreeBtn, this.takeEffect, this.grayGameImg, this.grayRestImg])
      one.active = one === shown;
  }
  /** Shows the numbers or a status on the progress bar. Without a target, the bar is empty. */
  private showProgress(status: string, value = 0, target = 0): void {
    const { progress } = this;
    progress.setMinNum(value);
    progress.setMaxNum(target);
    if (target) progress.showProcess();
    else progress.hideProcess();
    if (status) progress.hideLabel();
    else progress.showLabel();
    this.status.text = status;
    this.status.node.y = ON_BAR;
  }

  showTimeRest(): void {
    const { game, remaining, rested, resting, status, level } = HallModel.antiAddiInfo.aa_rest;
    this.showPart(rest);
    this.playedText.text = `今日已进行游戏${stressed(hours(game))}小时`;
    this.remainText.text = `将于${stressed(hours(remaining))}小时后进入休息时间`;
    this.showButton(status === 1 ? this.grayRestImg : this.grayGameImg);
    if (status !== 1) {
      this.showProgress('未进入休息时间');
      return;
    }
    const last = level.at(-1);
    const overForToday = last && game > last.game && last.rest !== -1;
    const text = overForToday ? '次日恢复正常游戏' : `已休息${hours(rested)}/${hours(resting)}小时`;
    this.showProgress(text, hours(rested), hours(resting));
    // `showProgress` hides the numbers whenever there is a status. Here both are wanted, so the
    // numbers come back and the status moves below the bar.
    this.progress.showLabel();
    this.status.node.y = BELOW_BAR;
  }

  refresh(type: number): void {
    const { aa_cfg, now_agree, new_agree, can_agree, can_remove } = HallModel.antiAddiInfo;
    // Types other than `lose` get the layout and the amounts of `freeze`, while `_curSelect` keeps
    // the type as given.
    const tab = type === lose ? lose : freeze;
    const agreed = now_agree.type === type;
    this._curSelect = type;
    this.showPart(tab);
    [this.leftText.text, this.unitText.text] = tab === lose ? ['约定最大损失上限', '鱼币'] : ['暂时冻结捕鱼游戏', '天'];

    const offered = aa_cfg[tab] ?? [];
    // The default is the first configured amount, taken before sorting. If 300, 100 and 200 are
    // offered, 300 is shown, the list reads 100, 200, 300, and the selected index is 2.
    const shown = agreed ? Math.abs(now_agree.amount) : (offered[0] ?? 0);
    this.amount.text = moneyText(shown);
    // `sort` works in place, so a copy is sorted. Otherwise the model's order would change, and
    // with it the default at the next `refresh`.
    this._selectInfo = [...offered].sort((a, b) => a - b);
    this._curSelectCellIndex = this._selectInfo.indexOf(shown);

    if (agreed) this.showAgreed(now_agree);
    else this.showProgress('暂无约定');
    // The player's agreement of this type shows that it is in effect. An agreement of another type
    // grays the button out unless a new one is allowed.
    this.showButton(agreed ? this.takeEffect : now_agree.type && !can_agree ? this.grayAgreeBtn : this.agreeBtn);
    this.removeBtn.active = agreed && can_remove && type === freeze;
    if (!now_agree.type) return;
    // A pending agreement takes precedence over the one in force in this text.
    const [lead, told] = new_agree.type ? ['待生效约定，', new_agree] : ['已生效约定，', now_agree];
    this.agreeText.text = lead + stressed(agreeBtnTxt[told.type] + amountText(told));
  }
  private showAgreed(agreement: KKAGREE): void {
    this.showProgress(this._checkArriveAgree(agreement) ? '已达约定' : '', agreement.schedule, agreement.amount);
    const { bubble } = this;
    bubble.setPosition(agreement.type === lose ? 20 : 200, 204);
    bubble.active = true;
    bubble.run(
      sequence(
        wait(BUBBLE_TIME),
        call(() => (bubble.active = false)),
      ),
    );
  }
  /**
   * A `lose` agreement is reached once `schedule` is at or below `amount`, which suits losses
   * written as negative numbers: −100 and −120 give 20, so it is reached, while −100 and −80 give
   * −20. A `freeze` never counts as reached.
   */
  _checkArriveAgree({ type, amount, schedule }: KKAGREE): boolean {
    return type === lose ? amount - schedule >= 0 : type === rest && schedule - amount > 0;
  }

  // ---- the drop-down list

  selectNumBtnClick(): void {
    if (this.selectNumNode.active) this.hideSelectNumNode();
    else this.showSelectNumNode();
  }
  showSelectNumNode(): void {
    if (this._isMove) return;
    // The rows come first because they determine the height, which `parkList` uses as the starting
    // position of the slide.
    this.fillList();
    this.parkList();
    this.selectNumNode.active = true;
    this.slide(true);
  }
  hideSelectNumNode(): void {
    // This also absorbs the delayed call from `onTouchEnd` when a click on a row or the button has
    // already started the closing slide.
    if (!this._isMove && this.selectNumNode.active) this.slide(false);
  }
  private slide(open: boolean): void {
    const list = this.selectNumNode;
    this._isMove = true;
    this.arrow.angle = open ? 180 : 0;
    // Runs after the movement, so a closing list stays visible until it is back behind the mask.
    const arrived = call(() => {
      list.active = open;
      this._isMove = false;
    });
    list.run(sequence(moveTo(SLIDE, list.x, open ? 0 : list.height), arrived));
  }
  private parkList(): void {
    const list = this.selectNumNode;
    // Stopping the slide also drops its final step, so the flag and the visibility have to be
    // reset here. Otherwise `_isMove` could stay true and block the list.
    list.stopAll();
    list.active = this._isMove = false;
    list.y = list.height;
    this.arrow.angle = 0;
  }
  private fillList(): void {
    this.selectRows.destroyChildren();
    for (const [i, amount] of this._selectInfo.entries())
      this.selectRows
        .add(make(this.selectNumItem))
        .get(SelectNumItem)
        ?.init(i, this._curSelectCellIndex, moneyText(amount), (index, text) => this.selectNumItemClick(index, text));
    this.selectNumNode.height = this.selectRows.height;
  }
  selectNumItemClick(index: number, text: string): void {
    this._curSelectCellIndex = index;
    this.amount.text = text;
    // Rebuilds the rows so that they receive the new selected index.
    this.fillList();
    this.hideSelectNumNode();
  }

  // ---- buttons

  agreeBtnClick(): void {
    const { can_agree, now_agree } = HallModel.antiAddiInfo;
    const selectAgree = { type: this._curSelect, amount: this._selectInfo[this._curSelectCellIndex] };
    // An undefined amount, from an empty list or an index of −1, is refused just like a missing
    // permission.
    if (can_agree && selectAgree.amount)
      dispatchEvent(AppEvent.VIEW_OPEN_AGREE_CONFIRM_LAYER, { nowAgree: now_agree, selectAgree });
    else prompt('无法约定');
  }
  agreeRemoveBtnClick(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_ANTI_ADDICT_REMOVE);
  }
  agreeRuleClick(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_AGREE_RULE_LAYER, HallModel.antiAddiInfo.system_limits);
  }
}
