/*
 * Checks whether the server offers newer packages, downloads them and restarts the game with them.
 * `updateMainifest` supplies the server's addresses and the minimum version, so it has to run
 * before `checkUpdate`, which uses both. The check and the download take turns as the handler of a
 * single `UpdateManager`: when the check reports a new version, its handler starts the download.
 * Final results go through `end`, which frees the component for another run, and the view then
 * decides how the game goes on.
 */
import { Component } from '#engine';
import {
  type Asset,
  app,
  files,
  log,
  parseManifest,
  settings,
  store,
  sys,
  toJson,
  type UpdateEvent,
  UpdateManager,
} from '#platform';
import { AppVersion } from '../Core/AppVersion.ts';
import type { KKGAMEMANIFEST } from '../Core/BaseDef.ts';
import { BaseStorageModel } from '../Models/BaseStorageModel.ts';
import type { HotUpdateView } from './HotUpdateView.ts';

const STORAGE_KEY = 'HotUpdateSearchPaths';
const MANIFEST_FILE = 'project.manifest';
const UP_TO_DATE = 'Already up to date with the latest remote version.';
const NO_REMOTE = 'Fail to download manifest file, hot update skipped.';
/**
 * Texts for the kinds of event that give up the update. `_checkUpdateCallback` ignores a kind
 * without a text here, while `_updateCallback` falls back to `UP_TO_DATE`.
 */
const SKIPPED: Partial<Record<UpdateEvent['kind'], string>> = {
  noLocalManifest: 'No local manifest file found, hot update skipped.',
  manifestDownloadFailed: NO_REMOTE,
  manifestParseFailed: NO_REMOTE,
};

const note = (text: string): void => log(`HOT_UPDATE_LOG: ${text}`);

/** Downloads newer packages and restarts with them. If anything fails, the game starts with the files that it has. */
export class HotUpdate extends Component {
  /** Folder for downloaded updates. */
  filePath = 'myGame_remote_asset';
  maxConcurrentTask = 2;
  updateView!: HotUpdateView;
  private _assetsManager: UpdateManager | null = null;
  private _storagePath = '';
  /**
   * True from `listen` until `end`. Meanwhile `checkUpdate` returns early, because a second check
   * would replace the handler of the running one.
   */
  private _updateing = false;
  private _addresses = {};
  private _minVersion = '1.0.0';

  override onLoad(): void {
    if (!sys.native) return;
    this._storagePath = files.writablePath + this.filePath;
    this._assetsManager = new UpdateManager('', this._storagePath, this.versionCompateHandle, this.verifyCallback);
    if (sys.os === 'android') this._assetsManager.setMaxDownloads(this.maxConcurrentTask);
  }
  override onDestroy(): void {
    // The handlers refer to this component and its view, so no event may reach them after it is
    // destroyed.
    this._assetsManager?.setHandler(null);
  }

  updateMainifest({ sPackageUrl, sRemoteManifestUrl, sRemoteVersionUrl, sMinUpdateVersion }: KKGAMEMANIFEST): void {
    this._addresses = { packageUrl: sPackageUrl, remoteManifestUrl: sRemoteManifestUrl, remoteVersionUrl: sRemoteVersionUrl };
    this._minVersion = sMinUpdateVersion;
  }
  /** Loads the manifest of the last update, or else the app's own, and sets the server's addresses. Returns false without one. */
  loadLocalManifest(): boolean {
    // With `||`, an empty text also falls back to the app's own manifest.
    const text = files.readText(`${this._storagePath}/${MANIFEST_FILE}`) || files.readText(settings.manifest);
    // The addresses are spread last, so they override the ones in the manifest. Before
    // `updateMainifest` they are empty and the manifest keeps its own.
    if (text) this._assetsManager?.loadLocalManifest(toJson({ ...parseManifest(text), ...this._addresses }), this._storagePath);
    return !!this._assetsManager?.localManifest.loaded;
  }

