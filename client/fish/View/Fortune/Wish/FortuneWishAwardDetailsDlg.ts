/*
 * Switches between the current draw of a prize and its previous winners. The title calls
 * `changePage` when its page changes. The left page is shown immediately from `leftInfo` or the
 * model, whereas the right page first sends a request and is shown by `showPast` when the draws
 * arrive.
 */
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { TabPages } from '../../../Common/Controls/TabPages.ts';
import type { Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_CHANGE_PAGE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { PastDraw, WishItem } from '../../../Net/Web/fortune/types.ts';
import { FortuneWishAwardDetailPanel } from './FortuneWishAwardDetailPanel.ts';
import type { FortuneWishCommonTitle } from './FortuneWishCommonTitle.ts';
import { FortuneWishPassRecordPanel } from './FortuneWishPassRecordPanel.ts';

/** A prize of the wish pool, with its current draw and its previous winners. */
export class FortuneWishAwardDetailsDlg extends BaseDialog {
  title!: FortuneWishCommonTitle;
  showNode!: TabPages;
  leftPrefab!: Template;
  rigthPrefab!: Template;
  leftInfo: WishItem | null = null;

  override onLoad(): void {
    super.onLoad();
    this.title.callBack = page => this.changePage(page);
    // Assigning `curPage` also presses the left tab and runs `changePage`, so the tabs and the
    // content stay together.
    for (const tab of this.title.tabs) tab.giveBack = () => (this.title.curPage = ENUM_CHANGE_PAGE.left);
    hearWhileAlive(this, { NTF_CREATE_RECORD_BACK: draws => this.showPast(draws) });
  }

  private changePage(page: ENUM_CHANGE_PAGE): void {
    // It may still be null when the title reports a page, and then nothing is shown. Its `gid`
    // stays the key for finding a newer draw; if the list has none, this item is shown again.
    const opened = this.leftInfo;
    if (!opened) return;
    // The old page stays visible until the answer arrives.
    if (page === ENUM_CHANGE_PAGE.right) return dispatchEvent(AppEvent.WEB_WISH_PLAYBACK, opened.gid);
    // a new draw may have started while the player was looking at the previous winners
    const item = (this.showNode.page && HallModel.wishInfo.oList?.find(({ gid }) => gid === opened.gid)) || opened;
    this.showNode.show(this.leftPrefab, node => {
      node.get(FortuneWishAwardDetailPanel)!.oInfo = item;
    });
  }

  private showPast(draws: PastDraw[]): void {
    // The player may have returned to the left page before the answer came. Without this check,
    // the winners would replace the draw under the wrong tab.
    if (this.title.curPage !== ENUM_CHANGE_PAGE.right) return;
    this.showNode.show(this.rigthPrefab, node => {
      node.get(FortuneWishPassRecordPanel)!.oInfo = draws;
    });
  }
}
