import { Component, type Node } from '#engine';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';
import { ENUM_NEW_PLAYER_GUIDE_ID, NEWPALYERGUIDEINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';

const { unKnow, vilUseBatSpeed, seaUseBatSpeed, changeShip, longPressSkill } = ENUM_NEW_PLAYER_GUIDE_ID;

/** The hand that a view lays on one of its controls. Its fingertip is the node's place. */
export class UnForceGuide extends Component {
  handNode: Node | null = null;
  speedTip: Node | null = null;
  longPressSkillTip: Node | null = null;
  /** Points to the left, for something to swipe. */
  leftActionNode: Node | null = null;
  _guideInfo = new NEWPALYERGUIDEINFO();

  override onLoad(): void {
    super.onLoad();
    addListener(AppEvent.NTF_CLOSE_UNFORCE_GUIDE, event => this.onClose(event), this);
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
    const { id } = this._guideInfo;
    if (id !== unKnow && NewPlayerGuideModel.curRunUnForceGuideId === id) NewPlayerGuideModel.curRunUnForceGuideId = unKnow;
  }

  refreshView(guide: NEWPALYERGUIDEINFO | null): void {
    if (!guide) return;
    this._guideInfo = guide;
    const { id } = guide;
    NewPlayerGuideModel.curRunUnForceGuideId = id;
    const isSpeed = id === vilUseBatSpeed || id === seaUseBatSpeed;
    if (this.handNode) this.handNode.active = !isSpeed && id !== changeShip;
    if (this.speedTip) this.speedTip.active = isSpeed;
    if (this.longPressSkillTip) this.longPressSkillTip.active = id === longPressSkill;
    if (this.leftActionNode) this.leftActionNode.active = id === changeShip;
  }
  /** Without an id every hand goes. */
  onClose(event: { getUserData(): ENUM_NEW_PLAYER_GUIDE_ID | null }): void {
    const id = event.getUserData();
    if (!id || id === this._guideInfo.id) this.node.destroy();
  }
}
