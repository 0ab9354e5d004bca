import { AppProfile } from '#main/Core/AppProfile';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_RED_DOT_TYPE, KKMAIL, KKMAILDETAIL, KKMAILINFO, KKMAILSTATUS } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import {
  Attachment,
  MailCategory,
  type MailClaim,
  type MailDetail,
  type MailList,
  type MailStatus,
  type OpenMail,
  type Presented,
  type Receivers,
} from './types.ts';

const isShown = (category?: number): boolean => category !== MailCategory.phoneCharge || AppProfile.isMobileFeeEnabled();
const showDot = (isShow: boolean): void => dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.mail, isShow });

const statusOf = (status?: MailStatus): KKMAILSTATUS => Object.assign(new KKMAILSTATUS(), status);

function entryOf({ id, brief, status }: MailList['list'][number]): KKMAIL {
  const mail = Object.assign(new KKMAIL(), { id, status: statusOf(status) });
  if (brief)
    Object.assign(mail.brief, {
      category: brief.category,
      sendDate: brief.senddate,
      title: brief.title,
      typeName: brief.type_name,
    });
  return mail;
}

function parseMailDetail(detail: MailDetail): KKMAILDETAIL {
  const { abstract, award, category, content, from_id, mailid, senddate, signature, title, to_id } = detail;
  return Object.assign(new KKMAILDETAIL(), {
    abstract,
    category,
    content,
    signature,
    title,
    fromId: from_id,
    toId: to_id,
    mailId: mailid,
    sendDate: senddate,
    awards: Object.keys(award ?? {}).length ? award : null,
  });
}
const opened = (detail: MailDetail, status: KKMAILSTATUS): KKMAILINFO =>
  Object.assign(new KKMAILINFO(), { info: parseMailDetail(detail), status });

/** Handles responses about mail and presents. */
export const ParseWebMsgMail = {
  onGetMailListInfo(answer: Heard<MailList>, open?: boolean) {
    if (isFailed('onGetMailListInfo', answer)) return;
    const { unread, unattach, list, mail } = answer;
    if (list) HallModel.mailListInfo = list.map(entryOf).filter(({ brief }) => isShown(brief.category));
    showDot(unread == null || unattach == null || unread + unattach !== 0);
    if (!open) return;
    const status = mail && isShown(mail.category) && HallModel.getMailStatusById(mail.mailid);
    dispatchEvent(AppEvent.VIEW_OPEN_MAIL_DIALOG, status ? opened(mail, status) : null);
  },
  onGetMailInfo(answer: Heard<OpenMail>, id: number) {
    if (isFailed('onGetMailInfo', answer)) return;
    HallModel.setMailStatusById(id);
    showDot(HallModel.isHaveRedRot());
    if (answer.info) dispatchEvent(AppEvent.NTF_UPDATA_MAIL_INFO, opened(answer.info, statusOf(answer.status)));
  },
  onGetMailAward(answer: Heard<MailClaim>, id: number) {
    if (isFailed('onGetMailAward', answer)) return;
    const { reward, final, status } = answer;
    Object.assign(HallModel.getMailStatusById(id) ?? {}, { a: Attachment.none, s: 1 });
    showDot(HallModel.isHaveRedRot());
    HallModel.applyAward(reward, final, final?.['d']?.final);
    dispatchEvent(AppEvent.NTF_UPDATA_GET_AWRAD_MAIL_SUCCEED, status ? statusOf(status) : null);
  },
  onDeleteMail(answer: Heard<Partial<OpenMail>>, deleteId: number) {
    if (isFailed('onDeleteMail', answer)) return;
    prompt('邮件删除成功');
    HallModel.mailListInfo = HallModel.mailListInfo.filter(({ id }) => id !== deleteId);
    const mailInfo = answer.info?.mailid ? opened(answer.info, statusOf(answer.status)) : null;
    dispatchEvent(AppEvent.NTF_DELETE_MAIL_SUCCEED, { mailInfo, deleteId });
  },

  onGetTamsuIdInfo(answer: Heard<Receivers>) {
    if (isFailed('onGetTamsuIdInfo', answer)) return prompt(answer.reason ?? '');
    const { date, users = [] } = answer;
    HallModel.presentInfo = { date, users };
    if (users.length > 1) dispatchEvent(AppEvent.VIEW_OPEN_PLAYER_CONFIRM);
    if (!users.length) prompt('您输入的Tamsu号有误，不存在此玩家');
  },
} satisfies Answers;

/** Unused, because the server doesn't accept presents yet. */
export function onPresentProp(answer: Heard<Presented>): void {
  if (isFailed('onPresentProp', answer)) return prompt(answer.reason ?? '');
  const left = { type: answer.pack_type ?? -1, amount: answer.pack_final ?? 0 };
  HallModel.presentTimes = answer.gift_left ?? 0;
  HallModel.updatePackInfosByPropInfo(left);
  HallModel.presentInfo = {};
  prompt('礼物已成功发送');
  dispatchEvent(AppEvent.PRESENT_PROP_SUCCEED, left);
}
