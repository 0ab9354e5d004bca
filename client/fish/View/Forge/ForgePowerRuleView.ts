import type { Button, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';

/** Two pages that explain the power. */
export class ForgePowerRuleView extends BaseDialog {
  icon1!: Node;
  icon2!: Node;
  upPageBtn!: Button;
  nextPageBtn!: Button;

  override onLoad(): void {
    super.onLoad();
    this.onClickPage(null, '1');
  }

  onClickPage(_event: unknown, page: string): void {
    this.icon1.active = this.nextPageBtn.interactable = page === '1';
    this.icon2.active = this.upPageBtn.interactable = page !== '1';
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_FORGE_POWER_RULE_DLG);
  }
}
