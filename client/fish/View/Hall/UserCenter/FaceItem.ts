/*
 * Shows one portrait and, when tapped, asks to wear it unless the player already does.
 */
import { Component, type Node } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { prompt } from '../../../Common/prompt.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

export class FaceItem extends Component {
  face!: Avatar;
  selected!: Node;
  private _avatar = '';

  refresh(entry?: { avatar: string; res: string }): void {
    // Without an avatar the cell stays as the template made it.
    if (!entry?.avatar) return;
    this._avatar = entry.avatar;
    this.face.loadByRes(entry.res);
    this.selected.active = this.isWorn;
  }
  /**
   * Compared anew on each use, so a tap sees the current portrait, while the mark keeps the state
   * of the last refresh.
   */
  private get isWorn(): boolean {
    return this._avatar === AccountModel.myUserInfo.avatar;
  }

  onClick(): void {
    if (this.isWorn) prompt('头像没有更换，无须保存!');
    else dispatchEvent(AppEvent.EVT_MODIFY_FACE, this._avatar);
  }
}
