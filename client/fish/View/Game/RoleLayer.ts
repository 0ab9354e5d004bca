import type { Node } from '#engine';
import type { EventName, Events } from '#main/Event/EventTable';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';
import { GameConfig } from '../../Config/GameConfig.ts';
import { SKILL_ID } from '../../Core/AppDef.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { AutoFireSeat } from './Role/AutoFireSeat.ts';
import { RoleSkill } from './Role/RoleSkill.ts';

type Handlers = { [E in EventName]?: (layer: RoleLayer, data: Events[E]) => void };

/** What the layer hears itself, while the player is at the table. */
const heard: Handlers = {
  NTF_USE_SKILL: (layer, { id, total, remain }) => {
    if (id === SKILL_ID.sc) layer.skill(SKILL_ID.ac)?.setEnable(false);
    layer.skill(id)?.skillLocking(total, remain);
  },
  NTF_PAUSE_SKILL: (layer, { id }) => layer.skill(id)?.skillPause(),
  NTF_CLEAR_SKILL: (layer, ids) => {
    for (const id of ids) layer.skill(id)?.skillClear();
  },
  NTF_SHOW_SKILL: (layer, shown) => {
    if (layer.skillLayout) layer.skillLayout.active = shown;
  },
  NTF_SHOW_MY_TURRET_LOCATION: layer => layer.showMyTurretLocation(),
  NTF_UPDATE_TL_TASK_VIEW: layer => layer.onShowTaskRank(),
  NTF_CLEAR_TASK_RANK: layer => layer.onClearRank(),
  VIEW_OPEN_SYSTEM_PRIZE_POOL_LAYER: layer => layer._onShowPrizePoolNode(),
  NTF_OPEN_FISH_MORATORIUM: (layer, ban) => layer.onShowFishMoratorium(ban),
  NTF_CLOSE_FISH_MORATORIUM: layer => layer.onCloseFishMoratorium(),
  NTF_SET_BOSS_TIME_VISIBLE: (layer, visible) => layer.setBossComeView(visible),
  NTF_UNFORCE_GUIDE: (layer, id) => layer.onUnForceGuide(id),
  NTF_CHANGE_ROOM_TOP_VIEW: (layer, type) => layer.onChangeRoomTopView(type),
};

/** The four seats with all that hangs around them, and the skill bar. */
export class RoleLayer extends AutoFireSeat {
  skillLayout: Node | null = null;
  skillPrefab: (() => Node) | null = null;
  /** By skill id. */
  _skills: Node[] = [];

  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }

  refreshView(): void {
    this.addOberServer();
    this.initSkills();
    for (const [place, role] of this.roles.entries()) {
      role.active = false;
      this.invite(place);
    }
  }
  private addOberServer(): void {
    for (const [name, handle] of Object.entries(heard))
      addListener(name as EventName, event => (handle as (layer: this, data: unknown) => void)(this, event.getUserData()), this);
  }

  onClear(): void {
    removeAllListeners(this);
    this.endVisit();
    this.stopAutoFireTime();
    this.clearPanels();
    this.unscheduleAll();
    this.onCloseChangeBatteryItem();
    ViewModel.setPlayerIsEquipWarhead(GameModel.myRealSeat, false);
    for (const [place, role] of this.roles.entries()) {
      role.active = false;
      this.stopInviting(place);
    }
    for (const nodes of [this._cannons, this._skillEffectNode, this._playerAntiNode]) nodes.clear();
    for (const turret of this.turrets) turret.destroyChildren();
  }

  // ---- skill bar

  private initSkills(): void {
    const { skillLayout, skillPrefab } = this;
    if (!skillLayout || !skillPrefab) return;
    skillLayout.destroyChildren();
    this._skills = GameConfig.skillCfg.map((_, id) => {
      const button = skillLayout.add(skillPrefab());
      button.get(RoleSkill)?.setSkillId(id);
      return button;
    });
  }
  skill = (id: SKILL_ID): RoleSkill | null => this._skills[id]?.get(RoleSkill) ?? null;
}
