import { parseJson, store, toJson } from '#platform';
import { AppPermission } from '../Core/AppPermission.ts';
import { KKDEVELOPINFO } from '../Core/BaseDef.ts';
import { PlatformUtil } from '../Util/PlatformUtil.ts';
import { Model } from './Model.ts';

/** A value that is mirrored in memory and written through. Damaged text counts as missing. */
class Stored<T> {
  private held: T;
  constructor(
    private readonly key: string,
    otherwise: T,
  ) {
    this.held = otherwise;
    const text = store.get(key);
    try {
      if (text) this.held = parseJson(text);
      else this.value = otherwise;
    } catch {
      this.value = otherwise;
    }
  }
  get value(): T {
    return this.held;
  }
  set value(value: T) {
    this.held = value;
    store.set(this.key, toJson(value));
  }
}

/** What the main package remembers across runs. */
class StoredState extends Model {
  private _agreed = new Stored('HAS_AGREE_PROVISION', false);
  private _restart = new Stored('KEY_IS_RESTART', false);
  private _developChange = new Stored('KEY_DEVELOP_CHANGE', false);
  private _developInfo = new Stored('KEY_DEVELOP_INFO', new KKDEVELOPINFO());
  private _deviceId = new Stored('KEY_DEVICE_ID', '');

  keyValid = (key: string): boolean => !!store.get(key);

  /** The player agreed and the required permissions are granted; the shell is told each time. */
  get hasAgreeProvision(): boolean {
    const agreed = this._agreed.value && AppPermission.hasRequiredPermissions();
    PlatformUtil.setIsArgeePrivacy(agreed);
    return agreed;
  }
  set hasAgreeProvision(value: boolean) {
    this._agreed.value = value;
    PlatformUtil.setIsArgeePrivacy(value && AppPermission.hasRequiredPermissions());
    PlatformUtil.setPrivacyCheckBox(value);
  }
  /** Set just before the client restarts itself. */
  get bRestart(): boolean {
    return this._restart.value;
  }
  set bRestart(value: boolean) {
    this._restart.value = value;
  }
  get developChange(): boolean {
    return this._developChange.value;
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
