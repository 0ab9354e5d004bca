import { call, fadeOut, instantiate, isValid, type Node, type Sprite, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { cannonPath, FISH_MUSIC_GUIDE_FRIST_STEP } from '../../Core/AppRes.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { ForceGuideBase } from './ForceGuideBase.ts';

const ATLAS = 'game/roleVORN/fish_role';

/** Shows new players their turret, and asks them to tap. The parts are in the order of the positions on the screen. */
export class ForceGuideFire extends ForceGuideBase {
  roles: Node[] = [];
  turrets: Node[] = [];
  mulNode: Node[] = [];
  spPow: Sprite[] = [];
  /** Whether the player has tapped. */
  bClose = false;
  private voice = 0;

  override onDisable(): void {
    super.onDisable();
    this.node.stopAll();
    this.node.opacity = 255;
    this.bClose = false;
  }

  refreshView(): void {
    // this is called again when another player joins, so stop the previous voice first
    MusicUtil.playEffectMusic(FISH_MUSIC_GUIDE_FRIST_STEP, false, id => {
      MusicUtil.stopEffect(this.voice);
      this.voice = id;
    });
    const place = GameConfig.getTopoSeat(GameModel.myRealSeat);
    this.updatePlayerInfo(place);
    this.updateMul(place);
    this.updatePow(place);
    this.updateTurret(place);
  }
  private updatePlayerInfo(place: number): void {
    for (const [i, role] of this.roles.entries()) {
      role.active = i === place;
      const at = GameConfig.posTurrets[i];
      if (at) role.setPosition(at.x, at.y);
    }
  }
  private updateMul(place: number): void {
    const holder = this.mulNode[place];
    holder?.destroyChildren();
    holder?.add(CommonUtil.getImageLabel(ATLAS, GameModel.myBoardInfo.canon_mul, 'turret_rank_my{0}').node);
  }
  private updatePow(place: number): void {
    CommonUtil.loadSpriteAtlas(ATLAS, atlas => {
      const sprite = this.spPow[place];
      const frame = atlas.get(`fish_role_pow_${GameModel.myBoardInfo.canon_pow}_vorn`);
      if (isValid(sprite) && frame) sprite.frame = frame;
    });
  }
  private updateTurret(place: number): void {
    const skin = GameModel.skinOf(AccountModel.myId);
    if (skin) this._createTurret(place, skin);
  }
  private _createTurret(place: number, skin: number): void {
    CommonUtil.loadPrefab(cannonPath(skin), prefab => {
      const holder = this.turrets[place];
      if (!isValid(holder)) return;
      holder.destroyChildren();
      holder.add(instantiate(prefab));
    });
  }

  override touchEnd(): void {
    this.onClose();
  }
  onClose(): void {
    if (this.bClose) return;
    this.bClose = true;
    this.node.stopAll();
    const report = call(() => dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id: ENUM_NEW_PLAYER_GUIDE_ID.game, stage: 1 }));
    // the player can fire from now on, whatever the server answers
    const leave = call(node => {
      node.active = false;
    });
    this.node.run(sequence(fadeOut(0.5), report, wait(1), leave));
  }
}
