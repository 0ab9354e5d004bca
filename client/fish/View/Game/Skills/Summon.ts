/*
 * Puts summoned fish into `GameModel.fishMapExt` and shows an effect where they will enter. Both
 * kinds of summon share one method and differ in the effect they pass to it. The fish are queued
 * at once, while the effect waits for the path file.
 */
import { isValid } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { type KKCALLFISHDATA, type KKFISHINFO, SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { LAST_LANE, type Path } from '../Fish/paths.ts';
import type { GameLayer } from '../GameLayer.ts';
import { fieldToScreen, wireToField } from '../positions.ts';

/** Fish that are called by a player or by the sea god. */
export class Summon {
  constructor(private field: GameLayer) {}

  summonSkill = ({ realSeat: seat, total, remain, fishs }: KKCALLFISHDATA): void => {
    if (seat === GameModel.myRealSeat) dispatchEvent(AppEvent.NTF_USE_SKILL, { id: SKILL_ID.cc, total, remain });
    this.field.effects?.playSkillState(seat, SKILL_ID.cc);
    // `slice` limits the call to the first fish, and copes with an empty list.
    this.summon(fishs.slice(0, 1), (x, y) => this.field.effects?.playSummonAction(seat, { x, y }));
  };
  bossSummonSkill = (boss: number, fishs: KKFISHINFO[]): void => {
    if (!GameEntityModel.checkFishInList(boss)) return;
    // The half second counts from when the path has loaded, not from the summon itself.
    this.summon(fishs, (x, y) => this.field.scheduleOnce(() => this.field.effects?.playBossSummonAction({ x, y }), 0.5));
  };
  /** Adds the fish to the schedule. `show` gets the position on the screen where each of them will appear. */
  private summon(fishs: KKFISHINFO[], show: (x: number, y: number) => void): void {
    for (const fish of fishs) {
      fish.isSummon = true;
      GameModel.fishMapExt.push(fish);
      // Fish on paths up to `LAST_LANE` stay queued but appear without an effect.
      if (fish.path <= LAST_LANE) continue;
      CommonUtil.loadJson(this.field.fish.getPathRes(fish.path), (path: Path) => {
        const { x, y } = fieldToScreen(wireToField({ x: path[0][0], y: path[0][1] }));
        // The field may have been destroyed during loading.
        if (isValid(this.field)) show(x, y);
      });
    }
  }
}
