import { instantiate, isValid, type Node, type Prefab, resources } from '#engine';
import { BlockingView } from '#main/Common/BlockingView';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { LeaveUpAwardItem } from './LeaveUpAwardItem.ts';

/** Announces a new experience level with its award. */
export class LeaveUpAward extends BlockingView {
  /** Contains the digits of the level. */
  levelNumImg!: Node;
  awardLayout!: Node;

  /** Shows the dialog after its rows and pictures have loaded. If the rows can't be loaded, it is shown without them. */
  refreshView({ level, awardInc }: { level: number; awardInc: Record<string, number> }): void {
    const { node } = this;
    const fill = (line: Prefab | null): void => {
      this.levelNumImg.add(CommonUtil.getImageLabel('common/numVORN/upgrade', level, 'upgrade_vorn_{0}', 3).node);
      if (line) this.addLines(line, awardInc);
    };
    const show = (): void => {
      if (isValid(node)) node.active = true;
    };
    const open = (line: Prefab | null): void => {
      if (isValid(node)) resources.withPictures(() => fill(line), show);
    };
    node.active = false;
    CommonUtil.loadPrefab('game/prefabVORN/prefab_level_up_award_item', open, false, () => open(null));
  }
  private addLines(prefab: Prefab, award: Record<string, number>): void {
    for (const [key, amount] of Object.entries(award)) {
      if (!(amount > 0)) continue;
      const line = instantiate(prefab);
      this.awardLayout.add(line);
      line.get(LeaveUpAwardItem)?.refreshView(GameConfig.getTaskAwardIconResByKey(key), amount);
    }
  }
  onClick(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_UPGRADE_AWARD);
  }
}
