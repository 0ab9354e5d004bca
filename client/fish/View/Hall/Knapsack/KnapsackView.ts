import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { TabPages } from '../../../Common/Controls/TabPages.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_KNAPSACK_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { KpRecyclePanel } from './Recycle/KpRecyclePanel.ts';

const PANELS = {
  [ENUM_KNAPSACK_TYPE.backPack]: 'prefab/knapsack/prefab_knapsack_pack_panel',
  [ENUM_KNAPSACK_TYPE.recycle]: 'prefab/knapsack/recycle/prefab_knapsack_recycle_panel',
};

/** The backpack, with a second tab for recycling. A tap on a tab sends a request, and the response opens the page. */
export class KnapsackView extends BaseDialog {
  pages!: TabPages;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_CAUGHT_UP: () => this.pages.chosen !== null && this.onClickSelectButton(this.pages.chosen) });
  }

  selectType(tab: ENUM_KNAPSACK_TYPE): void {
    const open = tab === this.pages.chosen && this.pages.page?.get(KpRecyclePanel);
    // a new panel would select another prop, and the player may tap the same place again
    if (open) return open.refreshView();
    this.pages.choose(tab);
    this.pages.show(PANELS[tab]);
  }
  onClickSelectButton(tab: ENUM_KNAPSACK_TYPE): void {
    this.pages.markTab();
    if (tab === ENUM_KNAPSACK_TYPE.backPack) dispatchEvent(AppEvent.WEB_GET_KNAPSACK_INFO, true);
    else dispatchEvent(AppEvent.WEB_GET_RECYCLE_PROP_LIST);
  }
}
