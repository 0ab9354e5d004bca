import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { countDown } from '../../Common/Countdown.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameModel } from '../../Models/GameModel.ts';
import type { GameTeamMemberItem } from './GameTeamMemberItem.ts';

/** Shows the members of the team, what each of them has won, and the remaining time. */
export class GameTeamDetail extends BaseDialog {
  title!: Label;
  tip!: Label;
  timeLabel!: Label;
  slots: GameTeamMemberItem[] = [];

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_TEAM_DETAIL: () => this.showMembers() });
  }

  refreshView(): void {
    const { teamId, minPlayer, time } = GameModel.teamRoomDetail;
    this.title.text = `小队号：${teamId}`;
    this.tip.text = `注：小队>=${minPlayer}人可以开始捕鱼`;
    if (time) countDown(this.node, time, left => (this.timeLabel.text = DateUtil.getHHMMSSBySec(left)));
    this.showMembers();
  }
  private showMembers(): void {
    for (const [i, slot] of this.slots.entries()) {
      const member = GameModel.teamRoomDetail.members[i];
      if (member && GameModel.userList.has(member.playerId)) slot.showPlayer(member);
      else slot.hidePlayer();
    }
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_TEAM_DETAIL);
  }
}
