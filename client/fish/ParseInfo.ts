import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import type { Login } from '#main/Net/Web/Account/types';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { log, sys, toJson } from '#platform';
import { GameConfig } from './Config/GameConfig.ts';
import { AppEvent } from './Core/AppEvent.ts';
import { GameModel } from './Models/GameModel.ts';
import { HallModel } from './Models/HallModel.ts';
import { NewPlayerGuideModel } from './Models/NewPlayerGuideModel.ts';
import { ViewModel } from './Models/ViewModel.ts';
import { TcpManager } from './Net/Socket/TcpManager.ts';
import { parseSafety, parseUser } from './Net/Web/process/userRecord.ts';

function storePlayer(answer: Partial<Login>): void {
  const user = parseUser(answer);
  if (answer.tamsu_info) {
    const safety = parseSafety(answer.tamsu_info);
    user.tamsu_info = safety;
    AccountModel.realNameInfo = safety.realnameinfo;
    BaseModel.newRealNameLevel = safety.realnamelevel;
    AccountModel.experienceModelInfo = safety.experienceinfo;
    AccountModel.experienceLastCheckTime = safety.experienceinfo.liftTime;
  }
  if (answer.noble_info) HallModel.nobleFreezeRemainTime = answer.noble_info.cd;
  PlatformUtil.reportUserId(String(user.tamsu_id));
  AccountModel.myUserInfo = user;
  AccountModel.level = GameConfig.getLevelByExp(user.exp);
}

export const ParseInfo = {
  /** Sets up the game with the response of a login. */
  parseLoginInfo(answer: Partial<Login> | null): void {
    const server = answer?.servers?.[0];
    if (!answer || !server) return;
    for (const model of [HallModel, GameModel, ViewModel, NewPlayerGuideModel]) model.reset();
    TcpManager.getInstance().reset(`${sys.native ? 'http' : 'ws'}://${server.host}:${server.port}`);
    AccountModel.session = answer.session ?? '';
    if (answer.overseas !== undefined) AccountModel.overseas = answer.overseas;
    storePlayer(answer);
    log(`ParseInfo >>> funs=${toJson(answer.funs)}`);
    // this uses the player's multiple, which was stored above
    HallModel.saveHallSwitch(answer);

    dispatchEvent(AppEvent.WEB_GET_HALL_FUNS_SWITCH);
    dispatchEvent(BaseEvent.NTF_APP_LOGIN_COMPLETE);
    HallModel.bFirstEnterHall = true;
    AccountModel.repeatLoginStauts = false;
    dispatchEvent(BaseEvent.EVT_TCP_CONNECT);
    dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
    dispatchEvent(AppEvent.WEB_URL_ICON_LIST_INFO);
    NewPlayerGuideModel.isMissing = true;
    dispatchEvent(AppEvent.WEB_GET_NEW_PLAYER_GUIDE_INFO);
    dispatchEvent(AppEvent.WEB_GET_SHOP_BEAN_DOUBLE_LIST);
  },
};