  checkUpdate(): void {
    if (this._updateing) {
      note('Checking is updateing ...');
      return;
    }
    // With client 1.2.0 and minimum 1.10.0 the result is 2 - 10 = -8, so the client is too old: it
    // skips the hot update and goes on as if it were up to date.
    const tooOld = this.versionCompateHandle(AppVersion.getClientVersion(), this._minVersion) < 0;
    if (!tooOld && this.loadLocalManifest()) {
      this.listen(event => this._checkUpdateCallback(event))?.check();
      return;
    }
    if (!tooOld) note('Failed to load local manifest ...');
    this.updateView.onAlreadyNewVersion();
  }
  private _checkUpdateCallback({ kind }: UpdateEvent): void {
    if (kind === 'newVersion') {
      note('New version found, please try to update.');
      // The run isn't ended here: `_updateing` stays true and `hotUpdate` replaces this handler
      // with the one for the download.
      this.hotUpdate();
    } else if (kind === 'upToDate') {
      this.end(UP_TO_DATE);
      this.updateView.onAlreadyNewVersion();
    } else if (SKIPPED[kind]) this.updateView.onUpdateError(this.end(SKIPPED[kind]));
  }

  hotUpdate(): void {
    this.listen(event => this._updateCallback(event))?.update();
  }
  private _updateCallback(event: UpdateEvent): void {
    const view = this.updateView;
    switch (event.kind) {
      case 'progress':
        view.setBytesProgress(event.bytes.done, event.bytes.total, event.bytes.fraction);
        view.setFilesProgress(event.files.done, event.files.total);
        break;
      case 'fileError':
        note(`Asset update error: ${event.file}, ${event.message}`);
        break;
      case 'decompressError':
        note(event.message);
        break;
      case 'finished':
        this.end(`Update finished. ${event.message}`);
        view.onUpdateSuccee();
        this._restart();
        break;
      case 'failed':
        // `end` has removed the handler by the time the player can retry. `hotUpdate` sets it
        // again through `listen`.
        view.offerRetry(this.end(`Update failed. ${event.message}`), () => this.hotUpdate());
        break;
      default:
        view.onUpdateError(this.end(SKIPPED[event.kind] ?? UP_TO_DATE));
    }
  }

  private listen(handler: (event: UpdateEvent) => void): UpdateManager | null {
    this._updateing = true;
    // The handler is set before the caller starts `check` or `update`, so that no event is missed.
    this._assetsManager?.setHandler(handler);
    return this._assetsManager;
  }
  private end(text: string): string {
    note(text);
    this._updateing = false;
    this._assetsManager?.setHandler(null);
    return text;
  }

  private _restart(): void {
    files.searchPaths = [...this._assetsManager!.localManifest.searchPaths, ...files.searchPaths];
    store.set(STORAGE_KEY, toJson(files.searchPaths));
    BaseStorageModel.bRestart = true;
    app.restart();
  }

  /** Returns a number below 0 if `a` is older. If all parts are equal, the version with fewer parts is older. */
  versionCompateHandle = (a: string, b: string): number => {
    // Parts are compared as numbers, and a missing part of `b` counts as 0: 1.2.1 against 1.2
    // gives 1. The reverse isn't symmetric for equal parts: 1.2 against 1.2.0 gives -1. Parts that
    // aren't numbers give NaN, which is falsy, so they count as equal.
    const [mine, other] = [a.split('.'), b.split('.')];
    for (const [i, part] of mine.entries()) {
      const difference = Number.parseInt(part, 10) - Number.parseInt(other[i] ?? '0', 10);
      if (difference) return difference;
    }
    return other.length > mine.length ? -1 : 0;
  };
  verifyCallback = (path: string, { sha256 }: Asset): boolean => {
    const sound = files.checksum(path) === sha256;
    if (sound) log(`Verify file successful ：${path}`);
    return sound;
  };
}
