import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { isRefused, prompt } from '#main/Net/Web/Account/refusal';
import { isUnanswered } from '#main/Net/Web/unanswered';
import type { Heard } from '#main/Net/wire';
import { CommonUtil } from '#main/Util/CommonUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { log, toJson } from '#platform';
import { FishFuncOpen } from '../../../Common/FishFuncOpen.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import type { Answers } from '../answers.ts';
import { isFailed, tellFailure } from '../failures.ts';
import type { Guidance, QqGroup, TempProps, TempPropVersion, UrlProps, WeChatProfile } from './types.ts';

function takeGuides(answer: Heard<Guidance>): void {
  if (isUnanswered(answer)) return;
  if (answer.code === 0) storeGuides(answer);
  NewPlayerGuideModel.isMissing = false;
  dispatchEvent(AppEvent.NTF_GUIDES_KNOWN);
}
function storeGuides(answer: Heard<Guidance>): void {
  NewPlayerGuideModel.guideList = answer.guidance ?? [];
  NewPlayerGuideModel.initLocalNeedUnForceGuide();
  FishFuncOpen.firstCheckFuncGuide(AccountModel.myUserInfo.multiple);
  log(`getGuideInfo >>> ${toJson(NewPlayerGuideModel.guideList)}`);
}

/** Handles responses about the server's tables of props, guides and settings. */
export const lobbyAnswers = {
  /** Requests the table of temporary props, if the server has a newer version. */
  getHallFunsSwitch(answer: Heard<TempPropVersion>) {
    if (isFailed('getHallFunsSwitch', answer)) return;
    const version = answer.temprop?.version;
    const { tempPropListVersion: mine } = FishStorageModel;
    log(`临时道具表请求>>>>>>>>>>>${version}, 我的本地版本号>>>>>>>>>>>${mine}`);
    if (typeof version === 'string' && Number(version) > Number(mine))
      dispatchEvent(AppEvent.WEB_GET_TEMP_PROP_LIST_INFO, version);
  },
  getTempPropList(answer: Heard<TempProps>, version?: string | null) {
    if (isFailed('getTempPropList', answer)) return;
    if (version) FishStorageModel.tempPropListVersion = version;
    if (answer.temprop?.prop_list) FishStorageModel.tempPropList = answer.temprop.prop_list;
  },
  onGetUrlListInfo(answer: Heard<UrlProps>) {
    if (!isFailed('onGetUrlListInfo', answer) && answer.props) HallModel.urlListInfo = answer.props;
  },

  getGuideInfo(answer: Heard<Guidance>) {
    isRefused(answer);
    takeGuides(answer);
  },
  onGuidesRenewed: takeGuides,
  onGuideEnd(answer: Heard, { id }: { id: number }) {
    if (isRefused(answer)) return;
    const guide = NewPlayerGuideModel.getGuideById(id);
    if (!guide) return;
    const { curRunForceGuideId, curRunUnForceGuideId } = NewPlayerGuideModel;
    const wasRunning = id === (guide.force ? curRunForceGuideId : curRunUnForceGuideId);
    // the skill bar continues this guide itself
    const showNext = id !== ENUM_NEW_PLAYER_GUIDE_ID.longPressSkill;
    NewPlayerGuideModel.completeNewPlayerGuideStage(id, wasRunning, showNext);
  },

  onGetFeedbackResult(answer: Heard) {
    if (isFailed('onGetFeedbackResult', answer)) {
      tellFailure(answer, answer.code === 1 && '反馈内容为空!');
      return;
    }
    prompt('提交成功!');
    dispatchEvent(AppEvent.NTF_CLOSE_SET_LAYER);
  },
  sendWeChatSync(answer: Heard<WeChatProfile>) {
    if (isRefused(answer)) return;
    prompt('同步成功！');
    if (!answer.userinfo) return;
    for (const key of ['nick', 'gender', 'avatar', 'avatarurl'] as const)
      CommonUtil.safeAssignment(AccountModel.myUserInfo, key, answer.userinfo[key]);
    dispatchEvent(BaseEvent.NTF_UPDATE_USER_INFO);
  },
  getQqGroupUrl(answer: Heard<QqGroup>) {
    if (!isRefused(answer) && answer.qqg) PlatformUtil.openURL(answer.qqg);
  },
} satisfies Answers;
