import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../Core/AppEvent.ts';
import { HallModel } from '../Models/HallModel.ts';
import { ProtocolDef } from '../Net/Socket/ProtocolDef.ts';
import { TcpManager } from '../Net/Socket/TcpManager.ts';
import { prompt } from './prompt.ts';

/** No room waits behind the one that the player leaves. */
export function stayInHall(): void {
  HallModel.silentChangeScene = false;
  HallModel.resetGoToRoom();
}

/** From one room to another without a look at the hall: quit, refresh, sign up. */
export function goToOtherRoom(roomId: number): void {
  if (!TcpManager.getInstance().getConnected()) {
    stayInHall();
    prompt('网络连接错误, 请切换网络重试');
    return;
  }
  HallModel.goToRoom = roomId;
  HallModel.silentChangeScene = true;
  dispatchEvent(AppEvent.NTF_CLOSE_CHANGE_SCENE);
  dispatchEvent(BaseEvent.NTF_WAITING_SHOW);
  dispatchEvent(AppEvent.REQ_QUIT_GAME);
}

/** The player has left the old room, and the other one is closed to them. */
export function giveUpOtherRoom(): void {
  stayInHall();
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
}

/** Tells why the other room is closed. It waits for the hall: words in the room that the player leaves would go with it. */
let refusal = (): void => {};

/** Called in the hall, once it is there to show the words. */
export function tellRefusal(): void {
  const tell = refusal;
  refusal = () => {};
  tell();
}

/** Acts when the server refuses a step of the change; `tell` is the reply's own handler. */
function whenRefused(request: ProtocolDef, act: (tell: () => void) => void): void {
  const { handlers } = TcpManager.getInstance();
  const id = request | ProtocolDef.MSGID_ACK;
  const handler = handlers.get(id);
  handlers.set(id, body => {
    if (body.result_id !== 0 && HallModel.silentChangeScene) act(() => handler?.(body));
    else handler?.(body);
  });
}
whenRefused(ProtocolDef.MSGID_SMALL_GAME_QX_QUIT, tell => {
  tell();
  stayInHall();
});
whenRefused(ProtocolDef.MSGID_SMALL_GAME_QX_SIGN_UP, tell => {
  refusal = tell;
  giveUpOtherRoom();
});
