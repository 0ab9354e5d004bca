import type { Button, Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { ActivePage } from '../ActivePage.ts';
import type { AnnualNafuPoolNum } from '../nafuPools.ts';

/** Draws one or ten lucky numbers. */
export class AnnualNafu extends ActivePage<Template.ANNUAL_NAFU> {
  protected readonly kind = Template.ANNUAL_NAFU;
  chanceLabel!: Label;
  drawBtns: Button[] = [];
  pool!: AnnualNafuPoolNum;
  protected override readonly refreshedBy = AppEvent.NTF_UPDATA_NAFU_ACTIVE_DATA;

  onClickOneBtn(): void {
    this.draw(1);
  }
  onClickTenBtn(): void {
    this.draw(10);
  }
  onClickRecordBtn(): void {
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_ANNUAL_NAFU_RECORD, { activeId: this.activeId, page: 1 });
  }

  protected initView(): void {
    const { chance = 0, pool = 0 } = this.info.nafu ?? {};
    this.chanceLabel.text = this.isOver ? '本期纳福已结束，下次庆典再见' : `可纳福次数:${Math.floor(chance)}`;
    this.pool.updateNum(pool);
    for (const button of this.drawBtns) button.interactable = !this.isOver;
  }

  private draw(count: 1 | 10): void {
    const nafu = { issue: this.info.nafu?.issue ?? 0 };
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_ANNUAL_NAFU_AWARD, { activeId: this.activeId, count, nafu });
  }
}

/** Explains how the player gets draws. */
export class AnnualNafuTip extends BaseDialog {
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_NAFU_TIP);
  }
}
