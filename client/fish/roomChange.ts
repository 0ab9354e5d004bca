import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from './Core/AppEvent.ts';
import { HallModel } from './Models/HallModel.ts';
import { services } from './Models/services.ts';

/** No room waits behind the one that the player leaves. */
export function stayInHall(): void {
  HallModel.silentChangeScene = false;
  HallModel.resetGoToRoom();
}

/** From one room to another without a look at the hall: quit, refresh, sign up. */
export function goToOtherRoom(roomId: number): void {
  if (!services.session.getConnected()) {
    stayInHall();
    dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: '网络连接错误, 请切换网络重试' });
    return;
  }
  HallModel.goToRoom = roomId;
  HallModel.silentChangeScene = true;
  dispatchEvent(AppEvent.NTF_CLOSE_CHANGE_SCENE);
  dispatchEvent(BaseEvent.NTF_WAITING_SHOW);
  dispatchEvent(AppEvent.REQ_QUIT_GAME);
}

/** The other room refused the player, who has left the old one. */
export function giveUpOtherRoom(): void {
  stayInHall();
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
}
