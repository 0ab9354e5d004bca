import { Component, hit, type Node, scene } from '#engine';
import { Announcement } from '../../Common/Announcement.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, NEWPALYERGUIDEINFO } from '../../Core/AppDef.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { Rank, Spot } from '../Game/Spot.ts';

const { unKnow, vilUseBatSpeed, seaUseBatSpeed, changeShip, longPressSkill } = ENUM_NEW_PLAYER_GUIDE_ID;

/** Whether this part of the hand is completely visible, and not covered or clipped by a panel. */
function isWhole(part: Node): boolean {
  const { x, y, width, height } = part.content();
  // a point exactly on the edge may count as outside
  const corners = [x + 1, x + width - 1].flatMap(cx => [y + 1, y + height - 1].map(cy => part.toWorld({ x: cx, y: cy })));
  const isSeen = (node: Node): boolean => node === part || node.get(Spot)?.rank === Rank.fixed;
  return corners.every(corner => hit(scene.root, corner, isSeen) === part);
}

/** A hand that points at a control of a view. The fingertip is at the position of the node. */
export class UnForceGuide extends Component {
  handNode!: Node;
  speedTip!: Node;
  longPressSkillTip!: Node;
  /** A hand that points to the left, for swiping. */
  leftActionNode!: Node;
  _guideInfo = new NEWPALYERGUIDEINFO();

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_CLOSE_UNFORCE_GUIDE: id => this.onClose(id) });
  }
  override onDestroy(): void {
    super.onDestroy();
    const { id } = this._guideInfo;
    if (id !== unKnow && NewPlayerGuideModel.curRunUnForceGuideId === id) NewPlayerGuideModel.curRunUnForceGuideId = unKnow;
  }

  override update(): void {
    this.node.visible = !Announcement.isShown && this.node.children.every(part => !part.active || isWhole(part));
  }

  refreshView(guide: NEWPALYERGUIDEINFO | null): void {
    if (!guide) return;
    this._guideInfo = guide;
    const { id } = guide;
    NewPlayerGuideModel.curRunUnForceGuideId = id;
    const isSpeed = id === vilUseBatSpeed || id === seaUseBatSpeed;
    this.handNode.active = !isSpeed && id !== changeShip;
    this.speedTip.active = isSpeed;
    this.longPressSkillTip.active = id === longPressSkill;
    this.leftActionNode.active = id === changeShip;
  }
  /** Removes the hand if it belongs to this guide. Without an id, it is always removed. */
  onClose(id: ENUM_NEW_PLAYER_GUIDE_ID | null): void {
    if (!id || id === this._guideInfo.id) this.node.destroy();
  }
}
