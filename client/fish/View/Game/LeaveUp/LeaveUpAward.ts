import { instantiate, isValid, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { BlockingView } from '../../../Common/BlockingView.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { LeaveUpAwardItem } from './LeaveUpAwardItem.ts';

/** A new experience level and what comes with it. */
export class LeaveUpAward extends BlockingView {
  /** Holds the digits of the level. */
  levelNumImg: Node | null = null;
  awardLayout: Node | null = null;

  refreshView({ level, awardInc }: { level: number; awardInc: Record<string, number> }): void {
    this.levelNumImg?.add(CommonUtil.getImageLabel('common/numVORN/upgrade', level, 'upgrade_vorn_{0}', 3).node);
    for (const [key, amount] of Object.entries(awardInc)) {
      if (!(amount > 0)) continue;
      const prop = GameConfig.getTaskAwardIconResByKey(key);
      CommonUtil.loadPrefab('game/prefabVORN/prefab_level_up_award_item', prefab => {
        if (!this.awardLayout || !isValid(this.awardLayout)) return;
        const line = instantiate(prefab);
        this.awardLayout.add(line);
        line.get(LeaveUpAwardItem)?.refreshView(prop, amount);
      });
    }
  }
  onClick(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_UPGRADE_AWARD);
  }
}
