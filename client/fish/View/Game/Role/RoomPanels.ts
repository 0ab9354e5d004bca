import { instantiate, moveTo, type Node, type Point, resources } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { EventType, type ScrollSelectEvent, UIScrollSelect } from '../../../Common/UIScrollSelect.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, ENUM_ROOM_TOP_FUNC_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { PREFAB } from '../../../Core/AppRes.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { FishMoratorium } from '../Binggo/FishMoratorium.ts';
import { layerOf } from '../layers.ts';
import { SeatNodes } from './SeatNodes.ts';
import { SeatPlayers } from './SeatPlayers.ts';

const { task, ship, Boss } = ENUM_ROOM_TOP_FUNC_TYPE;
const { autoFire, changeShip, unKnow } = ENUM_NEW_PLAYER_GUIDE_ID;
export const GUIDE_HAND = 'unForceGuide';

type Entry = '_topTaskNode' | '_curSelPirateNode' | '_worldBossPanel';
const ENTRIES: Record<Entry, string> = {
  _topTaskNode: 'game/prefabVORN/roomTopTask/prefab_room_top_task',
  _curSelPirateNode: 'game/prefabVORN/pirateTreasure/prefab_room_top_pirate_treasure',
  _worldBossPanel: 'game/prefabVORN/worldBoss/prefab_world_boss_panel',
};

/** A hand on a control ends its guide when the control is used. */
export const endGuide = (id: ENUM_NEW_PLAYER_GUIDE_ID): void =>
  dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id, stage: 1 });

/** What hangs at the edges of the room: the carousel at the top, countdowns, tasks and ranks. */
export class RoomPanels extends SeatPlayers {
  roomTopPanel: Node | null = null;
  moratorium: Node | null = null;
  /** Places of the rank badges. */
  rankPosNodes: Node[] = [];
  limitTaskPanel: (() => Node) | null = null;
  limitTaskRank: (() => Node) | null = null;
  prizePoolNode: (() => Node) | null = null;
  bossShowTime: (() => Node) | null = null;

