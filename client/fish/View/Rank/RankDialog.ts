/*
 * Shows one ranking at a time, with a tab for each type in `HallModel.rankList`. A tab only
 * requests its ranking; assigning `oInfo` stores the response in `board` and redraws everything.
 * The buttons and the repeated request after `NTF_CAUGHT_UP` use the type in `board`, so they
 * refer to the ranking that is shown and not to one still being loaded.
 */
import type { Label, List, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { LabelButton, pressTab } from '../../Common/Controls/LabelButton.ts';
import { make, type Template } from '../../Common/template.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { type Ranking, RankType } from '../../Net/Web/rank/types.ts';
import { BOARDS } from './boards.ts';
import { RankItem } from './RankItem.ts';
import type { UserPanel } from './UserPanel.ts';

const AWARD_FLAG = 'hall/rankingListVORN/fish_rank_list_award_flag_vorn';

/** The daily rankings. */
export class RankDialog extends BaseDialog {
  labelBtn!: Template;
  leftContainer!: Node;
  rightContainer!: Node;
  scrollView!: List;
  /** A shorter list, for rankings that have a prize pool above it. */
  poolScrollView!: List;
  titleNode!: Node;
  titleDes!: Label;
  noneNode!: Node;
  updateLabel!: Label;
  rankLabel!: Label;
  awardBtn!: Node;
  ruleBtn!: Node;
  userPanel!: UserPanel;
  poolPanel!: Template;
  /**
   * The initial value gives the handlers a valid type and an empty list before the first response.
   */
  private board: Ranking['data'] = { type: RankType.assets, list: [], rank: 0 };
  private leftBtns: LabelButton[] = [];

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_CREATE_OTHER_INFO: data => this.userPanel.updateView(data.user_info),
      NTF_CAUGHT_UP: () => dispatchEvent(AppEvent.WEB_GET_RANKING_LIST_INFO, this.board.type),
    });
    for (const type of HallModel.rankList) {
      const tab = this.leftContainer.add(make(this.labelBtn)).get(LabelButton)!;
      tab.tag = type;
      tab.setString(BOARDS[type]?.name ?? '');
      tab.setCallback(tapped => this.onTab(tapped));
      // Presses the tab of the shown ranking again, which takes back a press that `onTab` made in
      // advance.
      tab.giveBack = () => pressTab(this.leftBtns, this.board.type);
      if (HallModel.isHaveAwardRankList(type)) tab.refreshIcon(AWARD_FLAG);
      this.leftBtns.push(tab);
    }
    // This only marks the first tab. It doesn't request the ranking.
    pressTab(this.leftBtns, HallModel.rankList[0]);
  }

  private onTab(type: number): void {
    // The tab is pressed before the response arrives, while `board` still describes the old
    // ranking.
    pressTab(this.leftBtns, type);
    dispatchEvent(AppEvent.WEB_GET_RANKING_LIST_INFO, type);
  }

  set oInfo({ data }: Ranking) {
    const { type, rank } = data;
    const list = data.list ?? [];
    // Must be stored before `setCount`, because `onUpdateItem` takes its entries from here. A
    // missing list has become an empty one.
    this.board = { type, rank, list };
    const words = BOARDS[type];
    const pooled = type === RankType.warhead;
    // A rank of 0 or less means that the player has no place to show, so the words for "far away"
    // appear.
    this.rankLabel.text = rank > 0 ? String(rank) : '千里之外';
    this.updateLabel.text = words ? `${words.name}每30分钟刷新，00:00:00重置榜单` : '';
    this.titleDes.text = words?.value ?? '';
    this.awardBtn.active = HallModel.isHaveAwardRankList(type);
    this.ruleBtn.active = pooled;

    // Removes the pool panel of the previous ranking. It is added again below only for a warhead
    // ranking with entries.
    this.rightContainer.destroyChildren();
    const filled = list.length > 0;
    this.noneNode.active = !filled;
    this.titleNode.active = filled;
    // Exactly one of the two lists is used. The other is hidden in any case, and with no entries
    // both are hidden and `noneNode` is shown.
    const [shown, hidden] = pooled ? [this.poolScrollView, this.scrollView] : [this.scrollView, this.poolScrollView];
    hidden.node.active = false;
    shown.setCount(list.length);
    shown.node.active = filled;
    shown.scrollToRow(0);
    if (filled && pooled) this.rightContainer.add(make(this.poolPanel));
  }
  onUpdateItem(row: Node, index: number): void {
    const entry = this.board.list[index];
    // An index beyond the current list leaves the row as it is.
    if (entry) row.get(RankItem)!.updateView(entry);
  }

  onClickAward(): void {
    dispatchEvent(AppEvent.WEB_GET_RANK_LIST_AWARD_INFO, this.board.type);
  }
  onClickRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_RANK_WARHEAD_RULE);
  }
}
