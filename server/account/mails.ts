/*
 * Keeps the mailbox of each player, with the newest mail first. sendMail adds the id, time and
 * unread state, and mailsOf removes expired mails whenever it is called, so expiry needs no timer.
 */
import type { MailCategory } from '#fish/Net/Web/mail/types';
import { DAY, inSeconds } from '../dates.ts';
import { personal } from '../store/kept.ts';
import type { Account, World } from '../world.ts';
import type { Amounts } from './money.ts';
import { usable } from './turretCards.ts';

/** Seconds that a mail is kept. */
export const MAIL_KEPT = inSeconds(30 * DAY);

export interface Mail {
  id: number;
  title: string;
  content: string;
  award?: Amounts;
  /** Caption of the mail's tab. */
  kind?: string;
  category?: MailCategory;
  /** Seconds since 1970. */
  sent: number;
  read: boolean;
  claimed: boolean;
}

/** Ids of deleted mails are not used again. */
const ids = personal('mail', () => ({ last: 0 }));

export function mailsOf(world: World, player: Account): Mail[] {
  player.mails = player.mails.filter(({ sent }) => sent + MAIL_KEPT > world.time() / 1000);
  return player.mails;
}

export function sendMail(world: World, player: Account, mail: Omit<Mail, 'id' | 'sent' | 'read' | 'claimed'>): void {
  // Continues after the highest id known from either source: if the last one issued is 7 and the
  // list holds 5 and 9, the new id is 10.
  const id = 1 + Math.max(ids(player.user).last, ...player.mails.map(({ id }) => id));
  ids(player.user).last = id;
  mailsOf(world, player).unshift({
    id,
    ...mail,
    award: mail.award && usable(player.user, mail.award),
    sent: inSeconds(world.time()),
    read: false,
    claimed: false,
  });
}
