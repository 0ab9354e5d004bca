import {
  Component,
  forever,
  isValid,
  type Kind,
  type Label,
  moveBy,
  type Node,
  Prefab,
  place,
  resources,
  scene,
  sequence,
} from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { KKCOMMONEVENT } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MusicUtil } from '#main/Util/MusicUtil';
import { log } from '#platform';
import { leaveUnloadedRoom } from './Common/roomChange.ts';
import { hearWhileAlive } from './Common/whileAlive.ts';
import { GameConfig } from './Config/GameConfig.ts';
import { AppEvent } from './Core/AppEvent.ts';
import { bulletPath, cannonPath, DRAWERS, PREFAB } from './Core/AppRes.ts';
import { GameModel } from './Models/GameModel.ts';
import { HallModel } from './Models/HallModel.ts';

/** Minimum duration of the loading screen, in seconds. */
const SHORTEST = 2;
/** Fish pictures from 400 are bosses and golden fish. They aren't loaded here, because none of them appears at once. */
const BOSSES = 4;
/** Seconds to wait for everything else once the table itself is loaded. The room loads what is missing. */
const PATIENCE = 10;

type Need = [path: string, kind: Kind];

/** The files that a room shows first, besides the table itself, in the order of loading. The fish come last. */
function firstSight(): Need[][] {
  const rooms = GameModel.isTeamRoom ? HallModel.teamRoomList : HallModel.roomList;
  const home = rooms.findIndex(room => room.room_id === HallModel.myRoomInfo?.room_id) + 1;
  const sea: Need[] = home ? [[`game/bgVORN/sea${home}`, 'prefab']] : [];
  const arts = new Set(Object.values(GameConfig.fishConfig).map(row => row.res));
  return [
    [
      ...sea,
      [cannonPath(1), 'prefab'],
      [bulletPath(1), 'prefab'],
      ['game/roleVORN/fish_role', 'atlas'],
      ...DRAWERS.map(([, path]): Need => [path, 'prefab']),
      // one file contains all paths
      ['game/dataVORN/path/path601', 'json'],
    ],
    [...arts].filter(art => art / 100 < BOSSES).map(art => [`game/prefabVORN/fishs/fish${art}`, 'prefab']),
  ];
}

/** The loading screen between the hall and a room. The player's portrait moves along the progress bar. */
export class LoadingScene extends Component {
  percent!: Label;
  /** The progress bar. Its width is the length of the bar. */
  process!: Node;
  headNode!: Node;
  /** The filled part, up to the portrait. */
  fill!: Node;
  /** Two strips with waves in the filled part. */
  proceUp!: Node;
  proceDown!: Node;
  avatar!: Avatar;

  private _curSimulateTime = 0;
  private _curSimulateProgress = 0;
  private _simulateEnd = false;
  private _loadEnd = false;
  private _realProgress = 0;
  /** Progress of each part, from 0 to 1. The first part is the table. */
  private _parts = [0];
  private _needs: Need[][] = [];
  private _preloaded = false;
  private _startX = 0;

  override onLoad(): void {
    super.onLoad();
    for (const news of [BaseEvent.NTF_APP_PURCHASE_SUCCESS, AppEvent.VIEW_OPEN_NOBILITY_UPGRADE_DIALOG] as const)
      hearWhileAlive(this, { [news]: (data: unknown) => HallModel.keepNews(new KKCOMMONEVENT(news, data)) });
  }
  override start(): void {
    this.initView();
    this.loadGamePrefab();
    MusicUtil.stopBackgroundMusic();
  }

  private initView(): void {
    const home = this.proceUp.width / 2;
    for (const strip of [this.proceUp, this.proceDown]) strip.run(forever(sequence(moveBy(4, -400, 0), place(home, strip.y))));
    this._startX = this.headNode.x;
    const { user_id, avatarurl, avatar } = AccountModel.myUserInfo;
    this.avatar.refresh(user_id, avatarurl, avatar);
    this.refresh();
  }

  /** The table comes first: on a slow connection, the player would lose the seat while other files take its bandwidth. */
  private loadGamePrefab(): void {
    this._needs = firstSight();
    this._parts = [0, ...this._needs.map(() => 0)];
    const progress = (done: number, total: number): void => this.arrive(0, total === 0 ? 1 : Math.min(done / total, 1));
    const arrived = (error: Error | null, prefab?: Prefab): void => {
      if (error) return this.giveUp(error);
      prefab?.stayWith(this.node);
      this.loadGameScene();
    };
    resources.load<Prefab>(PREFAB.GAME, 'prefab', arrived, progress);
  }
  private loadGameScene(): void {
    scene.preload('game', null, error => {
      if (error) return this.giveUp(error);
      if (!isValid(this)) return;
      // a prefab that is already loaded doesn't report any progress
      this._preloaded = true;
      this.arrive(0, 1);
      this.loadPart(0);
      this.scheduleOnce(this.stopWaiting, PATIENCE);
    });
  }
  private loadPart(index: number): void {
    const needs = this._needs[index] ?? [];
    let left = needs.length;
    for (const [path, kind] of needs)
      resources.load(path, kind, (_, asset) => {
        if (!isValid(this)) return;
        if (asset instanceof Prefab) asset.stayWith(this.node);
        this.arrive(index + 1, 1 - --left / needs.length);
        if (!left) this.loadPart(index + 1);
      });
  }
  private stopWaiting(): void {
    for (const part of this._parts.keys()) this.arrive(part, 1);
  }
  private arrive(part: number, share: number): void {
    this._parts[part] = Math.max(this._parts[part], share);
    this._realProgress = Math.floor((this._parts.reduce((sum, one) => sum + one) / this._parts.length) * 100);
    this.refresh();
    this._loadEnd = this._preloaded && this._parts.every(one => one === 1);
    if (this._loadEnd && this._simulateEnd) this.enterGameScene();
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

  /** Moves the progress bar. It never runs ahead of the files. */
  private refresh(): void {
    if (!isValid(this)) return;
    const shown = Math.min(this._curSimulateProgress, this._realProgress);
    const way = (shown / 100) * this.process.width;
    this.headNode.x = this._startX + way;
    this.fill.width = way;
    this.percent.text = `加载${shown}%`;
  }

  private enterGameScene(): void {
    if (isValid(this)) dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'game');
  }
  private giveUp(error: Error): void {
    log(`LoadingScene::giveUp >>> ${error.message}`);
    if (isValid(this)) leaveUnloadedRoom();
  }
}
