import { credentials, parseJson, settings, store, toJson } from '#platform';
import { AppPermission } from '../Core/AppPermission.ts';
import { ENUM_LOGIN_TYPE, type KKACCOUNTINFO, KKDEVELOPINFO, LOCAL_GUEST_LOGIN_RECORD } from '../Core/BaseDef.ts';
import { tellAgreement, tellPrivacyCheckBox } from '../Util/Bridge/consent.ts';
import { Model } from './Model.ts';

/** A stored value that is cached in memory. Damaged values are replaced by the default. */
class Stored<T> {
  private held: T;
  constructor(
    private readonly key: string,
    otherwise: T,
    /** Returns the part of the value that may be stored. */
    private readonly written: (value: T) => unknown = value => value,
  ) {
    this.held = otherwise;
    if (!this.load()) this.value = otherwise;
  }
  /** Reads the stored value. Returns false if there is none, or a damaged one. */
  load(): boolean {
    const found = read(this.key);
    const usable = found !== null && typeof found === typeof this.held;
    if (usable) this.held = found;
    return usable;
  }
  get value(): T {
    return this.held;
  }
  set value(value: T) {
    this.held = value;
    this.save();
  }
  save(): void {
    store.set(this.key, toJson(this.written(this.held)));
  }
}

function read(key: string): any {
  try {
    return parseJson(store.get(key) || 'null');
  } catch {
    return null;
  }
}

/** Keys in the credential store. */
const LOGIN = 'login';
const WECHAT = 'wechat';
const ofAccount = (userId: number): string => `account ${userId}`;

function keep(name: string, secret: string): void {
  if (secret) credentials.set(name, secret);
  else credentials.remove(name);
}

const MOST_ACCOUNTS = 3;

const isAccount = (account: KKACCOUNTINFO | null): boolean =>
  typeof account?.userId === 'number' && typeof account.userName === 'string';
const withoutPassword = (account: KKACCOUNTINFO): KKACCOUNTINFO => ({ ...account, password: '' });

/** Stored data of the main package. Passwords and tokens are only in the credential store. */
class StoredState extends Model {
  private _agreed = new Stored('HAS_AGREE_PROVISION', false);
  private _accounts = new Stored<KKACCOUNTINFO[]>('RECORD_ACCOUNT_INFO', [], list => list.map(withoutPassword));
  private _userName = new Stored('RECORD_USER_NAME', '');
  /** Earlier versions stored the password here, and a token in `_oldWeChatToken`. */
  private _oldPassword = new Stored('RECORD_USER_PASS', '');
  private _loginType = new Stored<ENUM_LOGIN_TYPE>('RECORD_LOGIN_TYPE', ENUM_LOGIN_TYPE.unknown);
  private _oldWeChatToken = new Stored('WECHAT_VERIFY_LOGIN', '');
  private _guestRecord = new Stored<LOCAL_GUEST_LOGIN_RECORD>(
    'KEY_DEVICES_GUEST_LOGIN_RECORD',
    LOCAL_GUEST_LOGIN_RECORD.kNoRecord,
  );
  private _restart = new Stored('KEY_IS_RESTART', false);
  private _agreedVersion = new Stored('AGREE_PRO_VERSION', 0);
  private _developChange = new Stored('KEY_DEVELOP_CHANGE', false);
  private _developInfo = new Stored('KEY_DEVELOP_INFO', new KKDEVELOPINFO());
  private _deviceId = new Stored('KEY_DEVICE_ID', '');
  private _current: KKACCOUNTINFO | null = null;

  constructor() {
    super();
    this.dropDamagedAccounts();
    this.moveSecrets();
  }

  private dropDamagedAccounts(): void {
    const stored = this._accounts.value;
    if (!Array.isArray(stored)) this._accounts.value = [];
    else if (!stored.every(isAccount)) this._accounts.value = stored.filter(isAccount);
  }

  private moveSecrets(): void {
    if (this._oldPassword.value) {
      keep(LOGIN, this._oldPassword.value);
      this._oldPassword.value = '';
    }
    if (this._oldWeChatToken.value) {
      keep(WECHAT, this._oldWeChatToken.value);
      this._oldWeChatToken.value = '';
    }
    const accounts = this.getRecordAccountInfo();
    const exposed = accounts.filter(({ password }) => password);
    for (const { userId, password } of exposed) keep(ofAccount(userId), password);
    if (exposed.length) this.saveAccountInfo();
    this.loadPasswords();
  }
  private loadPasswords(): void {
    for (const account of this.getRecordAccountInfo()) account.password = credentials.get(ofAccount(account.userId)) ?? '';
  }

  keyValid = (key: string): boolean => !!store.get(key);

