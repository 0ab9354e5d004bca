import { Component, type List, type Node, now } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import type { TabPages } from '../../Common/Controls/TabPages.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ACTIVEPAGE, ENUM_ACTIVE_TYPE, ENUM_LUA_ACTIVE_TYPE, ENUM_MESSAGE, type LUAACTIVEINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { askForListAgain, markRead } from '../../Net/Web/activities/marks.ts';
import type { ReadPage } from '../../Net/Web/activities/types.ts';
import { ActiveLabelBtn } from './ActiveLabelBtn.ts';
import { ActiveMessage } from './ActiveMessage.ts';
import { ActivePage } from './ActivePage.ts';
import { ActivePicture } from './ActivePicture.ts';
import { TEMPLATES } from './templates.ts';

const NONE = -1;
const placeholder = (): ACTIVEPAGE => Object.assign(new ACTIVEPAGE(), { title: '敬请期待', quantity: 0 });

/**
 * A list of titles, and the page of the selected one. It is used in the activity centre and on the second tab of the carnival.
 */
export class ActivityBrowser extends Component {
  leftBtnList!: List;
  activeInfoPanle!: TabPages;
  waitPicture!: Node;
  noMessage!: Node;
  /** Called when something was read or collected. */
  onChange = (): void => {};
  private kind = ENUM_ACTIVE_TYPE.active;
  /** A copy of the list, so that updates from the server don't move the titles while the player is tapping. */
  private entries: ACTIVEPAGE[] = [];
  private selected = NONE;
  /** Id of the visible page. The player may already have selected another one. */
  private shown = NONE;
  /** Where the list of the visible page was before the page was created again. */
  private offset: ActivePage['offset'] = null;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_CREATE_LUA_ACTIVE: data => this.createLuaActiveContent(data),
      NTF_CHANGE_ACTIVE_MESSAGE_CONTENT: data => this.changeActiveContent(data),
      NTF_UPDATE_RED_ROT: () => this.renewDots(),
      NTF_CAUGHT_UP: () => this.askAgain(),
    });
  }

  /**
   * Shows a list, and opens the entry with the id `wanted`, or the first one. `again` is true if the list was loaded again
   * because a page had expired.
   */
  initContent(kind: ENUM_ACTIVE_TYPE, list: readonly ACTIVEPAGE[], wanted = NONE, again = false): void {
    const isNotices = kind === ENUM_ACTIVE_TYPE.message;
    this.kind = kind;
    this.entries = list.map(entry => ({ ...entry }));
    this.selected = NONE;
    this.showOnly(list.length ? null : isNotices ? this.noMessage : this.waitPicture);
    const isLinkedNotice = isNotices && wanted > 0 && list.length > 0;
    if (!isNotices && wanted > 0 && !this.changeList(wanted)) {
      prompt('活动已过期,请刷新后重试哦!');
      dispatchEvent(AppEvent.NTF_OPEN_ASSIGN_ACTIVE_FAILED, wanted);
    }
    // notices keep their order, and the server knows whether the linked one exists
    const first = isLinkedNotice
      ? Object.assign(new ACTIVEPAGE(), { id: wanted })
      : this.entries.find(({ template }) => template !== ENUM_LUA_ACTIVE_TYPE.LUCK_DRAW);
    if (!list.length && !isNotices) this.entries.push(placeholder());
    if (first) this.getActiveDetailedInfo(first, again);
    this.updataPageBtnList();
    this.leftBtnList.scrollTo('start');
  }

  onClickSelectButton(entry: ACTIVEPAGE): void {
    if (entry.template === ENUM_LUA_ACTIVE_TYPE.LUCK_DRAW) {
      this.read(entry.id);
      dispatchEvent(AppEvent.VIEW_OPEN_LUCK_DRAW_DLG, HallModel.luckDrawSwitch);
    } else this.getActiveDetailedInfo(entry, false);
    this.updataPageBtnList();
  }

  onRefreshItem(row: Node, index: number): void {
    const entry = this.entries[index];
    const title = row.get(ActiveLabelBtn)!;
    title.show(entry, entry.id === this.selected, () => this.onClickSelectButton(entry));
    title.button.giveBack = () => this.returnToPage();
  }

  /** Swaps an entry with the first one. Returns false if it doesn't exist. */
  private changeList(id: number): boolean {
    const { entries } = this;
    const at = entries.findIndex(entry => entry.id === id);
    if (at > 0) [entries[0], entries[at]] = [entries[at], entries[0]];
    return at >= 0;
  }

  private getActiveDetailedInfo({ id, type, template, timestamp, countdown }: ACTIVEPAGE, again: boolean): void {
    this.selected = id;
    const nType = this.kind;
    const info = TEMPLATES[template as ENUM_LUA_ACTIVE_TYPE]?.info;
    if (nType === ENUM_ACTIVE_TYPE.message || type === ENUM_MESSAGE.PICTURE || type === ENUM_MESSAGE.HTML5) {
      dispatchEvent(AppEvent.WEB_GET_MESSAGE_INFO, { nType, activeId: id, again });
    } else if (now() - timestamp > 1000 * countdown) {
      prompt('活动已过期');
      if (again) this.showOnly(this.waitPicture);
      else askForListAgain(nType);
    } else if (info) dispatchEvent(info, { nType, activeId: id, activeLuaType: template });
  }

  /** Selects the visible page again if the selected one can't be loaded. */
  private returnToPage(): void {
    if (!this.activeInfoPanle.page || this.selected === this.shown) return;
    this.selected = this.shown;
    this.updataPageBtnList();
  }
  private askAgain(): void {
    const shown = this.entries.find(({ id }) => id === this.selected);
    if (shown) this.getActiveDetailedInfo(shown, false);
  }

  private createLuaActiveContent(record: LUAACTIVEINFO): void {
    if (record.id !== this.selected) return;
    const { page } = this.activeInfoPanle;
    if (record.id !== this.shown) this.offset = null;
    // while the page is being created again, it has no list
    else if (page) this.offset = page.get(ActivePage)?.list?.offset;
    this.showOnly(null);
    this.shown = record.id;
    this.read(record.id);
    const prefab = TEMPLATES[record.type]?.prefab;
    const isElsewhere = record.type === ENUM_LUA_ACTIVE_TYPE.GROWTH_FUND && this.kind !== ENUM_ACTIVE_TYPE.newPlayer;
    if (!prefab || isElsewhere) return;
    // while the prefab is loading, another dialog may set its own page
    const prepare = (): void => void (HallModel.activeInfo = record);
    const fill = (page: Node): void => void (page.get(ActivePage)!.offset = this.offset);
    this.activeInfoPanle.show(typeof prefab === 'string' ? prefab : prefab(record), fill, prepare);
  }

  private changeActiveContent(answer: ReadPage): void {
    const { id, type, content } = answer.data;
    if (id !== this.selected) return;
    this.showOnly(type === ENUM_MESSAGE.UNKNOWN ? this.waitPicture : null);
    this.shown = id;
    this.read(id);
    if (type === ENUM_MESSAGE.MESSAGE_CUSTOM)
      this.activeInfoPanle.show('prefab/active/prefab_active_message', page =>
        page.get(ActiveMessage)!.createMessagePlane(answer),
      );
    else if (type === ENUM_MESSAGE.PICTURE && this.kind !== ENUM_ACTIVE_TYPE.message)
      this.activeInfoPanle.show('prefab/active/prefab_active_picture', page =>
        page.get(ActivePicture)!.refresh(content.url, content.extra),
      );
  }

  private read(id: number): void {
    markRead(id, this.kind);
    this.renewDots();
  }
  /** Updates the red dots of the titles, without changing their order. */
  private renewDots(): void {
    const { activitys, notices } = HallModel.activeListInfo;
    const listed = [...activitys, ...notices, ...HallModel.carnivaListInfo.activitys];
    for (const entry of this.entries) {
      const { status, quantity } = listed.find(({ id }) => id === entry.id) ?? entry;
      Object.assign(entry, { status, quantity });
    }
    this.updataPageBtnList();
  }

  private updataPageBtnList(): void {
    this.leftBtnList.setCount(this.entries.length);
    this.onChange();
  }

  /** Removes the page and shows only this notice. */
  private showOnly(notice: Node | null): void {
    this.activeInfoPanle.clear();
    for (const node of [this.waitPicture, this.noMessage]) node.active = node === notice;
  }
}
