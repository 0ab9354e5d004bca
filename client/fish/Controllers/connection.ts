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

/** After a long absence the server has given the player up; in a room, the sea may have moved on, too. */
export function onEnterForeGround(): void {
  log('FishController::onEnterForeGround');
  PlatformUtil.removeShadeImageView();
  const left = HallModel.enterBackGroundTime;
  HallModel.enterBackGroundTime = 0;
  const inRoom = isIn('game');
  const inHall = isIn('hall');
  // the player may have been away to pay, and the link that tells of it may be dead without knowing
  if (left > 0 && (inRoom || inHall)) {
    const { renewDeliveries, renewPlayer } = WebManager.getInstance();
    renewDeliveries();
    renewPlayer();
  }
  const long = left > 0 && now() - left > GameConfig.forGroundTime;
  const { nowTime, uptime, scenellTime } = GameModel.foreGroundInfo;
  if (long ? inRoom || inHall : inRoom && now() - nowTime + uptime > scenellTime) dispatchEvent(AppEvent.VIEW_SHOW_RECONNECT);
}

/** A scene that has just come tells what befell the link while nobody could show it. */
export function showLinkTrouble(): void {
  const session = TcpManager.getInstance();
  if (session.isSought) dispatchEvent(AppEvent.VIEW_SHOW_RECONNECT);
  else if (session.isGivenUp) dispatchEvent(BaseEvent.VIEW_SHOW_LOGIN_TIP);
}

/** The link is back: the room clears itself and waits for the board. */
export function reconnnectSuccess(): void {
  if (!isIn('game')) return;
  GameModel.reconnectResetData();
  ViewModel.clearPlayerArms();
  dispatchEvent(AppEvent.NTF_SHOW_OR_HIDE_GAME_PREFAB, true);
  dispatchEvent(AppEvent.NTF_CLEAR_GAME_LAYER);
  dispatchEvent(AppEvent.NTF_GOTO_GAME);
}
