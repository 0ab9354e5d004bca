import { type Button, Component, type Label, type Node, type ScrollView } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { AwardStrip } from '../../Common/Awards/AwardStrip.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { GoalStatus, type WelcomeDay, type WelcomePage } from '../../Net/Web/activities/types.ts';
import { slideIn } from './slideIn.ts';

/** How far the row is scrolled, by the position of the current day. */
const SCROLLED = [0, 0, 0.55, 0.8];

/** The card of a day. */
export class NewPlayerWeclomeItem extends Component {
  title!: Label;
  iconLayOut!: AwardStrip;
  awardBtn!: Button;
  day!: Label;
  hadComplete!: Node;
  glow!: Node;
  private claim = { activeId: -1, taskid: -1 };

  reresh(activeId: number, { day, task }: WelcomeDay, today: number): void {
    const isClaimed = task.status === GoalStatus.claimed;
    const isToCome = task.status === GoalStatus.notBegun;
    this.claim = { activeId, taskid: task.id };
    this.title.text = `第${'一二三四五六七'[day - 1] ?? day}天`;
    this.iconLayOut.show(task.award);
    const isOver = task.status === GoalStatus.over;
    this.day.text = isClaimed ? '已领取' : isOver ? '已结束' : isToCome && day === today + 1 ? '明日再来' : `第${day}天领取`;
    this.awardBtn.interactable = !isClaimed && !isToCome && !isOver;
    this.hadComplete.active = isClaimed;
    this.glow.active = task.status === GoalStatus.claimable;
  }

  onGetTodayAward(): void {
    dispatchEvent(AppEvent.WEB_NEW_PLAYER_EVENT_GET_AWARD, this.claim);
  }
}

/** Gifts for seven days. */
export class NewPlayerWeclome extends Component {
  scrollow!: ScrollView;
  dayItem!: () => Node;

  createActiveDialog({ index, days = [] }: Partial<WelcomePage['welcome']> = {}): void {
    // the server can send null
    const today = index ?? 0;
    for (const day of days) {
      const card = this.dayItem();
      this.scrollow.content.add(card);
      card.get(NewPlayerWeclomeItem)!.reresh(HallModel.carnivaListInfo.welcome?.id ?? -1, day, today + 1);
    }
    this.scrollow.scrollTo(SCROLLED[today] ?? 1, 1.5);
    slideIn(this.node);
  }
}
