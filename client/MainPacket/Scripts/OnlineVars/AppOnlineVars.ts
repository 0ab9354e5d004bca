/*
 * Keeps named text settings that the server can change. `doInit` loads the stored copy,
 * `doCheckVars` asks the server for newer values, and a valid response is written to the device,
 * read back through `reload` and handed to `OnlineParams`. Names and values travel as text that is
 * XORed with a shared key and then base64url encoded. `_onCheckVars` allows one open request at a
 * time.
 */
import { now } from '#engine';
import { decodeBase64url, encodeBase64url, log, parseJson, store, xor } from '#platform';
import { AppVersion } from '../Core/AppVersion.ts';
import { ENUM_LOADING_TYPE } from '../Core/BaseDef.ts';
import { WebCommand } from '../Net/Web/WebCommand.ts';
import { WebProxy } from '../Net/Web/WebProxy.ts';
import { OnlineParams } from '../OnlineParams.ts';

const VERSION_KEY = 'apponlinevars_version';
const DATA_KEY = 'apponlinevars_data';
/** Key for scrambling names and values. The server uses the same one. */
const EXCHANGE_KEY = 'SeaShell';
/** Seconds between checks, unless one is forced. */
const FRESH = 900;

const seconds = (): number => Math.round(now() / 1000);

/** Returns the variables by name, or null if the text is damaged. */
function readVars(text: string): Map<string, string> | null {
  try {
    const list = parseJson(text);
    // JSON that is not an array gives an empty map, not null. The default `{}` in `reload` relies
    // on this to mean that nothing is stored yet. If a name is repeated, the last entry wins.
    return new Map(Array.isArray(list) ? list.map(({ name, value }) => [String(name), String(value ?? '')]) : []);
  } catch {
    return null;
  }
}

/** Loads the remote variables from the server, and stores the last response on the device. */
class RemoteVars {
  private _gameId = -1;
  private _channel = '';
  private _channelgroup = '';
  private _version = 0;
  private _mapData = new Map<string, string>();
  private _onCheckVars = false;
  private _lastUpdateTime = 0;

  getInstance = (): this => this;

  doInit(gameId: number, channel: string, channelGroup: string): void {
    this._gameId = gameId;
    this._channel = channel;
    this._channelgroup = channelGroup;
    this.reload();
  }

  doCheckVars(force: boolean): void {
    // `force` skips the age test below, but not this one.
    if (this._gameId === 0 || this._onCheckVars) return;
    // After an accepted response at second 1000, an unforced check is ignored at 1899 and sent at
    // 1900.
    if (!force && seconds() - this._lastUpdateTime < FRESH) return;
    this._onCheckVars = true;
    const command = new WebCommand('/remoteconfig', answer => this.onHttpResponse(answer));
    const vars = command.getVariables();
    vars.input('gameid', this._gameId);
    vars.input('channel', this._channel);
    vars.input('channelgroup', this._channelgroup);
    vars.input('version', this._version);
    vars.input('vars', encodeBase64url(xor(OnlineParams.getVars().join('|'), EXCHANGE_KEY)));
    const proxy = new WebProxy();
    proxy.init(AppVersion.getEncryptServerHost(), AppVersion.COOKIE_NAME_REGEX);
    proxy.post(command, ENUM_LOADING_TYPE.loading_none);
  }

  /** @unused */
  doReadVar = (name: string): string => this._mapData.get(name) ?? '';

  private onHttpResponse(answer: { code?: number; version?: number; data?: string }): void {
    // Cleared before any return, so a failed response does not block later checks.
    this._onCheckVars = false;
    // Code 1 is accepted without new data: the values stay and the check time is renewed. Other
    // codes leave the time alone, so an unforced check can soon try again.
    if (answer.code !== 0 && answer.code !== 1) return;
    if (answer.code === 0) {
      const text = xor(decodeBase64url(answer.data ?? ''), EXCHANGE_KEY);
      // Tested before storing, so damaged data leaves the old values, version and check time in
      // place.
      if (!readVars(text)) {
        log('AppOnlineVars::onHttpResponse >>> damaged data');
        return;
      }
      store.set(VERSION_KEY, String(answer.version ?? 0));
      store.set(DATA_KEY, text);
      this.reload();
    }
    this._lastUpdateTime = seconds();
    OnlineParams.onCheckVarsFinish(answer.code === 0, this._mapData);
  }

  private reload(): void {
    const kept = readVars(store.get(DATA_KEY) || '{}');
    this._mapData = kept ?? new Map();
    // if the values are lost, the server has to send them again
    this._version = kept ? Number(store.get(VERSION_KEY)) || 0 : 0;
  }
}

export const AppOnlineVars = new RemoteVars();
