import type { Node } from '#engine';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { SKILL_ID } from '../../../Core/AppDef.ts';
import type { Member } from '../RoomLayer.ts';
import { RoleSkill } from './RoleSkill.ts';

/** The skill buttons. */
export class SkillBar implements Member {
  skillLayout!: Node;
  skillPrefab!: () => Node;
  /** The buttons, by skill id. */
  private _skills: Node[] = [];

  enter(): void {
    const { skillLayout, skillPrefab } = this;
    // after a reconnection, the player's skill is still repeated
    const repeated = this._skills.findIndex(button => button.get(RoleSkill)?.goesOn);
    skillLayout.destroyChildren();
    this._skills = GameConfig.skillCfg.map((_, id) => {
      const button = skillLayout.add(skillPrefab());
      button.get(RoleSkill)?.setSkillId(id);
      return button;
    });
    this.skill(repeated)?.startAutoUseSkill();
  }
  skill = (id: SKILL_ID): RoleSkill | null => this._skills[id]?.get(RoleSkill) ?? null;
  show(shown: boolean): void {
    this.skillLayout.active = shown;
  }
}
