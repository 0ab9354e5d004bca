/*
 * Shows one prize in the wish pool list, with a clock or a progress bar depending on how its draw
 * ends, and briefly the winner. `updateView` stores the item, which decides whether a winner event
 * concerns this cell and what a click opens. The countdown of a timed prize writes the remaining
 * time into the item and announces it, so an open detail panel follows this cell's clock.
 */
import { Component, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { countDown, stopCountDown } from '../../../Common/Countdown.ts';
import { showAddress } from '../../../Common/propLooks.ts';
import { make, type Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_WHEN } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { WishItem, WishWinner } from '../../../Net/Web/fortune/types.ts';
import { FortuneWishAwardUser } from './FortuneWishAwardUser.ts';

const WINNER = 'awardUser';
const WINNER_SECONDS = 3;

/**
 * Both numbers are needed, as successive draws of a prize share the `gid`. A null first argument
 * matches nothing.
 */
export const isSameIssue = (a: { gid: number; issue: number } | null, b: { gid: number; issue: number }): boolean =>
  a?.gid === b.gid && a.issue === b.issue;

/** A prize of the wish pool, with the progress towards its draw. */
export class FortuneWishItem extends Component {
  title!: Label;
  icon!: Sprite;
  cost!: Label;
  clock!: Label;
  clockNode!: Node;
  progressBar!: ProgressBar;
  scheduleTxt!: Label;
  bottomNode!: Node;
  userAward!: Template;
  private _oInfo: WishItem | null = null;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_WISH_AWARD: winner => isSameIssue(this._oInfo, winner) && this.showWinner(winner) });
  }

  updateView(item: WishItem): void {
    const { gid, name, icon, price, when, done, target } = item;
    // The cell now stands for another prize, so the winner of the old one must go. A new issue of
    // the same prize keeps the pop-up, so the list refresh after a draw doesn't cut it short.
    if (gid !== this._oInfo?.gid) this.hideWinner();
    this._oInfo = item;
    this.title.text = name;
    showAddress(this.icon, icon);
    this.cost.text = String(price);
    const isTimed = when === ENUM_WHEN.TIME_ENOUGH;
    this.clockNode.active = isTimed;
    this.progressBar.node.active = !isTimed;
    this.progressBar.progress = done / target;
    this.scheduleTxt.text = `${done}/${target}`;
    // A reused cell may still be counting down for a timed prize, so the countdown has to be
    // stopped for the other kind.
    if (isTimed) countDown(this.node, item.left, left => this.showTime(item, left));
    else stopCountDown(this.node);
  }

  onClick(): void {
    if (this._oInfo) dispatchEvent(AppEvent.VIEW_OPEN_WISH_ITEM_DETAIL, this._oInfo);
  }

  /** Stores the remaining time in the item, because an open dialog with the details uses the same object. */
  private showTime(item: WishItem, left: number): void {
    this.clock.text = DateUtil.getHHMMSSBySec(left);
    // A call with the stored value just draws the label. When 60 becomes 59, the item is changed
    // first and then the event is sent, so listeners read 59.
    if (left === item.left) return;
    item.left = left;
    dispatchEvent(AppEvent.NTF_UPDATE_WISH_TIME, item);
  }

  private showWinner(winner: WishWinner): void {
    // Removes an earlier pop-up first, because `hideWinner` finds it by name and removes one node.
    this.hideWinner();
    const popUp = make(this.userAward);
    popUp.name = WINNER;
    popUp.y = -75;
    this.node.add(popUp, 1);
    popUp.get(FortuneWishAwardUser)?.updateView(winner);
    this.bottomNode.active = false;
    // By then the pop-up has normally removed itself after 2.9 seconds; this call mainly brings
    // back the bottom of the cell.
    this.scheduleOnce(this.hideWinner, WINNER_SECONDS);
  }
  private hideWinner(): void {
    // There may be no pop-up, for example when the cell is filled for the first time.
    this.node.child(WINNER)?.destroy();
    this.bottomNode.active = true;
  }
}
