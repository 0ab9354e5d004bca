import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_BATTERY_STATUS, ENUM_GMAE_EXCHANGE_TURRET_FLAG, type KKCHANGETURRETINFO } from '../../Core/AppDef.ts';
import { levelOf } from './wardrobe.ts';

const RARE = 2;

/** A turret skin in the list. */
export class FishTurretSkinItem extends Component {
  commonFrame!: Node;
  rareFrame!: Node;
  icon!: Sprite;
  skinName!: Label;
  stateBg!: Node;
  /** Looks like a button, because the player can choose this skin. */
  useBg!: Node;
  stateLabel!: Label;
  /** Marks the skin that is currently used. */
  worn!: Node;
  private tapped = (): void => {};

  updateView(turret: KKCHANGETURRETINFO, tab: ENUM_GMAE_EXCHANGE_TURRET_FLAG): void {
    const rare = levelOf(turret) === RARE;
    this.rareFrame.active = rare;
    this.commonFrame.active = !rare;
    const skin = GameConfig.getTurretSkinDataByType(turret.type);
    if (!skin) return;
    this.skinName.text = skin.battery_nick;
    CommonUtil.updateSpriteFrame(this.icon, skin.battery_icon);
    this.stateBg.active = !rare;
    const owned = tab === ENUM_GMAE_EXCHANGE_TURRET_FLAG.have;
    this.worn.active = owned && turret.status === ENUM_BATTERY_STATUS.using;
    this.useBg.active = !this.worn.active;
    this.stateLabel.text = this.worn.active ? '已装备' : owned ? '装备' : '使用道具';
    this.stateLabel.size = this.worn.active ? 28 : 24;
    if (rare) for (const label of [this.skinName, this.stateLabel]) Object.assign(label, { fill: 0x9c4a01, stroke: 0xfff6be });
  }
  setCallback(tapped: () => void): void {
    this.tapped = tapped;
  }
  onClick(): void {
    this.tapped();
  }
}
