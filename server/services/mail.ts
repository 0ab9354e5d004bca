import {
  Attachment,
  MailCategory,
  type MailClaim,
  type MailDetail,
  type MailList,
  type MailStatus,
  type OpenMail,
  type Receivers,
} from '#fish/Net/Web/mail/types';
import { MAIL_KEPT, type Mail, mailsOf, sendMail } from '../account/mails.ts';
import { give, wrapTotals } from '../account/money.ts';
import { avatarAddress } from '../account/players.ts';
import { inSeconds } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import type { Account, World } from '../world.ts';

const waits = ({ award = {}, claimed }: Mail): boolean => !claimed && Object.keys(award).length > 0;

/** The state of a mail. The client calculates the remaining days with the real time. */
const statusOf = (world: World, mail: Mail): MailStatus => ({
  a: waits(mail) ? Attachment.waits : Attachment.none,
  s: Number(mail.read),
  o: mail.sent + MAIL_KEPT - Math.floor(world.ahead / 1000),
});

const detailOf = (
  player: Account,
  { id, title, content, award = {}, category = MailCategory.system, sent }: Mail,
): MailDetail => ({
  mailid: id,
  category,
  title,
  abstract: title,
  content,
  award,
  senddate: sent,
  signature: 'WexoKapro 团队',
  from_id: 0,
  to_id: player.user.id,
});

function read(world: World, player: Account, mail: Mail): OpenMail {
  mail.read = true;
  return { info: detailOf(player, mail), status: statusOf(world, mail) };
}

const GONE = refuse(1, '邮件不存在或已过期');
const find = (world: World, player: Account, id?: number) => mailsOf(world, player).find(mail => mail.id === id);

const requests: Requests = {
  'POST /smallgame/mail/list': request({}, (world, player): MailList => {
    const mails = mailsOf(world, player);
    return {
      unread: mails.filter(({ read }) => !read).length,
      unattach: mails.filter(waits).length,
      list: mails.map(mail => {
        const { id, sent, title, category = MailCategory.system, kind = '系统邮件' } = mail;
        return { id, brief: { category, senddate: sent, title, type_name: kind }, status: statusOf(world, mail) };
      }),
      mail: mails[0] && detailOf(player, mails[0]),
    };
  }),
  'POST /smallgame/mail/detail': request({ mailid: 'int' }, (world, player, { mailid }): Answer<OpenMail> => {
    const mail = find(world, player, mailid);
    return mail ? read(world, player, mail) : GONE;
  }),
  'POST /smallgame/mail/attach': request({ mailid: 'int' }, (world, player, { mailid }): Answer<MailClaim> => {
    const mail = find(world, player, mailid);
    if (!mail?.award || !waits(mail)) return GONE;
    mail.read = mail.claimed = true;
    return { reward: mail.award, final: wrapTotals(give(world, player.user, 'mail', mail.award)), status: statusOf(world, mail) };
  }),
  'POST /smallgame/mail/delete': request({ mailid: 'int', nextid: 'int?' }, (world, player, v): Answer<Partial<OpenMail>> => {
    const mail = find(world, player, v.mailid);
    if (!mail) return GONE;
    if (waits(mail)) return refuse(2, '请先领取附件');
    player.mails = player.mails.filter(one => one !== mail);
    const next = find(world, player, v.nextid);
    return next ? read(world, player, next) : {};
  }),
  'GET /smallgame/tamsu/users': request({ tamsuid: 'int' }, (world, _player, { tamsuid }): Receivers => {
    const user = world.accounts.peek(tamsuid)?.user;
    const ids = { user_id: tamsuid, tamsu_id: tamsuid, game_id: tamsuid };
    const users = user ? [{ app_name: 'WexoKapro', ...ids, nick: user.nick, avatarurl: avatarAddress(world, user.avatar) }] : [];
    return { date: inSeconds(world.time()), users };
  }),
};

export const mail: Feature = {
  name: 'Mail',
  requests,
  commands: {
    mail: {
      does: 'Sends a player a mail with beans, or without them if the amount is 0',
      args: { user: '', title: '船长的礼物', beans: '5000' },
      run(world, args) {
        const b = Math.floor(number(args.beans, 5000));
        const gift = { content: '请收下这份心意。', award: { b } };
        const letter = {
          content: '最近海上风平浪静，正是出海的好时候。愿您每一网都有收获！',
          kind: '船长来信',
          category: MailCategory.letter,
        };
        sendMail(world, choose(world, args), { title: args.title || '船长的礼物', ...(b > 0 ? gift : letter) });
        return 'Sent.';
      },
    },
  },
};
