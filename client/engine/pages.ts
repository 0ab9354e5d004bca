/*
 * Lays out pages in a row or column, lets the view come to rest on a page after a swipe, and marks
 * the current page with dots. `letGo` and `roll` only start a move; the current page changes when
 * `rested` finds the view on another one, and then the handlers run. `scrollToPage` sets the page
 * beforehand, so `rested` finds no change there and calls no handlers. `placePages` has to run
 * again whenever the pages or the size of the view change.
 */
import type { HandlersProp } from './component.ts';
import { callHandlers, type Handler, toHandlers } from './handler.ts';
import { Layout } from './layout.ts';
import { Node } from './node.ts';
import { type ScrollProps, ScrollView } from './scroll.ts';

const TURN_SECONDS = 0.25;
/** A swipe with this speed turns the page, however short it was. */
const FLICK = 250;
const FADED = 90;

/** A view that scrolls page by page. Each child of the tag is a page. */
export class PageView extends ScrollView {
  declare readonly props: ScrollProps<PageView, 'dot'> & { onPage?: HandlersProp };

  /** Creates a dot of the page indicator. Without it, there is no indicator. */
  dot: (() => Node) | null = null;
  private turns: Handler[] = [];
  private page = 0;
  /**
   * Stays null until `indicator` is first read, which `placePages` does only when `dot` is set.
   */
  private dots: Node | null = null;

  constructor() {
    super();
    this.horizontal = true;
  }

  /** Called when the player has turned to another page. */
  get onPage(): Handler[] {
    return this.turns;
  }
  set onPage(value: HandlersProp) {
    this.turns = toHandlers(value);
  }
  get currentPage(): number {
    return this.page;
  }
  get pages(): readonly Node[] {
    return this.content.children;
  }
  /** The page indicator: a row of dots. */
  get indicator(): Node {
    if (!this.dots) {
      this.dots = new Node();
      const { x, y, width } = this.node.content();
      this.dots.setPosition(x + width / 2, y + 14);
      this.dots.addComponent(new Layout()).gap = 12;
      this.node.add(this.dots, 1);
    }
    return this.dots;
  }

  addPage(page: Node): void {
    this.content.add(page);
    this.placePages();
  }
  removeAllPages(): void {
    this.content.destroyChildren();
    this.placePages();
  }
  scrollToPage(index: number, seconds = 0): void {
    this.page = this.existing(index);
    this.markDot();
    this.moveTo(this.page * this.pageLength, seconds);
  }

  override onPrepare(): void {
    this.placePages();
  }
  override onReshaped(): void {
    super.onReshaped();
    this.placePages();
  }

  private get pageLength(): number {
    return this.horizontal ? this.node.width : this.node.height;
  }
  private existing(index: number): number {
    // With no pages the result is 0. With three pages, 7 becomes 2 and −1 becomes 0.
    return Math.min(Math.max(index, 0), Math.max(0, this.pages.length - 1));
  }
  private placePages(): void {
    const { content, pages, pageLength } = this;
    pages.forEach((p, i) => {
      // A page sits in the middle of its stretch: with a length of 200, at 100, 300 and 500.
      // Columns run downwards, so y is negative there.
      if (this.horizontal) p.x = (i + 0.5) * pageLength;
      else p.y = -(i + 0.5) * pageLength;
    });
    if (this.horizontal) content.width = pages.length * pageLength;
    else content.height = pages.length * pageLength;
    this.page = this.existing(this.page);
    if (!this.dot) return;
    const { indicator } = this;
    while (indicator.children.length > pages.length) indicator.children.at(-1)!.destroy();
    while (indicator.children.length < pages.length) indicator.add(this.dot());
    this.markDot();
  }
  private markDot(): void {
    this.dots?.children.forEach((d, i) => {
      d.opacity = i === this.page ? 255 : FADED;
    });
  }

  protected override letGo(speed: number): void {
    const place = this.at / this.pageLength;
    let next = Math.round(place);
    // At 1.2 pages, a quick swipe forward gives 2, a quick one back gives 1, and a slow one is
    // rounded to 1.
    if (speed > FLICK) next = Math.floor(place) + 1;
    else if (speed < -FLICK) next = Math.ceil(place) - 1;
    // However far the swipe went, it turns at most one page from the current one.
    next = this.existing(Math.min(Math.max(next, this.page - 1), this.page + 1));
    this.moveTo(next * this.pageLength, TURN_SECONDS);
  }
  protected override roll(by: number): void {
    // Only the sign of `by` counts. Until `rested` updates the page, further calls aim at the same
    // page.
    this.moveTo(this.existing(this.page + Math.sign(by)) * this.pageLength, TURN_SECONDS);
  }
  protected override rested(): void {
    const now = this.existing(Math.round(this.at / this.pageLength));
    if (now === this.page) return;
    this.page = now;
    this.markDot();
    callHandlers(this.turns, this.node, this, this.data);
  }
}
