/*
 * Applies the server's answers to changes of gender, nickname and avatar, and to a request for the
 * real-name data. On a failure `isStopped` logs and shows the reason, and the handler ends with
 * the model untouched. On success the confirmed values go into `AccountModel` first and the update
 * events follow, because a view that redraws on them can then read the new state.
 */
import { ENUM_ID_DIALOG } from '../../../Core/BaseDef.ts';
import { BaseEvent } from '../../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../../Event/EventWrapper.ts';
import { AccountModel } from '../../../Models/AccountModel.ts';
import { CommonParser } from '../../Commands/CommonParser.ts';
import type { Heard } from '../../wire.ts';
import { isStopped, prompt } from './refusal.ts';
import { toRealName } from './signup.ts';
import type { AvatarSet, GenderSet, Identity, NickSet } from './types.ts';

export const profileAnswers = {
  modifyGender(answer: Heard<GenderSet>): void {
    if (isStopped('modifyGender', answer)) return;
    const user = AccountModel.myUserInfo;
    user.gender = CommonParser.parseNumber(answer, 'gender', user.gender);
    prompt('设置成功!');
    dispatchEvent(BaseEvent.NTF_UPDATE_USER_INFO);
  },
  modifyNick(answer: Heard<NickSet>): void {
    // Raised before the answer is checked, so it comes for a refused nickname too and says nothing
    // about success; a listener that needs the outcome has to wait for the failure or update event
    // below.
    dispatchEvent(BaseEvent.EVT_MODIFY_NICK_COMPLETE);
    if (isStopped('modifyNick', answer)) {
      dispatchEvent(BaseEvent.NTF_CHANGE_NICK_FAILED);
      return;
    }
    prompt('修改成功');
    const user = AccountModel.myUserInfo;
    user.nick = CommonParser.parseString(answer, 'nick', user.nick);
    AccountModel.myUserInfo = user;
    dispatchEvent(BaseEvent.NTF_UPDATE_USER_INFO);
  },
  modifyFace(answer: Heard<AvatarSet>): void {
    if (isStopped('modifyFace', answer)) return;
    const user = AccountModel.myUserInfo;
    user.avatarurl = CommonParser.parseString(answer, 'avatarurl');
    user.avatar = CommonParser.parseString(answer, 'avatar');
    AccountModel.myUserInfo = user;
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.SETFACE);
    prompt('修改成功');
    dispatchEvent(BaseEvent.NTF_UPDATE_USER_INFO);
  },
  getAccountInfo(answer: Heard<Identity>): void {
    if (isStopped('getAccountInfo', answer)) return;
    AccountModel.realNameInfo = toRealName(answer);
    dispatchEvent(BaseEvent.NTF_CREATE_ACCOUNT_SAFT_DIALOG);
  },
};
