import {
  Component,
  forever,
  isValid,
  type Label,
  moveBy,
  type Node,
  type Prefab,
  place,
  resources,
  scene,
  sequence,
} from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MusicUtil } from '#main/Util/MusicUtil';
import { log } from '#platform';
import { PREFAB } from './Core/AppRes.ts';
import { GameModel } from './Models/GameModel.ts';
import { HallModel } from './Models/HallModel.ts';

/** Seconds that the way down takes at least. */
const SHORTEST = 2;
/** One of each kind that a room shows in its first second; the others share its code and pictures. */
const FIRST_SIGHT = [
  'prefab/cannon/prefab_cannon_1',
  'prefab/bullet/bullet_1',
  'game/prefabVORN/fishs/fish119',
  'game/prefabVORN/fishs/fish216',
];

/** From the hall into a room: the player's face rides the bar while the room loads. */
export class LoadingScene extends Component {
  percent: Label | null = null;
  /** As wide as the bar is long. */
  process: Node | null = null;
  headNode: Node | null = null;
  /** Uncovers the fill up to the face. */
  fill: Node | null = null;
  /** Two strips of waves in the fill. */
  proceUp: Node | null = null;
  proceDown: Node | null = null;
  avatar: Avatar | null = null;

  private _curSimulateTime = 0;
  private _curSimulateProgress = 0;
  private _simulateEnd = false;
  private _loadEnd = false;
  private _realProgress = 0;
  private _startX = 0;

  override start(): void {
    this.initView();
    this.loadGamePrefab();
    MusicUtil.stopBackgroundMusic();
  }

  private initView(): void {
    const home = (this.proceUp?.width ?? 0) / 2;
    for (const strip of [this.proceUp, this.proceDown]) strip?.run(forever(sequence(moveBy(4, -400, 0), place(home, strip.y))));
    this._startX = this.headNode?.x ?? 0;
    const { user_id, avatarurl, avatar } = AccountModel.myUserInfo;
    this.avatar?.refresh(user_id, avatarurl, avatar);
    this.refresh();
  }

  private loadGamePrefab(): void {
    const progress = (done: number, total: number): void => {
      const part = total === 0 ? 100 : Math.min(Math.floor((done / total) * 100), 100);
      this._realProgress = Math.max(this._realProgress, part);
      this.refresh();
    };
    resources.load<Prefab>(PREFAB.GAME, 'prefab', error => (error ? this.giveUp(error) : this.loadGameScene()), progress);
  }
  private loadGameScene(): void {
    // a prefab of an earlier visit arrives without a word about its progress
    this._realProgress = 100;
    scene.preload('game', null, error => this.onPreloaded(error));
  }
  private onPreloaded(error?: Error | null): void {
    if (error) {
      this.giveUp(error);
      return;
    }
    this._loadEnd = true;
    if (this._simulateEnd) this.enterGameScene();
    else this.fetchAhead();
  }
  /** Uses the rest of the way, so that the room does not open bare. Nothing waits for it: the room asks again. */
  private fetchAhead(): void {
    const rooms = GameModel.isTeamRoom ? HallModel.teamRoomList : HallModel.roomList;
    const card = rooms.findIndex(room => room.room_id === HallModel.myRoomInfo?.room_id);
    const sea = card < 0 ? [] : [`game/bgVORN/sea${card + 1}`];
    for (const path of [...sea, ...FIRST_SIGHT]) resources.load(path, 'prefab', () => {});
    resources.load('game/roleVORN/fish_role', 'atlas', () => {});
  }

  override update(dt: number): void {
    if (this._simulateEnd) return;
    this._curSimulateTime += dt;
    this._curSimulateProgress = Math.floor((this._curSimulateTime / SHORTEST) * 100);
    this.refresh();
    if (this._curSimulateTime < SHORTEST) return;
    this._simulateEnd = true;
    if (this._loadEnd) this.enterGameScene();
  }

  /** Never ahead of what has really come. */
  private refresh(): void {
    if (!isValid(this) || !this.process) return;
    const shown = Math.min(this._curSimulateProgress, this._realProgress);
    const way = (shown / 100) * this.process.width;
    if (this.headNode) this.headNode.x = this._startX + way;
    if (this.fill) this.fill.width = way;
    if (this.percent) this.percent.text = `加载${shown}%`;
  }

  private enterGameScene(): void {
    if (isValid(this)) dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'game');
  }
  private giveUp(error: Error): void {
    log(`LoadingScene::giveUp >>> ${error.message}`);
    if (isValid(this)) dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
  }
}
