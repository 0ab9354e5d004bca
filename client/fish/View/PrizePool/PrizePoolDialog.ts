/*
 * Shows one page per tab and offers to join or leave the pool. Tabs without records open at once.
 * For those with records a click only sends a request, and the page opens when `selectType` is
 * called. Whether the player is in a room is determined once in `onLoad`, and decides the visible
 * tabs, the remembered tab and what the join button does.
 */
import type { Button } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { pressTab } from '../../Common/Controls/LabelButton.ts';
import type { TabPages } from '../../Common/Controls/TabPages.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_ROOM_ID, ENYM_INNER_TYPE, ENUM_PRIZE_POOL_TYPE as TAB } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FishStorageModel } from '../../Models/FishStorageModel.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { isIn } from '../../Models/whereabouts.ts';
import { askForRecords } from './records.ts';

/** The page of each tab. */
const PAGES = ['pool_guid', 'pool_des', 'pool_winner_list', 'pool_my_list', 'probablity'].map(
  name => `prefab/prize_pool/prefab_prize_${name}`,
);

/** Explains the prize pool and lists its winners. The player can join or leave the pool here. */
export class PrizePoolDialog extends BaseDialog {
  pages!: TabPages;
  joinPoolBtn!: Button;
  exitPoolBtn!: Button;

  private inRoom = false;
  private tab = TAB.poolGuid;
  /** The last selected tab with records, and those that the player has left before their response arrived. */
  private awaited: TAB | null = null;
  /**
   * Example: the player clicks the winners and then the rules. The winners are put here, and when
   * `selectType` is called for them, it removes them again without opening their page.
   */
  private left = new Set<TAB>();

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_JOIN_PRIZE_POOL_STATE: () => this.showButtons(true) });
    this.inRoom = isIn('game');
    // In a room the guide tab is hidden, in the hall the description tab.
    this.pages.tabs[this.inRoom ? TAB.poolGuid : TAB.poolDes].node.active = false;
    for (const tab of this.pages.tabs) tab.setCallback(tag => this.onClickTab(tag));
    if (this.inRoom) this.tab = FishStorageModel.prizePoolType;
    this.showButtons(true);
  }
  override start(): void {
    this.open(this.tab);
  }
  override onDestroy(): void {
    super.onDestroy();
    // Only a room remembers its tab. `PrizePoolNode` uses the same value when it is clicked.
    if (this.inRoom) FishStorageModel.prizePoolType = this.tab;
  }

  selectType(tab: TAB): void {
    if (tab === this.awaited) this.awaited = null;
    // `delete` returns true if the player had left this tab. That uses up the entry, so the next
    // response for the tab opens it again.
    if (tab !== TAB.poolGuid && !this.left.delete(tab)) this.open(tab);
  }
  private open(tab: TAB): void {
    this.tab = tab;
    this.markTab();
    // The buttons are set after the page is shown, and the probability page has none. `PAGES` is
    // indexed by the tab value, so its order must match the enum.
    this.pages.show(PAGES[tab], () => this.showButtons(tab !== TAB.probablity));
  }
  private markTab(): void {
    pressTab(this.pages.tabs, this.tab);
  }
  private onClickTab(tab: TAB): void {
    if (this.awaited !== null) this.left.add(this.awaited);
    // The clicked tab is wanted again, even if it was the awaited one or had been left earlier.
    this.left.delete(tab);
    this.awaited = askForRecords(tab) ? tab : null;
    // While records are awaited, `this.tab` is still the old tab, so `markTab` keeps the button
    // pressed that belongs to the visible page.
    if (this.awaited === null) this.open(tab);
    else this.markTab();
  }

  private showButtons(shown: boolean): void {
    // In the hall nobody counts as joined, so only the join button can appear there.
    const joined = this.inRoom && GameModel.getIsJoinPrizePool();
    this.joinPoolBtn.node.active = shown && !joined;
    this.exitPoolBtn.node.active = shown && joined;
  }
  onClickButton(_event: unknown, data: string): void {
    const joins = data === 'join';
    CommonUtil.delayBtnClick(joins ? this.joinPoolBtn : this.exitPoolBtn, 0.5);
    // a player who leaves the pool here must not join it again because of an earlier choice in the hall
    HallModel.autoJoinPool = joins && !this.inRoom;
    // In a room the request is sent directly and the dialog stays open. From the hall the player
    // is first taken to a room, where `PrizePoolNode` sends the request because `autoJoinPool` is
    // set.
    if (this.inRoom) return dispatchEvent(AppEvent.REQ_JOIN_PRIZE_POOL, joins);
    this.onClose();
    dispatchEvent(AppEvent.EVT_INNER_LINK, {
      nInnerType: ENYM_INNER_TYPE.kInnerTypeGame,
      nFstLevel: ENUM_ROOM_ID.DEEP_SEA_ADVENTURE,
    });
  }
}
