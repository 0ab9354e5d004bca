import { now } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { log } from '#platform';
import { GameConfig } from '../Config/GameConfig.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { GameModel } from '../Models/GameModel.ts';
import { HallModel } from '../Models/HallModel.ts';
import { ViewModel } from '../Models/ViewModel.ts';
import { isIn } from '../Models/whereabouts.ts';
import { TcpManager } from '../Net/Socket/TcpManager.ts';
import { WebManager } from '../Net/Web/WebManager.ts';

export const doConnect = (): void => TcpManager.getInstance().connect();

export function closeConnect(): void {
  TcpManager.getInstance().close();
  TcpManager.getInstance().clear();
}

export function onEnterBackGround(): void {
  log('FishController::onEnterBackGround');
  HallModel.enterBackGroundTime = now();
}

/**
 * After a long time in the background, the server has removed the player from the table. In a room, the scene may also have
 * changed.
 */
export function onEnterForeGround(): void {
  log('FishController::onEnterForeGround');
  PlatformUtil.removeShadeImageView();
  const left = HallModel.enterBackGroundTime;
  HallModel.enterBackGroundTime = 0;
  const inRoom = isIn('game');
  const inHall = isIn('hall');
  // the player may have left the app to pay, and the connection may have been lost without notice
  if (left > 0 && (inRoom || inHall)) {
    const { renewDeliveries, renewPlayer } = WebManager.getInstance();
    renewDeliveries();
    renewPlayer();
  }
  const long = left > 0 && now() - left > GameConfig.forGroundTime;
  const { nowTime, uptime, scenellTime } = GameModel.foreGroundInfo;
  if (long ? inRoom || inHall : inRoom && now() - nowTime + uptime > scenellTime) dispatchEvent(AppEvent.VIEW_SHOW_RECONNECT);
}

/** Called when a scene opens. It shows connection problems that happened while no scene could show them. */
export function showLinkTrouble(): void {
  const session = TcpManager.getInstance();
  if (session.isSought) dispatchEvent(AppEvent.VIEW_SHOW_RECONNECT);
  else if (session.isGivenUp) dispatchEvent(BaseEvent.VIEW_SHOW_LOGIN_TIP);
}

/** Ends everything that waits for a response of a lost connection, because it will never arrive. */
export function stopWaiting(): void {
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  const { autoJoinPool } = HallModel;
  HallModel.forgetDestination();
  // a player who has already got the seat joins the prize pool when the room has loaded
  if (isIn('game')) HallModel.autoJoinPool = autoJoinPool;
  HallModel.slientGetTask = true;
}

/** Called after a reconnection. The room is cleared, and waits for the new state of the table. */
export function reconnnectSuccess(): void {
  stopWaiting();
  if (!isIn('game')) return;
  const { isAutoFire } = GameModel;
  GameModel.reconnectResetData();
  ViewModel.clearPlayerArms();
  dispatchEvent(AppEvent.NTF_SHOW_OR_HIDE_GAME_PREFAB, true);
  dispatchEvent(AppEvent.NTF_CLEAR_GAME_LAYER);
  dispatchEvent(AppEvent.NTF_GOTO_GAME);
  GameModel.isAutoFire = isAutoFire;
  dispatchEvent(AppEvent.NTF_AUTO_FIRE);
}
