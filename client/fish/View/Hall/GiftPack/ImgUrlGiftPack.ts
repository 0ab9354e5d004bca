import { Button, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { showAddress } from '../../../Common/propLooks.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { PictureOffer } from '../../../Net/Web/giftPack/types.ts';
import { PagedGiftPack } from './PagedGiftPack.ts';

/** Offers that only consist of a picture from the server. A tap on the picture buys the pack. */
export class ImgUrlGiftPack extends PagedGiftPack<PictureOffer> {
  protected details() {
    return HallModel.imgUrlGiftPackInfo;
  }
  protected fill(page: Node, { url }: PictureOffer): Node {
    showAddress(page.get(Button), url);
    return page;
  }

  updataDialog(): void {
    this.refresh();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_GIFT_BACK_IMG_URL);
  }
}
