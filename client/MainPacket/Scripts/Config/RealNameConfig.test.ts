import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { AppProfile } from '../Core/AppProfile.ts';
import {
  ENUM_LOGIN_TYPE,
  ENUM_PAY_REALNAME_RESULT,
  ENUM_REALNAME_STATUS,
  EXPERIENCRMODELINFO,
  KKREALNAMEINFO,
} from '../Core/BaseDef.ts';
import { AccountModel } from '../Models/AccountModel.ts';
import { BaseModel } from '../Models/BaseModel.ts';
import { OnlineParams } from '../OnlineParams.ts';
import { RealNameConfig } from './RealNameConfig.ts';

const { kGuestLogin: guest, kCommonLogin: common, kWeChatLogin: weChat, kCustomizedLogin: vendor } = ENUM_LOGIN_TYPE;
const { kNeedRealName: needed, kNeedNotRealName: free, kNeedUpgrade: upgrade } = ENUM_PAY_REALNAME_RESULT;

interface Case {
  server?: number;
  remote?: number;
  login?: ENUM_LOGIN_TYPE;
  accounts?: boolean;
  /** Not set if the player's name hasn't been verified. */
  verified?: 'adult' | 'minor';
  trial?: number;
}

function given({ server = 0, remote = 0, login = common, accounts = true, verified, trial }: Case): void {
  BaseModel.newRealNameLevel = server;
  BaseModel.loginType = login;
  OnlineParams.forceRealNameLevel = remote;
  vi.spyOn(AppProfile, 'isAccountEnabled').mockReturnValue(accounts);
  const name = Object.assign(new KKREALNAMEINFO(), { status: ENUM_REALNAME_STATUS.kRealNameCertifySuccess });
  AccountModel.realNameInfo = verified ? Object.assign(name, { adult: verified === 'adult' }) : null;
  AccountModel.experienceModelInfo = Object.assign(new EXPERIENCRMODELINFO(), {
    status: trial === undefined ? 1 : 0,
    liftTime: trial ?? 0,
  });
}

beforeEach(() => BaseModel.reset());
afterEach(() => vi.restoreAllMocks());

test.each<[Case, ENUM_PAY_REALNAME_RESULT]>([
  [{ server: 1 }, free],
  [{ server: 2 }, needed],
  [{ server: 4 }, needed],
  [{ server: 4, verified: 'adult' }, free],
  [{ remote: 1 }, free],
  [{ remote: 3 }, needed],
  [{ remote: 3, accounts: false }, free],
  [{ remote: 3, login: weChat }, free],
  [{ remote: 2, login: guest }, upgrade],
  [{ remote: 1, login: guest }, free],
])('before a payment, %o leads to decision %i', (state, answer) => {
  given(state);
  expect(RealNameConfig.checkPayRealName()).toBe(answer);
});

describe('the name form on login, pop-ups in the hall, and the return to an interrupted room', () => {
  test.each<[Case, asksName: boolean, enters: boolean, returns: boolean]>([
    [{}, false, true, true],
    [{ verified: 'adult', server: 4 }, false, true, true],
    [{ verified: 'minor' }, false, false, false],
    [{ remote: 1 }, true, false, true],
    [{ remote: 1, login: weChat }, false, true, true],
    [{ remote: 4 }, false, true, true],
    [{ server: 1 }, false, true, true],
    [{ server: 3 }, true, false, true],
    [{ server: 4, login: vendor }, true, false, false],
    [{ server: 4, trial: 60 }, true, false, false],
  ])('%o', (state, ...answers) => {
    given(state);
    expect([RealNameConfig.checkLoginRealName(), RealNameConfig.checkEnterGame(), RealNameConfig.checkForceEnterGame()]).toEqual(
      answers,
    );
  });
});
