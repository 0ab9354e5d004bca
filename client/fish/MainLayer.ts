import { Component, call, type Node, now, sequence, wait } from '#engine';
import type { EventName, Events } from '#main/Event/EventTable';
import { addListener, dispatchEvent, removeAllListeners } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { DateUtil } from '#main/Util/DateUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { keepScreenOn } from '#platform';
import { roomMusic } from './Common/roomMusic.ts';
import type { KKPLAYERBOARDINFO, KKUSERTABLESTATUS } from './Core/AppDef.ts';
import { AppEvent } from './Core/AppEvent.ts';
import { FishStorageModel } from './Models/FishStorageModel.ts';
import { GameModel } from './Models/GameModel.ts';
import { HallModel } from './Models/HallModel.ts';
import { ViewModel } from './Models/ViewModel.ts';
import { write } from './Net/Socket/writing.ts';
import type { ActionLayer } from './View/Game/ActionLayer.ts';
import { bringFish } from './View/Game/Fish/schedule.ts';
import { GameLayer } from './View/Game/GameLayer.ts';
import type { NavigateLayer } from './View/Game/NavigateLayer.ts';
import type { RoleLayer } from './View/Game/RoleLayer.ts';
import { type RoomDelegate, viewOf } from './View/Game/Room/layers.ts';
import { routes } from './View/Game/Room/routes.ts';
import { applyBoard, clearSeat, showTableEvent } from './View/Game/Room/table.ts';
import type { ForceGuideFire } from './View/NewPlayerGuide/ForceGuideFire.ts';
import { TeamRoomLayer } from './View/Team/TeamRoomLayer.ts';

/** The root of the room. It passes events to the layers that handle them, and connects the layers with each other. */
export class MainLayer extends Component implements RoomDelegate {
  gameLayer!: Node;
  navigateLayer!: Node;
  teamRoomLayer!: Node;
  roleLayer!: Node;
  actionLayer!: Node;
  fireGuideLayer!: Node;

  get field(): GameLayer {
    return this.gameLayer.get(GameLayer)!;
  }
  get seats(): RoleLayer {
    return viewOf(this.roleLayer);
  }
  get effects(): ActionLayer {
    return viewOf(this.actionLayer);
  }
  get menu(): NavigateLayer {
    return viewOf(this.navigateLayer);
  }
  get team(): TeamRoomLayer {
    return this.teamRoomLayer.get(TeamRoomLayer)!;
  }
  get guide(): ForceGuideFire {
    return viewOf(this.fireGuideLayer);
  }

  override onLoad(): void {
    super.onLoad();
    this.field.setDelegate(this);
    this.effects.setDelegate(this);
    for (const [name, route] of Object.entries(routes))
      addListener(name as EventName, event => (route as (room: this, data: unknown) => void)(this, event.getUserData()), this);
    this.playBackgroundMusic();
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
    keepScreenOn(false);
  }

  playBackgroundMusic(): void {
    MusicUtil.playBackgroundMusic(roomMusic(), true);
  }

  onGoGame(): void {
    keepScreenOn(true);
    this.field.refreshView();
    this.seats.refreshView();
    this.effects.refreshView();
    this.menu.refreshView();
    this.teamRoomLayer.active = GameModel.isTeamRoom;
    if (GameModel.isTeamRoom) this.team.initView();
    this.checkResetAutoTime();
    FishStorageModel.goToGameTime = now();
    this.schedule(this.updateFish);
  }
  onClear(): void {
    this.unschedule(this.updateFish);
    dispatchEvent(AppEvent.VIEW_CLOSE_WAR_HEAD_AIM);
    this.field.onClear();
    this.seats.onClear();
    this.effects.onClear();
    this.menu.onClear();
    if (GameModel.isTeamRoom) this.team.onClear();
  }
  updateFish(): void {
    bringFish(this.field);
  }

  /** Resets the free time of auto fire on a new day. */
  checkResetAutoTime(): void {
    const { autoFireLeftTime, goToGameTime } = FishStorageModel;
    if (autoFireLeftTime === null || goToGameTime === null || DateUtil.getIsDiffDay(goToGameTime))
      ViewModel.resetAutoFireStorageTime();
  }

  // ---- players

  updatePlayerBoardInfo(userId: number): void {
    const board = GameModel.getPlayerBoardInfoById(userId);
    const seat = GameModel.seatOf(userId);
    if (board.player_id !== -1 && seat !== null) this.onPlayerBoard(seat, board);
  }
  onPlayerBoard(seat: number, board: KKPLAYERBOARDINFO): void {
    applyBoard(this, seat, board);
  }
  onTableEvent(event: KKUSERTABLESTATUS): void {
    showTableEvent(this, event);
  }
  delPlayer(userId: number): void {
    clearSeat(this, userId);
  }

  onUpdateChip(userId: number): void {
    const seat = GameModel.seatOf(userId);
    if (seat !== null) this.seats.onPlayerScore(seat, GameModel.userList.get(userId)!.userInfo);
    // the chips have to be updated first, because they decide what follows
    if (userId === AccountModel.myId && ViewModel.isShowBankruptIcon) {
      const lowest = HallModel.getRoomInfoById(GameModel.getMyRoomId())?.multiple[0];
      if (lowest !== undefined && ViewModel.myCurShowChip >= lowest) dispatchEvent(AppEvent.REQ_BANKRUPT_MSG, false);
    }
  }

  /** Raises the turret to the multiple that was just unlocked, if this room has it. */
  onCheckAddMultiple(): void {
    const { multiple } = AccountModel.myUserInfo;
    const isHere = HallModel.myRoomInfo?.multiple.includes(multiple);
    if (isHere && GameModel.myCurMul < multiple) dispatchEvent(AppEvent.REQ_SWITCH_BARREL, multiple);
  }

  onShowLimitTimeTaskAward(data: Events['NTF_SHOW_TL_TASK_AWARD'] | null): void {
    if (!data) return;
    const { u, f, w } = data.award;
    const seat = GameModel.seatOf(u);
    if (seat === null) return;
    HallModel.setPlayerProp(u, f);
    write(GameModel.userList.get(u)!.userInfo, { chip: f.c, conch: f.o, score: f.s, gold: f.g, exp: f.e });
    if (u === AccountModel.myId) write(AccountModel.myUserInfo, { conch: f.o, chip: f.c, exp: f.e });
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, u);
    this.effects.showLimitTimeTaskAward(seat, w);
  }

  later(seconds: number, act: () => void): void {
    this.node.run(sequence(wait(seconds), call(act)));
  }
}
