/*
 * Holds the selected page of a dialog and reports changes to it. Clicks and assignments from
 * outside take the same path through the `curPage` setter.
 */
import { Component } from '#engine';
import { type LabelButton, pressTab } from '../../../Common/Controls/LabelButton.ts';
import { ENUM_CHANGE_PAGE } from '../../../Core/AppDef.ts';

/** The two tabs at the top of a wish dialog. */
export class FortuneWishCommonTitle extends Component {
  tabs: LabelButton[] = [];
  callBack: ((page: ENUM_CHANGE_PAGE) => void) | null = null;
  private _curPage = ENUM_CHANGE_PAGE.left;

  get curPage(): ENUM_CHANGE_PAGE {
    return this._curPage;
  }
  set curPage(page: ENUM_CHANGE_PAGE) {
    // Stored before the callback runs, because the dialogs read `curPage` while they fill their
    // content.
    this._curPage = page;
    pressTab(this.tabs, page);
    // Also runs if the page was already selected, which loads its content again.
    this.callBack?.(page);
  }

  onClickTab(page: ENUM_CHANGE_PAGE): void {
    this.curPage = page;
  }
}
