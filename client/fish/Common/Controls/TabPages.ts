import { Component, isValid, type Node, Ticket } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { tellNotFetched } from '#main/Util/notFetched';
import { make, type Template } from '../template.ts';
import { type LabelButton, pressTab } from './LabelButton.ts';

/** Shows one page at a time in its node. Of overlapping loads only the newest is shown. */
export class TabPages extends Component {
  tabs: LabelButton[] = [];
  /** The tag of the chosen tab: an answer for another one has come too late. */
  chosen: number | null = null;
  /** Null while the page loads. */
  page: Node | null = null;
  private wanted = new Ticket();

  /** Marks a tab and takes away the page before, also one that is still on its way. */
  choose(tag: number): void {
    this.chosen = tag;
    pressTab(this.tabs, tag);
    this.clear();
  }

  /**
   * Shows a prefab, by its path or as a template; the present page stays until then. `fill` gets the page after its `onLoad`,
   * `prepare` is called just before that.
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
  /** No tab stays chosen, so that a tap on the same one tries again. */
  private giveUp(path: string): void {
    if (!isValid(this)) return;
    this.chosen = null;
    pressTab(this.tabs, null);
    tellNotFetched(path);
  }

  clear(): void {
    this.wanted.next();
    this.page?.destroy();
    this.page = null;
  }
}
