import { Component, type Label } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '../../Common/prompt.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { RemoteModel } from '../../Models/RemoteModel.ts';

export const DELETE = '10';
export const CONFIRM = '11';

/** A keypad for the number of a team. */
export class TeamJoinView extends Component {
  digits: Label[] = [];
  private typed = '';

  onClickRoomNum(_event: unknown, key: string): void {
    if (key === CONFIRM) this.join();
    else this.typed = key === DELETE ? this.typed.slice(0, -1) : (this.typed + key).slice(0, this.digits.length);
    for (const [i, label] of this.digits.entries()) label.text = this.typed[i] ?? '';
  }
  private join(): void {
    if (this.typed.length < this.digits.length) prompt('小队号至少为4位数');
    else if (Number(this.typed) === 0) prompt('无效小队号');
    else if (RemoteModel.checkOnline()) dispatchEvent(AppEvent.REQ_JOIN_TEAM_ROOM, Number(this.typed));
  }
}
