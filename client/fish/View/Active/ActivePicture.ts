import { Component, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { InLink } from '../../Net/Web/types.ts';
import { showBanner } from './ActivePage.ts';

/** A poster, which may lead somewhere. */
export class ActivePicture extends Component {
  sprite!: Sprite;
  private link: InLink | null = null;

  refresh(address?: string, link?: InLink): void {
    showBanner(this.sprite, address);
    this.link = link ?? null;
  }

  onclick(): void {
    if (this.link) dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: this.link.link, nFstLevel: this.link.value });
    else dispatchEvent(AppEvent.NTF_ACTIVE_CLICK_PICTURE);
  }
}
