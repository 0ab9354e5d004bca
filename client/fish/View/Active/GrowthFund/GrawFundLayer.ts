import { Component, type Label, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import type { CommonAwardItem } from '../../../Common/Awards/CommonAwardItem.ts';
import { termOf } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { FundPlan, FundRung } from '../../../Net/Web/activities/types.ts';
import { ActivePage } from '../ActivePage.ts';

const USUAL_LIMIT = 800;

/** An award that is offered. Turrets are shown with their duration, and all others with their amount. */
export class GrawFundAwardIcon extends Component {
  cell!: CommonAwardItem;

  refresh(key: string, amount: number): void {
    const { cell } = this;
    cell.show(key, amount);
    // the duration of a turret is already shown at the edge of the cell
    cell.count.text = termOf(GameConfig.getTaskAwardIconResByKey(key)) ? '' : `x${MoneyUtil.getCalculateMoney(amount)}`;
  }
}

/** A step of a plan that is offered. */
export class GrawFundCell extends Component {
  multiple!: Label;
  unit!: Node;
  layOut!: AwardStrip;

  createCell({ multiple, awards }: FundRung): void {
    this.multiple.text = multiple > 0 ? String(multiple) : '开通奖励';
    this.unit.active = multiple > 0;
    this.layOut.fill(Object.entries(awards ?? {}), ({ node }, award) => node.get(GrawFundAwardIcon)!.refresh(...award));
  }
}

/** Two plans next to each other. The player can buy one of them. */
export class GrawFundLayer extends ActivePage<Template.GROWTH_FUND> {
  protected readonly kind = Template.GROWTH_FUND;
  cell!: () => Node;
  contents: Node[] = [];
  prices: Label[] = [];
  limitTxt!: Label;

  onClickBuyBtn(_event: unknown, plan: string): void {
    dispatchEvent(AppEvent.WEB_ACTIVE_BUY_GROW_FUND, { activeId: this.activeId, type: plan === '1' ? 1 : 2 });
  }

  protected initView(): void {
    const { plus, alpha, common } = this.info;
    this.showPlan(0, plus);
    this.showPlan(1, alpha);
    this.limitTxt.text = `成长基金仅可以购买一次（炮台倍率≤${common?.min_multiple || USUAL_LIMIT}可购买）`;
  }

  private showPlan(side: number, plan?: FundPlan): void {
    this.prices[side].text = String(plan?.price ?? '');
    for (const rung of plan?.list ?? []) {
      const cell = this.cell();
      this.contents[side].add(cell);
      cell.get(GrawFundCell)!.createCell(rung);
    }
  }
}
