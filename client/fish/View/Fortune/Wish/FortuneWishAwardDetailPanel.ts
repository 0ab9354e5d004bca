/*
 * Shows one draw of the wish pool, lets the player choose a number of entries and buy them, and
 * ends with the winner. Everything passes through the `oInfo` setter: list updates and confirmed
 * entries assign it, and it redraws the texts, the stepper and the progress. `changeState` only
 * moves forward, so a late list update can't reopen a draw that is waiting or ended. The limits
 * and refusal texts come from `entries.ts`, and are computed again whenever they are needed,
 * because the stones and the entries change while the panel is open.
 */
import { Component, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import type { Stepper } from '../../../Common/Controls/Stepper.ts';
import { prompt } from '../../../Common/prompt.ts';
import { showAddress } from '../../../Common/propLooks.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_WHEN } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Prayer, WishItem, WishWinner } from '../../../Net/Web/fortune/types.ts';
import { mostEntries, objectionTo } from './entries.ts';
import { isSameIssue } from './FortuneWishItem.ts';

/** States of a draw, in chronological order. The view never goes back to an earlier state. */
enum State {
  running,
  waiting,
  ended,
}
/**
 * Indexed by `State`; a running draw has no text.
 */
const STATES = ['', '等待开奖', '已结束'];

/** Alternating texts and numbers. The numbers are white. */
const rich = (...parts: (string | number)[]): string =>
  parts.map((part, i) => `<color=${i % 2 ? '#ffffff' : '#a7eaff'}>${part}</color>`).join('');
const stones = (): number => HallModel.getMyPropNum('ws');

/** A draw of the wish pool. The player can take part, and sees the winner in the end. */
export class FortuneWishAwardDetailPanel extends Component {
  icon!: Sprite;
  title!: Label;
  awardCount!: Label;
  unitPrice!: Label;
  maxPeopleNum!: Label;
  timeNode!: Node;
  time!: Label;
  peopleNum!: Label;
  peopleNode!: Node;
  progress!: ProgressBar;
  schedulePeople!: Label;
  maxPeopleIcon!: Node;
  state!: Label;
  bottomNode!: Node;
  wishNum!: Stepper;
  maxWishDes!: Label;
  totolPrize!: Label;
  awardNode!: Node;
  head!: Avatar;
  nick!: Label;
  wishAwardNum!: Label;
  code!: Label;
  private _oInfo!: WishItem;
  private _buyNum = 1;
  private states = State.running;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_UPDATE_WISH_LAYER: () => this.follow(HallModel.wishInfo.oList),
      // The panel has no timer of its own. The list cell of a timed draw counts down and sends
      // this event when the remaining time changes.
      NTF_UPDATE_WISH_TIME: item => isSameIssue(this._oInfo, item) && this.showClock(item.left),
      NTF_UPDATE_WISN_MAX_TIMES: prayer => isSameIssue(this._oInfo, prayer) && this.onEntered(prayer),
      NTF_WISH_AWARD: winner => this.showWinner(winner),
    });
  }
  override onDestroy(): void {
    super.onDestroy();
    HallModel.clearWishAward(this._oInfo.gid);
  }

  set oInfo(item: WishItem) {
    // the response may be older than the player's last entries
    item.done = Math.max(item.done, this._oInfo?.done ?? 0);
    // Both maximums must be taken before `_oInfo` is replaced below. If the player has 5 entries
    // here and an older response says 2, 5 is kept.
    item.mine = Math.max(item.mine, this._oInfo?.mine ?? 0);
    this._oInfo = item;
    showAddress(this.icon, item.icon);
    this.title.text = item.name;
    this.awardCount.text = `【第${item.issue}期】`;
    this.unitPrice.text = rich('每次许愿消耗', item.price, '个许愿石可获得一个许愿码');
    this.maxPeopleNum.text = rich('本次许愿每人最多参与', item.limit, '人次');
    this.updateBottom();
    this.showProgress();
    // For a draw that is still running, this chooses between clock and counter. Once the draw is
    // waiting or ended, the call changes nothing.
    this.changeState(State.running);
    // The result may have arrived before this item was set, so a stored one is shown at once.
    this.showWinner(HallModel.getWishAward(item.gid));
  }

  onClickMax(): void {
    // With 95 stones at a price of 20, a limit of 10 and 8 own entries, the stones allow 4 and the
    // limit 2, so the result is 2. It can be 0, and then the chosen number stays and the player is
    // told why.
    const most = mostEntries(this._oInfo, stones());
    if (most >= 1) this._buyNum = most;
    else this.checkCanWish();
    this.updateBottom();
  }
  onClickWish(): void {
    const { gid, issue, mine, done } = this._oInfo;
    // `mine` and `done` are sent as they were before the purchase; `onEntered` adds the bought
    // number to the values that come back.
    if (this.checkCanWish()) dispatchEvent(AppEvent.WEB_START_WISH, { num: this._buyNum, gid, issue, mine, done });
  }

  private checkCanWish(): boolean {
    // The stones are checked before the limits, so a player who lacks both hears about the stones.
    const text = objectionTo(this._buyNum, this._oInfo, stones());
    if (text) prompt(text);
    return !text;
  }

  private updateBottom(): void {
    const item = this._oInfo;
    this.maxWishDes.text = `(本轮许愿${item.mine}人次)`;
    // The maximum is never below the current number. Without any stones, the number 1 is still a
    // valid value of the stepper, and `checkCanWish` refuses the purchase.
    this.wishNum.init({
      value: this._buyNum,
      max: Math.max(mostEntries(item, stones()), this._buyNum),
      refused: end => end === 'max' && this.checkCanWish(),
      changed: count => {
        // Keeps the number for `onClickWish` and the total in step with the stepper: 3 entries at
        // 20 stones cost 60.
        this._buyNum = count;
        this.totolPrize.text = String(count * item.price);
      },
    });
  }

  private showProgress(): void {
    const { done, target, left } = this._oInfo;
    this.showClock(left);
    this.peopleNum.text = rich('已抢', done, '人次，至少', target, '人次开奖');
    this.progress.progress = done / target;
    this.schedulePeople.text = rich('已抢', `${done}/${target}`, '人次');
    this.maxPeopleIcon.active = done === target;
  }
  private showClock(left: number): void {
    const { h, m, s } = DateUtil.getTimeTabString(left);
    this.time.text = rich('剩', h, '时', m, '分', s, '秒');
  }

  private changeState(state: State): void {
    // Relies on the order of `State`. An equal state passes, which lets the first call with
    // `running` set up the nodes.
    if (state < this.states) return;
    // The clock belongs to draws that end by time; other draws show the number of entries instead.
    // Both are hidden as soon as the draw stops running.
    const isTimed = this._oInfo.when === ENUM_WHEN.TIME_ENOUGH;
    this.states = state;
    this.timeNode.active = state === State.running && isTimed;
    this.peopleNode.active = state === State.running && !isTimed;
    this.state.text = STATES[state];
  }

  /** Updates the draw. If it isn't in the list any more, its winner will follow. */
  private follow(list: WishItem[] | undefined): void {
    // An undefined list changes nothing. A list without this issue, even if it has a newer issue
    // of the same prize, means that this draw is closed.
    const item = list?.find(one => isSameIssue(this._oInfo, one));
    if (item) this.oInfo = item;
    else if (list) this.changeState(State.waiting);
  }

  private onEntered({ mine, done, num }: Prayer): void {
    // Must come before `oInfo` is assigned, because the setter initializes the stepper with this
    // number.
    this._buyNum = 1;
    const item = this._oInfo;
    // The purchase sent `done` 40 and `num` 3, which gives 43. If a list update has already raised
    // the item to 45, 45 stays.
    this.oInfo = Object.assign(item, { mine: mine + num, done: Math.max(item.done, done + num) });
  }

  private showWinner(winner: WishWinner | null): void {
    // Null means that no result is stored. The issue is compared too, since the same prize is
    // drawn again and again under one `gid`.
    if (!winner || !isSameIssue(this._oInfo, winner)) return;
    // Nothing in this class shows the controls again, so no more entries can be bought here after
    // the result.
    this.bottomNode.active = false;
    this.awardNode.active = true;
    this.head.refresh(winner.uid, winner.aurl);
    this.nick.text = winner.nick;
    this.wishAwardNum.text = `许愿${winner.times}人次`;
    this.code.text = `许愿码 ${winner.code}`;
    this.changeState(State.ended);
  }
}