  _topTaskNode: Node | null = null;
  _curSelPirateNode: Node | null = null;
  _worldBossPanel: Node | null = null;
  private bossIsHere = false;
  _prizePoolNode: Node | null = null;
  _limitTaskNode: Node | null = null;
  _limitTaskRank = new SeatNodes(this);
  _bossComeTime: Node | null = null;
  _worldBossTime: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    if (GameModel.worldBossInfo.bossState >= 0) this.showWorldBossPanel();
  }
  override delPlayer(seat: number): void {
    super.delPlayer(seat);
    this._limitTaskRank.remove(seat);
  }
  protected clearPanels(): void {
    this.closeBossComeTime();
    this.closeLimitTimeTask();
    this.onCloseFishMoratorium();
    this.onClearRank();
    this.saveFront();
    this.hideWorldBossComeTime();
    this.carousel?.destroyAllChild();
    this._topTaskNode = this._curSelPirateNode = this._worldBossPanel = null;
    this.openTop();
    this._prizePoolNode?.destroy();
    this._prizePoolNode = null;
  }

  // ---- the carousel

  private get carousel(): UIScrollSelect | null {
    return this.roomTopPanel?.get(UIScrollSelect) ?? null;
  }
  private addEntry(entry: Entry, isWanted = () => true): void {
    if (this[entry] || !resources.has(ENTRIES[entry], 'module')) return;
    this.load(ENTRIES[entry], prefab => {
      const content = this.roomTopPanel?.child('touchNode')?.child('content');
      if (this[entry] || !isWanted() || !content || !this.carousel) return;
      const node = instantiate(prefab);
      this[entry] = node;
      this.openTop();
      node.anchorX = 0.5;
      node.anchorY = 1;
      content.add(node);
      this.carousel.addChildNode(node);
      node.y = -10;
      if (entry === '_topTaskNode') this.topTaskSchChange();
      if (entry === '_worldBossPanel') this.carousel.canTouch = false;
      this.checkShowTopViewByLocation();
    });
  }
  checkShowTopViewByLocation(): void {
    const { _topTaskNode: tasks, _curSelPirateNode: pirate, _worldBossPanel: boss, carousel } = this;
    if (tasks && pirate) carousel?.scrollToNode(FishStorageModel.roomTopLastShowType === ship ? pirate : tasks, false);
    else if (tasks && boss) carousel?.scrollToNode(boss, true, true);
  }
  onChangeRoomTopView(type: ENUM_ROOM_TOP_FUNC_TYPE): void {
    const entries = { [task]: this._topTaskNode, [ship]: this._curSelPirateNode, [Boss]: this._worldBossPanel };
    const entry = entries[type as keyof typeof entries];
    if (entry) this.carousel?.scrollToNode(entry);
  }
  scrolRoomTopEvent({ type }: ScrollSelectEvent): void {
    if (type !== EventType.SCROLL_END) return;
    this.saveFront();
    if (this.carousel?.getCurMidNode() === this._curSelPirateNode && this.roomTopPanel?.child(GUIDE_HAND)) endGuide(changeShip);
  }
  private saveFront(): void {
    const front = this.carousel?.getCurMidNode();
    if (front) FishStorageModel.roomTopLastShowType = front === this._curSelPirateNode ? ship : task;
  }

  showTopTask(): void {
    if (GameModel.topTaskInfo.id === -1) return;
    // asked for again after a refused claim
    if (this._topTaskNode) this.topTaskSchChange();
    else this.addEntry('_topTaskNode');
  }
  topTaskSchChange(): void {
    layerOf<{ updateView(): void }>(this._topTaskNode).updateView?.();
  }
  onShowRoomCurSelPirate(): void {
    if (GameModel.curSelPirateInfo.id !== -1) this.addEntry('_curSelPirateNode');
  }
  showWorldBossPanel(): void {
    this.bossIsHere = true;
    this.addEntry('_worldBossPanel', () => this.bossIsHere);
  }
  /** With a task bar behind it, it is scrolled away. */
  hideWorldBossPanel(): void {
    this.bossIsHere = false;
    if (!this._worldBossPanel || !this.carousel) return;
    this.carousel.canTouch = true;
    this.carousel.destroyChildNode(this._worldBossPanel, !!this._topTaskNode);
    this._worldBossPanel = null;
    this.openTop();
  }
  /** Without entries the carousel would only keep touches from the field. */
  private openTop(): void {
    if (this.roomTopPanel) this.roomTopPanel.active = !!(this._topTaskNode || this._curSelPirateNode || this._worldBossPanel);
  }

  // ---- pool and tasks

  _onShowPrizePoolNode(): void {
    if (this._prizePoolNode || !this.prizePoolNode) return;
    const { DEVICE_W: w, DEVICE_H: h, SCALE_FIT: f } = WindowUtil;
    this._prizePoolNode = this.prizePoolNode();
    this._prizePoolNode.scale *= f;
    this.slideIn(this._prizePoolNode, { x: w / 2, y: h + 48 * f }, { x: w / 2, y: h - 48 * f });
  }
  showLimitTimeTask(): void {
    if (this._limitTaskNode || !this.limitTaskPanel) return;
    const { DEVICE_W: w, DEVICE_H: h, SCALE_X, SCALE_Y } = WindowUtil;
    const y = h - 155 * SCALE_Y;
    this._limitTaskNode = this.limitTaskPanel();
    this.slideIn(this._limitTaskNode, { x: w + this._limitTaskNode.width * SCALE_X, y }, { x: w, y });
  }
  closeLimitTimeTask(): void {
    this._limitTaskNode?.destroy();
    this._limitTaskNode = null;
  }
  onShowTaskRank(): void {
    const ranks: number[] = GameModel.limitTimeTaskInfo?.rank ?? [];
    for (const [place, user] of ranks.entries()) {
      const seat = GameModel.tablePlayerInfo.get(user)?.seat_no;
      if (seat === undefined) return;
      if (!this._limitTaskRank.get(seat) && this.limitTaskRank) {
        const badge = this.limitTaskRank();
        this._limitTaskRank.put(seat, badge);
        this.rankPosNodes[GameConfig.getTopoSeat(seat)]?.add(badge);
      }
      layerOf<{ setRank(place: number): void }>(this._limitTaskRank.get(seat)).setRank?.(place + 1);
    }
  }
  onClearRank(): void {
    this._limitTaskRank.clear();
  }

  // ---- countdowns

  showBossComeTime(): void {
    if (this._bossComeTime || this._worldBossTime || !this.bossShowTime) return;
    this._bossComeTime = this.bossShowTime();
    this._bossComeTime.scale *= WindowUtil.SCALE_FIT;
    this.toCorner(this._bossComeTime);
    dispatchEvent(AppEvent.NTF_HIDE_UPGRADE_CONTENT);
  }
  closeBossComeTime(): void {
    this._bossComeTime?.destroy();
    this._bossComeTime = null;
  }
  showWorldBossComeTime(): void {
    this.closeBossComeTime();
    if (this._worldBossTime) return;
    this.load('game/prefabVORN/worldBoss/prefab_hsjl_time', prefab => {
      if (this._worldBossTime) return;
      this._worldBossTime = instantiate(prefab);
      this.toCorner(this._worldBossTime);
    });
  }
  hideWorldBossComeTime(): void {
    this._worldBossTime?.destroy();
    this._worldBossTime = null;
  }
  setBossComeView(visible: boolean): void {
    for (const countdown of [this._bossComeTime, this._worldBossTime]) if (countdown) countdown.active = visible;
  }
  private toCorner(countdown: Node): void {
    const { DEVICE_W, DEVICE_H, SCALE_X, SCALE_Y } = WindowUtil;
    const y = DEVICE_H - 170 * SCALE_Y;
    this.slideIn(countdown, { x: DEVICE_W / 2, y }, { x: 116 * SCALE_X, y });
  }
  private slideIn(node: Node, from: Point, to: Point): void {
    node.setPosition(from.x, from.y);
    node.run(moveTo(1, to.x, to.y));
    this.node.add(node);
  }

  onShowFishMoratorium({ remain }: { remain: number }): void {
    if (!this.moratorium) return;
    this.moratorium.active = true;
    const countdown = this.moratorium.get(FishMoratorium);
    if (countdown) countdown.nTime = remain;
  }
  onCloseFishMoratorium(): void {
    this.moratorium?.get(FishMoratorium)?.stopTime();
    if (this.moratorium) this.moratorium.active = false;
  }

  // ---- hands that show a control

  onUnForceGuide(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    const forShip = id === changeShip && !!this._topTaskNode && !!this._curSelPirateNode && !!this.roomTopPanel;
    if ((id !== autoFire && !forShip) || !resources.has(PREFAB.UNFORCE_GUIDE, 'module')) return;
    this.load(PREFAB.UNFORCE_GUIDE, prefab => {
      const at = forShip ? { x: 40, y: -60 } : this.getTurretPos(GameModel.myRealSeat);
      if (!at || NewPlayerGuideModel.curRunUnForceGuideId !== unKnow) return;
      const hand = instantiate(prefab);
      hand.name = GUIDE_HAND;
      hand.setPosition(at.x, at.y);
      if (!forShip) hand.scale *= WindowUtil.SCALE_FIT;
      (forShip ? this.roomTopPanel! : this.node).add(hand);
      layerOf<{ refreshView(guide: unknown): void }>(hand).refreshView?.(NewPlayerGuideModel.getGuideById(id));
    });
  }
}
