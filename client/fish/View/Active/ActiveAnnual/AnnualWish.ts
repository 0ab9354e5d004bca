import type { Label, Node, ProgressBar } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import { ACTIVE_STAUST, ENUM_LUA_ACTIVE_TYPE as Template, WISH_STAUTS } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { ActivePage } from '../ActivePage.ts';
import { outOf } from '../ActiveTaskTempLate/TaskNorCell.ts';
import type { WishedProp } from './WishedProp.ts';

/** The player makes a wish, and gets it after some days of fishing. */
export class AnnualWish extends ActivePage<Template.ANNUAL_WISH> {
  protected readonly kind = Template.ANNUAL_WISH;
  chooseWish!: Node;
  invitation!: Node;
  tooLate!: Node;
  taskWish!: Node;
  award!: WishedProp;
  taskNode!: Node;
  progressGreen!: ProgressBar;
  greentxt!: Label;
  progressYellow!: ProgressBar;
  yellowtxt!: Label;
  faildIcon!: Node;
  getAwardBtn!: Node;
  hadGetAwardBtn!: Node;

  onCliclWishBtn(_event: unknown, category: string): void {
    const { status, state } = this.info;
    if (status === ACTIVE_STAUST.WAITING) prompt('周年许愿活动暂未开启，敬请期待！');
    if (status === ACTIVE_STAUST.END) prompt('周年许愿活动已结束，下次早点来哦！！');
    if (status === ACTIVE_STAUST.RUNNING && state === WISH_STAUTS.noWish0)
      dispatchEvent(AppEvent.WEB_GET_ANNYAL_WISH_LIST, { activeId: this.activeId, category: Number(category) });
  }

  onCliclGetAward(): void {
    dispatchEvent(AppEvent.WEB_GET_ANNYAL_WISH_AWARD, { activeId: this.activeId });
  }

  protected initView(): void {
    const { state = WISH_STAUTS.noWish0, wish } = this.info;
    const { current = 0, score = 1, schedule = 0, target = 1, award } = wish ?? {};
    this.chooseWish.active = state === WISH_STAUTS.noWish0 || state === WISH_STAUTS.prohibited;
    this.tooLate.active = state === WISH_STAUTS.prohibited;
    this.invitation.active = !this.tooLate.active;
    this.taskWish.active = !this.chooseWish.active;
    this.faildIcon.active = state === WISH_STAUTS.wishFaild2 || state === WISH_STAUTS.readed;
    this.taskNode.active = state === WISH_STAUTS.hadWish1 || this.faildIcon.active;
    this.getAwardBtn.active = state === WISH_STAUTS.wishComplete3;
    this.hadGetAwardBtn.active = state === WISH_STAUTS.wishAward4;
    this.award.updataPropInfo(award);
    this.progressGreen.progress = current / score;
    this.greentxt.text = outOf(current, score);
    this.progressYellow.progress = schedule / target;
    this.yellowtxt.text = outOf(schedule, target);
  }
}
