/*
 * Turns server answers into the account records that the client keeps, and writes new money totals
 * into them. A user record is rebuilt from a login or refresh answer with the previous record
 * supplying the defaults, while the safety record starts from its class defaults. Money updates
 * change the existing records in place, so whoever holds such an object sees the new totals.
 */
import { ENUM_SELF_LOCATION, EXPERIENCRMODELINFO, KKREALNAMEINFO, KKTAMSUINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { CommonParser } from '#main/Net/Commands/CommonParser';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameModel } from './Models/GameModel.ts';

const TEXTS = ['nick', 'avatarurl', 'access_token', 'avatar', 'face'] as const;
const NUMBERS = ['gender', 'exp', 'bean', 'coin', 'chip', 'conch', 'appid', 'score', 'gold', 'user_id', 'multiple'] as const;

/** The player as a login or refresh answer tells; what it leaves out stays as it was before. */
export function parseUser(answer: any, before = new KKUSERINFO()): KKUSERINFO {
  const { user_info: info, noble_info: noble } = answer;
  const user = new KKUSERINFO();
  for (const key of TEXTS) user[key] = CommonParser.parseString(info, key, before[key]);
  for (const key of NUMBERS) user[key] = CommonParser.parseNumber(info, key, before[key]);
  user.tamsu_id = CommonParser.parseNumber(info, 'tamsuid', before.tamsu_id);
  // A power of 0 ends up as 1, whether it comes from the answer or from the earlier record.
  user.power = CommonParser.parseNumber(info, 'power', before.power) || 1;
  user.exchange_card = CommonParser.parseNumber(answer, 'exchange_card', before.exchange_card);
  // Not read from this answer; the new record shares the earlier object instead of copying it.
  user.tamsu_info = before.tamsu_info;
  if (noble) user.nobleInfo = { level: noble.l, status: noble.s, exp: noble.v };
  return user;
}

/** Takes over the fields that the record knows. */
function fill<T extends object>(record: T, source: any): T {
  for (const key of Object.keys(record)) CommonUtil.safeAssignment(record, key, source?.[key]);
  return record;
}

/** The account-safety part of a login answer. */
export function parseSafety(info: any): KKTAMSUINFO {
  const { realnameinfo, experienceinfo } = info;
  const safety = fill(new KKTAMSUINFO(), info);
  // Comes after the general fill, so a raw `realnameinfo` copied there is replaced by a proper
  // record. The server's `freshtime` becomes `freshTime`, and a missing part spreads to nothing.
  safety.realnameinfo = fill(new KKREALNAMEINFO(), { ...realnameinfo, freshTime: realnameinfo?.freshtime });
  safety.experienceinfo = fill(new EXPERIENCRMODELINFO(), { ...experienceinfo, liftTime: experienceinfo?.lefttime });
  return safety;
}

/** Takes new totals of beans and premium coins, also for the own seat. */
export function storeMoney({ bean, coin }: { bean?: unknown; coin?: unknown }): void {
  const inRoom = BaseModel.myLocation === ENUM_SELF_LOCATION.game;
  const seated = inRoom ? GameModel.userList.get(AccountModel.myId)?.userInfo : undefined;
  for (const user of [AccountModel.myUserInfo, seated]) {
    // Zero is a valid total; undefined, NaN and numeric strings such as '5' leave the old value.
    if (user && Number.isFinite(bean)) user.bean = bean as number;
    if (user && Number.isFinite(coin)) user.coin = coin as number;
  }
}
