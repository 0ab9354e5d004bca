import { instantiate, type Node, touch } from '#engine';
import { EventType, type ScrollSelectEvent, UIScrollSelect } from '../../../Common/Lists/UIScrollSelect.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, ENUM_ROOM_TOP_FUNC_TYPE } from '../../../Core/AppDef.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { RoomTopPirate } from '../pirateTreasure/RoomTopPirate.ts';
import { viewOf } from '../Room/layers.ts';
import type { Member, RoomLayer } from '../RoomLayer.ts';
import type { RoomTopTask } from '../Task/RoomTopTask.ts';
import { endGuide, GUIDE_HAND } from './GuideHands.ts';

const { task, ship, Boss } = ENUM_ROOM_TOP_FUNC_TYPE;
const { changeShip } = ENUM_NEW_PLAYER_GUIDE_ID;

type Entry = '_topTaskNode' | '_curSelPirateNode' | '_worldBossPanel';
const ENTRIES: Record<Entry, string> = {
  _topTaskNode: 'game/prefabVORN/roomTopTask/prefab_room_top_task',
  _curSelPirateNode: 'game/prefabVORN/pirateTreasure/prefab_room_top_pirate_treasure',
  _worldBossPanel: 'game/prefabVORN/worldBoss/prefab_world_boss_panel',
};

/** The carousel at the upper edge, with room task, pirate ship and sea god. */
export class TopCarousel implements Member {
  roomTopPanel!: Node;

  private _topTaskNode: Node | null = null;
  private _curSelPirateNode: Node | null = null;
  private _worldBossPanel: Node | null = null;
  private bossIsHere = false;

  constructor(private layer: RoomLayer) {}

  load(): void {
    if (GameModel.worldBossInfo.bossState >= 0) this.showWorldBossPanel();
  }
  clear(): void {
    this.saveFront();
    this.carousel?.destroyAllChild();
    this._topTaskNode = this._curSelPirateNode = this._worldBossPanel = null;
    this.openTop();
  }

  /** Whether the task is in front of a pirate ship that the player can scroll to. */
  get hidesShip(): boolean {
    return !!this._topTaskNode && !!this._curSelPirateNode;
  }
  /** Whether the button for the treasure map can be seen. */
  get offersTreasure(): boolean {
    const ship = this._curSelPirateNode;
    return !!ship && this.carousel?.getCurMidNode() === ship && viewOf<RoomTopPirate>(ship).treBtn.node.active;
  }
  private get carousel(): UIScrollSelect | null {
    return this.roomTopPanel.get(UIScrollSelect) ?? null;
  }
  private addEntry(entry: Entry, isWanted = () => true): void {
    if (this[entry]) return;
    this.layer.load(ENTRIES[entry], prefab => {
      const content = this.roomTopPanel.child('touchNode')?.child('content');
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
    if (!entry) return;
    // remember this, or the task would move to the front when it has loaded
    if (type === ship) FishStorageModel.roomTopLastShowType = ship;
    this.carousel?.scrollToNode(entry);
  }
  scrolRoomTopEvent = ({ target, type }: ScrollSelectEvent): void => {
    // the carousel turns by itself
    if (type === EventType.SCROLL_START && !touch.handled && this._curSelPirateNode)
      viewOf<RoomTopPirate>(this._curSelPirateNode).offer.appear(target.deltaX / target.scrollSpeed);
    if (type !== EventType.SCROLL_END) return;
    this.saveFront();
    if (this.carousel?.getCurMidNode() === this._curSelPirateNode && this.roomTopPanel.child(GUIDE_HAND)) endGuide(changeShip);
  };
  private saveFront(): void {
    const front = this.carousel?.getCurMidNode();
    if (front) FishStorageModel.roomTopLastShowType = front === this._curSelPirateNode ? ship : task;
  }

  showTopTask = (): void => {
    if (GameModel.topTaskInfo.id === -1) return;
    // the task may already be there, if it was requested again after a refused award
    if (this._topTaskNode) this.topTaskSchChange();
    else this.addEntry('_topTaskNode');
  };
  topTaskSchChange = (): void => {
    if (this._topTaskNode) viewOf<RoomTopTask>(this._topTaskNode).updateView();
  };
  onShowRoomCurSelPirate = (): void => {
    if (GameModel.curSelPirateInfo.id !== -1) this.addEntry('_curSelPirateNode');
  };
  showWorldBossPanel = (): void => {
    this.bossIsHere = true;
    this.addEntry('_worldBossPanel', () => this.bossIsHere);
  };
  /** Removes the panel of the sea god. If there is a task, the carousel scrolls to it. */
  hideWorldBossPanel = (): void => {
    this.bossIsHere = false;
    if (!this._worldBossPanel || !this.carousel) return;
    this.carousel.canTouch = true;
    this.carousel.destroyChildNode(this._worldBossPanel, !!this._topTaskNode);
    this._worldBossPanel = null;
    this.openTop();
  };
  /** Hides the carousel while it is empty, because it would block touches on the field. */
  private openTop(): void {
    this.roomTopPanel.active = !!(this._topTaskNode || this._curSelPirateNode || this._worldBossPanel);
  }
}
