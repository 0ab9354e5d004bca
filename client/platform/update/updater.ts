/*
 * Turns a check or update job into downloads, vault writes and reported events. Both first fetch a
 * remote manifest and compare its version with the local one; an update then loads the changed
 * files in parallel and stores each only after its checksum and `acceptFile` agree. The new
 * manifest is kept as `coming` during this and becomes active only when no file is missing, so a
 * failed download leaves the version in use untouched.
 */
import { sha256 } from '../codecs.ts';
import { fault } from '../turn.ts';
import { shelf } from './files.ts';
import type { Count, UpdateJob, Updater } from './manager.ts';
import { type Asset, fileAddress, type Manifest, parseManifest, updateAddress } from './manifest.ts';
import type { Vault } from './vault.ts';

/** Downloads a file. Throws if that fails. */
export type Download = (address: string) => Promise<ArrayBuffer>;

/** Downloads new versions and stores them in the vault. */
export function vaultUpdater(vault: Vault, download: Download, pageAddress: string): Updater {
  /** Downloads a manifest. If that fails, reports the error and returns null. */
  const remote = async (job: UpdateJob, address: string): Promise<{ text: string; manifest: Manifest } | null> => {
    let text: string;
    try {
      // A refused address throws here too, and is reported as a failed download.
      text = new TextDecoder().decode(await download(updateAddress(address, pageAddress)));
    } catch {
      job.report({ kind: 'manifestDownloadFailed' });
      return null;
    }
    try {
      return { text, manifest: parseManifest(text) };
    } catch {
      job.report({ kind: 'manifestParseFailed' });
      return null;
    }
  };

  const check = async (job: UpdateJob) => {
    const found = await remote(job, job.local.remoteVersionUrl);
    if (!found) return;
    const newer = job.compareVersions(job.local.version, found.manifest.version) < 0;
    job.report({ kind: newer ? 'newVersion' : 'upToDate' });
  };

  const update = async (job: UpdateJob) => {
    const found = await remote(job, job.local.remoteManifestUrl);
    if (!found) return;
    const { text, manifest } = found;
    if (job.compareVersions(job.local.version, manifest.version) >= 0) return job.report({ kind: 'upToDate' });

    // A path that the local manifest lacks has no checksum there and counts as changed.
    const changed = Object.entries(manifest.assets).filter(([path, asset]) => job.local.assets[path]?.sha256 !== asset.sha256);
    const total = changed.reduce((sum, [, asset]) => sum + asset.size, 0);
    let bytes = 0;
    let done = 0;
    const progress = (message: string) =>
      job.report({ kind: 'progress', bytes: count(bytes, total), files: count(done, changed.length), message });
    progress('');
    // until it is installed, this keeps other tabs and the next start from deleting its files
    await vault.putManifest(job.storagePath, text, 'coming');

    const fetchFile = async (path: string, asset: Asset) => {
      // An earlier attempt has already downloaded this file.
      if (await vault.has(asset.sha256)) return;
      const content = await download(updateAddress(fileAddress(manifest.packageUrl || job.local.packageUrl, path), pageAddress));
      const measured = await sha256(content);
      const stored = job.storagePath + path;
      // Recorded before the call of `acceptFile`, which may look the checksum up.
      shelf.checksums.set(stored, measured);
      const accepted = job.acceptFile(stored, asset);
      if (!accepted || measured !== asset.sha256) throw new Error('checksum differs');
      await vault.putFile(measured, content);
    };

    // One iterator shared by all workers: each takes the next file, so none is loaded twice.
    const waiting = changed.values();
    const work = async () => {
      for (const [path, asset] of waiting) {
        try {
          await fetchFile(path, asset);
          // Also counts files that were already stored, so a resumed update still reaches its
          // total.
          done++;
          bytes += asset.size;
          progress(path);
        } catch (error) {
          // The worker goes on with the next file, so that a later attempt has less left to load.
          job.report({ kind: 'fileError', file: path, message: (error as Error).message });
        }
      }
    };
    await Promise.all(Array.from({ length: job.maxDownloads }, work));
    if (done < changed.length) return job.report({ kind: 'failed', message: `${changed.length - done}个文件下载失败` });

    // Written before the `coming` one is dropped: in the other order, a sweep in between would
    // find no manifest for the new files and delete them.
    await vault.putManifest(job.storagePath, text);
    await vault.dropManifest(job.storagePath, 'coming');
    job.installed(text);
    job.report({ kind: 'finished', message: manifest.version });
  };

  const run = (work: (job: UpdateJob) => Promise<void>) => (job: UpdateJob) => {
    work(job).catch(error => {
      fault('update', error);
      job.report({ kind: 'failed', message: 'storage failed' });
    });
  };
  return { check: run(check), update: run(update) };
}

/**
 * Without changed files the total is 0, and the fraction stays 0 instead of NaN.
 */
const count = (done: number, total: number): Count => ({ done, total, fraction: total > 0 ? done / total : 0 });
