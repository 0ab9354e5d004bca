import type { UserInfo } from '#main/Net/Web/Account/types';
import type { PropInfo } from '../../../Config/rows.ts';
import type { KKANTIADDIINFO, KKREST } from '../../../Core/Def/service.ts';
import type { Amounts, Finals } from '../types.ts';

export interface MoneyTotals {
  user_info: Pick<UserInfo, 'bean' | 'coin'>;
}

export interface TempPropVersion {
  temprop: { version: string };
}
export interface TempProps {
  temprop: { prop_list: PropInfo[] };
}
export interface UrlProps {
  props: PropInfo[];
}

/** The guides that the player has not finished. */
export interface Guidance {
  guidance: { id: number; name: string; force: boolean; stage: number; dostage: number }[];
}

export interface RegisterGift {
  data: { state: number };
}
export interface RegisterGiftClaim {
  reward: Amounts;
  final: Finals;
}

export interface WeChatProfile {
  userinfo: Pick<UserInfo, 'nick' | 'gender' | 'avatar' | 'avatarurl'>;
}
export interface QqGroup {
  qqg: string;
}

export interface Agreement {
  type: number;
  amount: number;
  schedule: number;
}
/** Data about healthy-play limits in the response to each change. */
export interface Agreements {
  aa_cfg: KKANTIADDIINFO['aa_cfg'];
  can_agree: boolean;
  can_remove: boolean;
  now_agree: Agreement;
  new_agree: Agreement;
}
export interface HealthyPlay extends Agreements {
  aa_rest: KKREST;
  system_limits: KKANTIADDIINFO['system_limits'];
}
export interface AgreementRemoved extends Omit<Agreements, 'new_agree'> {
  final_coin: number;
}
