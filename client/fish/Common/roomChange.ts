import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { BaseModel } from '#main/Models/BaseModel';
import { tellNotFetched } from '#main/Util/notFetched';
import { code } from '#platform';
import { AppEvent } from '../Core/AppEvent.ts';
import { PREFAB } from '../Core/AppRes.ts';
import { HallModel } from '../Models/HallModel.ts';
import { ProtocolDef } from '../Net/Socket/ProtocolDef.ts';
import { TcpManager } from '../Net/Socket/TcpManager.ts';
import { prompt } from './prompt.ts';

/** Takes the player directly from one room to another, without showing the hall. The steps are: quit, refresh, sign up. */
export function goToOtherRoom(roomId: number): void {
  HallModel.forgetDestination();
  if (!TcpManager.getInstance().getConnected()) {
    prompt('网络连接错误, 请切换网络重试');
    return;
  }
  HallModel.goToRoom = roomId;
  HallModel.silentChangeScene = true;
  dispatchEvent(AppEvent.NTF_CLOSE_CHANGE_SCENE);
  dispatchEvent(BaseEvent.NTF_WAITING_SHOW);
  dispatchEvent(AppEvent.REQ_QUIT_GAME);
}

/** Called when the player has left the old room, but can't enter the new one. */
export function giveUpOtherRoom(): void {
  HallModel.forgetDestination();
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
}

/**
 * Tells the player why the new room can't be entered. This waits for the hall, because a message in the old room would disappear
 * with it.
 */
let refusal = (): void => {};

/** Returns to the hall from a room that didn't open. The server has already assigned a seat, which would stay occupied. */
export function leaveUnopenedRoom(): void {
  dispatchEvent(AppEvent.REQ_QUIT_GAME);
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
  dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
}

/** Called when a room can't be loaded. If a script is missing, every further attempt fails, too, so the player has to know. */
export function leaveUnloadedRoom(): void {
  if (code.isSpoiled()) refusal = () => tellNotFetched(PREFAB.GAME);
  leaveUnopenedRoom();
}

/** Called in the hall, as soon as it can show messages. */
export function tellRefusal(): void {
  const tell = refusal;
  refusal = () => {};
  tell();
}

/** Calls `act` if the server refuses a step of the room change. `tell` is the normal handler of the response. */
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
  HallModel.forgetDestination();
});
whenRefused(ProtocolDef.MSGID_SMALL_GAME_QX_SIGN_UP, tell => {
  refusal = tell;
  giveUpOtherRoom();
});
