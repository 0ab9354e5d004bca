import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';

export class TeamInstructions extends BaseDialog {
  rules!: Label;

  setTime(duration: string): void {
    const lines = [
      `1. 同玩小队有效期为${duration}`,
      '2. 只能通过输入小队号进入',
      '3. 小队到期后会自动解散',
      '4. 小队无人时自动解散',
    ];
    this.rules.text = ['房间说明:', ...lines].join('\n');
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_TEAM_INSTRUCTIONS);
  }
}
