/*
 * Shows the freeze skill: a light at the turret of the player who used it, and ice around the
 * window. The two are started by separate calls, and the ice stays until the skill's end or
 * `clear` hides it. `sceneFrozen` has to be assigned before either of those runs.
 */
import { fadeIn, instantiate, isValid, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { GameLayer } from '../GameLayer.ts';
import { screenToField } from '../positions.ts';
import type { Member } from '../RoomLayer.ts';
import { PlayerFrozenLight } from './PlayerFrozenLight.ts';

const FROZEN_LIGHT = 'game/prefabVORN/frozen/prefab_game_player_frozen_light';

/** The skill that freezes the fish. */
export class Freeze implements Member {
  /** The ice at the edges of the window. */
  sceneFrozen!: Node;

  constructor(private field: GameLayer) {}

  clear(): void {
    this.closeFrozenEffect();
  }

  frozenSkill = (seat: number, _time: number, total: number, remain: number): void => {
    CommonUtil.loadPrefab(FROZEN_LIGHT, prefab => {
      const turret = this.field.seats?.getTurretPos(seat);
      // Checked inside the callback, because the layer or the turret may be gone by the time the
      // prefab has loaded.
      if (!isValid(this.field.bgLayer) || !turret) return;
      const light = instantiate(prefab);
      const { x, y } = screenToField(turret);
      light.setPosition(x, y);
      this.field.bgLayer.add(light);
      light.get(PlayerFrozenLight)?.play();
    });
    if (seat === GameModel.myRealSeat) dispatchEvent(AppEvent.NTF_USE_SKILL, { id: SKILL_ID.fc, total, remain });
    this.field.effects?.playSkillState(seat, SKILL_ID.fc);
  };
  allScreenFrozen = (): void => {
    const ice = this.sceneFrozen;
    // Keeps a repeated call from restarting the fade while the ice is visible.
    if (ice.active) return;
    ice.active = true;
    ice.opacity = 0;
    ice.run(fadeIn(0.2));
  };
  skillSystemScheduleEnd = (skill: SKILL_ID): void => {
    if (skill === SKILL_ID.fc) this.closeFrozenEffect();
  };
  closeFrozenEffect(): void {
    // A fade cut short leaves the opacity partway, which is why `allScreenFrozen` sets it to 0
    // first.
    this.sceneFrozen.stopAll();
    this.sceneFrozen.active = false;
    GameModel.setSkillIsRunning(SKILL_ID.fc, false);
  }
}
