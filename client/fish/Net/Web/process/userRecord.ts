import { EXPERIENCRMODELINFO, KKTAMSUINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { CommonParser, fill } from '#main/Net/Commands/CommonParser';
import { toRealName } from '#main/Net/Web/Account/signup';
import type { PlayerState, SafetyInfo } from '#main/Net/Web/Account/types';
import { writeMine } from '../../Socket/writing.ts';

const TEXTS = ['nick', 'avatarurl', 'access_token', 'avatar', 'face'] as const;
const NUMBERS = ['gender', 'exp', 'bean', 'coin', 'chip', 'conch', 'appid', 'score', 'gold', 'user_id', 'multiple'] as const;

/** Reads the player's data from a response. Missing fields keep their values from `before`. */
export function parseUser(answer: Partial<PlayerState>, before = new KKUSERINFO()): KKUSERINFO {
  const { user_info: info, noble_info: noble } = answer;
  const user = new KKUSERINFO();
  for (const key of TEXTS) user[key] = CommonParser.parseString(info, key, before[key]);
  for (const key of NUMBERS) user[key] = CommonParser.parseNumber(info, key, before[key]);
  user.tamsu_id = CommonParser.parseNumber(info, 'tamsuid', before.tamsu_id);
  user.power = CommonParser.parseNumber(info, 'power', before.power) || 1;
  user.exchange_card = CommonParser.parseNumber(answer, 'exchange_card', before.exchange_card);
  user.tamsu_info = before.tamsu_info;
  if (noble) user.nobleInfo = { level: noble.l, status: noble.s, exp: noble.v };
  return user;
}

/** Reads the account-safety part of a login response. */
export function parseSafety(info: SafetyInfo): KKTAMSUINFO {
  const { realnameinfo, experienceinfo } = info;
  const safety = fill(new KKTAMSUINFO(), info);
  safety.realnameinfo = toRealName(realnameinfo);
  safety.experienceinfo = fill(new EXPERIENCRMODELINFO(), { ...experienceinfo, liftTime: experienceinfo?.lefttime });
  return safety;
}

/** Updates the totals of beans and premium coins, also at the table. */
export function storeMoney({ bean, coin }: { bean?: unknown; coin?: unknown }): void {
  writeMine({ bean, coin });
}
