/*
 * Runs a sign-in page on which each sign-in adds a digit to a number that is paid out at the end.
 * initView draws the state from the page info, onClick sends the request, and _updateAwardState
 * handles the answer. For a sign-in, the answer rolls a wheel, and the award waits in owed until
 * the wheel stops or the page is destroyed. A shield is up from the tap until the same moment.
 */
import type { Button, Label, Node } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { countDown } from '../../../Common/Countdown.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ACTIVE_STAUST, ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { DIGITS, luckyPrize } from '../../../Net/Web/activities/luckyPrize.ts';
import type { LuckyNumberDraw } from '../../../Net/Web/activities/types.ts';
import type { Amounts, Offered } from '../../../Net/Web/types.ts';
import { ActivePage, periodText } from '../ActivePage.ts';
import type { ActiveWheel } from './ActiveWheel.ts';

/**
 * The day after the last digit, so day 7 with six digits.
 */
const CLAIM_DAY = DIGITS + 1;

/** The player signs in on six days, and draws a digit each time. On the seventh day, the resulting number is paid out. */
export class ActiveRoulette extends ActivePage<Template.ROULETTE> {
  protected readonly kind = Template.ROULETTE;
  signBtn!: Button;
  signDays!: Label;
  awardBtn!: Button;
  totoalMoney!: Label;
  time!: Label;
  ruleBtn!: Node;
  /** The digits, starting with day 1. */
  wheel: ActiveWheel[] = [];
  daysLabel: Node[] = [];
  lockNode: Node[] = [];
  private day = 1;
  private shielded = false;
  /** An award that is shown when the wheel stops. */
  private owed: Amounts | null = null;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_START_SING_AWARD_SHOW: data => this._updateAwardState(data) });
  }
  override onDestroy(): void {
    super.onDestroy();
    // If the page goes away while a wheel is rolling, the award is handed over here and the shield
    // is taken down.
    this.showAward();
    this.shield(false);
  }

  /** Signs in, or collects the award on the last day. */
  onClick(): void {
    // The claim day rolls no wheel that would lower the shield again, so it isn't raised then.
    if (this.day < CLAIM_DAY) this.shield(true);
    dispatchEvent(AppEvent.WEB_ACTIVE_GET_ROULETTE_NUM, this.activeId);
  }

  protected initView(): void {
    const { luckynumber, rulestr, status, remain = 0 } = this.info;
    const { current = 1, state, numbers = [] } = luckynumber ?? {};
    this.day = current;
    this.ruleBtn.active = !!rulestr;
    // State 1 disables both buttons. Otherwise the day decides: day 3 enables signing in, and day
    // 7 enables the award.
    this.signBtn.interactable = state !== 1 && current < CLAIM_DAY;
    this.awardBtn.interactable = state !== 1 && current === CLAIM_DAY;
    this.showDaysLeft(numbers);
    // Digits beyond the number of wheels are ignored. Wheels without a digit yet keep their lock.
    for (const [i, digit] of numbers.slice(0, DIGITS).entries()) {
      this.wheel[i].updateNum(digit);
      this.lockNode[i].active = false;
    }
    this.showPrize(numbers);
    const { time } = this;
    if (status === ACTIVE_STAUST.RUNNING)
      countDown(time.node, remain, left => (time.text = `剩余:${DateUtil.getDHSBySec(left)}`));
    else time.text = `时间:${periodText(this.info)}`;
  }

  private _updateAwardState(draw: Partial<LuckyNumberDraw> & Offered): void {
    const { data, reward } = draw;
    // This marks the event's own object, so other code that holds it can see that the page took
    // the answer. It is set even if there is no reward.
    draw.taken = true;
    if (this.day === CLAIM_DAY) {
      if (!reward) return;
      this.awardBtn.interactable = false;
      HallModel.afterGetAwardDeal(reward);
      return;
    }
    const { num = 0, numbers = [] } = data ?? {};
    // use the number of digits from the server, because the page may have been open at midnight
    const at = Math.min(numbers.length || this.day, DIGITS) - 1;
    this.showDaysLeft(numbers);
    // With three digits in the answer, at is 2, the third wheel. Its lock and day label are hidden
    // for the roll, and the label returns when the wheel stops.
    this.signBtn.interactable = this.lockNode[at].active = this.daysLabel[at].active = false;
    // This must be set before the roll starts, because the callback pays out whatever is owed.
    this.owed = reward ?? null;
    this.wheel[at].rollTo(num, () => {
      this.daysLabel[at].active = true;
      this.showAward();
      this.showPrize(numbers);
      this.shield(false);
    });
  }

  private showAward(): void {
    if (this.owed) HallModel.afterGetAwardDeal(this.owed);
    // Clearing it makes a second call do nothing, so the callback and onDestroy can't both hand
    // over the same award.
    this.owed = null;
  }

  private showDaysLeft({ length }: number[]): void {
    this.signDays.node.active = this.day < CLAIM_DAY;
    // Two digits drawn leave 7 - 2 = 5 days.
    this.signDays.text = `<color=#ffffff>(再签</c><color=#fdff5d>${CLAIM_DAY - length}</color><color=#ffffff>天)</color>`;
  }
  private showPrize(numbers: number[]): void {
    // The prize needs the full set of digits; until then the label keeps its text.
    if (numbers.length >= DIGITS) this.totoalMoney.text = String(luckyPrize(numbers));
  }

  private shield(up: boolean): void {
    // Opening is sent on each call, but closing only if this page has raised the shield.
    // Destroying a page that never raised it therefore sends nothing.
    if (up) dispatchEvent(BaseEvent.VIEW_OPEN_ACTIVE_SHIELD_LAYER);
    else if (this.shielded) dispatchEvent(BaseEvent.VIEW_CLOSE_ACTIVE_SHIELD_LAYER);
    this.shielded = up;
  }
}
