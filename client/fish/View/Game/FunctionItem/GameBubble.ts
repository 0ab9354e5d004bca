import { type Armature, Component, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_GAME_BUBBLE_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';

const { unknown, fishing, wish, onlineGiftMoney } = ENUM_GAME_BUBBLE_TYPE;
const ASKS = {
  [fishing]: AppEvent.WEB_GET_FISHING_INFO,
  [wish]: AppEvent.WEB_GET_WISH_INFO,
  [onlineGiftMoney]: AppEvent.WEB_GET_ONLINE_GIFT_MONEY_INFO,
};

/** The bubble next to the fortune drawer. It shows the feature that has become available last. */
export class GameBubble extends Component {
  bubbleNode!: Node;
  bubbleDragAction!: Armature;
  bubbleWord!: Sprite;
  bubbleSprite!: Sprite;
  private curBubbleType: ENUM_GAME_BUBBLE_TYPE = unknown;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_UPDATE_GAME_BUBBLE: type => this.updateGameBubble(type),
      NTF_GAME_BUBBLE_VISIBLE: visible => (this.bubbleNode.active = visible),
    });
  }

  private updateGameBubble(type: ENUM_GAME_BUBBLE_TYPE): void {
    const pictures = GameConfig.getGameBubbleCfgByType(type);
    if (GameModel.showLotteryPoint || !pictures) return;
    this.bubbleNode.active = true;
    if (type === this.curBubbleType) return;
    this.curBubbleType = type;
    dispatchEvent(AppEvent.NTF_POINT_LOTTERT_VISIBLE, false);
    this.bubbleDragAction.play('Icon_bubble_bubble', 0);
    CommonUtil.updateSpriteFrame(this.bubbleWord, pictures.txtPath);
    CommonUtil.updateSpriteFrame(this.bubbleSprite, pictures.iconPath);
  }
  onClickBubble(): void {
    if (this.curBubbleType !== unknown) dispatchEvent(ASKS[this.curBubbleType], false);
  }
}
