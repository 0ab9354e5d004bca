import { app } from './app.ts';
import { arrived, download, isOutdated, watchSilence } from './download.ts';
import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

/** An import that takes fewer ms found its script in memory: one script can contain hundreds of modules. No data has arrived. */
const AT_ONCE = 20;

let spoiled = false;
/** Number of imports in progress. */
let loading = 0;
/** Scripts that got no response. An import can't be aborted, and the browser doesn't send a second request. */
const unanswered = new WeakSet<() => Promise<unknown>>();

/** Fails when no data arrives any more. */
async function inTime<T>(load: () => Promise<T>): Promise<T> {
  let stop = (): void => {};
  const lost = new Promise<never>((_, fail) => {
    const giveUp = (): void => {
      unanswered.add(load);
      fail(new Error('no response'));
    };
    ({ stop } = watchSilence(giveUp, unanswered.has(load) ? 1 : undefined));
  });
  try {
    const since = performance.now();
    const loaded = await Promise.race([load(), lost]);
    if (performance.now() - since > AT_ONCE) arrived();
    return loaded;
  } finally {
    stop();
  }
}

async function importNow<T>(load: () => Promise<T>): Promise<T> {
  const { site } = surroundings;
  if (site?.offline() && !(await site.answers())) throw new Error('offline');
  try {
    // without a site, all files are local
    return await (site ? inTime(load) : load());
  } catch (error) {
    spoiled = true;
    if (!unanswered.has(load)) await site?.seek(error);
    throw error;
  }
}

/** Loads scripts on demand. After a failed import, a browser never tries the same file again until the page is reloaded. */
export const code = {
  /** Fails immediately while there is no network, so that the import can still succeed later. */
  async import<T>(load: () => Promise<T>): Promise<T> {
    loading++;
    try {
      return await importNow(load);
    } finally {
      loading--;
    }
  },
  isLoading: (): boolean => loading > 0,

  /** Whether an import has failed since the page was loaded, or a file no longer exists. Only a restart helps. */
  isSpoiled: (): boolean => spoiled || isOutdated(),
  isOutdated,

  /** Tries again. If only a restart helps, this reloads the page, if the server can be reached. */
  retry(again: () => void): void {
    if (code.isSpoiled() && surroundings.site) void code.restart(again);
    else again();
  },

  /** Reloads the page. Without a network the browser would only show an error, so it calls `stay` instead. */
  async restart(stay: () => void): Promise<void> {
    const there = (await surroundings.site?.answers()) !== false;
    guard('code.restart', there ? app.restart : stay);
  },
};

/** The server that provides the game's files. */
export interface Site {
  /** Whether the device has no network. Always false for a server on the device itself. */
  offline(): boolean;
  answers(): Promise<boolean>;
  /** Finds out whether a script that couldn't be imported still exists. */
  seek(error: unknown): Promise<void>;
}

/** Milliseconds after which the player gets a message without the reason. */
const HURRY = 2000;

export const browserSite: Site = {
  offline: () => !navigator.onLine,
  answers: () =>
    download(location.pathname, { method: 'HEAD', cache: 'no-store' }).then(
      () => true,
      () => false,
    ),
  async seek(error) {
    // Safari doesn't name the script, but then the first one is probably missing, too
    const named = String(error).match(/https?:\S+\.js/)?.[0] ?? document.querySelector<HTMLScriptElement>('script[src]')!.src;
    const sought = download(new URL(named).pathname, { method: 'HEAD', cache: 'no-store' }).catch(() => {});
    await Promise.race([sought, new Promise<void>(late => surroundings.after(HURRY, late))]);
  },
};
