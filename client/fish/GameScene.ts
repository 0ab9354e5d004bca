import { Component, instantiate, keys, type Node, now, type Prefab, resources } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '#main/Core/BaseRes';
import { DialogManager } from '#main/DialogManager';
import { addListener, dispatchEvent, removeAllListeners } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MusicUtil } from '#main/Util/MusicUtil';
import { log } from '#platform';
import { FishFuncOpen } from './Common/FishFuncOpen.ts';
import { leaveUnloadedRoom, leaveUnopenedRoom } from './Common/roomChange.ts';
import { AppEvent } from './Core/AppEvent.ts';
import { PREFAB } from './Core/AppRes.ts';
import { MainLayer } from './MainLayer.ts';
import { GameModel } from './Models/GameModel.ts';
import { TcpManager } from './Net/Socket/TcpManager.ts';
import type { Backdrop } from './View/Game/Backdrop.ts';

/** The server has to send the player's state at the table within this time, in tenths of a second. */
const PATIENCE = 20;
/** While files are loading, only this fraction of the time counts. */
const BUSY = 0.2;
/** Maximum time for which a mini-game covers the play field, in milliseconds. */
const COVERED = 43_000;

/** The fishing room: background, table and dialogs. */
export class GameScene extends Component {
  /** Parent of the room. */
  mainLayer!: Node;
  backdrop!: Backdrop;
  private _gameLayer: Node | null = null;
  /** Tenths of a second since the player asked for a seat. */
  private _delayTime = 0;
  private _joining = false;
  private _beginTime = 0;

  override onLoad(): void {
    super.onLoad();
    const { backdrop } = this;
    keys.on(this.onKeyDown, this);
    addListener(AppEvent.NTF_CREATE_SCENE, () => backdrop.onCreateScene(GameModel.mapInfo.id), this);
    addListener(AppEvent.NTF_SWITCH_SCENE, () => backdrop.onSwitchScene(GameModel.mapInfo.id), this);
    addListener(BaseEvent.EVT_PHYSICAL_BACK, () => this.onPhysicsBack(), this);
    addListener(AppEvent.NTF_LOAD_ARMS, event => this.onLoadArms(event.getUserData()), this);
    addListener(AppEvent.NTF_REMOVE_ARMS, event => this.onRemveArms(event.getUserData()), this);
    addListener(AppEvent.NTF_RECONNECT_SUCCESS, () => this.onReconnected(), this);
    addListener(AppEvent.NTF_SHOW_OR_HIDE_GAME_PREFAB, event => this.showOrHideGamePrefab(event.getUserData()), this);
    resources.load<Prefab>(PREFAB.GAME, 'prefab', (error, prefab) => this.enter(error, prefab));
  }
  override start(): void {
    this.scheduleOnce(() => FishFuncOpen.checkFuncOpen(), 1);
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
    keys.off(this);
  }

  private enter(error: Error | null, prefab?: Prefab): void {
    if (!this.mainLayer.valid) return;
    if (error || !prefab) {
      log(`GameScene: ${error?.message}`);
      return leaveUnloadedRoom();
    }
    this._gameLayer = instantiate(prefab);
    this.mainLayer.add(this._gameLayer, 1);
    dispatchEvent(AppEvent.REQ_JOIN_TABLE);
    this._joining = true;
    this.schedule(this.delayCheckJoinTable, 0.1);
  }
  /** Asks for the seat again if the first request was lost with the connection. */
  private onReconnected(): void {
    this.backdrop.setBgLayerColorNormal();
    if (this._joining) dispatchEvent(AppEvent.REQ_JOIN_TABLE);
  }
  delayCheckJoinTable(): void {
    // wait for the reconnection: afterwards the table continues, or the player returns to the hall
    if (TcpManager.getInstance().isSought) return;
    // on a slow connection, the response has to wait for the files that are still being downloaded
    this._delayTime += resources.busy ? BUSY : 1;
    if (this._delayTime < PATIENCE && GameModel.myBoardInfo.player_id === -1) return;
    this._joining = false;
    this.unschedule(this.delayCheckJoinTable);
    if (this._delayTime < PATIENCE) return;
    dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
    leaveUnopenedRoom();
  }

  /** While a mini-game covers the play field, no new fish appear. */
  showOrHideGamePrefab(shown: boolean): void {
    const room = this._gameLayer?.get(MainLayer);
    if (!room) return;
    room.enabled = shown;
    this.unschedule(this.checkTime);
    if (shown) return;
    this._beginTime = now();
    this.schedule(this.checkTime);
  }
  checkTime(): void {
    if (now() - this._beginTime >= COVERED) this.showOrHideGamePrefab(true);
  }

  // a harpoon of another player doesn't change the background
  onLoadArms({ u }: { u: number }): void {
    if (u === AccountModel.myId) this.backdrop.setBgLayerGrey(true);
  }
  onRemveArms({ u }: { u: number }): void {
    if (u === AccountModel.myId) this.backdrop.setBgLayerColorNormal(true);
  }

  onKeyDown(name: string): void {
    if (name === 'back' || name === 'shift') DialogManager.popDialog();
    else if (name === 'enter') dispatchEvent(AppEvent.VIEW_SHOW_RECONNECT);
  }
  /** The back key requests the summary of the visit. The response opens the exit dialog. */
  onPhysicsBack(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
    dispatchEvent(AppEvent.REQ_GAME_FISH_METRIC);
  }
}
