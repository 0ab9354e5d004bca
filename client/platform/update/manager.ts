/*
 * Keeps the local manifest and hands checks and updates to the updater in `surroundings`. A
 * manifest has to be loaded first; without one, or without an updater, `check` and `update` only
 * report `noLocalManifest`. Otherwise the updater gets a job with the manifest, the limits and two
 * callbacks. Its events reach the handler through a timer, and a manifest passed to `installed` is
 * the starting point of the next job.
 */
import { log } from '../log.ts';
import { surroundings } from '../surroundings.ts';
import { guard } from '../turn.ts';
import { files, shelf } from './files.ts';
import { type Asset, asFolder, type Manifest, parseManifest, searchPathsIn } from './manifest.ts';

export interface Count {
  done: number;
  total: number;
  fraction: number;
}

export type UpdateEvent =
  | { kind: 'noLocalManifest' | 'manifestDownloadFailed' | 'manifestParseFailed' | 'upToDate' | 'newVersion' }
  | { kind: 'progress'; bytes: Count; files: Count; message: string }
  | { kind: 'finished' | 'failed' | 'decompressError'; message: string }
  | { kind: 'fileError'; file: string; message: string };

/** Returns a negative number if the local version is older. */
export type CompareVersions = (local: string, remote: string) => number;
export type AcceptFile = (path: string, entry: Asset) => boolean;

/** The data of a check or an update. */
export interface UpdateJob {
  storagePath: string;
  /**
   * The manifest at the start of the job. `installed` replaces the manager's manifest, not this
   * one.
   */
  local: Manifest;
  maxDownloads: number;
  compareVersions: CompareVersions;
  acceptFile: AcceptFile;
  report(event: UpdateEvent): void;
  /** Call this when the new version is stored. Its manifest becomes the local one. */
  installed(manifestText: string): void;
}

/**
 * Both methods return nothing; results come back through the job's `report` and `installed`.
 */
export interface Updater {
  check(job: UpdateJob): void;
  update(job: UpdateJob): void;
}

/** File name of a stored manifest. */
export const MANIFEST_NAME = 'project.manifest';

/** Finds and installs updates. All events are asynchronous. */
export class UpdateManager {
  /**
   * Never goes back: if a later load fails, the earlier manifest stays in use.
   */
  state: 'uninitialised' | 'localManifestLoaded' = 'uninitialised';
  private storagePath: string;
  private readonly compareVersions: CompareVersions;
  private readonly acceptFile: AcceptFile;
  private manifest: Manifest | null = null;
  private handler: ((event: UpdateEvent) => void) | null = null;
  private maxDownloads = 2;

  constructor(manifestAddress: string, storagePath: string, compareVersions: CompareVersions, acceptFile: AcceptFile) {
    this.storagePath = asFolder(storagePath);
    this.compareVersions = compareVersions;
    this.acceptFile = acceptFile;
    if (manifestAddress) this.loadLocalManifest(manifestAddress);
  }

  /** Loads a manifest, either from its URL (a stored newer one is preferred) or from its text and folder. */
  loadLocalManifest(addressOrText: string, storagePath?: string): void {
    if (storagePath !== undefined) this.storagePath = asFolder(storagePath);
    const stored = this.storagePath + MANIFEST_NAME;
    // With a folder given, the first argument is the manifest itself. Otherwise it is an address,
    // used only if the folder has no stored manifest. An unknown address gives an empty text,
    // which fails to parse and is logged.
    const text = storagePath !== undefined ? addressOrText : files.readText(files.exists(stored) ? stored : addressOrText);
    try {
      this.manifest = parseManifest(text);
      this.state = 'localManifestLoaded';
    } catch (error) {
      log(`update.loadLocalManifest: ${(error as Error).message}`);
    }
  }

  /** The first search path is the storage folder. */
  get localManifest(): { loaded: boolean; searchPaths: string[] } {
    // For the folder `storage/` and the manifest path `res`, the list is `storage/`,
    // `storage/res/`.
    const { manifest } = this;
    return { loaded: manifest !== null, searchPaths: manifest ? searchPathsIn(this.storagePath, manifest) : [] };
  }

  setMaxDownloads(count: number): void {
    // Keeps the count a whole number from 1 to 10: 3.7 gives 3, 50 gives 10, and 0, NaN or a
    // negative number gives 1. A job that has already begun keeps its limit.
    this.maxDownloads = Math.min(10, Math.max(1, Math.floor(count) || 1));
  }

  setHandler(handler: ((event: UpdateEvent) => void) | null): void {
    this.handler = handler;
  }

  check(): void {
    this.begin('check');
  }

  update(): void {
    this.begin('update');
  }

  private begin(work: keyof Updater): void {
    const { updater } = surroundings;
    if (!updater || !this.manifest) return this.report({ kind: 'noLocalManifest' });
    updater[work]({
      storagePath: this.storagePath,
      local: this.manifest,
      maxDownloads: this.maxDownloads,
      compareVersions: this.compareVersions,
      acceptFile: this.acceptFile,
      report: event => this.report(event),
      installed: text => {
        // Uses the name that `loadLocalManifest` looks for, so a later load by address prefers
        // this text.
        shelf.texts.set(this.storagePath + MANIFEST_NAME, text);
        this.manifest = parseManifest(text);
      },
    });
  }

  /**
   * The handler is looked up when the timer fires, so `setHandler(null)` also silences events that
   * are already waiting. An error in the handler is logged under a name such as `update.progress`
   * and doesn't reach the updater.
   */
  private report(event: UpdateEvent): void {
    surroundings.after(0, () => guard(`update.${event.kind}`, () => this.handler?.(event)));
  }
}
