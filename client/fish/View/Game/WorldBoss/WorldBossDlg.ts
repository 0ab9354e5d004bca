/*
 * Switches between pages of text, which open at once, and rankings, which are requested first and
 * open when their answer arrives. The chosen tab is the shared state: it decides which answer is
 * accepted and which page is shown for it.
 */
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { TabPages } from '../../../Common/Controls/TabPages.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { type Ranking, RankType } from '../../../Net/Web/rank/types.ts';
import { bossPrefab } from './phases.ts';

/** The page of each tab. Pages with a ranking open when the ranking has loaded. */
const PAGES: { name: string; ranking?: RankType }[] = [
  { name: 'world_boss_txt_1' },
  { name: 'world_boss_txt_2' },
  { name: 'world_boss_rank_award_list', ranking: RankType.WORLD_BOSS_AWARD_RANK },
  { name: 'world_boss_rank_damage_list', ranking: RankType.WORLD_BOSS_DAMAGE_RANK },
];

/** Explains the sea god and the fight, and shows the rankings of the day. */
export class WorldBossDlg extends BaseDialog {
  innerContainer!: TabPages;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      EVT_UPDATE_WORLD_BOSS_RANK_INFO: data => this.updateView(data),
      // A ranking is requested again after catching up. Text pages need no new data.
      NTF_CAUGHT_UP: () => PAGES[this.curIndex]?.ranking && this._onLeftBtnClick(this.curIndex),
    });
  }
  override start(): void {
    super.start();
    this.curIndex = 0;
  }

  get curIndex(): number {
    // Before the first choice this is -1, for which PAGES has no entry. Readers therefore have to
    // expect an undefined page.
    return this.innerContainer.chosen ?? -1;
  }
  set curIndex(tab: number) {
    const { name, ranking } = PAGES[tab];
    // The tab is chosen before the request, because updateView compares the answer with the
    // current tab.
    this.innerContainer.choose(tab);
    if (ranking) dispatchEvent(AppEvent.WEB_GET_RANKING_LIST_INFO, ranking);
    else this.innerContainer.show(bossPrefab(name));
  }
  _onLeftBtnClick(tab: number): void {
    this.curIndex = tab;
  }

  updateView(answer: Partial<Ranking>): void {
    const page = PAGES[this.curIndex];
    // Drops an answer for a tab that the player has already left, and one without data.
    if (!answer.data || answer.data.type !== page?.ranking) return;
    HallModel.worldBossRankInfo = answer;
    this.innerContainer.show(bossPrefab(page.name));
  }
}
