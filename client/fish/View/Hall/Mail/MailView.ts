/*
 * Lists the mails as tabs and shows the details of one of them. The list comes from the model,
 * while _mailInfo holds the visible mail, whose id decides which tab is disabled and what is
 * claimed or deleted. A tap on a tab only sends a request; the response comes back as an event, is
 * stored, and then redraws the tab and the details. If no mail is selected, the first one is
 * requested and arrives in the same way.
 */
import { type Button, type Label, type Node, now, type ScrollView } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { DAY, DateUtil } from '#main/Util/DateUtil';
import type { LabelButton } from '../../../Common/Controls/LabelButton.ts';
import { make, type Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { type AwardMap, ENUM_RED_DOT_TYPE, KKMAIL, type KKMAILINFO, type KKMAILSTATUS } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { Attachment, MailCategory } from '../../../Net/Web/mail/types.ts';
import { MailAwardItem } from './MailAwardItem.ts';
import { MailItem } from './MailItem.ts';

/** Number of attachments that are visible without scrolling. */
const IN_SIGHT = 7;

/** The mailbox: a tab for each mail, and the selected mail next to them. */
export class MailView extends BaseDialog {
  mailListContainer!: Node;
  mailItem!: Template;
  mainInfoPanel!: Node;
  noMailPanel!: Node;
  title!: Label;
  textView!: ScrollView;
  dearPlayer!: Label;
  text!: Label;
  fromName!: Label;
  sendData!: Label;
  expirationTime!: Label;
  awardNode!: Node;
  awardScrollView!: ScrollView;
  awardContainer!: Node;
  awardItem!: Template;
  receiveBtnNode!: Node;
  deleteBtn!: Button;
  /**
   * Null while no mail is selected, for example until the first response arrives.
   */
  private _mailInfo: KKMAILINFO | null = null;

  override onLoad(): void {
    hearWhileAlive(this, {
      NTF_UPDATA_MAIL_INFO: data => this.onDetail(data),
      NTF_UPDATA_GET_AWRAD_MAIL_SUCCEED: data => this.onClaimed(data),
      NTF_DELETE_MAIL_SUCCEED: data => this.init(data.mailInfo),
      NTF_CAUGHT_UP: () => dispatchEvent(AppEvent.WEB_GET_MAIL_LIST_INFO, true),
    });
    super.onLoad();
  }

  /**
   * The mail is stored first, because building the list already needs its id to find the selected
   * tab. Without a mail, the details of the first one in the list are requested.
   */
  init(mail?: KKMAILINFO | null): void {
    this._mailInfo = mail ?? null;
    this._initMailList();
    this._initContent();
  }
  /** Updates the list. The visible mail stays open if it still exists. */
  renew(mail?: KKMAILINFO | null): void {
    if (this._mailInfo && HallModel.getMailById(this._mailInfo.info.mailId)) this._initMailList();
    else this.init(mail);
  }

  // ---- tabs

  private get shownId(): number | undefined {
    return this._mailInfo?.info.mailId;
  }
  private addTab(mail: KKMAIL): LabelButton {
    const item = this.mailListContainer.add(make(this.mailItem)).get(MailItem)!;
    item.refresh(mail);
    return item.tab;
  }
  private _initMailList(): void {
    this.mailListContainer.destroyChildren();
    for (const mail of HallModel.mailListInfo) {
      if (mail.id === this.shownId) {
        // The status is set in the model before the red dot is asked for, so the dot takes into
        // account that this mail is open.
        HallModel.setMailStatusById(mail.id);
        dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.mail, isShow: HallModel.isHaveRedRot() });
        // this tells the server that the mail was read
        dispatchEvent(AppEvent.WEB_GET_MAIL_INFO, mail.id);
      }
      const tab = this.addTab(mail);
      tab.setCallback(id => dispatchEvent(AppEvent.WEB_GET_MAIL_INFO, id));
      // The tab of the visible mail is disabled, so it can't be requested again by a tap.
      tab.setEnable(mail.id !== this.shownId);
    }
  }
  private _refreshMail(): void {
    for (const node of this.mailListContainer.children) {
      const item = node.get(MailItem)!;
      // The selected tab is redrawn from the model, since its status may have changed. If the
      // model no longer has that mail, its tab is enabled like the others.
      const shown = node.tag === this.shownId && HallModel.getMailById(node.tag);
      if (shown) item.refresh(shown);
      item.tab.setEnable(!shown);
    }
  }

  // ---- the selected mail

  private _initContent(): void {
    const [first] = HallModel.mailListInfo;
    this.mainInfoPanel.active = !!this._mailInfo;
    // While the first mail is on its way, both panels are hidden, so the player doesn't see the
    // note about an empty mailbox.
    this.noMailPanel.active = !this._mailInfo && !first;
    if (this._mailInfo) this._showDetail(this._mailInfo);
    else if (first) dispatchEvent(AppEvent.WEB_GET_MAIL_INFO, first.id);
    else {
      // An empty mailbox still gets one tab. This status gives it the opened icon without a red
      // dot, and it is disabled because it has no mail to request.
      const inbox = Object.assign(new KKMAIL(), { status: { s: 1, a: Attachment.none } });
      inbox.brief.typeName = '收件箱';
      this.addTab(inbox).setEnable(false);
    }
  }
  private _showDetail({ info, status }: KKMAILINFO): void {
    const waits = status.a === Attachment.waits;
    this.title.text = info.title;
    // The text gets less height if the attachments need room below it.
    this.textView.node.height = info.awards ? 196 : 250;
    this.awardNode.active = !!info.awards;
    this.receiveBtnNode.active = !!info.awards && waits;
    // A mail can't be deleted here while its attachment waits. Once that is collected, the delete
    // button takes over from the receive button.
    this.deleteBtn.node.active = !waits;
    if (info.awards) this._showAward(info.awards, status.a);

    const letter = info.category === MailCategory.letter;
    this.text.text = letter ? `    ${info.content}` : info.content;
    for (const label of [this.dearPlayer, this.fromName, this.sendData]) label.node.active = letter;
    this.dearPlayer.text = `亲爱的${AccountModel.myUserInfo.nick}:`;
    this.fromName.text = info.signature ?? '';
    // The dates of a mail are in seconds, but the date functions work in milliseconds.
    this.sendData.text = DateUtil.getYearMonthDayString(info.sendDate * 1000);
    this.textView.scrollTo('start');
    // Rounds up to whole days. Exactly one day left gives 1, and one millisecond more gives 2.
    // Without an expiry time the label is empty.
    this.expirationTime.text = status.o ? `${Math.floor((status.o * 1000 - now() - 1) / DAY) + 1}天后过期` : '';
  }
  private _showAward(awards: AwardMap, state?: Attachment): void {
    const all = Object.entries(awards);
    this.awardContainer.destroyChildren();
    for (const [key, amount] of all)
      this.awardContainer.add(make(this.awardItem)).get(MailAwardItem)!.refresh(key, amount, state);
    // Seven attachments fit, so dragging is enabled from the eighth on.
    this.awardScrollView.touchScroll = all.length > IN_SIGHT;
    this.awardScrollView.scrollTo('start');
  }

  private onDetail(mail: KKMAILINFO): void {
    this._mailInfo = mail;
    this._refreshMail();
    this._initContent();
  }
  private onClaimed(status: KKMAILSTATUS | null): void {
    const mail = this._mailInfo;
    if (!mail) return;
    // The stored mail is changed in place and then drawn again like a new response. If the
    // response has no expiry time, the old one is kept.
    Object.assign(mail.status, { a: Attachment.none, o: status?.o ?? mail.status.o });
    this.onDetail(mail);
  }

  onClickReceive(): void {
    dispatchEvent(AppEvent.WEB_GET_MAIL_AWARD, this.shownId!);
  }
  onClickDelete(): void {
    // the next mail appears in the same place, so ignore a double tap
    CommonUtil.delayBtnClick(this.deleteBtn, 0.5);
    const mails = HallModel.mailListInfo;
    const at = mails.findIndex(({ id }) => id === this.shownId);
    // The mail before the deleted one is opened next, or the one after it if there is none before.
    // With A, B and C, deleting B names A, and deleting A names B. For the last remaining mail the
    // id is undefined.
    dispatchEvent(AppEvent.WEB_DELETE_MAIL_INFO, { delMailId: this.shownId!, nextMailId: (mails[at - 1] ?? mails[at + 1])?.id });
  }
  override onClose(): void {
    dispatchEvent(AppEvent.WEB_GET_MAIL_LIST_INFO);
    dispatchEvent(AppEvent.VIEW_CLOSE_MAIL_DIALOG);
  }
}
