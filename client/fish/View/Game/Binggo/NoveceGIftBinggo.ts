/*
 * Shows the icon of a gift pack until it is opened, and then plays the opening animation once in
 * its place.
 */
import { type Armature, Component, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { ENUM_GIFT_PACK_TYPE } from '../../../Core/AppDef.ts';

/** The novice gift, which falls out of a fish. */
export class NoveceGIftBinggo extends Component {
  giftIcon!: Sprite;
  dragAction!: Armature;

  refreshView(type: ENUM_GIFT_PACK_TYPE): void {
    CommonUtil.updateSpriteFrame(this.giftIcon, GameConfig.getGiftPackResByType(type)?.icon ?? '');
  }
  open(): void {
    // Hides the closed gift, which would otherwise stay visible along with the animation.
    this.giftIcon.node.active = false;
    this.dragAction.play('NoviceGift_ingame_2', 1);
  }
}
