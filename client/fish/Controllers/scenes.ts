import { scene } from '#engine';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { DialogManager } from '#main/DialogManager';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { reasonOr } from '#main/Util/notFetched';
import { code } from '#platform';
import { leaveUnloadedRoom, tellRefusal } from '../Common/roomChange.ts';
import { GameModel } from '../Models/GameModel.ts';
import { HallModel } from '../Models/HallModel.ts';
import { RobotModel } from '../Models/RobotModel.ts';
import { ViewModel } from '../Models/ViewModel.ts';
import { showLinkTrouble } from './connection.ts';

type SceneName = Events['EVT_SCENE_CHANGE'];

const quit = (): void => dispatchEvent(BaseEvent.NTF_QUIT_GAME);

/** Tells the player that the account was used on another device, and was therefore removed from the room. */
function tellRepeatedLogin(): void {
  dispatchEvent(BaseEvent.NTF_SHOW_COMMON_TIP, {
    text: '      您的账号刚刚在别的设备游戏，快去看看吧。',
    btnYellow: { txt: '确  认', call: quit },
    btnGreen: { txt: '我要登录', call: () => dispatchEvent(BaseEvent.EVT_AUTO_LOGIN) },
    closeCall: quit,
    needsAnswer: true,
  });
}

/** What has to be reset when a scene has opened. */
const entered: Record<SceneName, () => void> = {
  hall() {
    DialogManager.reset();
    GameModel.reset();
    RobotModel.reset();
    BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
    HallModel.forgetDestination();
    if (AccountModel.repeatLogin) {
      AccountModel.repeatLogin = false;
      tellRepeatedLogin();
    } else ViewModel.exitShowNoviceGift = true;
    showLinkTrouble();
    tellRefusal();
  },
  game() {
    DialogManager.reset();
    BaseModel.myLocation = ENUM_SELF_LOCATION.game;
    showLinkTrouble();
  },
  start() {
    DialogManager.reset();
    GameModel.reset();
    BaseModel.myLocation = ENUM_SELF_LOCATION.start;
  },
  loading() {},
};

/** Called when a scene didn't load. The previous one is still open. The player returns to the hall, or can try again. */
function failed(name: SceneName): void {
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  if (name === 'loading' || name === 'game') {
    leaveUnloadedRoom();
    return;
  }
  dispatchEvent(BaseEvent.VIEW_OPEN_COMMONERROR, {
    text: reasonOr('场景加载失败，请检查您的网络后重试'),
    btnTxt: '重试',
    call() {
      dispatchEvent(BaseEvent.VIEW_CLOSE_COMMONERROR);
      code.retry(() => changeScene(name));
    },
  });
}

/** Opens another scene. Calls are ignored while a scene is loading. */
export function changeScene(name: SceneName): void {
  if (!name || BaseModel.bSenceLoding) return;
  BaseModel.bSenceLoding = true;
  scene.load(name, error => {
    BaseModel.bSenceLoding = false;
    if (error) failed(name);
    else entered[name]();
  });
}
