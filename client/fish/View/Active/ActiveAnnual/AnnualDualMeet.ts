import { type Button, Component, type Label, type Node } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { NickUtil } from '#main/Util/NickUtil';
import { countDown } from '../../../Common/Countdown.ts';
import { ACTIVE_STAUST, ENYM_INNER_TYPE, MEET_STAUTS, ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { Duelist, DuelPage } from '../../../Net/Web/activities/types.ts';
import { ActivePage, leaveFor } from '../ActivePage.ts';

const BAR = 330;
/** Seconds until the page asks again whether there is an opponent. */
const MATCHING = 12;
const folded = (amount = 0): string => MoneyUtil.getCalculateMoney(amount);

/** The player's part of the bar. Both players always keep a visible part. */
export const tugOfWar = (mine: number, theirs: number): number =>
  mine + theirs > 0 ? Math.min(0.7, Math.max(0.3, mine / (mine + theirs))) : 0.5;

/** A step of the points list. */
export class AnnualDualMeetItem extends Component {
  aim!: Label;
  awardCount!: Label;
  completeTag!: Node;

  refresh(target: number, award: number, myScore: number): void {
    this.aim.text = `目标:${folded(target)}`;
    this.awardCount.text = `x${folded(award)}`;
    this.completeTag.active = myScore >= target;
  }
}

/** One of the two players in a duel. */
export class DuelSide extends Component {
  head!: Avatar;
  nick!: Label;
  points!: Label;
  bar!: Node;

  show(side: Duelist | undefined, share: number): void {
    this.bar.width = BAR * share;
    this.points.text = folded(side?.schedule);
    const { userid = 0, avatarurl, nick } = side?.userinfo ?? {};
    if (avatarurl) this.head.refresh(userid, avatarurl);
    if (nick) NickUtil.updateNickLabel(this.nick, nick, 80);
  }
}

/** A list of points with their awards on the left, and the duel of the day on the right. */
export class AnnualDualMeet extends ActivePage<Template.ANNUAL_DUAL_MEET> {
  protected readonly kind = Template.ANNUAL_DUAL_MEET;
  noBeginNode!: Node;
  pBg!: Node;
  scoreTxt!: Label;
  ladder!: Node;
  item!: () => Node;
  joinActiveNode!: Node;
  joinBtn!: Button;
  joinTxt!: Label;
  fightingActiveNode!: Node;
  fightingTxt!: Label;
  mine!: DuelSide;
  theirs!: DuelSide;
  payTxtBg!: Node;

  onClickApplyFighting(): void {
    dispatchEvent(AppEvent.WEB_ANNUAL_DUAL_MEET_APPLY, { activeId: this.activeId });
  }
  onClickRecord(): void {
    dispatchEvent(AppEvent.WEB_GET_ANNUAL_MEET_RECORD, { activeId: this.activeId, page: 1 });
  }
  onClickGoFish(): void {
    leaveFor({ link: ENYM_INNER_TYPE.kInnerTypeGame, value: 0 });
  }
  onClickFaild(): void {
    this.payTxtBg.active = !this.payTxtBg.active;
  }

  protected initView(): void {
    const { status, state = MEET_STAUTS.NONE, annual } = this.info;
    this.noBeginNode.active = status === ACTIVE_STAUST.WAITING;
    if (this.noBeginNode.active) return;
    this.pBg.active = true;
    this.joinActiveNode.active = state <= MEET_STAUTS.WAITING;
    this.fightingActiveNode.active = !this.joinActiveNode.active;
    const isClosed = this.isOver || !!annual?.closed;
    this.joinBtn.interactable = !isClosed;
    if (isClosed) this.joinTxt.text = '本期比赛已结束，下次庆典再见';
    this.createLiftContent(annual?.task);
    if (annual?.battle) this.updataFightingInfo(annual.battle);
    // the response creates the page again
    if (state === MEET_STAUTS.ALLOTING) this.scheduleOnce(this.askAgain, MATCHING);
  }
  private askAgain(): void {
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_ANNUAL_DUAL_MEET_INFO, { activeId: this.activeId, bSlient: true });
  }

  private createLiftContent({ schedule = 0, list = [] }: Partial<DuelPage['annual']['task']> = {}): void {
    this.scoreTxt.text = `捕鱼积分:${folded(schedule)}`;
    for (const [target, award] of list) {
      const cell = this.item();
      this.ladder.add(cell);
      cell.get(AnnualDualMeetItem)!.refresh(target, award, schedule);
    }
  }

  private updataFightingInfo({ remain = 0, goal, myself, rival }: NonNullable<DuelPage['annual']['battle']>): void {
    const text = this.fightingTxt;
    const purse = `今日瓜分:${folded(goal)}周年币`;
    text.text = purse + (remain > 0 ? '（对战中）' : '（已结束）');
    countDown(
      text.node,
      remain,
      () => {},
      () => (text.text = `${purse} (已结束)`),
    );
    const share = tugOfWar(myself?.schedule ?? 0, rival?.schedule ?? 0);
    this.mine.show(myself, share);
    this.theirs.show(rival, 1 - share);
  }
}
