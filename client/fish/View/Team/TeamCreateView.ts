import { Component, type Label, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { SECONDS } from '#main/Util/DateUtil';
import { prompt } from '../../Common/prompt.ts';
import { make, type Template } from '../../Common/template.ts';
import type { KKTEAMROOMINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { isUnlocked } from '../../Models/Hall/rooms.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { RemoteModel } from '../../Models/RemoteModel.ts';
import { TeamCreateRoomItem } from './TeamCreateRoomItem.ts';

const UNITS = [
  [SECONDS.day, '天'],
  [SECONDS.hour, '小时'],
  [SECONDS.minute, '分钟'],
] as const;

export function durationText(seconds: number): string {
  const unit = UNITS.find(([length]) => seconds >= length);
  return unit ? `${seconds / unit[0]}${unit[1]}` : '不限';
}

/** The rooms in which the player can create a team. */
export class TeamCreateView extends Component {
  content!: Node;
  roomItem!: Template;
  durationLabel!: Label;
  private room?: KKTEAMROOMINFO;

  override onLoad(): void {
    for (const [i, room] of HallModel.teamRoomList.entries())
      this.content
        .add(make(this.roomItem))
        .get(TeamCreateRoomItem)!
        .refreshView(room, i, index => this.select(index));
    this.select(0);
  }
  private select(index: number): void {
    this.room = HallModel.teamRoomList[index];
    for (const [i, row] of this.content.children.entries()) row.get(TeamCreateRoomItem)!.setIsItemSelect(i === index);
    this.durationLabel.text = this.room ? durationText(this.room.duration) : '';
  }

  onClickMoreDetail(): void {
    if (this.room) dispatchEvent(AppEvent.VIEW_OPEN_TEAM_INSTRUCTIONS, durationText(this.room.duration));
  }
  onClickCreateTeam(): void {
    if (!this.room || !RemoteModel.checkOnline()) return;
    if (!isUnlocked(this.room)) prompt('您的炮台倍率过低，无法创建');
    else dispatchEvent(AppEvent.REQ_CREATE_TEAM_ROOM, this.room.room_id);
  }
}
