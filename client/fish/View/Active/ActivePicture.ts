import { Component, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_ACTIVE_TYPE, ENYM_INNER_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { askForListAgain } from '../../Net/Web/activities/marks.ts';
import type { InLink } from '../../Net/Web/types.ts';
import { showBanner } from './ActivePage.ts';

/** A picture that can contain a link. */
export class ActivePicture extends Component {
  sprite!: Sprite;
  private link: InLink | null = null;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPDATE_USER_INFO: () => this.leaveWhenDone() });
  }

  refresh(address?: string, link?: InLink): void {
    showBanner(this.sprite, address);
    this.link = link ?? null;
  }

  onclick(): void {
    if (this.link) dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: this.link.link, nFstLevel: this.link.value });
    else dispatchEvent(AppEvent.NTF_ACTIVE_CLICK_PICTURE);
  }

  /** When the player has verified the real name, this requests a new list without the invitation to do so. */
  private leaveWhenDone(): void {
    if (this.link?.link === ENYM_INNER_TYPE.kInnerTypeRealName && AccountModel.isRealNameAuthed())
      askForListAgain(ENUM_ACTIVE_TYPE.active);
  }
}
