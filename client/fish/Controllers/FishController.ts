import { Controller } from '#main/Controllers/Controller';
import { AppProfile } from '#main/Core/AppProfile';
import { ENUM_ACCOUNT_SAFE_TYPE, ENUM_SAFETY_VERIFYTYPE } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import type { EventName, Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { sys } from '#platform';
import { AppEvent } from '../Core/AppEvent.ts';
import { HallModel } from '../Models/HallModel.ts';
import { socketRoutes, TcpManager } from '../Net/Socket/TcpManager.ts';
import { WebManager, type WebSender } from '../Net/Web/WebManager.ts';
import { ParseInfo } from '../ParseInfo.ts';
import * as account from './account.ts';
import { forgetTrouble, onLinkBack, onNewDay, onRequestFailed } from './catchUp.ts';
import * as connection from './connection.ts';
import { leaveHall } from './leaving.ts';
import { changeScene } from './scenes.ts';
import { onReceiveMoneyChange, updateMyPropNum } from './totals.ts';
import { webRoutes } from './webRoutes.ts';

type Routes = { [E in EventName]?: (data: Events[E]) => void };

const web = (): WebSender => WebManager.getInstance();
const { kSafetyVerifyTypeMobile, kSafetyVerifyTypeEmail } = ENUM_SAFETY_VERIFYTYPE;

/** The password of the player's account. The last password that was typed on this phone may belong to another account. */
const myPassword = (): string => BaseStorageModel.getAccountInfoById(AccountModel.myId)?.password ?? '';

/** Requests that need more than the data of their event. */
const requests: Routes = {
  REQ_BANKRUPT_MSG(data) {
    TcpManager.getInstance().sendMyIsBankrupt(data);
    // reports about robots are objects
    if (data === true) dispatchEvent(AppEvent.NTF_STOP_AUTO_USE_SKILL);
  },

  WEB_DELETE_MAIL_INFO: ({ delMailId, nextMailId }) => web().sendDeleteMail(delMailId, nextMailId),
  WEB_USE_PROP: ({ productType, amount }) => web().sendUseProp(productType, amount),
  WEB_GET_NOBLE_AWARD: ({ type, level }) => web().sendGetNobleAward(type, level),
  WEB_GET_WISH_AWARD() {
    const claim = HallModel.getWishAwardInfo;
    if (claim) web().sendGetWishAward(claim);
  },
  WEB_GET_NEW_PLAYER_GIFT_GUID_INFO(mayUpdate) {
    if (mayUpdate && AppProfile.isAutoUpdateEnabled() && sys.native && sys.os === 'android') PlatformUtil.doCheckUpdate();
    else web().sendGetNewPlayerGiftInfo();
  },

  EVT_MODIFY_NICK(nick) {
    if (account.validateModifyNick(nick)) web().sendAppModifyNick(nick);
  },
  EVT_DO_SAFE_CHECK() {
    dispatchEvent(BaseEvent.NTF_CLOSE_ACCOUNT_CHECK_LOADING);
    web().sendAccountPrecheck(AccountModel.safetyAction);
  },
  EVT_ACCOUNT_VERIFYMOBILE({ verifyCode }) {
    AccountModel.verifyTyp = kSafetyVerifyTypeMobile;
    web().sendAppAccountSafetyVerify(verifyCode);
  },
  EVT_ACCOUNT_VERIFYEMAIL: ({ verifyCode }) => web().sendAppAccountSafetyVerify(verifyCode),
  EVT_EMAILBOX_BIND: ({ verifyCode }) => web().sendBindEmailBox(verifyCode),
  EVT_MOBILE_MODIFYPWD({ newPwd }) {
    AccountModel.verifyTyp = kSafetyVerifyTypeMobile;
    web().sendAppAccountModifyPassword(newPwd);
  },
  EVT_EMAILBOX_MODIFYPWD({ newPwd }) {
    AccountModel.verifyTyp = kSafetyVerifyTypeEmail;
    web().sendAppAccountModifyPassword(newPwd);
  },
  EVT_RESET_PWD({ resetType, telNum, emailNum, newPwd }) {
    AccountModel.resetPWD = newPwd;
    const { authCode } = AccountModel;
    const { kAccountSafeByMobile, kAccountSafeByEmail } = ENUM_ACCOUNT_SAFE_TYPE;
    if (resetType === kAccountSafeByMobile) web().sendAppPWDFindByMobileReset(telNum, newPwd, authCode);
    if (resetType === kAccountSafeByEmail) web().sendAppPWDFindByEmailReset(emailNum, newPwd, authCode);
  },
  EVT_ACCOUNT_SETUPREFID: () => web().sendAccountSetupRefId(AccountModel.curModifyUserName, myPassword()),
};

/** Events that are handled here, with or without a request. */
const actions: Routes = {
  EVT_TCP_CONNECT: connection.doConnect,
  NTF_CLOSE_CONNECT: connection.closeConnect,
  NTF_ENTER_BACKGROUND_EVENT: connection.onEnterBackGround,
  NTF_ENTER_FOREGROUND_EVENT: connection.onEnterForeGround,
  NTF_RECONNECT_SUCCESS() {
    connection.reconnnectSuccess();
    onLinkBack();
  },
  // nothing may cover its button
  VIEW_SHOW_LOGIN_TIP: connection.stopWaiting,
  NTF_REQUEST_FAILED: onRequestFailed,
  NTF_SERVER_DAY_END: onNewDay,

  EVT_LOGIN_COMPLETE() {
    forgetTrouble();
    ParseInfo.parseLoginInfo(AccountModel.loginInfo);
  },
  EVT_SCENE_CHANGE: changeScene,
  NTF_HALL_RETURN: leaveHall,
  NTF_CHECK_FORCED_POP: () => HallModel.checkForcedPopDeal(),
  NTF_RECEIVE_MONEY_CHANGE: onReceiveMoneyChange,
  NTF_UPDATE_MY_PROP_NUM: updateMyPropNum,

  EVT_ACCOUNT_PRECHECK: account.doAccountCheck,
  EVT_ACCOUNT_PRECHECK_COMPLETE: account.doAccountCheckComplete,
  EVT_SELECT_VERIFYTYPE: account.selectVerifyType,
  EVT_ACCOUNT_VERIFYMOBILE_COMPLETE: () => account.doDirectAction(AccountModel.safetyAction),
  EVT_AUTO_CHECK_POLICY: () => PlatformUtil.updateDeviceId(),
  EVT_MANUAL_CHECK_POLICY: () => PlatformUtil.updateDeviceId(),
};

const sent = Object.entries(webRoutes).map(([event, method]) => [
  event,
  (data: unknown) => (web()[method] as (data: unknown) => void)(data),
]);

const routes: Routes = { ...Object.fromEntries(socketRoutes), ...Object.fromEntries(sent), ...requests, ...actions };

/** Handles all events that send a request, in every scene. */
export class FishController extends Controller {
  protected override _name = 'FishController';

  override getEventList(): EventName[] {
    return Object.keys(routes) as EventName[];
  }
  override execute(name: EventName, data: unknown): void {
    super.execute(name, data);
    (routes[name] as (data: unknown) => void)(data);
  }
}
