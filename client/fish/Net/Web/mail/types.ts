import type { Amounts, Finals } from '../types.ts';

/** State of a mail's attachment, in `a` of its status. */
export enum Attachment {
  none = 1,
  waits = 2,
}
export enum MailCategory {
  system = 1,
  letter = 9,
  /** Hidden if phone top-ups are disabled. */
  phoneCharge = 10,
}

export interface MailStatus {
  a: Attachment;
  /** 1 if the mail was read. */
  s: number;
  /** Expiry time of the mail, in seconds since 1970. */
  o: number;
}
export interface MailDetail {
  mailid: number;
  category: number;
  title: string;
  abstract: string;
  content: string;
  award: Amounts;
  senddate: number;
  signature: string;
  from_id: number;
  to_id: number;
}
export interface MailList {
  unread: number;
  unattach: number;
  list: { id: number; brief: { category: number; senddate: number; title: string; type_name: string }; status: MailStatus }[];
  /** The mail to show first. */
  mail?: MailDetail;
}
export interface OpenMail {
  info: MailDetail;
  status: MailStatus;
}
export interface MailClaim {
  reward: Amounts;
  final: Finals;
  status: MailStatus;
}

/** The players with this user number, to send them a present. */
export interface Receivers {
  date: number;
  users: { app_name: string; user_id: number; tamsu_id: number; game_id: number; nick: string; avatarurl: string }[];
}
export interface Presented {
  pack_type: number;
  pack_final: number;
  gift_left: number;
}
