/*
 * Lists the steps of one fund plan and lets the player collect their awards. initView picks the
 * plan from the page info and stores its steps, the list asks for rows by index, and each cell
 * draws its step. A tap on the award button sends the activity's id and the multiple of the step.
 */
import { Component, type Label, type List, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import { ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { type FundRung, GoalStatus, RungState } from '../../../Net/Web/activities/types.ts';
import { ActivePage, pageUnder } from '../ActivePage.ts';
import type { GoalMarks } from '../GoalMarks.ts';

/**
 * GoalMarks expects a GoalStatus, while the steps carry a RungState. The Record type makes the
 * compiler demand an entry for each state.
 */
const STATUS: Record<RungState, GoalStatus> = {
  [RungState.underWay]: GoalStatus.underWay,
  [RungState.claimable]: GoalStatus.claimable,
  [RungState.claimed]: GoalStatus.claimed,
};

export class GrawFundTaskCell extends Component {
  title!: Label;
  layOut!: AwardStrip;
  marks!: GoalMarks;
  /**
   * Kept for the claim request, which names the step by its multiple and not by its row.
   */
  private multiple = 0;

  createNorItem({ multiple, awards, state }: FundRung): void {
    this.multiple = multiple;
    // A multiple of 0 marks the step that belongs to buying the plan, so it gets a title without a
    // number.
    this.title.text = multiple ? `炮台倍率到达${multiple}` : '开通礼包';
    this.layOut.show(awards);
    this.marks.show(STATUS[state]);
  }
  onClickGetAwardBtn(): void {
    const { activeId } = pageUnder(this.node);
    dispatchEvent(AppEvent.WEB_ACTIVE_GET_AWARD_GROW_FUND, { activeId, multiple: this.multiple });
  }
}

/** The steps of the plan that the player has bought. */
export class GrawFundTask extends ActivePage<Template.GROWTH_FUND> {
  protected readonly kind = Template.GROWTH_FUND;
  plus!: Node;
  alpha!: Node;
  scrollView!: List;
  protected override readonly refreshedBy = AppEvent.NTF_UPDATE_GROWTH_FUND_ACTIVITY;
  private rungs: FundRung[] = [];

  onRefreshItem(row: Node, index: number): void {
    row.get(GrawFundTaskCell)!.createNorItem(this.rungs[index]);
  }

  protected initView(): void {
    const { state, plus, alpha } = this.info;
    this.plus.active = state === 1;
    this.alpha.active = state !== 1;
    // State 1 selects plus and any other value alpha, as for the two nodes above. A plan without a
    // list gives an empty page. The steps must be stored before the count is set, because
    // onRefreshItem reads them.
    this.rungs = (state === 1 ? plus : alpha)?.list ?? [];
    this.scrollView.setCount(this.rungs.length);
  }
}
