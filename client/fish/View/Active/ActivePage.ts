import { Component, type List, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { countDown } from '../../Common/Countdown.ts';
import { showAddress } from '../../Common/propLooks.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ACTIVE_STAUST, type LUAACTIVEINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import type { Refresh } from '../../Net/Web/activities/pages.ts';
import type { PageHead, PageKind, TemplatePages } from '../../Net/Web/activities/types.ts';
import type { InLink } from '../../Net/Web/types.ts';

/**
 * Base class for the pages of activities. It reads the data from `HallModel`. Nodes on the page get the data and the remaining
 * time from here.
 */
export abstract class ActivePage<K extends PageKind = PageKind> extends Component {
  protected abstract readonly kind: K;
  /** The event with new data for this page. The page is then updated. */
  protected readonly refreshedBy: Refresh | null = null;
  protected info: Partial<TemplatePages[K]> = {};
  activeId = -1;
  /** The rows of a long page. */
  list?: List;
  /** Where the list starts if the page is created again. The player may tap the same place again, so nothing may move. */
  offset?: List['offset'] | null;
  /** Seconds until the activity ends or starts. */
  left = 0;

  override onLoad(): void {
    super.onLoad();
    this.activeId = HallModel.activeInfo.id;
    this.take();
    if (this.refreshedBy) hearWhileAlive(this, { [this.refreshedBy]: (record: LUAACTIVEINFO) => this.renew(record) });
  }
  override start(): void {
    super.start();
    this.initView();
    if (this.offset) this.list?.scrollTo(this.offset);
  }

  onClickRule(): void {
    openRules(this.head.rulestr);
  }

  protected abstract initView(): void;
  /** Shows new data. */
  protected updateView(): void {
    this.initView();
  }

  /** Activities stay in the list for a while after their end, so that players can see the results and collect awards. */
  protected get isOver(): boolean {
    return this.head.status === ACTIVE_STAUST.END;
  }

  get head(): Partial<PageHead> {
    return this.info;
  }

  private renew(record: LUAACTIVEINFO): void {
    // the player may have opened another activity with the same kind of page
    if (record.id !== this.activeId) return;
    HallModel.activeInfo = record;
    this.take();
    this.updateView();
  }

  private take(): void {
    this.info = HallModel.activeData(this.kind);
    const { remain = 0, status } = this.head;
    this.left = remain;
    if (status === ACTIVE_STAUST.RUNNING) countDown(this.node, remain, left => (this.left = left));
  }
}

/** The page that contains a node. The activity centre and the carnival can be open at the same time, each with its own page. */
export function pageUnder(node: Node): ActivePage {
  return node.get(ActivePage) ?? pageUnder(node.parent!);
}

export function openRules(text?: string): void {
  if (text) dispatchEvent(AppEvent.VIEW_OPEN_ACTIVE_RULE_DIALOG, text);
}

/** Follows a link on the page. It closes the activity centre and the carnival, because the page can be in either of them. */
export function leaveFor({ link, value }: InLink): void {
  dispatchEvent(AppEvent.VIEW_CLOSE_ACTIVE_DIALOG);
  dispatchEvent(AppEvent.VIEW_CLOSE_CARNIVAL_DIALOG);
  dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: link, nFstLevel: value });
}

export function showBanner(sprite: Sprite, address?: string): void {
  sprite.node.active = !!address;
  if (address) showAddress(sprite, address);
}

/** Some servers send milliseconds instead of seconds. */
const toMs = (time = 0): number => (time < 1e11 ? time * 1000 : time);

export const periodText = ({ start_time, end_time }: Partial<PageHead>, date = DateUtil.getYearMonthDayString): string =>
  `${date(toMs(start_time))}-${date(toMs(end_time))}`;