  /** Whether the player has accepted the policy and the app has its permissions. Each access also reports it to the phone. */
  get hasAgreeProvision(): boolean {
    const agreed = this._agreed.value && AppPermission.hasRequiredPermissions();
    tellAgreement(this.deviceId, agreed);
    return agreed;
  }
  set hasAgreeProvision(value: boolean) {
    this._agreed.value = value;
    tellAgreement(this.deviceId, value && AppPermission.hasRequiredPermissions());
    tellPrivacyCheckBox(value);
  }
  /** Version of the privacy policy that the player has accepted. */
  get agreeProVersion(): number {
    return this._agreedVersion.value;
  }
  set agreeProVersion(value: number) {
    // a missing remote variable is NaN
    this._agreedVersion.value = value || 0;
  }

  // ---- logins

  /** Type of the last successful login. */
  get recordLoginType(): ENUM_LOGIN_TYPE {
    return this._loginType.value;
  }
  set recordLoginType(value: ENUM_LOGIN_TYPE) {
    this._loginType.value = value;
  }
  /** Forgets the type of the last login, so that the next start asks how to log in. */
  forgetLoginType(): void {
    this.recordLoginType = ENUM_LOGIN_TYPE.unknown;
  }
  get devicesGuestLoginRecord(): LOCAL_GUEST_LOGIN_RECORD {
    return this._guestRecord.value;
  }
  set devicesGuestLoginRecord(value: LOCAL_GUEST_LOGIN_RECORD) {
    this._guestRecord.value = value;
  }
  get weChatVerifyToken(): string {
    return credentials.get(WECHAT) ?? '';
  }
  set weChatVerifyToken(token: string) {
    keep(WECHAT, token);
  }

  getRecordUserName = (): string => this._userName.value;
  getRecordPassword = (): string => credentials.get(LOGIN) ?? '';
  hasRecordLogin = (): boolean => !!this.getRecordUserName() && !!this.getRecordPassword();
  setRecordLogin(userName: string, password: string): void {
    if (!userName || !password) return;
    this._userName.value = userName;
    keep(LOGIN, password);
  }
  clearRecordLogin(): void {
    this._userName.value = '';
    keep(LOGIN, '');
  }

  /** The account of the last login with a password. It is not stored. */
  getCurLoginAccount = (): KKACCOUNTINFO | null => this._current;
  setCurLoginAccount(account: KKACCOUNTINFO): void {
    this._current = account;
  }

  // ---- remembered accounts

  getRecordAccountInfo(): KKACCOUNTINFO[] {
    return this._accounts.value;
  }
  hasRecordAccount = (): boolean => this.getRecordAccountInfo().length > 0;
  getAccountInfoById = (userId: number): KKACCOUNTINFO | null =>
    this.getRecordAccountInfo().find(a => a.userId === userId) ?? null;
  getAccountInfoByName = (userName: string): KKACCOUNTINFO | null =>
    this.getRecordAccountInfo().find(a => a.userName === userName) ?? null;
  hasAccountInfoById = (userId: number): boolean => !!this.getAccountInfoById(userId);
  /** @unused */
  hasAccountInfoByName = (userName: string): boolean => !!this.getAccountInfoByName(userName);

  /** Another window may have changed the list. */
  private loadAccounts(): void {
    this._accounts.load();
    this.dropDamagedAccounts();
    this.loadPasswords();
  }
  /** Adds the account at the front. If there are three others already, the second of them is removed. */
  saveRecordAccountInfo(account: KKACCOUNTINFO): void {
    this.loadAccounts();
    const others = this._accounts.value.filter(({ userId }) => userId !== account.userId);
    if (others.length === MOST_ACCOUNTS) for (const { userId } of others.splice(1, 1)) keep(ofAccount(userId), '');
    keep(ofAccount(account.userId), account.password);
    this._accounts.value = [account, ...others.reverse()];
  }
  saveAccountInfo(): void {
    this._accounts.save();
  }
  removeRecordAccountInfo(userId: number): void {
    this.loadAccounts();
    const dropped = this.getRecordAccountInfo().filter(a => a.userId === userId);
    if (!dropped.length) return;
    if (dropped.some(({ userName }) => userName === this.getRecordUserName())) this.clearRecordLogin();
    keep(ofAccount(userId), '');
    this._accounts.value = this.getRecordAccountInfo().filter(a => a.userId !== userId);
  }

  // ---- the app itself

  /** Set just before the game restarts itself. */
  get bRestart(): boolean {
    return this._restart.value;
  }
  set bRestart(value: boolean) {
    this._restart.value = value;
  }
  /** Whether changes from the developer panel are used. Builds without the panel ignore them, because they couldn't be undone. */
  get developChange(): boolean {
    return settings.developPanel && this._developChange.value;
  }
  set developChange(value: boolean) {
    this._developChange.value = value;
  }
  get developInfo(): KKDEVELOPINFO {
    return this._developInfo.value;
  }
  set developInfo(value: KKDEVELOPINFO) {
    this._developInfo.value = value;
  }
  get deviceId(): string {
    return this._deviceId.value;
  }
  set deviceId(value: string) {
    this._deviceId.value = value;
  }
}

export const BaseStorageModel = new StoredState();
