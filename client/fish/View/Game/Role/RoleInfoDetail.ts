import { Component, type Label, type Node, swallowTouches } from '#engine';
import { Avatar } from '#main/Common/Avatar';
import type { KKUSERINFO } from '#main/Core/BaseDef';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { RoleEiItem } from './RoleEiItem.ts';

/** Information about a player, and the emojis that can be thrown at that player. */
export class RoleInfoDetail extends Component {
  nodeBg!: Node;
  nodeHead!: Node;
  lblNick!: Label;
  lblId!: Label;
  eiLayout!: Node;
  eiItem!: () => Node;
  _userInfo: KKUSERINFO | null = null;

  override onLoad(): void {
    super.onLoad();
    swallowTouches(this.node);
  }

  /** Sets the corner that stays at the position of the node, so that the panel opens away from the edges. */
  growFrom(anchorX: number, anchorY: number): void {
    this.node.anchorX = anchorX;
    this.node.anchorY = anchorY;
    const { x, y, width, height } = this.node.content();
    this.nodeBg.setPosition(x + width / 2, y + height / 2);
  }

  updateView(user: KKUSERINFO): void {
    this._userInfo = user;
    this.node.active = true;
    this.lblNick.text = user.nick;
    this.lblId.text = String(user.tamsu_id);
    if (user.avatarurl) this.nodeHead.get(Avatar)?.refresh(user.user_id, user.avatarurl, user.avatar);
    this.eiLayout.destroyChildren();
    for (const emoji of GameConfig.getPlayerEiCfg()) {
      const button = this.eiItem();
      this.eiLayout.add(button);
      button.get(RoleEiItem)?.refreshView(emoji, user.user_id);
    }
  }
}
