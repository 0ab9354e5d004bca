/*
 * Shows a ranking in two steps. initView either stops at the invitation to a class, or fills the
 * header and requests the prizes. Their response reaches createRankAward, which merges players and
 * prizes into rankList and then sets the number of rows, and onRefreshItem fills each row from
 * that list. Joining, using a prop and choosing an issue all request the ranking again through
 * askFor.
 */
import type { List, Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_RANK_TYPE, ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import type { RankAwards, RankPage } from '../../../Net/Web/activities/types.ts';
import { ActivePage } from '../ActivePage.ts';
import type { ActiveRanktemplateClass } from './ActiveRanktemplateClass.ts';
import type { ActiveRanktemplateHeadCell } from './ActiveRanktemplateHeadCell.ts';
import { ActiveRanktemplateNorCell } from './ActiveRanktemplateNorCell.ts';
import { type Place, placesOf } from './rankTexts.ts';

/** A ranking with the prize for each rank. If it belongs to a class, the player has to join that first. */
export class RankTempLate extends ActivePage<Template.RANK_TEMPLATE> {
  protected readonly kind = Template.RANK_TEMPLATE;
  headCell!: ActiveRanktemplateHeadCell;
  scrollView!: List;
  midAutumnClass!: ActiveRanktemplateClass;
  private rankList: Place[] = [];
  private assets: RankAwards['assets'] = {};

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      // the response may belong to a previous ranking
      NTF_UPDATE_RANK_AWARD: data => data.activeId === this.activeId && this.createRankAward(data),
      // A used prop, such as the card offered in the header, can change the data, so the same
      // issue is requested again.
      USE_PROP_SUCCEED: () => this.askFor(this.issue.index),
    });
  }

  onRefreshItem(row: Node, index: number): void {
    // the first row is empty space for the header, which isn't part of the list, so that it keeps its state
    const [cell] = row.children;
    cell.active = index > 0;
    // Row 1 shows rankList[0]. Its index is passed as the position, which serves as the rank if
    // the place has none.
    if (index > 0) cell.get(ActiveRanktemplateNorCell)!.createNorCell(this.rankList[index - 1], index, this.assets, this.type);
  }

  onClickJoin(): void {
    // Stored before the request, because initView checks it and would otherwise show the
    // invitation again.
    FishStorageModel.setHaveRankActiveAdvice(this.activeId, this.issue.index);
    this.askFor(this.issue.index);
  }

  protected initView(): void {
    const { index, current } = this.issue;
    // Issues that are over can be viewed without joining: index 2 with current 3 goes straight to
    // the list.
    const isClass = this.type === ENUM_RANK_TYPE.MIDAUTUMNCLASS && index >= current;
    if (isClass && !FishStorageModel.getHaveRankActiveAdvice(this.activeId, index)) {
      this.midAutumnClass.refresh(this.info, index);
      return;
    }
    this.scrollView.node.active = true;
    this.headCell.createScoreHead(this.info, this.issue, issue => this.askFor(issue));
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_RANK_AWARD_INFO, { activeId: this.activeId });
  }

  private get type(): ENUM_RANK_TYPE {
    return this.info.rank?.type ?? ENUM_RANK_TYPE.NORMAL;
  }
  /**
   * Data without an issue counts as the first and current one, so index and current can be used
   * without a check.
   */
  private get issue(): RankPage['issue'] {
    return { index: 1, current: 1, ...this.info.issue };
  }

  private createRankAward({ list = [], assets = {} }: Partial<RankAwards>): void {
    // The list and the pictures have to be in place before setCount, since the rows read both.
    this.rankList = placesOf(this.info.rank?.list ?? [], list);
    this.assets = assets;
    // Gives the empty first row the height of the header, so that the first place starts below it.
    // The count includes this row: 20 places need 21 rows.
    this.scrollView.setSizes([this.headCell.node.height]);
    this.scrollView.setCount(this.rankList.length + 1);
  }

  private askFor(index: number): void {
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_RANK_INFO, { activeId: this.activeId, index });
  }
}
