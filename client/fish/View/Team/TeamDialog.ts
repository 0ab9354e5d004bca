import { BaseDialog } from '#main/Common/BaseDialog';
import type { TabPages } from '../../Common/Controls/TabPages.ts';

const PAGES = ['prefab/team/prefab_team_create_view', 'prefab/team/prefab_team_join_view'];

/** Lets the player create a team or join one. */
export class TeamDialog extends BaseDialog {
  pages!: TabPages;

  override start(): void {
    this.onClickSelectButton(0);
  }
  onClickSelectButton(tab: number): void {
    this.pages.choose(tab);
    this.pages.show(PAGES[tab]);
  }
}
