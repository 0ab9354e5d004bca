import type { Amounts, Finals } from '../types.ts';

/** The attachment of a mail, `a` of its status. */
export enum Attachment {
  none = 1,
  waits = 2,
}
export enum MailCategory {
  system = 1,
  letter = 9,
  /** Hidden where phone charges cannot be won. */
  phoneCharge = 10,
}

export interface MailStatus {
  a: Attachment;
  /** 1 when the mail was read. */
  s: number;
  /** Time at which the mail expires, in seconds since 1970. */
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
  /** The one to show first. */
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

/** Players with the number that a present is meant for. */
export interface Receivers {
  date: number;
  users: { app_name: string; user_id: number; tamsu_id: number; game_id: number; nick: string; avatarurl: string }[];
}
export interface Presented {
  pack_type: number;
  pack_final: number;
  gift_left: number;
}
