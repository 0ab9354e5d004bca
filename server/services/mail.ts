import { type Amounts, give, wrapTotals } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Requests, refuse, request } from '../net/requests.ts';
import type { Account, World } from '../world.ts';

const MONTH = 30 * 86_400;

export interface Mail {
  id: number;
  title: string;
  content: string;
  award?: Amounts;
  /** Seconds since 1970. */
  sent: number;
  read: boolean;
  claimed: boolean;
}

export function sendMail(world: World, player: Account, mail: Pick<Mail, 'title' | 'content' | 'award'>): void {
  const id = 1 + Math.max(0, ...player.mails.map(({ id }) => id));
  player.mails.unshift({ id, ...mail, sent: Math.floor(world.time() / 1000), read: false, claimed: false });
}

const statusOf = ({ award, claimed, read, sent }: Mail) => ({
  a: award && !claimed ? 2 : 1,
  s: read ? 1 : 0,
  o: sent + MONTH,
});

const detailOf = (player: Account, { id, title, content, award, sent }: Mail) => ({
  mailid: id,
  category: 1,
  title,
  abstract: title,
  content,
  award: award ?? {},
  senddate: sent,
  signature: 'WexoKapro 团队',
  from_id: 0,
  to_id: player.user.id,
});

const GONE = refuse(1, '邮件不存在或已过期');
const find = (player: Account, id: number) => player.mails.find(mail => mail.id === id);

const requests: Requests = {
  'POST /smallgame/mail/list': request({}, (world, player) => {
    player.mails = player.mails.filter(({ sent }) => sent + MONTH > world.time() / 1000);
    const { mails } = player;
    return {
      unread: mails.filter(({ read }) => !read).length,
      unattach: mails.filter(({ award, claimed }) => award && !claimed).length,
      list: mails.map(mail => ({
        id: mail.id,
        brief: { category: 1, senddate: mail.sent, title: mail.title, type_name: '系统邮件' },
        status: statusOf(mail),
      })),
      ...(mails.length && { mail: detailOf(player, mails[0]) }),
    };
  }),
  'POST /smallgame/mail/detail': request({ mailid: 'int' }, (_world, player, { mailid }) => {
    const mail = find(player, mailid);
    if (!mail) return GONE;
    mail.read = true;
    return { info: detailOf(player, mail), status: statusOf(mail) };
  }),
  'POST /smallgame/mail/attach': request({ mailid: 'int' }, (world, player, { mailid }) => {
    const mail = find(player, mailid);
    if (!mail?.award || mail.claimed) return GONE;
    mail.read = mail.claimed = true;
    return { reward: mail.award, final: wrapTotals(give(world, player.user, 'mail', mail.award)), status: statusOf(mail) };
  }),
  'POST /smallgame/mail/delete': request({ mailid: 'int' }, (_world, player, { mailid }) => {
    const at = player.mails.findIndex(mail => mail.id === mailid);
    if (at < 0) return GONE;
    player.mails.splice(at, 1);
    const next = player.mails[at - 1] ?? player.mails[at];
    return next ? { info: detailOf(player, next), status: statusOf(next) } : {};
  }),
};

export const mail: Feature = {
  name: 'Mail',
  requests,
  commands: {
    mail: {
      does: 'Sends a player a mail with beans',
      args: { user: '', title: '船长的礼物', beans: '5000' },
      run(world, args) {
        const player = choose(world, args);
        const award = { b: number(args.beans, 5000) };
        sendMail(world, player, { title: args.title || '船长的礼物', content: '请收下这份心意。', award });
        return 'Sent.';
      },
    },
  },
};
