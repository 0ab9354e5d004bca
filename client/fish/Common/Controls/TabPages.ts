import { Component, isValid, type Node, Ticket } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { tellNotFetched } from '#main/Util/notFetched';
import { make, type Template } from '../template.ts';
import { type LabelButton, pressTab } from './LabelButton.ts';

/** Shows one page at a time in its node. If several pages load at the same time, only the last requested one is shown. */
export class TabPages extends Component {
  tabs: LabelButton[] = [];
  /** Tag of the selected tab. Responses for other tabs are ignored. */
  chosen: number | null = null;
  /** Null while the page loads. */
  page: Node | null = null;
  private wanted = new Ticket();

  /** Selects a tab and removes the previous page, even if that is still loading. */
  choose(tag: number): void {
    this.chosen = tag;
    this.markTab();
    this.clear();
  }
  /** Selects the tab of the visible page again, after a tap on another tab. */
  markTab(): void {
    pressTab(this.tabs, this.chosen);
  }

  /**
   * Shows a prefab, given as a path or a template. The current page stays until the new one has loaded. `prepare` is called just
   * before the new page's `onLoad`, and `fill` after it.
   */
  show(source: string | Template, fill?: (page: Node) => void, prepare?: () => void): void {
    const mine = this.wanted.next();
    const put = (template: Template): void => {
      if (!mine.current || !isValid(this)) return;
      this.page?.destroy();
      const page = make(template);
      this.page = page;
      prepare?.();
      this.node.add(page);
      fill?.(page);
    };
    if (typeof source === 'string') CommonUtil.loadPrefab(source, put, false, () => mine.current && this.giveUp(source));
    else put(source);
  }
  /** Deselects the tab, so that the player can tap it again. */
  private giveUp(path: string): void {
    if (!isValid(this)) return;
    this.chosen = null;
    this.markTab();
    tellNotFetched(path);
  }

  clear(): void {
    this.wanted.next();
    this.page?.destroy();
    this.page = null;
  }
}
